/** Asks the service whether people have to pass the slider. */
import {question} from '@/common/effects/operation';
import {requestSlideVerifyEnable} from '@/common/verification/slideVerifyService';
import {silently} from '@/foundation/http/silently';
import {REQUEST_CHECK_SLIDE_VERIFY} from '@/store/actionTypes';

export const slideVerifyEffects = {
  /** Without an answer the caller goes on without a slider. */
  [REQUEST_CHECK_SLIDE_VERIFY]: question(() => requestSlideVerifyEnable(silently)),
};
