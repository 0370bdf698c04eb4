/*
 * Passes the props of a button on to `BaseButton`, with a themed outline, fully rounded ends and
 * separate looks for the pressed and disabled states.
 */
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {BaseButton, type ButtonProps} from '@/ui/widgets/BaseButton';

type AdjectiveButtonProps = ButtonProps & {height?: number; buttonStyle?: StyleProp<ViewStyle>};

/** An outlined button for the secondary action next to an `ActiveButton`. */
export function AdjectiveButton({
  height = scaleSize(48),
  buttonStyle,
  style,
  titleStyle,
  ...rest
}: AdjectiveButtonProps) {
  // Half the height as the radius keeps the ends round: a height of 40 gives 20. `buttonStyle`
  // comes later and can override both. `rest` comes last, so a prop in it replaces the one of the
  // same name above.
  return (
    <BaseButton
      containerStyle={style}
      buttonStyle={[styles.button, {height, borderRadius: height / 2}, buttonStyle]}
      pressedStyle={styles.pressed}
      disabledStyle={styles.disabled}
      titleStyle={titleStyle}
      {...rest}
    />
  );
}

const styles = StyleSheet.create({
  button: {borderWidth: 1, borderColor: ThemePalette.themeColor, backgroundColor: ColorPalette.white},
  pressed: {backgroundColor: ThemePalette.transparentThemeColor},
  disabled: {opacity: 0.6, borderColor: ColorPalette.fC1C5CF, backgroundColor: ColorPalette.disableColor},
});
