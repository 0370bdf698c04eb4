import type {MessageKey} from '@/catalogue';
import {i18nt} from '@/foundation/i18n/i18n';

const names: Partial<Record<string, MessageKey>> = {
  genValue: 'chart162',
  gridValue: 'chart159',
  buyValue: 'chart160',
  chargeValue: 'plant487',
  dischargeValue: 'plant488',
  useValue: 'report39',
};

/** Returns the names of values that are missing for an energy analysis, such as "Production, Purchased". */
export const formatMissingValues = (keys: readonly string[] | null | undefined): string =>
  (keys ?? [])
    .flatMap(key => names[key] ?? [])
    .map(name => i18nt(name))
    .join(', ');
