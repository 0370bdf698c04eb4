import {makeIdempotent} from '@/common/effects/makeIdempotent';
import type {WithCallback} from '@/common/effects/results';
import {getUserInfo} from '@/domain/parties/services/accountService';
import type {ErrorHandlers} from '@/foundation/http/client';
import {clearLocalSession, openLoginPage, resetAccountState} from '@/profile/clearLocalSession';
import {logout} from '@/profile/services/signOutService';
import type {Action} from '@/store/action';
import {REQUEST_LOGOUT} from '@/store/actionTypes';
import {call, type SagaGenerator, select, surviveSignOut} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import {checkSessionWith, createSessionEndingRequest, SESSION_ENDED_STATUS} from './sessionEndingRequests';

const signOut = makeIdempotent(
  createSessionEndingRequest((_: object, handlers: ErrorHandlers) => logout(handlers)),
  function* () {
    return (yield* checkSessionWith(getUserInfo)).hasSessionEnded;
  },
);

/**
 * Signs out at the service, then deletes the data of the account from the phone. If the service cannot be reached, the
 * user stays signed in.
 */
export function* requestLogout({payload = {}}: Action<WithCallback | undefined>): SagaGenerator<void> {
  const {isShowLoading = true, goNextCallback} = payload;
  const userId = yield* select(state => state.mine.userInfo.id);
  const errorHandler = (status: number) => status === SESSION_ENDED_STATUS;

  yield* surviveSignOut(function* () {
    const {status, data, httpStatus} = yield* withLoadingOverlay(isShowLoading, () =>
      signOut({}, {errorHandler}),
    );
    // Status 401 means that the session has already ended, so nothing is left to do at the service.
    const isSignedOut = status || httpStatus === SESSION_ENDED_STATUS;
    if (isSignedOut) {
      yield* call(clearLocalSession, userId ?? '');
      yield* resetAccountState();
      openLoginPage();
    }
    goNextCallback?.(isSignedOut, data);
  });
}

export const signOutEffects = {[REQUEST_LOGOUT]: requestLogout};
