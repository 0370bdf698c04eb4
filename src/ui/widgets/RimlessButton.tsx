/*
 * Adapts `BaseButton` to a plain look by passing it default styles, which the caller's styles
 * follow and can override.
 */
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {BaseButton, type ButtonProps} from './BaseButton';

type RimlessButtonProps = ButtonProps & {
  buttonStyle?: StyleProp<ViewStyle>;
  disabledStyle?: StyleProp<ViewStyle>;
};

/** A button that shows only its text, without a border or a background. */
export function RimlessButton({style, titleStyle, buttonStyle, disabledStyle, ...rest}: RimlessButtonProps) {
  // `style` goes to the outer container, `buttonStyle` to the button within. `rest` is spread
  // last, so a prop in it replaces one of the same name above.
  return (
    <BaseButton
      containerStyle={style}
      buttonStyle={[styles.button, buttonStyle]}
      disabledStyle={[styles.disabled, disabledStyle]}
      titleStyle={titleStyle}
      disabledTitleStyle={styles.disabledTitle}
      {...rest}
    />
  );
}

/**
 * The rounded corners show only where a background is drawn, as in `disabled`.
 */
const styles = StyleSheet.create({
  button: {paddingVertical: scaleSize(16), borderRadius: scaleSize(20)},
  disabled: {backgroundColor: ColorPalette.disableColor},
  disabledTitle: {color: ColorPalette.f92959C},
});
