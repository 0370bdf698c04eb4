import {type ReactNode, useEffect, useState} from 'react';
import {Animated, StyleSheet} from 'react-native';
import {animateTo} from '@/ui/motion';

type GrowFromBaselineProps = {
  /** The y position of the line at 0. */
  base: number;
  height: number;
  children: ReactNode;
};

/** Lets the bars or curves of a chart grow from the line at 0 when they are first drawn. */
export function GrowFromBaseline({base, height, children}: GrowFromBaselineProps) {
  const [growth] = useState(() => new Animated.Value(0));
  useEffect(() => animateTo(growth, 1), [growth]);
  // `scaleY` scales a view from its centre. The two translations let it grow from the line at 0 instead.
  const shift = base - height / 2;
  return (
    <Animated.View
      style={[
        StyleSheet.absoluteFill,
        {transform: [{translateY: shift}, {scaleY: growth}, {translateY: -shift}]},
      ]}
    >
      {children}
    </Animated.View>
  );
}
