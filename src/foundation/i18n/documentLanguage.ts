/** Phones know the language of the application by themselves. */
export function setDocumentLanguage(_code: string): void {}
