/*
 * Maps the action to a query for the slider setting. The option passed to the request keeps a
 * failure from showing a message; the callback still receives it.
 */
import {createQueryHandler} from '@/common/effects/requestHandlers';
import {requestSlideVerifyEnable} from '@/common/verification/slideVerifyService';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {REQUEST_CHECK_SLIDE_VERIFY} from '@/store/actionTypes';

export const slideVerifyEffects = {
  /** Loads whether signing in requires the slider verification. */
  [REQUEST_CHECK_SLIDE_VERIFY]: createQueryHandler(() => requestSlideVerifyEnable(withoutErrorMessages)),
};
