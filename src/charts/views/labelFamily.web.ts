/** The font of drawn texts: that of all others, where a browser would take one with serifs. */
export const labelFamily = 'System';
