/*
 * Passes the props of a button on to `BaseButton`, filled with the theme colour, which darkens on
 * press and gives way to a neutral one when disabled.
 */
import {StyleSheet} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {BaseButton, type ButtonProps} from '@/ui/widgets/BaseButton';

/** The standard filled button, with an optional icon before its text. */
export function NormalButton({style, titleStyle, ...rest}: ButtonProps) {
  // The disabled title gets `styles.title` without the caller's `titleStyle`. `style` is merged
  // into the button, so it can override the height, the radius or the background.
  return (
    <BaseButton
      buttonStyle={[styles.button, style]}
      pressedStyle={styles.pressed}
      disabledStyle={styles.disabled}
      titleStyle={[styles.title, titleStyle]}
      disabledTitleStyle={styles.title}
      {...rest}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    height: scaleSize(48),
    columnGap: scaleSize(8),
    borderRadius: scaleSize(20),
    backgroundColor: ThemePalette.themeColor,
  },
  title: {color: ColorPalette.white},
  pressed: {backgroundColor: ThemePalette.darkThemeColor},
  disabled: {backgroundColor: ColorPalette.disableColor},
});
