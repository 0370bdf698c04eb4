/** Signing out: first the service ends the sign-in, then the phone forgets whose it was. */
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
    return (yield* askWithOldSignIn(getUserInfo)).isOver;
  },
);

export function* requestLogout({payload = {}}: Action<FromScreen | undefined>): SagaGenerator<void> {
  const {isShowLoading = true, goNextCallback} = payload;
  const userId = yield* select(state => state.mine.userInfo.id);

  // Which is all that a sign-out wants.
  let isOver = false;
  const errorHandler = (status: number) => (isOver = status === UNKNOWN);
  yield* closingAccount(function* () {
    const {status, data} = yield* withLoading(isShowLoading, () => signOut({}, {errorHandler}));
    const isEnded = status || isOver;
    if (isEnded) {
      yield* call(clearLocalSession, userId ?? '');
      yield* forgetAccount();
      openSignIn();
    }
    goNextCallback?.(isEnded, data);
  });
}

export const signOutEffects = {[REQUEST_LOGOUT]: requestLogout};
