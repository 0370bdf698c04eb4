/** A range that may be open at one end, and how it is called. */
import {i18nt} from '@/foundation/i18n/i18n';

export type ValueRange = {min?: number; max?: number};

export function rangeTitle({min, max}: ValueRange): string {
  if (max == null) return `${min}${i18nt('index_29_1_2')}`;
  return min == null ? `${max}${i18nt('index_29_1_3')}` : `${min} ~ ${max}`;
}
