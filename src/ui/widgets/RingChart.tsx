import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import Svg, {Circle, G} from 'react-native-svg';

export type RingSection = {
  /** 0 to 100. */
  percent: number;
  color: string;
};

type RingChartProps = {
  /** The outer diameter, in points. */
  size: number;
  /** The thickness of the ring, in points. */
  width: number;
  sections: readonly RingSection[];
  trackColor: string;
  children?: ReactNode;
};

/**
 * Shows the parts of a total as sections of a ring, clockwise from the top. `children` are shown in the middle, such
 * as the total.
 */
export function RingChart({size, width, sections, trackColor, children}: RingChartProps) {
  const radius = (size - width) / 2;
  const length = 2 * Math.PI * radius;
  const ring = {cx: size / 2, cy: size / 2, r: radius, fill: 'none', strokeWidth: width};
  const getStart = (index: number) => sections.slice(0, index).reduce((sum, {percent}) => sum + percent, 0);
  return (
    <View style={{width: size, height: size}}>
      <Svg width={size} height={size}>
        <Circle {...ring} stroke={trackColor} />
        <G transform={`rotate(-90 ${size / 2} ${size / 2})`}>
          {sections.map(({percent, color}, index) => (
            <Circle
              key={index}
              {...ring}
              stroke={percent > 0 ? color : 'none'}
              strokeDasharray={[(percent / 100) * length, length]}
              strokeDashoffset={(-getStart(index) / 100) * length}
            />
          ))}
        </G>
      </Svg>
      <View style={styles.middle}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  middle: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
});
