/** The end of an account: whether it may be cancelled, and the cancellation. */
import type {FromScreen} from '@/common/effects/answer';
import {question} from '@/common/effects/operation';
import {sendingOnce} from '@/common/effects/sendingOnce';
import {
  getUserInfo,
  logoutAccount,
  logoutConditionCheck,
  passwordCheck,
  type Cancellation,
} from '@/domain/parties/services/accountService';
import {showToast} from '@/foundation/feedback/toast';
import type {ErrorHandler} from '@/foundation/http/client';
import {i18nt} from '@/foundation/i18n/i18n';
import {withAppName} from '@/foundation/i18n/withAppName';
import {popToAndPushActionByRoot} from '@/foundation/platform/navigation';
import {forgetLoginInfo} from '@/foundation/storage/loginInfo';
import {sha256Hex} from '@/foundation/text/digest';
import {clearLocalSession, forgetAccount} from '@/profile/clearLocalSession';
import {OptionType} from '@/profile/optionType';
import type {Action} from '@/store/action';
import {
  REQUEST_CHECK_LOGOUT_CONDITION,
  REQUEST_CHECK_PASSWORD,
  REQUEST_USER_LOGOUT_ACCOUNT,
} from '@/store/actionTypes';
import {saving} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import {call, closingAccount, type SagaGenerator} from '@/store/effects/saga';
import {askWithOldSignIn, endingOrder, explainEnd} from './oldSignIn';

export const requestLogoutConditionCheck = question(logoutConditionCheck);

/** `password` is what the user has typed. The screen hears whether it is right, unless the service has not said so. */
export const requestPasswordCheck = question(({password}: {password: string}) =>
  passwordCheck({password: sha256Hex(password), errorHandler: explainEnd}),
);

const showConditionsNotMet = () => showToast(i18nt('logout_failed_tip'));

/** A wrong code has a message of its own. Every other refusal means that something still stands in the way. */
const explainRefusal: ErrorHandler = (_status, code) => {
  if (code === 'CAPTCHA_WRONG') return false;
  showConditionsNotMet();
  return true;
};

const cancel = sendingOnce(endingOrder(logoutAccount), function* (_, next) {
  const {isOver} = yield* askWithOldSignIn(getUserInfo);
  return isOver && !next && {cancelSuccess: true};
});

type CancellationRequest = Cancellation &
  FromScreen<{cancelSuccess?: boolean}> & {
    /** For a screen that would rather have the client give the service's own reason. */
    errorHandler?: ErrorHandler;
  };

export function* requestAccountLogout({payload}: Action<CancellationRequest>) {
  const {goNextCallback, isShowLoading, errorHandler = explainRefusal, ...cancellation} = payload;
  yield* closingAccount(function* () {
    const answer = yield* withLoading(isShowLoading, () => cancel(cancellation, {errorHandler}));
    if (answer.status && answer.data?.cancelSuccess === true) {
      yield* leaveCancelledAccount(cancellation.userId);
      return goNextCallback?.(true, answer.data);
    }
    if (answer.status) showConditionsNotMet();
    goNextCallback?.(false);
  });
}

/** Wherever the user is by now: every screen behind this one belongs to an account that is gone. */
function* leaveCancelledAccount(userId: Cancellation['userId']): SagaGenerator<void> {
  yield* call(clearLocalSession, userId);
  yield* call(forgetLoginInfo);
  yield* forgetAccount();
  popToAndPushActionByRoot('Root', 'SuccessPage', {
    title: i18nt('logout_account_success'),
    content: withAppName('logout_account_success_content'),
    btnText: i18nt('logout_account_ok'),
    optionType: OptionType.LogoutAccount,
  });
}

export const cancellationEffects = {
  [REQUEST_CHECK_LOGOUT_CONDITION]: requestLogoutConditionCheck,
  [REQUEST_CHECK_PASSWORD]: requestPasswordCheck,
  [REQUEST_USER_LOGOUT_ACCOUNT]: saving(requestAccountLogout),
};
