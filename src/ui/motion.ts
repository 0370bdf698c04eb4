/** The movement of dialogs, sheets and wheels: short, slowing down, and none where the system asks for less. */
import {useSyncExternalStore} from 'react';
import {AccessibilityInfo, Animated, Easing, Platform} from 'react-native';

/** In milliseconds. */
export const DURATION = 220;

let isMotionReduced = false;
const setMotionReduced = (isReduced: boolean) => {
  isMotionReduced = isReduced;
};
void AccessibilityInfo.isReduceMotionEnabled().then(setMotionReduced);
AccessibilityInfo.addEventListener('reduceMotionChanged', setMotionReduced);

/** For what would move as long as it is shown. */
export const useMotionReduced = () =>
  useSyncExternalStore(
    notify => {
      const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', notify);
      return () => subscription.remove();
    },
    () => isMotionReduced,
  );

/** Phones can move things without the application's thread. */
export const hasNativeDriver = Platform.OS !== 'web';

/** A value that is also set by hand, under a finger, must not run on the native driver. */
export function glide(value: Animated.Value, toValue: number, useNativeDriver = hasNativeDriver) {
  if (isMotionReduced) {
    value.stopAnimation();
    value.setValue(toValue);
    return;
  }
  Animated.timing(value, {
    toValue,
    duration: DURATION,
    easing: Easing.out(Easing.cubic),
    useNativeDriver,
  }).start();
}
