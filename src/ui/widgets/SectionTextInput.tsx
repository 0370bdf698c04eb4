/*
 * Places a title beside a `FormField` and draws a line along the bottom of the row while the field
 * has a `fault`.
 */
import {StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {FormField, inputTextStyle, type FormFieldProps} from './FormField';

/**
 * `style` applies to the row, `inputStyle` to the field. A `titleStyle` or `inputStyle` from the
 * caller replaces the default `inputTextStyle` instead of adding to it.
 */
type SectionTextInputProps = FormFieldProps & {
  style?: StyleProp<ViewStyle>;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  inputStyle?: StyleProp<TextStyle>;
};

/** A form row with a title on the left and a text field on the right. */
export function SectionTextInput({
  style,
  title,
  titleStyle = inputTextStyle,
  inputStyle = inputTextStyle,
  placeholder = i18nt('manage450'),
  ...field
}: SectionTextInputProps) {
  // The title is the label for screen readers unless `field` brings its own `accessibilityLabel`,
  // which wins because it is spread later.
  return (
    <View style={[styles.row, style]}>
      <SubText style={[styles.title, titleStyle]}>{title}</SubText>
      <FormField
        accessibilityLabel={title}
        {...field}
        placeholder={placeholder}
        style={[styles.field, inputStyle]}
      />
      {field.fault !== undefined && <View style={styles.invalidLine} />}
    </View>
  );
}

/**
 * `invalidLine` is positioned absolutely, so the row keeps its height when a fault appears or goes
 * away.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: scaleSize(16),
    paddingVertical: scaleSize(2),
    backgroundColor: ColorPalette.white,
  },
  title: {maxWidth: '60%', marginRight: scaleSize(12)},
  field: {minHeight: touchTarget, textAlign: 'right'},
  invalidLine: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: 1,
    backgroundColor: ColorPalette.textAlertColor,
  },
});
