/** What the home asks for when the account could not be loaded at the sign-in. */
export const REQUEST_MISSING_ACCOUNT = 'EFFECT/MISSING_ACCOUNT';
