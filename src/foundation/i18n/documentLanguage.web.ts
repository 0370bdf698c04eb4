/** Browsers select fonts and line breaks, and screen readers their voice, by the language of the page. */
export function setDocumentLanguage(code: string): void {
  document.documentElement.lang = code;
}
