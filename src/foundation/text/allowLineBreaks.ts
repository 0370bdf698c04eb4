/**
 * Inserts a zero-width space after "/" and "+" between words, so that a long line can break there. "Italy/Lombardy" can
 * break, "O/M" and "UTC+01:00" cannot.
 */
export const allowLineBreaks = (text: string) => text.replace(/\S\S[+/](?=[^\s\d])/g, '$&\u200B');
