import type {LanguageCode} from './index';
import type {MessageTable} from './messageTable';

export type FirstAndCountKey = 'all24' | 'creat_plant93' | 'regbusinessinputpage_11';

/**
 * Texts that contain the first name of a list (X1X) and the number of all names (X2X). They replace the texts of the
 * message tables that are wrong but must not be changed (see `fixedTexts.ts`). For example, "X1X y otros nombres X2X"
 * counts one name too many, and "X2X nazwy" is only correct for two to four names.
 */
export const firstAndCountTexts: Partial<Record<LanguageCode, Pick<MessageTable, FirstAndCountKey>>> = {
  ca: {regbusinessinputpage_11: 'X1X (total: X2X)', all24: 'X1X (total: X2X)'},
  cs: {regbusinessinputpage_11: 'X1X (celkem X2X)', all24: 'X1X (celkem X2X)'},
  es: {regbusinessinputpage_11: 'X1X (total: X2X)', all24: 'X1X (total: X2X)'},
  fr: {regbusinessinputpage_11: 'X1X (total\u00a0: X2X)'},
  it: {regbusinessinputpage_11: 'X1X (totale: X2X)'},
  ja: {regbusinessinputpage_11: 'X1X（計X2X件）'},
  ko: {regbusinessinputpage_11: 'X1X 등 X2X개'},
  nl: {regbusinessinputpage_11: 'X1X (totaal X2X)'},
  pl: {regbusinessinputpage_11: 'X1X (łącznie nazw: X2X)'},
  pt: {regbusinessinputpage_11: 'X1X (total: X2X)'},
  sl: {regbusinessinputpage_11: 'X1X (skupaj imen: X2X)'},
  sv: {regbusinessinputpage_11: 'X1X (totalt X2X)'},
  tr: {regbusinessinputpage_11: 'X2X ad (X1X...)'},
  vi: {regbusinessinputpage_11: 'X2X tên (X1X...)'},
};
