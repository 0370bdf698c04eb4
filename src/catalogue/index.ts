/** Every text of the application: a few tables for each language. Only English is loaded with the program. */
import * as englishTables from './english';
import type {MessageTable} from './messageTable';

export {textIn, type MessageKey, type MessageTable} from './messageTable';
/** Nobody puts them into one record, which with its 2,000 texts would take longer than to draw a page. */
export const english: readonly MessageTable[] = Object.values(englishTables);

/** Each language comes when it is asked for. The paths are written out because the bundler has to see them. */
export const MessageCatalogue = {
  ca: () => import('./languages/ca'),
  cs: () => import('./languages/cs'),
  de: () => import('./languages/de'),
  el: () => import('./languages/el'),
  en: () => Promise.resolve(englishTables),
  es: () => import('./languages/es'),
  fr: () => import('./languages/fr'),
  it: () => import('./languages/it'),
  ja: () => import('./languages/ja'),
  ko: () => import('./languages/ko'),
  nl: () => import('./languages/nl'),
  pl: () => import('./languages/pl'),
  pt: () => import('./languages/pt'),
  sl: () => import('./languages/sl'),
  sv: () => import('./languages/sv'),
  tr: () => import('./languages/tr'),
  vi: () => import('./languages/vi'),
  zh: () => import('./languages/zh'),
} satisfies Record<string, () => Promise<Readonly<Record<string, MessageTable>>>>;

export type LanguageCode = keyof typeof MessageCatalogue;

export const languageCodes = Object.keys(MessageCatalogue) as readonly LanguageCode[];

/** No table for a code that no language has, so that everything shows in the fallback language. */
export const loadTables = async (code: string): Promise<readonly MessageTable[]> =>
  languageCodes.includes(code as LanguageCode)
    ? Object.values(await MessageCatalogue[code as LanguageCode]())
    : [];
