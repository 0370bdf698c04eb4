/*
 * Translates the definition of an input field into the props of `TitleInputField`. Typed text
 * passes through `correctText`, if the field has one, and then goes to `onChange`. The parent
 * returns it as `value`, so nothing is stored here. One inner ref serves both the parent, which
 * can focus the input, and the unit, which focuses it when pressed.
 */
import {type Ref, useImperativeHandle, useRef} from 'react';
import type {TextInput} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import type {PlantField} from '@/plantForm/model/plantFields';
import {ColorPalette} from '@/theme/palette';
import {SubText} from '@/ui/text/SubText';
import type {CommonFieldProps} from '@/ui/widgets/FieldTitle';
import {numberKeyboardType} from '@/ui/widgets/numberKeyboardType';
import {formFieldDefaults, TitleInputField} from '@/ui/widgets/TitleInputField';

type PlantTextFieldProps = CommonFieldProps & {
  ref: Ref<TextInput>;
  field: Extract<PlantField, {kind: 'input'}>;
  isInvalid: boolean;
  value: string;
  /** Shown after the value, such as `EUR/kWh`. Can be empty. */
  unit: string;
  onChange: (value: string) => void;
};

/**
 * `as const` keeps the literal types: as plain strings, the values would not fit the props of the
 * input.
 */
const keyboardProps = {
  words: {autoCapitalize: 'sentences'},
  capitals: {autoCapitalize: 'characters'},
  number: {keyboardType: numberKeyboardType},
  phone: {keyboardType: 'phone-pad'},
} as const;

/** A text field of the plant form. `field` defines its keyboard and the text that it accepts. */
export function PlantTextField({
  ref,
  field: {placeholder, keyboard = 'words', maxLength = formFieldDefaults.maxLength, correctText},
  isInvalid,
  value,
  unit,
  onChange,
  ...look
}: PlantTextFieldProps) {
  const input = useRef<TextInput>(null);
  // The parent's ref is filled from the inner one after mounting, when the input is already
  // attached.
  useImperativeHandle(ref, () => input.current as TextInput, []);
  // Also serves as the error message, because an input that contains text hides its placeholder.
  const hint = i18nt(placeholder);
  return (
    <TitleInputField
      {...formFieldDefaults}
      {...look}
      ref={input}
      placeholder={hint}
      fault={isInvalid ? hint : undefined}
      {...keyboardProps[keyboard]}
      maxLength={maxLength}
      value={value}
      onChangeText={text => onChange(correctText ? correctText(text) : text)}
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
