/**
 * Returns the preferred language of the browser, such as "en-GB". `expo-localization` would also determine the number
 * format, which is not needed.
 */
export const getPhoneLanguage = (): string | undefined => navigator.languages[0] ?? navigator.language;
