/** Shares of a whole as a ring that begins at the top. What stands in the ring says how much the whole is. */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import Svg, {Circle, G} from 'react-native-svg';

/** Per cent of the whole. */
export type RingSection = {percent: number; color: string};

type RingChartProps = {
  /** From edge to edge. */
  size: number;
  /** Of the ring itself. */
  width: number;
  sections: readonly RingSection[];
  trackColor: string;
  children?: ReactNode;
};

export function RingChart({size, width, sections, trackColor, children}: RingChartProps) {
  const radius = (size - width) / 2;
  const length = 2 * Math.PI * radius;
  const ring = {cx: size / 2, cy: size / 2, r: radius, fill: 'none', strokeWidth: width};
  const beginOf = (index: number) =>
    sections.slice(0, index).reduce((passed, {percent}) => passed + percent, 0);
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
              strokeDashoffset={(-beginOf(index) / 100) * length}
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
