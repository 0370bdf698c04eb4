/** Shares of a whole as a ring that begins at the top. What stands in the ring says how much the whole is. */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import Svg, {Circle} from 'react-native-svg';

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
  let begin = 0;
  const placed = sections.map(section => {
    const place = {...section, begin};
    begin += section.percent;
    return place;
  });
  return (
    <View style={{width: size, height: size}}>
      <Svg width={size} height={size} style={styles.ring}>
        <Circle {...ring} stroke={trackColor} />
        {placed
          .filter(({percent}) => percent > 0)
          .map(({percent, color, begin: from}) => (
            <Circle
              key={from}
              {...ring}
              stroke={color}
              strokeDasharray={[(percent / 100) * length, length]}
              strokeDashoffset={(-from / 100) * length}
            />
          ))}
      </Svg>
      <View style={styles.middle}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  ring: {transform: [{rotate: '-90deg'}]},
  middle: {...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center'},
});
