/** What a screen hears about a verification code that it has asked for, and the refusal that leads to the slider. */
import type {ErrorHandler} from '@/foundation/http/client';

export const TOO_MANY_REQUESTS = 429;

/**
 * A refusal because of too many requests comes with its status, and then once more as a plain failure, which
 * means nothing new. After a success `data` is the code where the service tells it, as it does for tests.
 */
export type CodeAnswer = (ok: boolean, data?: unknown, status?: number) => void;

/** Whether a request for a code that comes too often may be repeated by a person who passes the slider. */
export const checkIsShowSlideVerify4Captcha = () => true;

/** For every request for a code: the screen offers the slider where the client would show a message. */
export const offerSlider =
  (goNextCallback?: CodeAnswer): ErrorHandler =>
  status => {
    if (status !== TOO_MANY_REQUESTS || !checkIsShowSlideVerify4Captcha()) return false;
    goNextCallback?.(false, '', TOO_MANY_REQUESTS);
    return true;
  };
