/** The font of drawn texts: a phone takes its own. */
export const labelFamily: string | undefined = undefined;
