import {StyleSheet, type StyleProp, type ViewStyle} from 'react-native';
import {touchTarget} from '@/theme/spacing';
import {Icon, type IconProps} from '@/ui/icons/Icon';
import {keepFocus} from './keepFocus';
import {QuickTouchable} from './quickTouch';
import {reachUpAndDown, TouchMargin} from './TouchMargin';

type IconBoxButtonProps = {
  icon: IconProps['name'];
  /** Says what a press does, for screen readers. */
  label: string;
  size: number;
  color?: string;
  iconStyle?: StyleProp<ViewStyle>;
  boxStyle?: StyleProp<ViewStyle>;
  onClicked?: () => void;
};

/**
 * An icon button at the end of a text field, such as the one that clears the text. It is as high as its row, with the
 * icon at its right edge. If it disappears after a press, only the field is under the finger, so it needs no
 * protection against double taps.
 */
export function IconBoxButton({
  icon,
  label,
  size,
  color,
  iconStyle,
  boxStyle,
  onClicked,
}: IconBoxButtonProps) {
  // Vertically only, because these buttons can be next to each other.
  const touchInsets = reachUpAndDown(size);
  return (
    <QuickTouchable
      {...keepFocus}
      accessibilityRole="button"
      accessibilityLabel={label}
      hitSlop={touchInsets}
      onPress={() => onClicked?.()}
      style={[styles.box, {paddingRight: size / 4}, boxStyle]}
    >
      <TouchMargin {...touchInsets} />
      <Icon name={icon} size={size} color={color} style={iconStyle} />
    </QuickTouchable>
  );
}

const styles = StyleSheet.create({
  box: {width: touchTarget, alignSelf: 'stretch', alignItems: 'flex-end', justifyContent: 'center'},
});
