/** Distances between things. They grow in steps of 4 on the design; the names say the design size. */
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

export const radius = {
  small: scaleSize(4),
  card: scaleSize(8),
  sheet: scaleSize(10),
} as const;

/** The least width and height of anything that is pressed; a finger does not shrink with the screen. */
export const touchTarget = Math.max(44, scaleSize(44));
