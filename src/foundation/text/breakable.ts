/** Lets a long line end between parts that are joined without blanks, as in "PV+grid+storage" or "Italy/Lombardy". */
export const breakable = (text: string) => text.replace(/[+/]/g, '$&\u200B');
