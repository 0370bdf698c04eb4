/** A card that can stand out from the ground behind it. */
import type {ReactNode} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';

type ElevatedCardProps = {
  radius?: number;
  backgroundColor?: string;
  /** How far the card stands out on Android. */
  elevation?: number;
  shadowColor?: string;
  /** How dark its shadow is on iOS and in the browser. */
  shadowOpacity?: number;
  customStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export function ElevatedCard({
  radius = scaleSize(8),
  backgroundColor = ColorPalette.white,
  elevation = 0,
  shadowColor = '#1C1A2E',
  shadowOpacity = 0,
  customStyle,
  children,
}: ElevatedCardProps) {
  // Each platform draws the shadow from what it knows of these.
  const shadow = {elevation, shadowColor, shadowOpacity, ...aroundTheCard};
  return <View style={[{backgroundColor, borderRadius: radius}, shadow, customStyle]}>{children}</View>;
}

const aroundTheCard = {shadowOffset: {width: 0, height: 0}, shadowRadius: scaleSize(8)};
