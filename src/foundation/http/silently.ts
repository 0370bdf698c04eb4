/**
 * Handlers that take every failure for themselves: no message appears and nobody is signed out.
 * The caller sees the failure in the result alone.
 */
export const silently = {errorHandler: () => true, fetchErrorHandler: () => true} as const;
