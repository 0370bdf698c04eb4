/*
 * Lays out a label, a text field and an optional view in an underlined row, and uses the label as
 * the field's name for screen readers too.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {SubText} from '@/ui/text/SubText';
import {FormField, type FormFieldProps} from '@/ui/widgets/FormField';

type DecorationLeftTextInputProps = FormFieldProps & {
  style?: StyleProp<ViewStyle>;
  leftText?: string;
  rightView?: ReactNode;
  inputStyle?: StyleProp<TextStyle>;
};

/** A form row with a label on the left and the text field next to it. */
export function DecorationLeftTextInput({
  style,
  leftText,
  rightView,
  inputStyle = defaultInputStyle,
  ...field
}: DecorationLeftTextInputProps) {
  // `field` is spread after `accessibilityLabel`, so a label from the caller wins over `leftText`.
  // `style` belongs to the row, and `inputStyle` to the field.
  return (
    <View style={[styles.row, style]}>
      <SubText t15 color={ColorPalette.textLightBlack} style={styles.name}>
        {leftText}
      </SubText>
      <FormField accessibilityLabel={leftText} {...field} style={[styles.field, inputStyle]} />
      {rightView}
    </View>
  );
}

/**
 * Read only when the component renders, so it can stand below the function. An `inputStyle` from
 * the caller replaces both the size and the colour.
 */
const defaultInputStyle = {fontSize: setFontSize(15), color: ColorPalette.textLightBlack};

/**
 * The maximum width of `name` makes a long label wrap, which leaves room in the row for the field.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: scaleSize(15),
    backgroundColor: ColorPalette.white,
    borderBottomWidth: 0.5,
    borderBottomColor: ColorPalette.divideTimeLine,
  },
  name: {maxWidth: '60%'},
  field: {marginLeft: scaleSize(12), paddingVertical: scaleSize(4)},
});
