/** Names of alerts and device parameters in all languages of the application. */
import type {LanguageCode} from '@/catalogue';
import ca from './ca.json';
import cs from './cs.json';
import de from './de.json';
import el from './el.json';
import en from './en.json';
import es from './es.json';
import fr from './fr.json';
import it from './it.json';
import ja from './ja.json';
import ko from './ko.json';
import nl from './nl.json';
import pl from './pl.json';
import pt from './pt.json';
import sl from './sl.json';
import sv from './sv.json';
import tr from './tr.json';
import vi from './vi.json';
import zh from './zh.json';
import {toStandardLanguageCode} from '../languages';

export type Texts = typeof en;
export type AlertName = keyof Texts['alerts'];
export type ParameterName = keyof Texts['parameters'];

const tables: Record<LanguageCode, Texts> = {
  ca,
  cs,
  de,
  el,
  en,
  es,
  fr,
  it,
  ja,
  ko,
  nl,
  pl,
  pt,
  sl,
  sv,
  tr,
  vi,
  zh,
};
const texts = new Map<string, Texts>(Object.entries(tables));

/** Returns the texts in a language, or in English if there are none. */
export const getServiceTexts = (language: string): Texts => texts.get(toStandardLanguageCode(language)) ?? en;

/** Returns the name of the alert that a fault raises. */
export const getAlertName = (language: string, {name}: {name?: AlertName}): string =>
  name ? getServiceTexts(language).alerts[name] : '';

/** Returns the name of a parameter and, if it has one, its string or phase, such as `DC voltage PV1`. */
export const getParameterName = (
  language: string,
  {parameter, part}: {parameter: ParameterName; part?: string},
): string => [getServiceTexts(language).parameters[parameter], part].filter(Boolean).join(' ');
