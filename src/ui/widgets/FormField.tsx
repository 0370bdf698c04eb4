import type {Ref} from 'react';
import {type StyleProp, StyleSheet, TextInput, type TextInputProps, type TextStyle} from 'react-native';
import {LabelFont} from '@/theme/labelFont';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {getInvalidFieldProps} from '@/ui/useFieldErrors';

/** The props that a form row passes to its text input. `style` belongs to the row itself. */
export type FormFieldProps = Omit<TextInputProps, 'style'> & {
  ref?: Ref<TextInput>;
  /** The error message, if the current text has been rejected. */
  fault?: string;
};

export const inputTextStyle = LabelFont.font14_707487;

/** The single-line text input of the form rows. */
export function FormField({
  selectionColor = ThemePalette.themeColor,
  placeholderTextColor = ColorPalette.fC1C5CF,
  keyboardType = 'default',
  secureTextEntry = false,
  clearButtonMode = 'never',
  fault,
  style,
  ...rest
}: FormFieldProps & {style?: StyleProp<TextStyle>}) {
  return (
    <TextInput
      {...rest}
      {...getInvalidFieldProps(fault)}
      selectionColor={selectionColor}
      placeholderTextColor={placeholderTextColor}
      keyboardType={keyboardType}
      secureTextEntry={secureTextEntry}
      clearButtonMode={secureTextEntry ? 'never' : clearButtonMode}
      underlineColorAndroid="transparent"
      hitSlop={{top: scaleSize(8), bottom: scaleSize(8)}}
      style={[styles.field, style]}
    />
  );
}

const styles = StyleSheet.create({
  // Without a minimum width a browser keeps a field at its default width and pushes its neighbours out of the row.
  field: {flex: 1, minWidth: 0, padding: 0, outlineWidth: 0},
});
