/** Effect handlers for deleting the user's account. */
import {makeIdempotent} from '@/common/effects/makeIdempotent';
import {createQueryHandler} from '@/common/effects/requestHandlers';
import type {WithCallback} from '@/common/effects/results';
import {
  type Cancellation,
  getUserInfo,
  logoutAccount,
  logoutConditionCheck,
  passwordCheck,
} from '@/domain/parties/services/accountService';
import {showToast} from '@/foundation/feedback/toast';
import type {ErrorHandler} from '@/foundation/http/client';
import {i18nt} from '@/foundation/i18n/i18n';
import {withAppName} from '@/foundation/i18n/withAppName';
import {popToAndPushActionByRoot} from '@/foundation/platform/navigation';
import {deleteLoginInfo} from '@/foundation/storage/loginInfo';
import {sha256Hex} from '@/foundation/text/sha256Hex';
import {clearLocalSession, resetAccountState} from '@/profile/clearLocalSession';
import {OptionType} from '@/profile/optionType';
import type {Action} from '@/store/action';
import {
  REQUEST_CHECK_LOGOUT_CONDITION,
  REQUEST_CHECK_PASSWORD,
  REQUEST_USER_LOGOUT_ACCOUNT,
} from '@/store/actionTypes';
import {oneAtATime} from '@/store/effects/bindings';
import {call, type SagaGenerator, surviveSignOut} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import {checkSessionWith, createSessionEndingRequest, handleExpiredSession} from './sessionEndingRequests';

export const requestLogoutConditionCheck = createQueryHandler(logoutConditionCheck);

/**
 * Checks a password, which the payload contains as plain text. `goNextCallback` receives `(true, isCorrect)`, or
 * `(false)` if the request has failed.
 */
export const requestPasswordCheck = createQueryHandler(({password}: {password: string}) =>
  passwordCheck({password: sha256Hex(password), errorHandler: handleExpiredSession}),
);

const showConditionsNotMet = () => showToast(i18nt('logout_failed_tip'));

/**
 * Shows that a condition is not met if the service refuses to delete the account. For a wrong verification code, this
 * handler returns false, and the HTTP client shows the message.
 */
const handleRefusal: ErrorHandler = (_status, code) => {
  if (code === 'CAPTCHA_WRONG') return false;
  showConditionsNotMet();
  return true;
};

const cancelAccount = makeIdempotent(createSessionEndingRequest(logoutAccount), function* (_, next) {
  const {hasSessionEnded} = yield* checkSessionWith(getUserInfo);
  // Deleting the account ends the session, so an ended session means success. This is not certain before a second
  // attempt (`next`), because the session may have ended for another reason by then.
  return hasSessionEnded && !next && {cancelSuccess: true};
});

type CancellationRequest = Cancellation &
  WithCallback<{cancelSuccess?: boolean}> & {
    /** Replaces `handleRefusal`. If it returns false, the user sees the reason that the service has sent. */
    errorHandler?: ErrorHandler;
  };

export function* requestAccountLogout({payload}: Action<CancellationRequest>) {
  const {goNextCallback, isShowLoading, errorHandler = handleRefusal, ...cancellation} = payload;
  yield* surviveSignOut(function* () {
    const result = yield* withLoadingOverlay(isShowLoading, () =>
      cancelAccount(cancellation, {errorHandler}),
    );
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
  yield* call(deleteLoginInfo);
  yield* resetAccountState();
  popToAndPushActionByRoot('Root', 'SuccessPage', {
    title: i18nt('logout_account_success'),
    content: withAppName('logout_account_success_content'),
    btnText: i18nt('logout_account_ok'),
    optionType: OptionType.LogoutAccount,
  });
}

export const accountCancellationEffects = {
  [REQUEST_CHECK_LOGOUT_CONDITION]: requestLogoutConditionCheck,
  [REQUEST_CHECK_PASSWORD]: requestPasswordCheck,
  [REQUEST_USER_LOGOUT_ACCOUNT]: oneAtATime(requestAccountLogout),
};
