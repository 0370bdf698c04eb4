/** Turns message keys into texts of the current language, and keeps the choice of that language. */
import {english, loadTables, textIn, type MessageKey, type MessageTable} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {LanguageType} from '@/foundation/enums/app';
import {NativeNavigateModule} from '@/foundation/platform/nativeModules';
import {loadDataAsync, saveDataAsync, Storage} from '@/foundation/storage/storage';
import {isAndroid} from '@/theme/screen';
import {setDocumentLanguage} from './documentLanguage';
import {getSystemLanguage} from './systemLanguage';

export {interpolate} from './interpolate';
export {getSystemLanguage};

type LanguageEntry = (typeof LanguageType)[keyof typeof LanguageType];

// English until `initI18n` has run, because some texts are read while the program loads.
let currentLanguage: string = Constant.DEFAULT_LANGUAGE;
let currentTables: readonly MessageTable[] = english;
let fallbackTables: readonly MessageTable[] = english;

/** The text of a key in the current language, else in the fallback language. */
export const i18nt = (key: MessageKey): string =>
  textIn(currentTables, key) ?? textIn(fallbackTables, key) ?? key;

/**
 * The same for a key that is put together at run time, such as one that ends in a code of the service.
 * Nothing checks that it exists: a key that no table holds comes back as it is.
 */
export const i18nComposed = (key: string): string =>
  textIn(english, key) === undefined ? key : i18nt(key as MessageKey);

/** Decides the language at start-up: the user's choice, else the phone's. Never fails. */
export async function initI18n(): Promise<void> {
  try {
    const chosen = await getAppLanguage();
    const fallback = await loadDataAsync<string>(Storage.DEFAULT_LANGUAGE).catch(() => null);

    if (chosen) await changeLanguage(chosen);
    else await setCurrentLanguage(await getSystemLanguage());

    if (fallback) fallbackTables = [...(await loadTables(fallback)), ...english];
  } catch (error) {
    console.error('The language could not be decided.', error);
  }
}

/** The language that the user chose, or null while the application follows the phone. */
export const getAppLanguage = (): Promise<string | null> =>
  loadDataAsync<string>(Storage.LANGUAGE_SELECT).catch(() => null);

/** Keeps the user's choice. Screens that are already drawn change only when the application restarts. */
export async function changeLanguage(code: string): Promise<void> {
  await setCurrentLanguage(code);
  try {
    await saveDataAsync(Storage.LANGUAGE_SELECT, code);
    if (isAndroid()) await NativeNavigateModule.changeLanguage(code);
  } catch (error) {
    console.error('The chosen language could not be kept.', error);
  }
}

/** A browser fetches the texts, which can fail now and succeed a moment later. */
const ATTEMPTS = 4;
const TRY_AGAIN_AFTER = 3000;

async function loadPatiently(code: string): Promise<readonly MessageTable[]> {
  for (let attempt = 1; ; attempt++) {
    try {
      return await loadTables(code);
    } catch (failure) {
      if (attempt === ATTEMPTS) throw failure;
      await new Promise(resolve => setTimeout(resolve, TRY_AGAIN_AFTER));
    }
  }
}

/** The code changes at once, the texts as soon as they are there. Without them the language is English. */
async function setCurrentLanguage(code: string) {
  currentLanguage = code;
  try {
    const tables = await loadPatiently(code);
    // Another language may have been chosen meanwhile.
    if (code === currentLanguage) currentTables = tables;
  } catch (failure) {
    console.error(`The texts of "${code}" could not be loaded.`, failure);
    if (code !== currentLanguage) return;
    currentLanguage = Constant.DEFAULT_LANGUAGE;
    currentTables = english;
  }
  setDocumentLanguage(currentLanguage);
}

export const getCurrentLanguage = (): string => currentLanguage;
export const getCurrentLanguageCode = getCurrentLanguage;
export const checkCurrentLanguageIsChinese = (): boolean => currentLanguage === LanguageType.ZH.code;

/** All languages in the order of the menu. */
export const getSupportedLanguage = (): LanguageEntry[] => Object.values(LanguageType);

/** The same with the current language in front. */
export const getSupportedLanguageListByLocal = (): LanguageEntry[] => [
  ...getSupportedLanguage().filter(({code}) => code === currentLanguage),
  ...getSupportedLanguage().filter(({code}) => code !== currentLanguage),
];

/** How a language calls itself; empty for a code that the application does not know. */
export const parseLanguageDesc = (code: string): string =>
  getSupportedLanguage().find(language => language.code === code)?.desc ?? '';

/** The service knows Swedish as "sw". */
export const changeLanguageCode4API = (code: string): string => (code === LanguageType.SV.code ? 'sw' : code);

export const getLanguageCode4API = (): string => changeLanguageCode4API(currentLanguage);

/** The web pages of the service know Chinese as "zh-cn". */
export const getLanguageCode4Webview = (): string =>
  checkCurrentLanguageIsChinese() ? 'zh-cn' : currentLanguage;
