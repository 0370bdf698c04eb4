/** Opens plants to others, and takes that back. */
export const accessEffects = {};
