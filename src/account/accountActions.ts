/** Action type: loads the account again if it could not be loaded when the view was opened. */
export const REQUEST_MISSING_ACCOUNT = 'EFFECT/MISSING_ACCOUNT';
