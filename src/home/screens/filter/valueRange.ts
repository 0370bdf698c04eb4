/** A range that may be open at one end, and how it is called. */
import {i18nt} from '@/foundation/i18n/i18n';
import {blankBefore} from '@/foundation/i18n/joints';

export type ValueRange = {min?: number; max?: number};

export function rangeTitle({min, max}: ValueRange): string {
  if (min != null && max != null) return `${min} ~ ${max}`;
  const side = i18nt(max == null ? 'index_29_1_2' : 'index_29_1_3');
  return `${min ?? max}${blankBefore(side)}${side}`;
}
