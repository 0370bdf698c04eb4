import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {touchTarget} from '@/theme/spacing';
import {Icon, type IconProps} from '@/ui/icons/Icon';
import {getVerticalHitSlop, HitSlopArea} from './HitSlopArea';
import {keepFocusProps} from './keepFocusProps';
import {UnthrottledTouchable} from './unthrottledTouchables';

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
  // The touch area is only extended vertically, because these buttons can be next to each other.
  const touchInsets = getVerticalHitSlop(size);
  return (
    <UnthrottledTouchable
      {...keepFocusProps}
      accessibilityRole="button"
      accessibilityLabel={label}
      hitSlop={touchInsets}
      onPress={() => onClicked?.()}
      style={[styles.box, {paddingRight: size / 4}, boxStyle]}
    >
      <HitSlopArea {...touchInsets} />
      <Icon name={icon} size={size} color={color} style={iconStyle} />
    </UnthrottledTouchable>
  );
}

const styles = StyleSheet.create({
  box: {width: touchTarget, alignSelf: 'stretch', alignItems: 'flex-end', justifyContent: 'center'},
});
