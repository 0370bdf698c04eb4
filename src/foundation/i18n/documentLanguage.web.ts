/** The language by which a browser chooses letters and line breaks, and a screen reader its voice. */
export function setDocumentLanguage(code: string): void {
  document.documentElement.lang = code;
}
