/** Shows which point of the chart is read: a line with a dot on each curve, or a band behind the bars. */
import {StyleSheet, View} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import type {Frame} from './frame';
import type {Stop} from './stops';

type MarkerProps = {stop: Stop; frame: Frame; slotWidth: number};

/**
 * Points, including the border of 1.5 on each side, so that 5 points of the series colour remain
 * visible.
 */
const DOT = 8;

/**
 * `stop.x`, the y of each dot, `top` and `bottom` must share one origin, the top left corner of
 * the parent. The names in `stop.dots` must be unique, because they are the keys.
 */
export function Marker({stop, frame: {top, bottom}, slotWidth}: MarkerProps) {
  const width = slotWidth || 1;
  // Subtracting half of `DOT` centres a dot on its value: for a y of 50 it is moved to 46 and
  // reaches to 54.
  return (
    <View style={[styles.place, {transform: [{translateX: stop.x}]}]}>
      <View
        style={[
          {position: 'absolute', left: -width / 2, width, top, height: bottom - top},
          slotWidth ? styles.band : styles.line,
        ]}
      />
      {!slotWidth &&
        stop.dots.map(({name, color, y}) => (
          <View
            key={name}
            style={[styles.dot, {backgroundColor: color, transform: [{translateY: y - DOT / 2}]}]}
          />
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  place: {position: 'absolute', left: 0, top: 0, pointerEvents: 'none'},
  line: {backgroundColor: ThemePalette.themeColor},
  band: {borderRadius: 2, backgroundColor: ThemePalette.transparentThemeColor},
  dot: {
    position: 'absolute',
    left: -DOT / 2,
    top: 0,
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    borderWidth: 1.5,
    borderColor: ColorPalette.white,
  },
});
