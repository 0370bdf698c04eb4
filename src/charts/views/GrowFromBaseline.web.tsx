import type {ReactNode} from 'react';
import {StyleSheet, View, type ViewStyle} from 'react-native';
import {ANIMATION_DURATION, useReducedMotion} from '@/ui/motion';

type GrowFromBaselineProps = {
  /** The y position of the line at 0. */
  base: number;
  children: ReactNode;
};

/** Lets the bars or curves of a chart grow from the line at 0 when they are first drawn, by a CSS animation. */
export const GrowFromBaseline = ({base, children}: GrowFromBaselineProps) => (
  <View
    style={[StyleSheet.absoluteFill, !useReducedMotion() && styles.growing, {transformOrigin: `0 ${base}px`}]}
  >
    {children}
  </View>
);

const growth = {
  animationKeyframes: {from: {transform: 'scaleY(0)'}},
  animationDuration: `${ANIMATION_DURATION}ms`,
  animationTimingFunction: 'ease-out',
} as ViewStyle;
const styles = StyleSheet.create({growing: growth});
