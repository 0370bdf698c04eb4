import {View, type StyleProp, type ViewStyle} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {iconDrawings, type IconDrawing} from './iconDrawings';
import {Path, Svg} from './svg';

export type IconName = keyof typeof iconDrawings;

export type IconProps = {
  /** Some states have no icon. An empty name renders nothing. */
  name: IconName | '';
  /** Points on the screen. Convert lengths of the design with `scaleSize`. */
  size?: number;
  color?: string;
  label?: string;
  style?: StyleProp<ViewStyle>;
};

/** An icon from `iconDrawings`. Screen readers ignore it unless it has a `label`. */
export function Icon({name, size = 24, color = ColorPalette.textTitleColor, label, style}: IconProps) {
  if (!name) return null;
  const drawing: IconDrawing = iconDrawings[name];
  return (
    <View
      style={[{width: size, height: size, pointerEvents: 'none'}, style]}
      accessible={label !== undefined}
      accessibilityRole={label === undefined ? undefined : 'image'}
      accessibilityLabel={label}
      aria-hidden={label === undefined}
    >
      {'drawing' in drawing ? (
        <drawing.drawing size={size} color={color} />
      ) : (
        <Svg width={size} height={size} viewBox="0 0 24 24">
          <Path
            d={drawing.path}
            stroke={color}
            strokeWidth={1.75}
            strokeLinecap="round"
            strokeLinejoin="round"
            fill={drawing.fillOpacity === undefined ? 'none' : color}
            fillOpacity={drawing.fillOpacity}
          />
        </Svg>
      )}
    </View>
  );
}
