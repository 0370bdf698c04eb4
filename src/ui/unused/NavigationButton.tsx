/*
 * Passes the props of a button on to `BaseButton`, with a minimum size and a faded disabled look.
 */
import {StyleSheet} from 'react-native';
import {touchTarget} from '@/theme/spacing';
import {BaseButton, type ButtonProps} from '@/ui/widgets/BaseButton';

/** A text button for the header of a page. */
export function NavigationButton({style, titleStyle, ...rest}: ButtonProps) {
  return (
    <BaseButton
      containerStyle={style}
      buttonStyle={styles.button}
      disabledStyle={styles.disabled}
      titleStyle={titleStyle}
      {...rest}
    />
  );
}

/**
 * Minimum sizes instead of fixed ones let a long title widen the button beyond the touch target.
 */
const styles = StyleSheet.create({
  button: {minWidth: touchTarget, minHeight: touchTarget},
  disabled: {opacity: 0.4},
});
