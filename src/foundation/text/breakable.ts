/** Lets a long line end between words that are joined without blanks, as in "Italy/Lombardy", but not in "O/M". */
export const breakable = (text: string) => text.replace(/\S\S[+/]/g, '$&\u200B');
