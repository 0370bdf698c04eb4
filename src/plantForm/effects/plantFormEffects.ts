/** What the plant form asks for and saves. */
export const plantFormEffects = {};
