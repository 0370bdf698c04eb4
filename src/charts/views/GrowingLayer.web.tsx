/** Lets what stands on a base line grow from it when it is first drawn. The browser needs no help for it. */
import type {ReactNode} from 'react';
import {StyleSheet, View, type ViewStyle} from 'react-native';
import {DURATION, useMotionReduced} from '@/ui/motion';

type GrowingLayerProps = {
  /** The height of the line, from the top. */
  base: number;
  children: ReactNode;
};

export const GrowingLayer = ({base, children}: GrowingLayerProps) => (
  <View
    style={[StyleSheet.absoluteFill, !useMotionReduced() && styles.growing, {transformOrigin: `0 ${base}px`}]}
  >
    {children}
  </View>
);

const growth = {
  animationKeyframes: {from: {transform: 'scaleY(0)'}},
  animationDuration: `${DURATION}ms`,
  animationTimingFunction: 'ease-out',
} as ViewStyle;
const styles = StyleSheet.create({growing: growth});
