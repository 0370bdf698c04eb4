import type {ErrorHandler} from '@/foundation/http/client';

export const TOO_MANY_REQUESTS = 429;

/**
 * Receives the result of a request for a verification code. After too many requests, it is called with the status 429,
 * and then a second time without a status, which callers can ignore. After a success, `data` is the code itself in test
 * environments.
 */
export type CodeCallback = (ok: boolean, data?: unknown, status?: number) => void;

/** Returns whether the slider verification opens after too many requests for a code. This option is always on. */
export const checkIsShowSlideVerify4Captcha = () => true;

/**
 * Returns the error handler for all requests for a verification code. After too many requests, it passes the status 429
 * to the screen, which opens the slider, instead of showing an error message.
 */
export const createCodeErrorHandler =
  (goNextCallback?: CodeCallback): ErrorHandler =>
  status => {
    if (status !== TOO_MANY_REQUESTS || !checkIsShowSlideVerify4Captcha()) return false;
    goNextCallback?.(false, '', TOO_MANY_REQUESTS);
    return true;
  };
