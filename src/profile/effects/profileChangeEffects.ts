/**
 * Effect handlers that change the user's own data. After a successful request, the new data are written to the store,
 * even if the screen has been closed in the meantime, and then reloaded from the service.
 */
import type {FromScreen} from '@/common/effects/answer';
import {changingPicture} from '@/common/effects/changingPicture';
import {sendingOnce, type Outcome} from '@/common/effects/sendingOnce';
import {requestPreferencesInfo, requestUserInfo} from '@/domain/parties/accountEffects';
import {renameLogins} from '@/domain/parties/renameLogins';
import {
  modifyUserEmail,
  modifyUserLogo,
  modifyUserName,
  modifyUserPassword,
  modifyUserPhone,
  modifyUserPreferences,
  modifyUserUsername,
  passwordCheck,
  sendPersonalInfoEmail,
} from '@/domain/parties/services/accountService';
import {showToast} from '@/foundation/feedback/toast';
import type {ErrorHandlers, RequestResult} from '@/foundation/http/client';
import {silently} from '@/foundation/http/silently';
import {i18nt} from '@/foundation/i18n/i18n';
import {sha256Hex} from '@/foundation/text/digest';
import {saveTempUnit2Local} from '@/foundation/units/temperature';
import {forgetAccount, forgetSignIn, openSignIn} from '@/profile/clearLocalSession';
import type {Action} from '@/store/action';
import {
  REQUEST_EDIT_USER_AVATAR,
  REQUEST_EDIT_USER_EMAIL,
  REQUEST_EDIT_USER_PHONE,
  REQUEST_EDIT_USER_USERNAME,
  REQUEST_EDIT_USERNAME,
  REQUEST_RESET_USER_PASSWORD,
  REQUEST_SEND_PERSONAL_INFO_EMAIL,
  REQUEST_UPDATE_USER_PREFERENCE,
  REQUEST_USER_INFO,
  REQUEST_USER_PREFERENCES_INFO,
  UPDATE_PREFERENCE_INFO,
  UPDATE_USER_INFO,
} from '@/store/actionTypes';
import {saving} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import {call, closingAccount, put, select, type SagaGenerator} from '@/store/effects/saga';
import type {PreferenceInfo, UserInfo} from '@/store/slices/mine';
import {askWithOldSignIn, endingOrder} from './oldSignIn';

function* storeUserChange(change: Partial<UserInfo>): SagaGenerator<void> {
  const before = yield* select(state => state.mine.userInfo);
  const userInfo = {...before, ...change};
  yield* call(renameLogins, before, userInfo);
  yield* put({type: UPDATE_USER_INFO, payload: userInfo});
  yield* put({type: REQUEST_USER_INFO, payload: silently});
}

function* storePreferences({id, userId, tempUnit}: PreferenceInfo): SagaGenerator<void> {
  yield* call(saveTempUnit2Local, tempUnit);
  yield* put({type: UPDATE_PREFERENCE_INFO, payload: {id, userId, tempUnit}});
  yield* put({type: REQUEST_USER_PREFERENCES_INFO, payload: silently});
}

/** Creates a handler that sends the payload, and passes to `goNextCallback` whether that succeeded. */
const createHandler = <Change extends object>(
  send: (change: Change) => SagaGenerator<RequestResult | Outcome<unknown>>,
  showsLoadingByDefault: boolean,
  afterSuccess?: (change: Change) => SagaGenerator<void>,
) =>
  function* ({payload}: {payload: Change & FromScreen}) {
    const {status = false} = yield* withLoading(payload.isShowLoading ?? showsLoadingByDefault, () =>
      send(payload),
    );
    if (status && afterSuccess) yield* afterSuccess(payload);
    payload.goNextCallback?.(status);
  };

/**
 * Creates a function for `makeIdempotent` that checks whether a change was saved although the request got no response.
 * It reloads the user and compares the fields that `getUserFields` returns.
 */
const createUserCheck = <Change extends object>(getUserFields: (change: Change) => Partial<UserInfo>) =>
  function* (change: Change): SagaGenerator<boolean> {
    const {status, data} = yield* requestUserInfo({type: REQUEST_USER_INFO, payload: silently});
    if (!status) return false;
    const expectedFields = Object.entries(getUserFields(change)) as [keyof UserInfo, string][];
    return expectedFields.every(([field, value]) => String(data.userInfo[field]).trim() === value.trim());
  };

const createUserChangeHandler = <Change extends object>(
  send: (change: Change, handlers: ErrorHandlers) => Promise<RequestResult>,
  getUserFields: (change: Change) => Partial<UserInfo>,
) =>
  createHandler(sendingOnce(send, createUserCheck(getUserFields)), true, change =>
    storeUserChange(getUserFields(change)),
  );

export const requestUpdateUserUsername = createUserChangeHandler(modifyUserUsername, ({username}) => ({
  username,
}));
export const requestUpdateUserEmail = createUserChangeHandler(modifyUserEmail, ({email}) => ({email}));
export const requestUpdateUserPhone = createUserChangeHandler(modifyUserPhone, ({countryCode, phone}) => ({
  countryCode,
  phoneNumber: phone,
}));

export const requestResetUserPreference = createHandler(
  sendingOnce(modifyUserPreferences, function* ({tempUnit}) {
    const {status, data} = yield* requestPreferencesInfo({
      type: REQUEST_USER_PREFERENCES_INFO,
      payload: silently,
    });
    return status && data.tempUnit === tempUnit;
  }),
  false,
  storePreferences,
);
export const requestSendPersonalInfoEmail = createHandler(
  (params: Parameters<typeof sendPersonalInfoEmail>[0]) => call(sendPersonalInfoEmail, params),
  false,
);

/** Asks the user to sign in with the new password, because changing it can end the session. */
function* requireNewSignIn(): SagaGenerator<void> {
  yield* call(forgetSignIn);
  yield* forgetAccount();
  openSignIn();
  showToast(i18nt('forgotpwdthreepage_2'));
}

const sendPassword = sendingOnce(
  endingOrder(modifyUserPassword),
  function* ({oldPassword, newPassword}, next) {
    const check = yield* askWithOldSignIn(handlers => passwordCheck({password: newPassword, ...handlers}));
    // The new password is correct if the service has changed it, or if it equals the old one. Before a second attempt
    // (`next`), the session may have ended for another reason.
    return check.hasSessionEnded ? !next : check.data && newPassword !== oldPassword;
  },
);

/** The payload contains the passwords as plain text. The service receives only their SHA-256 digests. */
const changePassword = createHandler(
  ({oldPassword, newPassword}: {oldPassword: string; newPassword: string}) =>
    sendPassword({oldPassword: sha256Hex(oldPassword), newPassword: sha256Hex(newPassword)}),
  true,
  requireNewSignIn,
);
export const requestResetUserPassword = (action: Parameters<typeof changePassword>[0]) =>
  closingAccount(() => changePassword(action));

const sendName = sendingOnce(
  modifyUserName,
  createUserCheck(({name}) => ({name})),
);

/** If the service may have saved the name although the request failed, `goNextCallback` also receives the error. */
export function* updateUserName({payload}: Action<{userName: string} & FromScreen>) {
  const {userName: name, goNextCallback, isShowLoading = true} = payload;
  const result = yield* withLoading(isShowLoading, () => sendName({name}));
  if (!result.status) {
    return goNextCallback?.(false, {error: result.mayBeDone ? result.data : undefined});
  }
  yield* storeUserChange({name});
  goNextCallback?.(true);
}

const sendPicture = sendingOnce(
  modifyUserLogo,
  createUserCheck(({photo}) => ({photo})),
);

/** Uses the same image for the user (`photo`) and for the member of an organisation (`orgPhoto`). */
export const updateUserAvatar = changingPicture(function* (url) {
  const change = {orgPhoto: url, photo: url};
  const result = yield* sendPicture(change);
  if (result.status) yield* storeUserChange(change);
  return result;
});

export const profileChangeEffects = {
  [REQUEST_EDIT_USERNAME]: saving(updateUserName),
  [REQUEST_EDIT_USER_AVATAR]: updateUserAvatar,
  [REQUEST_EDIT_USER_USERNAME]: saving(requestUpdateUserUsername),
  [REQUEST_EDIT_USER_EMAIL]: saving(requestUpdateUserEmail),
  [REQUEST_EDIT_USER_PHONE]: saving(requestUpdateUserPhone),
  [REQUEST_RESET_USER_PASSWORD]: saving(requestResetUserPassword),
  [REQUEST_UPDATE_USER_PREFERENCE]: saving(requestResetUserPreference),
  [REQUEST_SEND_PERSONAL_INFO_EMAIL]: requestSendPersonalInfoEmail,
};
