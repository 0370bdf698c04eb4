/*
 * Passes the props of a button on to `BaseButton`, with the fixed size and the disabled look of an
 * option.
 */
import {StyleSheet} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {BaseButton, type ButtonProps} from '@/ui/widgets/BaseButton';

/** A button with a fixed width and left-aligned text, for lists of options in a dialog. */
export function ModalButton({style, titleStyle, ...rest}: ButtonProps) {
  // `style` is merged into the button itself and can override its width or height. `rest` comes
  // last, so an `activeOpacity` in it would replace 0.3.
  return (
    <BaseButton
      activeOpacity={0.3}
      buttonStyle={[styles.button, style]}
      disabledStyle={styles.disabled}
      titleStyle={titleStyle}
      disabledTitleStyle={styles.disabledTitle}
      {...rest}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    width: scaleSize(110),
    height: scaleSize(48),
    justifyContent: 'flex-start',
    backgroundColor: ColorPalette.white,
  },
  disabled: {backgroundColor: ColorPalette.disableColor},
  disabledTitle: {color: ColorPalette.f92959C},
});
