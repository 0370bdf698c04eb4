/** Only needed in a browser. */
export function setDocumentLanguage(_code: string): void {}
