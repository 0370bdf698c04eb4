/** Does nothing on a phone. In a browser, it sets the language of the page. */
export function setDocumentLanguage(_code: string): void {}
