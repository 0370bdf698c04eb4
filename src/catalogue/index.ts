/** Every text of the application: a few tables for each language. Only English is loaded with the program. */
import {english} from './english';
import type {MessageTable} from './messageTable';

export {textIn, type MessageKey, type MessageTable} from './messageTable';
export {english};

/** Each language comes when it is asked for. The paths are written out because the bundler has to see them. */
export const MessageCatalogue = {
  ca: () => import('./languages/ca').then(table => table.messages),
  cs: () => import('./languages/cs').then(table => table.messages),
  de: () => import('./languages/de').then(table => table.messages),
  el: () => import('./languages/el').then(table => table.messages),
  en: () => Promise.resolve(english),
  es: () => import('./languages/es').then(table => table.messages),
  fr: () => import('./languages/fr').then(table => table.messages),
  it: () => import('./languages/it').then(table => table.messages),
  ja: () => import('./languages/ja').then(table => table.messages),
  ko: () => import('./languages/ko').then(table => table.messages),
  nl: () => import('./languages/nl').then(table => table.messages),
  pl: () => import('./languages/pl').then(table => table.messages),
  pt: () => import('./languages/pt').then(table => table.messages),
  sl: () => import('./languages/sl').then(table => table.messages),
  sv: () => import('./languages/sv').then(table => table.messages),
  tr: () => import('./languages/tr').then(table => table.messages),
  vi: () => import('./languages/vi').then(table => table.messages),
  zh: () => import('./languages/zh').then(table => table.messages),
} satisfies Record<string, () => Promise<readonly MessageTable[]>>;

export type LanguageCode = keyof typeof MessageCatalogue;

export const languageCodes = Object.keys(MessageCatalogue) as readonly LanguageCode[];

/** No table for a code that no language has, so that everything shows in the fallback language. */
export const loadTables = async (code: string): Promise<readonly MessageTable[]> =>
  languageCodes.includes(code as LanguageCode) ? MessageCatalogue[code as LanguageCode]() : [];
