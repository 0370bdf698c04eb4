/** Spaces and punctuation between texts that a screen shows in a row, as usual in the current language. */
import {LanguageType} from '@/foundation/enums/app';
import {getCurrentLanguage} from './i18n';

const LANGUAGES_WITHOUT_SPACES: readonly string[] = [LanguageType.ZH.code, LanguageType.JA.code];

const hasSpaces = () => !LANGUAGES_WITHOUT_SPACES.includes(getCurrentLanguage());

/** Returns the space before the next part of a sentence, or an empty text if that part begins with punctuation. */
export const getSpaceBefore = (text: string): string =>
  hasSpaces() && !/^[\s,.;:!?)+]/.test(text) ? ' ' : '';

/** Joins a number and its unit, such as "20 min". In Korean, there is no space between them. */
export const joinNumberAndUnit = (count: number | string, word: string): string =>
  [...LANGUAGES_WITHOUT_SPACES, LanguageType.KO.code].includes(getCurrentLanguage())
    ? `${count}${word}`
    : `${count} ${word}`;

/** Adds a colon to a label. In French, a non-breaking space precedes the colon. */
export function withColon(label: string): string {
  if (!hasSpaces()) return `${label}：`;
  return `${label}${getCurrentLanguage() === LanguageType.FR.code ? '\u00a0' : ''}:`;
}

/** Adds a colon to a label, and the space before a value that follows in the same text. */
export const withColonAndSpace = (label: string): string => withColon(label) + (hasSpaces() ? ' ' : '');

/**
 * Returns the comma before the second of two links in a sentence, whose text is `text`. Returns no comma if this text
 * begins with "and", as in many languages, or with a bracket, as in Chinese.
 */
export function getCommaBefore(text: string): string {
  if (/^[\p{Ll}《]/u.test(text)) return '';
  return getCurrentLanguage() === LanguageType.JA.code ? '、' : ',';
}
