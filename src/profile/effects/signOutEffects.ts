import type {FromScreen} from '@/common/effects/answer';
import {sendingOnce} from '@/common/effects/sendingOnce';
import {getUserInfo} from '@/domain/parties/services/accountService';
import type {ErrorHandlers} from '@/foundation/http/client';
import {clearLocalSession, forgetAccount, openSignIn} from '@/profile/clearLocalSession';
import {logout} from '@/profile/services/signOutService';
import type {Action} from '@/store/action';
import {REQUEST_LOGOUT} from '@/store/actionTypes';
import {withLoading} from '@/store/effects/loading';
import {call, closingAccount, select, type SagaGenerator} from '@/store/effects/saga';
import {askWithOldSignIn, endingOrder, UNKNOWN} from './oldSignIn';

const signOut = sendingOnce(
  endingOrder((_: object, handlers: ErrorHandlers) => logout(handlers)),
  function* () {
    return (yield* askWithOldSignIn(getUserInfo)).hasSessionEnded;
  },
);

/**
 * Signs out at the service, then deletes the data of the account from the phone. If the service cannot be reached, the
 * user stays signed in.
 */
export function* requestLogout({payload = {}}: Action<FromScreen | undefined>): SagaGenerator<void> {
  const {isShowLoading = true, goNextCallback} = payload;
  const userId = yield* select(state => state.mine.userInfo.id);

  // Status 401 means that the session has already ended, so nothing is left to do at the service.
  let hasSessionEnded = false;
  const errorHandler = (status: number) => (hasSessionEnded = status === UNKNOWN);
  yield* closingAccount(function* () {
    const {status, data} = yield* withLoading(isShowLoading, () => signOut({}, {errorHandler}));
    const isSignedOut = status || hasSessionEnded;
    if (isSignedOut) {
      yield* call(clearLocalSession, userId ?? '');
      yield* forgetAccount();
      openSignIn();
    }
    goNextCallback?.(isSignedOut, data);
  });
}

export const signOutEffects = {[REQUEST_LOGOUT]: requestLogout};
