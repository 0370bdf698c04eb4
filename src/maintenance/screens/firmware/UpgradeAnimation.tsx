/*
 * Shows a picture of a device with an arrow moving through its display, beside a message that ends
 * in changing dots. The two animations are independent: an `Animated` value moves the arrow
 * without rendering again, while a timer and a state count the dots. Both respect the setting for
 * reduced motion, which leaves the arrow at rest and the dots at three.
 */
import {useEffect, useState} from 'react';
import {Animated, Easing, Image, StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import picture from '@/resources/assets/firmware_updating.png';
import {ThemePalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Icon} from '@/ui/icons/Icon';
import {hasNativeDriver, useReducedMotion} from '@/ui/motion';
import {SubText} from '@/ui/text/SubText';

/** The message that the device is being upgraded, with an animated image. */
export const UpgradeAnimation = () => (
  <View style={styles.row}>
    <View style={styles.picture}>
      <Image source={picture} style={styles.picture} />
      <View style={styles.display}>
        <RisingArrow />
      </View>
    </View>
    <SubText t16 bold style={styles.text}>
      {i18nt('firmware_updating_text')}
      <Dots />
    </SubText>
  </View>
);

function RisingArrow() {
  const isMotionReduced = useReducedMotion();
  // Progress of one round from 0 to 1, not a distance. The initialiser creates it once, so later
  // renders keep the same value.
  const [height] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (isMotionReduced) return;
    const rise = Animated.loop(
      Animated.timing(height, {
        toValue: 1,
        duration: 1600,
        easing: Easing.inOut(Easing.cubic),
        useNativeDriver: hasNativeDriver,
      }),
    );
    rise.start();
    // Also runs if motion is reduced while the loop is running. Stopping alone would leave the
    // arrow wherever it was, so the reset brings it back to the middle.
    return () => {
      rise.stop();
      height.setValue(0);
    };
  }, [height, isMotionReduced]);

  // The arrow starts in the middle of the device's display. If animations are turned off, it stays there.
  const translateY = height.interpolate({
    inputRange: [0, 0.5, 0.5001, 1],
    outputRange: [0, -DISPLAY.height, DISPLAY.height, 0],
  });
  // Before scaling, the arrow is at -12.25 after a quarter of the round and at -24.5 halfway. It
  // then jumps to 24.5 and rises to 0, where the next round begins without a visible break. The
  // translation must come before the rotation, or the arrow would move sideways.
  return (
    <Animated.View style={{transform: [{translateY}, {rotate: '-90deg'}]}}>
      <Icon name="arrow" size={scaleSize(18)} color={ThemePalette.themeColor} />
    </Animated.View>
  );
}

const DOT_TIME = 800;

/** One to three dots that change every 800 ms. */
function Dots() {
  const isMotionReduced = useReducedMotion();
  const [count, setCount] = useState(2);
  useEffect(() => {
    // Counts 2, 3, 1, 2 and so on. The effect runs only once, so it needs the updater function to
    // see the current count.
    const timer = setInterval(() => setCount(shown => (shown % 3) + 1), DOT_TIME);
    return () => clearInterval(timer);
  }, []);
  return '.'.repeat(isMotionReduced ? 3 : count);
}

/** The position and size of the device's display in the image. */
const DISPLAY = {top: scaleSize(13.6), left: scaleSize(16), width: scaleSize(26), height: scaleSize(24.5)};

/**
 * `overflow: 'hidden'` hides the jump of the arrow. An arrow of 18 in a display of 24.5 is out of
 * sight after 21.25, less than the 24.5 that it travels.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s16},
  picture: {width: scaleSize(60), height: scaleSize(60)},
  display: {
    position: 'absolute',
    ...DISPLAY,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  text: {flex: 1},
});
