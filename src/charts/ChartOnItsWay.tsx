/** Turns over a chart while the chosen one is on its way. It fades in, since most are there sooner. */
import {useEffect, useState} from 'react';
import {ActivityIndicator, Animated, StyleSheet} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {ThemePalette} from '@/theme/palette';
import {glide} from '@/ui/motion';

export function ChartOnItsWay() {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => glide(opacity, 1), [opacity]);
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
  // What lies below can be used meanwhile.
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
