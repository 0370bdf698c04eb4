/** For requests whose failure is nobody's news. */
import type {ErrorHandler, ErrorHandlers} from './request';

/**
 * Handlers that take every failure for themselves: no message appears and nobody is signed out.
 * The caller sees the failure in the result alone.
 */
export const silently = {errorHandler: () => true, fetchErrorHandler: () => true} as const;

/** The same, but the end of the sign-in is the client's to tell, unless `errorHandler` does so. */
export const unlessSignInEnded = (errorHandler?: ErrorHandler): ErrorHandlers => ({
  ...silently,
  errorHandler: (status, code) => status !== 401 || errorHandler?.(status, code),
});
