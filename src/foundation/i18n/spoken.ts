import type {LanguageCode} from '@/catalogue';
import {spokenNames} from '@/catalogue/spokenNames';
import {getCurrentLanguage} from './i18n';

/** Returns the name of a control without a visible text, for screen readers. */
export const spoken = (name: keyof typeof spokenNames.en): string =>
  (spokenNames[getCurrentLanguage() as LanguageCode] ?? spokenNames.en)[name];
