import {i18nt} from '@/foundation/i18n/i18n';
import {getSpaceBefore} from '@/foundation/i18n/separators';

/** A range of values. Without `min` or `max` it has no limit on that side. */
export type ValueRange = {min?: number; max?: number};

/** Returns the title of a range, such as "5 ~ 9" or "500 more than". */
export function getRangeTitle({min, max}: ValueRange): string {
  if (min != null && max != null) return `${min} ~ ${max}`;
  const side = i18nt(max == null ? 'index_29_1_2' : 'index_29_1_3');
  return `${min ?? max}${getSpaceBefore(side)}${side}`;
}
