import {StyleSheet, type Insets, type StyleProp, type ViewStyle} from 'react-native';
import {Icon, type IconProps} from '@/ui/icons/Icon';
import {getTouchPadding, HitSlopArea} from './HitSlopArea';
import {SubTouchableOpacity} from './SubTouchableOpacity';

type IconButtonProps = {
  icon: IconProps['name'];
  label: string;
  size?: number;
  iconProps?: Partial<IconProps>;
  containerStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  onPress?: () => void;
};

/** A button with an icon. Screen readers read the `label`, which says what a press does. */
export function IconButton({
  icon,
  label,
  size = 24,
  iconProps,
  containerStyle,
  disabled = false,
  onPress,
}: IconButtonProps) {
  const touchInsets = getTouchInsets(iconProps?.size ?? size, StyleSheet.flatten(containerStyle));
  return (
    <SubTouchableOpacity
      acceptsQuickRetry
      accessibilityLabel={label}
      activeOpacity={0.75}
      disabled={disabled}
      hitSlop={touchInsets}
      onPress={() => onPress?.()}
      style={[styles.centred, containerStyle, disabled && styles.disabled]}
    >
      <HitSlopArea {...touchInsets} />
      <Icon name={icon} size={size} {...iconProps} />
    </SubTouchableOpacity>
  );
}

/**
 * Returns how far the touch area extends beyond the button. The size of the button is that of its `containerStyle`, or
 * else of its icon.
 */
function getTouchInsets(size: number, {width, height}: ViewStyle = {}): Insets {
  const horizontal = getTouchPadding(typeof width === 'number' ? width : size);
  const vertical = getTouchPadding(typeof height === 'number' ? height : size);
  return {top: vertical, right: horizontal, bottom: vertical, left: horizontal};
}

const styles = StyleSheet.create({
  centred: {alignItems: 'center', justifyContent: 'center'},
  disabled: {opacity: 0.4},
});
