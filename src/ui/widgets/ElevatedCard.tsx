import type {ReactNode} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';

type ElevatedCardProps = {
  radius?: number;
  backgroundColor?: string;
  /** The size of the shadow on Android. */
  elevation?: number;
  shadowColor?: string;
  /** 0 to 1. The opacity of the shadow on iOS and in the browser. */
  shadowOpacity?: number;
  customStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A card, with a shadow if `elevation` and `shadowOpacity` are set. */
export function ElevatedCard({
  radius = scaleSize(8),
  backgroundColor = ColorPalette.white,
  elevation = 0,
  shadowColor = '#1C1A2E',
  shadowOpacity = 0,
  customStyle,
  children,
}: ElevatedCardProps) {
  // Each platform uses only some of these styles.
  const shadow = {elevation, shadowColor, shadowOpacity, ...shadowShape};
  return <View style={[{backgroundColor, borderRadius: radius}, shadow, customStyle]}>{children}</View>;
}

const shadowShape = {shadowOffset: {width: 0, height: 0}, shadowRadius: scaleSize(8)};
