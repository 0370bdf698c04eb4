/**
 * The font of texts in a chart, which is that of all other texts. Without it, browsers would use a font with serifs.
 */
export const labelFontFamily = 'System';
