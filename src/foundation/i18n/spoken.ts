/** What a control is called that has no name in print, for people who hear the screen. */
import type {LanguageCode} from '@/catalogue';
import {spokenNames} from '@/catalogue/spokenNames';
import {getCurrentLanguage} from './i18n';

export const spoken = (name: keyof typeof spokenNames.en): string =>
  (spokenNames[getCurrentLanguage() as LanguageCode] ?? spokenNames.en)[name];
