/** Handlers for actions that no screen dispatches. */
import {
  createSignInErrorHandlers,
  notifyViewChange,
  type PersonalSignInRequest,
  requestPersonalToken,
} from '@/account/effects/signInEffects';
import {
  type AccountSetupAction,
  loadPermissions,
  loadUser,
  runAccountSetup,
} from '@/account/effects/accountSetupEffects';
import {openPersonalView, returnToSignInPage} from '@/account/effects/openView';
import {requestPreferencesInfo, updateUserLanguageInfo} from '@/domain/parties/accountEffects';
import {AccountType} from '@/foundation/enums/accountType';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {saveToken} from '@/foundation/storage/tokens';
import type {Action} from '@/store/action';
import {
  REQUEST_INIT_INFO,
  REQUEST_LOGIN4C,
  REQUEST_USER_PREFERENCES_INFO,
  UPDATE_USER_LANGUAGE,
} from '@/store/actionTypes';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import {surviveAccountChange, surviveSignOut} from '@/store/effects/saga';

/** Signs in with a password, and opens the personal view even if the user belongs to an organisation. */
export function* requestLogin4C({payload}: Action<PersonalSignInRequest>) {
  const {isChange, isShowLoading, errorCallback} = payload;

  return yield* withLoadingOverlay(isShowLoading, function* () {
    const handlers = createSignInErrorHandlers(errorCallback);
    const {status, data} = yield* requestPersonalToken(payload, handlers);
    if (status) {
      yield* surviveAccountChange(() => saveToken(data!));
      yield* openPersonalView(handlers.errorHandler);
      if (isChange) yield* notifyViewChange(AccountType.PERSONAL_USER);
    } else if (isChange) {
      yield* surviveSignOut(returnToSignInPage);
    }
    appEventEmitter.emit(REQUEST_LOGIN4C, {status});
    return {status, data};
  });
}

/** Reloads the account without changing between the personal view and the organisation view. */
export function* requestLoginSuccess(action: AccountSetupAction) {
  yield* runAccountSetup(action, function* (handlers) {
    yield* updateUserLanguageInfo({type: UPDATE_USER_LANGUAGE});
    const user = yield* loadUser(handlers);
    yield* requestPreferencesInfo({type: REQUEST_USER_PREFERENCES_INFO, payload: handlers});

    const orgUser = user.status ? user.data.orgUser : undefined;
    return orgUser ? yield* loadPermissions(orgUser, handlers) : [user.status, user.data ?? {}];
  });
}

export const unusedAccountEffects = {
  [REQUEST_LOGIN4C]: requestLogin4C,
  [REQUEST_INIT_INFO]: requestLoginSuccess,
};
