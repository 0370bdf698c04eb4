import {question} from '@/common/effects/operation';
import {requestSlideVerifyEnable} from '@/common/verification/slideVerifyService';
import {silently} from '@/foundation/http/silently';
import {REQUEST_CHECK_SLIDE_VERIFY} from '@/store/actionTypes';

export const slideVerifyEffects = {
  /** Loads whether signing in requires the slider verification. */
  [REQUEST_CHECK_SLIDE_VERIFY]: question(() => requestSlideVerifyEnable(silently)),
};
