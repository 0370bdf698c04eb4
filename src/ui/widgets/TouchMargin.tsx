/** Lets a small control be pressed up to the size of a finger around it. */
import {StyleSheet, View, type Insets} from 'react-native';
import {touchTarget} from '@/theme/spacing';

/** How far a control of this size has to reach out on each side. */
export const touchReach = (size: number) => Math.max(0, Math.ceil((touchTarget - size) / 2));

/** For a control that is small in every direction. */
export function reachAround(size: number) {
  const reach = touchReach(size);
  return {top: reach, right: reach, bottom: reach, left: reach};
}

/** For one that is wide enough already. */
export function reachUpAndDown(height: number) {
  const reach = touchReach(height);
  return {top: reach, bottom: reach};
}

/**
 * A browser knows no `hitSlop`; there this invisible surface inside the control takes the touches. Give both
 * the same insets.
 */
export const TouchMargin = ({top = 0, right = 0, bottom = 0, left = 0}: Insets) => (
  <View style={[styles.surface, {top: -top, right: -right, bottom: -bottom, left: -left}]} />
);

const styles = StyleSheet.create({
  surface: {position: 'absolute'},
});
