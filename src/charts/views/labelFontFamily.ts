/** The font of texts in a chart. On phones, undefined selects the system font. */
export const labelFontFamily: string | undefined = undefined;
