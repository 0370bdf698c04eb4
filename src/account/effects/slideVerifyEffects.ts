/** Asks the service whether people have to pass the slider. */
import type {FromScreen} from '@/common/effects/answer';
import {requestSlideVerifyEnable} from '@/common/verification/slideVerifyService';
import {silently} from '@/foundation/http/silently';
import type {Action} from '@/store/action';
import {REQUEST_CHECK_SLIDE_VERIFY} from '@/store/actionTypes';
import {withLoading} from '@/store/effects/loading';
import {call} from '@/store/effects/saga';

/** Without an answer the caller goes on without a slider. */
export function* checkSlideVerifyEnable({payload = {}}: Action<FromScreen<boolean> | undefined>) {
  const {isShowLoading, goNextCallback} = payload;
  const result = yield* withLoading(isShowLoading, () => call(requestSlideVerifyEnable, silently));
  if (result.status === true) goNextCallback?.(true, result.data);
  else goNextCallback?.(false);
}

export const slideVerifyEffects = {
  [REQUEST_CHECK_SLIDE_VERIFY]: checkSlideVerifyEnable,
};
