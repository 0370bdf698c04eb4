/**
 * Sets the language of the web page. Browsers use it to select fonts and line breaks, and screen readers to select a
 * voice.
 */
export function setDocumentLanguage(code: string): void {
  document.documentElement.lang = code;
}
