/** A field of the plant form to type in. It takes only what the field can hold. */
import {useRef} from 'react';
import type {TextInput} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import type {PlantField} from '@/plantForm/model/plantFields';
import {ColorPalette} from '@/theme/palette';
import {isiOS} from '@/theme/screen';
import {SubText} from '@/ui/text/SubText';
import type {FieldLook} from '@/ui/widgets/FieldTitle';
import {formField, TitleInputField} from '@/ui/widgets/TitleInputField';

type TypedFieldProps = FieldLook & {
  field: Extract<PlantField, {kind: 'input'}>;
  isRefused: boolean;
  value: string;
  /** Stands behind a value. */
  unit: string;
  onChange: (value: string) => void;
};

const keyboards = {
  words: {autoCapitalize: 'sentences'},
  capitals: {autoCapitalize: 'characters'},
  number: {keyboardType: isiOS() ? 'numbers-and-punctuation' : 'numeric'},
  phone: {keyboardType: 'phone-pad'},
} as const;

export function TypedField({
  field: {placeholder, keyboard = 'words', maxLength = formField.maxLength, clean},
  isRefused,
  value,
  unit,
  onChange,
  ...look
}: TypedFieldProps) {
  const input = useRef<TextInput>(null);
  const hint = i18nt(placeholder);
  return (
    <TitleInputField
      {...formField}
      {...look}
      ref={input}
      placeholder={hint}
      fault={isRefused ? hint : undefined}
      {...keyboards[keyboard]}
      maxLength={maxLength}
      value={value}
      onChangeText={text => onChange(clean ? clean(text) : text)}
      rightItem={
        value !== '' &&
        unit !== '' && (
          <SubText t14 color={ColorPalette.f868686} onPress={() => input.current?.focus()}>
            {unit}
          </SubText>
        )
      }
    />
  );
}
