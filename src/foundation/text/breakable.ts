/** Lets a long line end between words that are joined without blanks: "Italy/Lombardy", not "O/M" or "UTC+01:00". */
export const breakable = (text: string) => text.replace(/\S\S[+/](?=[^\s\d])/g, '$&\u200B');
