/** Animations of dialogs, sheets and wheels. They are off if reduced motion is on in the system settings. */
import {useSyncExternalStore} from 'react';
import {AccessibilityInfo, Animated, Easing, Platform} from 'react-native';

/** Milliseconds. */
export const ANIMATION_DURATION = 220;

let isMotionReduced = false;
const setMotionReduced = (isReduced: boolean) => {
  isMotionReduced = isReduced;
};
void AccessibilityInfo.isReduceMotionEnabled().then(setMotionReduced);
AccessibilityInfo.addEventListener('reduceMotionChanged', setMotionReduced);

/** Returns whether reduced motion is on in the system settings. Animations by `animateTo` do not need this hook. */
export const useReducedMotion = () =>
  useSyncExternalStore(
    notify => {
      const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', notify);
      return () => subscription.remove();
    },
    () => isMotionReduced,
  );

/** On phones, the native driver keeps animations smooth while JavaScript is busy. Browsers have none. */
export const hasNativeDriver = Platform.OS !== 'web';

/** Pass `false` as `useNativeDriver` if the code also sets the value directly, such as while the user drags a wheel. */
export function animateTo(value: Animated.Value, toValue: number, useNativeDriver = hasNativeDriver) {
  if (isMotionReduced) {
    value.stopAnimation();
    value.setValue(toValue);
    return;
  }
  Animated.timing(value, {
    toValue,
    duration: ANIMATION_DURATION,
    easing: Easing.out(Easing.cubic),
    useNativeDriver,
  }).start();
}
