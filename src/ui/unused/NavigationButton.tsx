import {StyleSheet} from 'react-native';
import {touchTarget} from '@/theme/spacing';
import {ButtonFrame, type ButtonProps} from '@/ui/widgets/ButtonFrame';

/** A text button for the header of a page. */
export function NavigationButton({style, titleStyle, ...rest}: ButtonProps) {
  return (
    <ButtonFrame
      containerStyle={style}
      buttonStyle={styles.button}
      disabledStyle={styles.disabled}
      titleStyle={titleStyle}
      {...rest}
    />
  );
}

const styles = StyleSheet.create({
  button: {minWidth: touchTarget, minHeight: touchTarget},
  disabled: {opacity: 0.4},
});
