import {getLocales} from 'expo-localization';

/** Returns the preferred language of the phone, such as "en-GB". */
export const getPhoneLanguage = (): string | undefined => getLocales()[0]?.languageTag;
