/** The tag of the language that the phone's user prefers to all others, such as "en-GB". */
import {getLocales} from 'expo-localization';

export const getPhoneLanguage = (): string | undefined => getLocales()[0]?.languageTag;
