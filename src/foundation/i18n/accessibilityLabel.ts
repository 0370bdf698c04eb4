import type {LanguageCode} from '@/catalogue';
import {controlLabels} from '@/catalogue/controlLabels';
import {getCurrentLanguage} from './i18n';

/** Returns the name of a control without a visible text, for screen readers. */
export const getAccessibilityLabel = (name: keyof typeof controlLabels.en): string =>
  (controlLabels[getCurrentLanguage() as LanguageCode] ?? controlLabels.en)[name];
