import {changeLanguageCode4API, getSupportedLanguageListByLocal, i18nt} from '@/foundation/i18n/i18n';
import type {OrganizationName} from '@/store/slices/mine';

export type NameRow = OrganizationName & {
  /** The title of the text field, such as "Business name (Deutsch)". */
  title: string;
};

/** Returns one text field for each supported language, the current language first. A missing name is an empty text. */
export const createNameRows = (names: readonly OrganizationName[] = []): NameRow[] =>
  getSupportedLanguageListByLocal().map(({code, desc}) => {
    const language = changeLanguageCode4API(code);
    const name = names.find(known => known.language === language)?.name ?? '';
    return {language, title: `${i18nt('businessnameeditpage_4')} (${desc})`, name};
  });

/** Returns the names as the service expects them: without empty ones. */
export const getEnteredNames = (rows: readonly NameRow[]): OrganizationName[] =>
  rows.filter(({name}) => name.trim() !== '').map(({language, name}) => ({language, name}));
