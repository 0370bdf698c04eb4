import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {BaseButton, type ButtonProps} from '@/ui/widgets/BaseButton';

type GrayButtonProps = ButtonProps & {height?: number; buttonStyle?: StyleProp<ViewStyle>};

/** A grey outlined button for an unimportant action, such as "Later". */
export function GrayButton({
  height = scaleSize(48),
  buttonStyle,
  style,
  titleStyle,
  ...rest
}: GrayButtonProps) {
  return (
    <BaseButton
      containerStyle={style}
      buttonStyle={[styles.button, {height, borderRadius: height / 2}, buttonStyle]}
      disabledStyle={styles.disabled}
      titleStyle={[styles.title, titleStyle]}
      disabledTitleStyle={styles.disabledTitle}
      {...rest}
    />
  );
}

const styles = StyleSheet.create({
  button: {borderWidth: 1, borderColor: ColorPalette.fC1C5CF},
  title: {color: ColorPalette.fC1C5CF},
  disabled: {opacity: 0.6, backgroundColor: ColorPalette.fC1C5CF},
  // The usual colour of the title would be invisible on the disabled button.
  disabledTitle: {color: ColorPalette.white},
});
