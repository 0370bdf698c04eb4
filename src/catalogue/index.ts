/** The texts of the application. Each language has several message tables. Only English is loaded at start-up. */
import * as englishTables from './english';
import type {MessageTable} from './messageTable';

export {findText, type MessageKey, type MessageTable} from './messageTable';
/**
 * The message tables of English. They are not merged into one, because that would take longer than rendering a page:
 * they contain 2,000 texts.
 */
export const englishMessageTables: readonly MessageTable[] = Object.values(englishTables);

/** Loads the tables of a language on demand. The bundler needs a literal path in each `import`. */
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

/**
 * Loads the message tables of a language. Returns an empty list for an unknown code, so that all texts are shown in the
 * fallback language.
 */
export const loadTables = async (code: string): Promise<readonly MessageTable[]> =>
  languageCodes.includes(code as LanguageCode)
    ? Object.values(await MessageCatalogue[code as LanguageCode]())
    : [];
