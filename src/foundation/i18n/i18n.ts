/** Translates message keys, and stores the language that the user has selected. */
import {englishMessageTables, findText, loadTables, type MessageKey, type MessageTable} from '@/catalogue';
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

// English until `initI18n` has run, because some modules translate texts while they are imported.
let currentLanguage: string = Constant.DEFAULT_LANGUAGE;
let currentTables: readonly MessageTable[] = englishMessageTables;
let fallbackTables: readonly MessageTable[] = englishMessageTables;

/** Returns the text in the current language, or else in the fallback language. */
export const i18nt = (key: MessageKey): string =>
  findText(currentTables, key) ?? findText(fallbackTables, key) ?? key;

/**
 * Like `i18nt`, for a key that is created at run time, such as one that ends in an error code. The compiler cannot
 * check whether the key exists, so an unknown key is returned unchanged.
 */
export const translateDynamicKey = (key: string): string =>
  findText(englishMessageTables, key) === undefined ? key : i18nt(key as MessageKey);

/** Sets the language at the start: the one that the user has selected, or else that of the phone. Never rejects. */
export async function initI18n(): Promise<void> {
  try {
    const selected = await getAppLanguage();
    const fallback = await loadDataAsync<string>(Storage.DEFAULT_LANGUAGE).catch(() => null);

    if (selected) await changeLanguage(selected);
    else await setCurrentLanguage(await getSystemLanguage());

    if (fallback) fallbackTables = [...(await loadTables(fallback)), ...englishMessageTables];
  } catch (error) {
    console.error('The language could not be determined.', error);
  }
}

/** Returns the language that the user has selected, or null if the application uses that of the phone. */
export const getAppLanguage = (): Promise<string | null> =>
  loadDataAsync<string>(Storage.LANGUAGE_SELECT).catch(() => null);

/** Changes and stores the language. Texts that are already shown change only when the application restarts. */
export async function changeLanguage(code: string): Promise<void> {
  await setCurrentLanguage(code);
  try {
    await saveDataAsync(Storage.LANGUAGE_SELECT, code);
    if (isAndroid()) await NativeNavigateModule.changeLanguage(code);
  } catch (error) {
    console.error('The selected language could not be stored.', error);
  }
}

/** How often the application tries to load the texts of a language. In a browser, the download can fail temporarily. */
const MAX_ATTEMPTS = 4;
/** Milliseconds. */
const RETRY_DELAY = 3000;

async function loadWithRetries(code: string): Promise<readonly MessageTable[]> {
  for (let attempt = 1; ; attempt++) {
    try {
      return await loadTables(code);
    } catch (failure) {
      if (attempt === MAX_ATTEMPTS) throw failure;
      await new Promise(resolve => setTimeout(resolve, RETRY_DELAY));
    }
  }
}

/** Changes the language code immediately, and the texts once they are loaded. If that fails, English is used. */
async function setCurrentLanguage(code: string) {
  currentLanguage = code;
  try {
    const tables = await loadWithRetries(code);
    // The user may have selected another language in the meantime.
    if (code === currentLanguage) currentTables = tables;
  } catch (failure) {
    console.error(`The texts of "${code}" could not be loaded.`, failure);
    if (code !== currentLanguage) return;
    currentLanguage = Constant.DEFAULT_LANGUAGE;
    currentTables = englishMessageTables;
  }
  setDocumentLanguage(currentLanguage);
}

export const getCurrentLanguage = (): string => currentLanguage;
export const getCurrentLanguageCode = getCurrentLanguage;
export const checkCurrentLanguageIsChinese = (): boolean => currentLanguage === LanguageType.ZH.code;

/** Returns all languages in the order of the language list. */
export const getSupportedLanguage = (): LanguageEntry[] => Object.values(LanguageType);

/** Returns all languages, with the current one first. */
export const getSupportedLanguageListByLocal = (): LanguageEntry[] => [
  ...getSupportedLanguage().filter(({code}) => code === currentLanguage),
  ...getSupportedLanguage().filter(({code}) => code !== currentLanguage),
];

/** Returns the name of a language as the language list shows it, or an empty text for an unknown code. */
export const parseLanguageDesc = (code: string): string =>
  getSupportedLanguage().find(language => language.code === code)?.desc ?? '';

/** Returns the code of a language in requests. It differs only for Swedish, for which the service expects "sw". */
export const changeLanguageCode4API = (code: string): string => (code === LanguageType.SV.code ? 'sw' : code);

export const getLanguageCode4API = (): string => changeLanguageCode4API(currentLanguage);

/** Returns the code of the current language for web pages of the service. They expect "zh-cn" for Chinese. */
export const getLanguageCode4Webview = (): string =>
  checkCurrentLanguageIsChinese() ? 'zh-cn' : currentLanguage;
