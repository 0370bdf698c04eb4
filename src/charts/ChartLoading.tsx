import {useEffect, useState} from 'react';
import {ActivityIndicator, Animated, StyleSheet} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ThemePalette} from '@/theme/palette';
import {animateTo} from '@/ui/motion';

/**
 * A spinner over the previous chart while another one is loading. It fades in, so that it does not flicker when a chart
 * loads quickly.
 */
export function ChartLoading() {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => animateTo(opacity, 1), [opacity]);
  return (
    <Animated.View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={i18nt('loding')}
      accessibilityLiveRegion="polite"
      style={[styles.cover, {opacity}]}
    >
      <ActivityIndicator size="large" color={ThemePalette.themeColor} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // With `pointerEvents: 'none'`, touches reach the chart below.
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
