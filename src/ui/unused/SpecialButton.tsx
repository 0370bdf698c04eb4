/*
 * Passes the props of a button on to `BaseButton`, with a themed outline and the background colour
 * of the screen as its fill.
 */
import {StyleSheet} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {BaseButton, type ButtonProps} from '@/ui/widgets/BaseButton';

/** An outlined button for use on the background of a screen instead of a card. */
export function SpecialButton({style, titleStyle, ...rest}: ButtonProps) {
  // `style` and `titleStyle` come after the defaults, so they can override single values. A
  // `pressedStyle` or `disabledStyle` in `rest` would instead replace the whole default.
  return (
    <BaseButton
      buttonStyle={[styles.button, style]}
      pressedStyle={styles.pressed}
      disabledStyle={styles.disabled}
      titleStyle={[styles.title, titleStyle]}
      {...rest}
    />
  );
}

/**
 * The radius is fixed instead of derived from the height, so a caller that changes the height may
 * have to change the radius too.
 */
const styles = StyleSheet.create({
  button: {
    height: scaleSize(48),
    borderRadius: scaleSize(20),
    borderWidth: 1,
    borderColor: ThemePalette.themeColor,
    backgroundColor: ColorPalette.backgroundColor,
  },
  title: {color: ColorPalette.f252B3A},
  pressed: {backgroundColor: ThemePalette.transparentThemeColor},
  disabled: {opacity: 0.6, borderColor: ColorPalette.fC1C5CF, backgroundColor: ColorPalette.disableColor},
});
