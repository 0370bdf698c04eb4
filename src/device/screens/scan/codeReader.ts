/** Phones read bar codes themselves. */
export const prepareCodeReader = (): void => {};
