/** The same in a browser, asked directly: the package for phones would also work out how numbers are written. */
export const getPhoneLanguage = (): string | undefined => navigator.languages[0] ?? navigator.language;
