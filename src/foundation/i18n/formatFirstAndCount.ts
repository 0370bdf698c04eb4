import type {LanguageCode} from '@/catalogue';
import {type FirstAndCountKey, firstAndCountTexts} from '@/catalogue/firstAndCountTexts';
import {getCurrentLanguage, i18nt, interpolate} from './i18n';

/** Describes several users, devices or organisations by the first one and their number: "Elena (total: 3)". */
export function formatFirstAndCount(key: FirstAndCountKey, first: string, count: number): string {
  const language = getCurrentLanguage() as LanguageCode;
  // Most of these texts sound wrong if there is only one name. English has the same text for every count.
  if (count === 1 && language !== 'en') return first;
  return interpolate(firstAndCountTexts[language]?.[key] ?? i18nt(key), first, count);
}
