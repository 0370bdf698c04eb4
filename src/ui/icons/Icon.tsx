/**
 * An icon by its name in the application. `size` is a length on the screen, so design sizes go through
 * `scaleSize` first. Without a `label` it is decoration, which screen readers pass over.
 */
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {drawings} from './drawings';

export type IconName = keyof typeof drawings;

export type IconProps = {
  /** The empty name draws nothing: some states have no icon. */
  name: IconName | '';
  size?: number;
  color?: string;
  label?: string;
  style?: StyleProp<ViewStyle>;
};

/** On the grid of 24 on which the icons are drawn. */
const STROKE_WIDTH = 1.75;

export function Icon({name, size = 24, color = ColorPalette.textTitleColor, label, style}: IconProps) {
  if (!name) return null;
  const {drawing: Drawing, fillOpacity} = drawings[name];
  return (
    <View
      style={[{width: size, height: size, pointerEvents: 'none'}, style]}
      accessible={label !== undefined}
      accessibilityRole={label === undefined ? undefined : 'image'}
      accessibilityLabel={label}
      aria-hidden={label === undefined}
    >
      <Drawing
        size={size}
        color={color}
        strokeWidth={STROKE_WIDTH}
        fill={fillOpacity === undefined ? 'none' : color}
        fillOpacity={fillOpacity}
      />
    </View>
  );
}
