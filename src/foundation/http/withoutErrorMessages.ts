import type {ErrorHandler, ErrorHandlers} from './request';

/** Request options that suppress all error messages, and keep the session after status 401. */
export const withoutErrorMessages = {errorHandler: () => true, fetchErrorHandler: () => true} as const;

/** Like `withoutErrorMessages`, but status 401 ends the session as usual, unless `errorHandler` handles it. */
export const withoutErrorMessagesExcept401 = (errorHandler?: ErrorHandler): ErrorHandlers => ({
  ...withoutErrorMessages,
  errorHandler: (status, code) => status !== 401 || errorHandler?.(status, code),
});
