import {i18nt} from '@/foundation/i18n/i18n';
import {blankBefore} from '@/foundation/i18n/joints';

/** A range of values. Without `min` or `max` it has no limit on that side. */
export type ValueRange = {min?: number; max?: number};

/** Returns the title of a range, such as "5 ~ 9" or "500 more than". */
export function rangeTitle({min, max}: ValueRange): string {
  if (min != null && max != null) return `${min} ~ ${max}`;
  const side = i18nt(max == null ? 'index_29_1_2' : 'index_29_1_3');
  return `${min ?? max}${blankBefore(side)}${side}`;
}
