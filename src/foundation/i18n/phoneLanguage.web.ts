/** The same of a browser. It knows the tag, while the package for phones also works out how numbers are written. */
export const getPhoneLanguage = (): string | undefined => navigator.languages[0] ?? navigator.language;
