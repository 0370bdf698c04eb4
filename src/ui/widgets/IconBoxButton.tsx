/**
 * An icon at the right of a touch area as high as the row it stands in, for the buttons at the end of a text field.
 * Nothing but the field comes to where they are.
 */
import {StyleSheet, type StyleProp, type ViewStyle} from 'react-native';
import {touchTarget} from '@/theme/spacing';
import {Icon, type IconProps} from '@/ui/icons/Icon';
import {keepFocus} from './keepFocus';
import {QuickTouchable} from './quickTouch';
import {reachUpAndDown, TouchMargin} from './TouchMargin';

type IconBoxButtonProps = {
  icon: IconProps['name'];
  /** What a press does, for those who do not see the icon. */
  label: string;
  size: number;
  color?: string;
  iconStyle?: StyleProp<ViewStyle>;
  boxStyle?: StyleProp<ViewStyle>;
  onClicked?: () => void;
};

export function IconBoxButton({
  icon,
  label,
  size,
  color,
  iconStyle,
  boxStyle,
  onClicked,
}: IconBoxButtonProps) {
  // Such buttons stand side by side, so they reach out upwards and downwards only.
  const margin = reachUpAndDown(size);
  return (
    <QuickTouchable
      {...keepFocus}
      accessibilityRole="button"
      accessibilityLabel={label}
      hitSlop={margin}
      onPress={() => onClicked?.()}
      style={[styles.box, {paddingRight: size / 4}, boxStyle]}
    >
      <TouchMargin {...margin} />
      <Icon name={icon} size={size} color={color} style={iconStyle} />
    </QuickTouchable>
  );
}

const styles = StyleSheet.create({
  box: {width: touchTarget, alignSelf: 'stretch', alignItems: 'flex-end', justifyContent: 'center'},
});
