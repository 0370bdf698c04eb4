/** The end of an account: whether it may be cancelled, and the cancellation. */
import {dataOf, type FromScreen} from '@/common/effects/answer';
import {
  logoutAccount,
  logoutConditionCheck,
  passwordCheck,
  type Cancellation,
  type LogoutConditionResult,
} from '@/domain/parties/services/accountService';
import {showToast} from '@/foundation/feedback/toast';
import type {ErrorHandler} from '@/foundation/http/client';
import {i18nt} from '@/foundation/i18n/i18n';
import {sha256Hex} from '@/foundation/text/digest';
import type {Action} from '@/store/action';
import {
  REQUEST_CHECK_LOGOUT_CONDITION,
  REQUEST_CHECK_PASSWORD,
  REQUEST_USER_LOGOUT_ACCOUNT,
} from '@/store/actionTypes';
import {withLoading} from '@/store/effects/loading';
import {call} from '@/store/effects/saga';

export function* requestLogoutConditionCheck({
  payload,
}: Action<{userId: number | string} & FromScreen<LogoutConditionResult>>) {
  const {userId, goNextCallback, isShowLoading} = payload;
  const conditions = yield* withLoading(isShowLoading, function* () {
    return dataOf(yield* call(logoutConditionCheck, {userId}));
  });
  if (conditions) goNextCallback?.(true, conditions);
  else goNextCallback?.(false);
}

/** `password` is what the user has typed. */
export function* requestPasswordCheck({payload}: Action<{password: string} & FromScreen<true>>) {
  const {password, goNextCallback, isShowLoading} = payload;
  const isRight = yield* withLoading(isShowLoading, function* () {
    return dataOf(yield* call(passwordCheck, {password: sha256Hex(password)}));
  });
  if (isRight === true) goNextCallback?.(true, true);
  else goNextCallback?.(false);
}

const showConditionsNotMet = () => showToast(i18nt('logout_failed_tip'));

/** A wrong code has a message of its own. Every other refusal means that something still stands in the way. */
const explainRefusal: ErrorHandler = (_status, code) => {
  if (code === 'CAPTCHA_WRONG') return false;
  showConditionsNotMet();
  return true;
};

export function* requestAccountLogout({
  payload,
}: Action<Cancellation & FromScreen<{cancelSuccess?: boolean}>>) {
  const {goNextCallback, isShowLoading, ...cancellation} = payload;
  const answer = yield* withLoading(isShowLoading, () =>
    call(logoutAccount, cancellation, {errorHandler: explainRefusal}),
  );
  if (answer.status && answer.data.cancelSuccess === true) return goNextCallback?.(true, answer.data);
  if (answer.status) showConditionsNotMet();
  goNextCallback?.(false);
}

export const cancellationEffects = {
  [REQUEST_CHECK_LOGOUT_CONDITION]: requestLogoutConditionCheck,
  [REQUEST_CHECK_PASSWORD]: requestPasswordCheck,
  [REQUEST_USER_LOGOUT_ACCOUNT]: requestAccountLogout,
};
