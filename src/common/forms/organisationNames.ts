/** The names of an organisation, one for each language that the application speaks. */
import {changeLanguageCode4API, getSupportedLanguageListByLocal, i18nt} from '@/foundation/i18n/i18n';
import type {OrganizationName} from '@/store/slices/mine';

export type NameRow = OrganizationName & {
  /** Says in which language it is. */
  title: string;
};

/** The current language comes first. A name that is missing is empty. */
export const nameRows = (names: readonly OrganizationName[] = []): NameRow[] =>
  getSupportedLanguageListByLocal().map(({code, desc}) => {
    const language = changeLanguageCode4API(code);
    const name = names.find(known => known.language === language)?.name ?? '';
    return {language, title: `${i18nt('businessnameeditpage_4')} (${desc})`, name};
  });

/** Without the empty ones, as the service knows them. */
export const namesIn = (rows: readonly NameRow[]): OrganizationName[] =>
  rows.filter(({name}) => name.trim() !== '').map(({language, name}) => ({language, name}));
