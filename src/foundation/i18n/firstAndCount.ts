/** Names the first of several people, devices or names and says how many there are. */
import type {LanguageCode} from '@/catalogue';
import {countedTexts, type CountedKey} from '@/catalogue/countedTexts';
import {getCurrentLanguage, i18nt, interpolate} from './i18n';

export function firstAndCount(key: CountedKey, first: string, count: number): string {
  const language = getCurrentLanguage() as LanguageCode;
  // "Elena and 1 person" would be two people. English alone has one wording for every count.
  if (count === 1 && language !== 'en') return first;
  return interpolate(countedTexts[language]?.[key] ?? i18nt(key), first, count);
}
