/** The record of the own organisation. */
export const organisationEffects = {};
