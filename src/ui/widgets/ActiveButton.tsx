/*
 * Gives a `BaseButton` its colours, size and disabled state. Styles from the caller come after the
 * defaults in their lists and so win, and the remaining props are spread last, so they replace
 * props of the same name.
 */
import type {StyleProp, ViewStyle} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import {scaleSize, setFontSize} from '@/theme/screen';
import {BaseButton, type ButtonProps} from './BaseButton';

type ActiveButtonProps = ButtonProps & {
  /** False disables the button, even if `disabled` is false. */
  isActive?: boolean;
  /**
   * Used as it is; only the default is scaled, so the caller has to scale its own value.
   */
  height?: number;
  fontSize?: number;
  borderRadius?: number;
  disabledStyle?: StyleProp<ViewStyle>;
};

/** A filled button for the next step, such as "Next" or "Save". */
export function ActiveButton({
  isActive = true,
  disabled = false,
  height = scaleSize(48),
  fontSize = setFontSize(15),
  borderRadius,
  disabledStyle,
  style,
  titleStyle,
  ...rest
}: ActiveButtonProps) {
  // Without a radius the ends are round: a height of 48 gives 24. An explicit 0 is kept.
  const corners = {borderRadius: borderRadius ?? height / 2};
  return (
    <BaseButton
      disabled={disabled || !isActive}
      activeOpacity={0.5}
      containerStyle={[corners, style]}
      buttonStyle={{height, ...corners, backgroundColor: ThemePalette.themeColor}}
      pressedStyle={{backgroundColor: ThemePalette.darkThemeColor}}
      disabledStyle={[{opacity: 0.5}, disabledStyle]}
      titleStyle={[{color: ColorPalette.white, fontSize}, titleStyle]}
      {...rest}
    />
  );
}
