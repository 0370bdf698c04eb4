/** What a control that shows only an icon is called, for people who hear the screen. */
import type {LanguageCode} from '@/catalogue';
import {spokenNames} from '@/catalogue/spokenNames';
import {getCurrentLanguage} from './i18n';

export const spoken = (name: keyof typeof spokenNames.en): string =>
  (spokenNames[getCurrentLanguage() as LanguageCode] ?? spokenNames.en)[name];
