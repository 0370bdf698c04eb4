/*
 * Connects one text input to the definition in `field`, which selects the keyboard, the maximum
 * length and an optional `clean` function. The text flows from the input through `clean` to
 * `onChange`, and comes back as `value`. What the user sees is therefore the cleaned text,
 * provided that the parent stores it.
 */
import {useImperativeHandle, useRef, type Ref} from 'react';
import type {TextInput} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import type {PlantField} from '@/plantForm/model/plantFields';
import {ColorPalette} from '@/theme/palette';
import {SubText} from '@/ui/text/SubText';
import type {FieldLook} from '@/ui/widgets/FieldTitle';
import {numberKeyboard} from '@/ui/widgets/numberKeyboard';
import {formField, TitleInputField} from '@/ui/widgets/TitleInputField';

type TypedFieldProps = FieldLook & {
  ref: Ref<TextInput>;
  field: Extract<PlantField, {kind: 'input'}>;
  /**
   * Shows the translated placeholder as the fault, so the hint remains readable when the input is
   * filled.
   */
  isRefused: boolean;
  value: string;
  /** Shown after the value, such as `EUR/kWh`. Can be empty. */
  unit: string;
  onChange: (value: string) => void;
};

/**
 * The keys are the values that `keyboard` of a field can have. A field without one gets `words`.
 */
const keyboardProps = {
  words: {autoCapitalize: 'sentences'},
  capitals: {autoCapitalize: 'characters'},
  number: {keyboardType: numberKeyboard},
  phone: {keyboardType: 'phone-pad'},
} as const;

/** A text field of the plant form. `field` defines its keyboard and the text that it accepts. */
export function TypedField({
  ref,
  field: {placeholder, keyboard = 'words', maxLength = formField.maxLength, clean},
  isRefused,
  value,
  unit,
  onChange,
  ...look
}: TypedFieldProps) {
  const input = useRef<TextInput>(null);
  // The component needs the input for the press on the unit, so it keeps its own ref and hands the
  // same input to the parent.
  useImperativeHandle(ref, () => input.current as TextInput, []);
  const hint = i18nt(placeholder);
  return (
    <TitleInputField
      {...formField}
      {...look}
      ref={input}
      placeholder={hint}
      fault={isRefused ? hint : undefined}
      {...keyboardProps[keyboard]}
      maxLength={maxLength}
      value={value}
      onChangeText={text => onChange(clean ? clean(text) : text)}
      rightItem={
        value !== '' &&
        unit !== '' && (
          <SubText t14 color={ColorPalette.f707487} onPress={() => input.current?.focus()}>
            {unit}
          </SubText>
        )
      }
    />
  );
}
