/** Lets what stands on a base line grow from it when it is first drawn. */
import {useEffect, useState, type ReactNode} from 'react';
import {Animated, StyleSheet} from 'react-native';
import {glide} from '@/ui/motion';

type GrowingLayerProps = {
  /** The height of the line, from the top. */
  base: number;
  height: number;
  children: ReactNode;
};

export function GrowingLayer({base, height, children}: GrowingLayerProps) {
  const [growth] = useState(() => new Animated.Value(0));
  useEffect(() => glide(growth, 1), [growth]);
  // Views grow from their middle.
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
