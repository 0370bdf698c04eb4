/** Effect handlers for deleting the user's account. */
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

/**
 * Checks a password, which the payload contains as plain text. `goNextCallback` receives `(true, isCorrect)`, or
 * `(false)` if the request has failed.
 */
export const requestPasswordCheck = question(({password}: {password: string}) =>
  passwordCheck({password: sha256Hex(password), errorHandler: explainEnd}),
);

const showConditionsNotMet = () => showToast(i18nt('logout_failed_tip'));

/**
 * Shows why the service has refused to delete the account. A wrong verification code has its own message; any other
 * reason is an unmet condition.
 */
const handleRefusal: ErrorHandler = (_status, code) => {
  if (code === 'CAPTCHA_WRONG') return false;
  showConditionsNotMet();
  return true;
};

const cancelAccount = sendingOnce(endingOrder(logoutAccount), function* (_, next) {
  const {hasSessionEnded} = yield* askWithOldSignIn(getUserInfo);
  // The session ends when the service deletes the account. Before a second attempt (`next`), it may have ended for
  // another reason.
  return hasSessionEnded && !next && {cancelSuccess: true};
});

type CancellationRequest = Cancellation &
  FromScreen<{cancelSuccess?: boolean}> & {
    /** Replaces `handleRefusal`. If it returns false, the user sees the reason that the service has sent. */
    errorHandler?: ErrorHandler;
  };

export function* requestAccountLogout({payload}: Action<CancellationRequest>) {
  const {goNextCallback, isShowLoading, errorHandler = handleRefusal, ...cancellation} = payload;
  yield* closingAccount(function* () {
    const result = yield* withLoading(isShowLoading, () => cancelAccount(cancellation, {errorHandler}));
    if (result.status && result.data?.cancelSuccess === true) {
      yield* finishCancellation(cancellation.userId);
      return goNextCallback?.(true, result.data);
    }
    if (result.status) showConditionsNotMet();
    goNextCallback?.(false);
  });
}

/** Deletes the data of the account from the phone, and replaces all open screens with a confirmation. */
function* finishCancellation(userId: Cancellation['userId']): SagaGenerator<void> {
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
