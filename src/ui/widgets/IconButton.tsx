/** A drawing that can be pressed. `label` says what a press does to those who do not see the drawing. */
import {StyleSheet, type Insets, type StyleProp, type ViewStyle} from 'react-native';
import {Icon, type IconProps} from '@/ui/icons/Icon';
import {SubTouchableOpacity} from './SubTouchableOpacity';
import {touchReach, TouchMargin} from './TouchMargin';

type IconButtonProps = {
  icon: IconProps['name'];
  label: string;
  size?: number;
  iconProps?: Partial<IconProps>;
  containerStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  onPress?: () => void;
};

export function IconButton({
  icon,
  label,
  size = 24,
  iconProps,
  containerStyle,
  disabled = false,
  onPress,
}: IconButtonProps) {
  const margin = marginAround(iconProps?.size ?? size, StyleSheet.flatten(containerStyle));
  return (
    <SubTouchableOpacity
      isReadySoon
      accessibilityLabel={label}
      activeOpacity={0.75}
      disabled={disabled}
      hitSlop={margin}
      onPress={() => onPress?.()}
      style={[styles.centred, containerStyle, disabled && styles.disabled]}
    >
      <TouchMargin {...margin} />
      <Icon name={icon} size={size} {...iconProps} />
    </SubTouchableOpacity>
  );
}

/** A button that is drawn larger than its icon needs less around it. */
function marginAround(size: number, {width, height}: ViewStyle = {}): Insets {
  const across = touchReach(typeof width === 'number' ? width : size);
  const up = touchReach(typeof height === 'number' ? height : size);
  return {top: up, right: across, bottom: up, left: across};
}

const styles = StyleSheet.create({
  centred: {alignItems: 'center', justifyContent: 'center'},
  disabled: {opacity: 0.4},
});
