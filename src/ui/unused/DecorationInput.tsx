/*
 * Lays out a text field in an underlined row, between whatever the caller puts before and after
 * it.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {FormField, inputTextStyle, type FormFieldProps} from '@/ui/widgets/FormField';

export type DecorationInputProps = FormFieldProps & {
  /**
   * Applies to the row, not to the text field.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * Replaces the default `inputTextStyle` instead of adding to it. A caller that wants both has to
   * pass both, as `TipDecorationInput` does.
   */
  inputStyle?: StyleProp<TextStyle>;
  leftView?: ReactNode;
  rightView?: ReactNode;
};

/** A form row with a text field, and optional views before and after the field. */
export function DecorationInput({
  style,
  inputStyle = inputTextStyle,
  leftView,
  rightView,
  placeholder = i18nt('tagaddmainpage_3'),
  ...field
}: DecorationInputProps) {
  // The default placeholder applies only if the prop is undefined, so an empty string leaves the
  // field without one. `inputStyle` follows `styles.field` and can therefore override its vertical
  // padding.
  return (
    <View style={[styles.row, style]}>
      {leftView}
      <FormField {...field} placeholder={placeholder} style={[styles.field, inputStyle]} />
      {rightView}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: ColorPalette.white,
    borderBottomWidth: 1,
    borderBottomColor: ColorPalette.divideLine,
  },
  field: {paddingVertical: scaleSize(8)},
});
