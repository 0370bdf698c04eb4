import {type Insets, StyleSheet, View} from 'react-native';
import {touchTarget} from '@/theme/spacing';

/** Returns how far the touch area of a control has to extend on each side, so that it is as large as `touchTarget`. */
export const getTouchPadding = (size: number) => Math.max(0, Math.ceil((touchTarget - size) / 2));

/** Returns the `hitSlop` for a control that is too small in both directions. */
export function getHitSlop(size: number) {
  const reach = getTouchPadding(size);
  return {top: reach, right: reach, bottom: reach, left: reach};
}

/** Returns the `hitSlop` for a control that is wide enough, but too low. */
export function getVerticalHitSlop(height: number) {
  const reach = getTouchPadding(height);
  return {top: reach, bottom: reach};
}

/**
 * An invisible view that extends the touch area of its parent in a browser, where `hitSlop` has no effect. Pass the
 * same insets to both.
 */
export const HitSlopArea = ({top = 0, right = 0, bottom = 0, left = 0}: Insets) => (
  <View style={[styles.surface, {top: -top, right: -right, bottom: -bottom, left: -left}]} />
);

const styles = StyleSheet.create({
  surface: {position: 'absolute'},
});
