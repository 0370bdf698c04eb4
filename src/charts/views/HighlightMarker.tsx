/*
 * Draws the highlight as absolutely positioned views instead of as part of the chart's picture. A
 * container without a size of its own is shifted to `position.x`, and the line, band and dots are
 * placed around that point. `slotWidth` selects the form: 0 gives the line with dots, another
 * width gives the band.
 */
import {StyleSheet, View} from 'react-native';
import {ColorPalette, ThemePalette} from '@/theme/palette';
import type {ChartLayout} from './chartLayout';
import type {HighlightPosition} from './highlightPositions';

type HighlightMarkerProps = {position: HighlightPosition; layout: ChartLayout; slotWidth: number};

const DOT_SIZE = 8;

/**
 * Marks the highlighted position: by a vertical line with a dot on each curve, or by a transparent band over a group of
 * bars.
 */
export function HighlightMarker({position, layout: {top, bottom}, slotWidth}: HighlightMarkerProps) {
  // At 0 the line is 1 point wide; a slot of 24 gives a band from -12 to 12 around the position.
  const width = slotWidth || 1;
  return (
    <View style={[styles.container, {transform: [{translateX: position.x}]}]}>
      <View
        style={[
          {position: 'absolute', left: -width / 2, width, top, height: bottom - top},
          slotWidth ? styles.band : styles.line,
        ]}
      />
      {!slotWidth &&
        position.dots.map(({name, color, y}) => (
          <View
            key={name}
            style={[styles.dot, {backgroundColor: color, transform: [{translateY: y - DOT_SIZE / 2}]}]}
          />
        ))}
    </View>
  );
}

/**
 * Without `pointerEvents: 'none'`, the marker could take touches meant for the chart below it.
 */
const styles = StyleSheet.create({
  container: {position: 'absolute', left: 0, top: 0, pointerEvents: 'none'},
  line: {backgroundColor: ThemePalette.themeColor},
  band: {borderRadius: 2, backgroundColor: ThemePalette.transparentThemeColor},
  dot: {
    position: 'absolute',
    left: -DOT_SIZE / 2,
    top: 0,
    width: DOT_SIZE,
    height: DOT_SIZE,
    borderRadius: DOT_SIZE / 2,
    borderWidth: 1.5,
    borderColor: ColorPalette.white,
  },
});
