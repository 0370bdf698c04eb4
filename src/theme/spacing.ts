/** Distances between elements. The names contain the size in the design, which is always a multiple of 4. */
import {scaleSize} from './screen';

export const spacing = {
  s4: scaleSize(4),
  s8: scaleSize(8),
  s12: scaleSize(12),
  s16: scaleSize(16),
  s20: scaleSize(20),
  s24: scaleSize(24),
  s32: scaleSize(32),
  s40: scaleSize(40),
  s48: scaleSize(48),
} as const;

/** The radius of rounded corners. */
export const radius = {
  small: scaleSize(4),
  card: scaleSize(8),
  sheet: scaleSize(10),
} as const;

/**
 * The minimum width and height of buttons and other controls, so that a finger can hit them. It is not reduced on small
 * screens.
 */
export const touchTarget = Math.max(44, scaleSize(44));
