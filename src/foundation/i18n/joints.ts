/** What stands between texts that a screen sets one behind the other. */
import {LanguageType} from '@/foundation/enums/app';
import {getCurrentLanguage} from './i18n';

const WITHOUT_BLANKS: readonly string[] = [LanguageType.ZH.code, LanguageType.JA.code];

const hasBlanks = () => !WITHOUT_BLANKS.includes(getCurrentLanguage());

/** The blank before a piece of a sentence. No language has one before a comma. */
export const blankBefore = (text: string): string => (hasBlanks() && !/^[\s,.;:!?)+]/.test(text) ? ' ' : '');

/** A number with the word for what it counts. Korean sets words apart, but not these. */
export const countOf = (count: number | string, word: string): string =>
  [...WITHOUT_BLANKS, LanguageType.KO.code].includes(getCurrentLanguage())
    ? `${count}${word}`
    : `${count} ${word}`;

/** A label in front of its value. French sets its colon apart, and never at the start of a line. */
export function withColon(label: string): string {
  if (!hasBlanks()) return `${label}：`;
  return `${label}${getCurrentLanguage() === LanguageType.FR.code ? '\u00a0' : ''}:`;
}

/** The same for a value that goes on in the same line of text. */
export const beforeValue = (label: string): string => withColon(label) + (hasBlanks() ? ' ' : '');

/**
 * The comma between two links in a row. Many tables begin the second one with their "and", which is written small;
 * Chinese puts each into brackets of its own.
 */
export function commaBefore(text: string): string {
  if (/^[\p{Ll}《]/u.test(text)) return '';
  return getCurrentLanguage() === LanguageType.JA.code ? '、' : ',';
}
