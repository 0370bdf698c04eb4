/**
 * Effect handlers that change the user's own data. After a successful request, the new data are written to the store,
 * even if the screen has been closed in the meantime, and then reloaded from the service.
 */
import {makeIdempotent, type CommandResult} from '@/common/effects/makeIdempotent';
import {createPictureUploadHandler} from '@/common/effects/pictureUploadHandler';
import type {WithCallback} from '@/common/effects/results';
import {requestPreferencesInfo, requestUserInfo} from '@/domain/parties/accountEffects';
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
import {updateRememberedLogin} from '@/domain/parties/updateRememberedLogin';
import {showToast} from '@/foundation/feedback/toast';
import type {ErrorHandlers, RequestResult} from '@/foundation/http/client';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {i18nt} from '@/foundation/i18n/i18n';
import {sha256Hex} from '@/foundation/text/sha256Hex';
import {saveTempUnit2Local} from '@/foundation/units/temperature';
import {resetAccountState, clearCredentials, openLoginPage} from '@/profile/clearLocalSession';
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
import {oneAtATime} from '@/store/effects/bindings';
import {call, surviveSignOut, put, select, type SagaGenerator} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import type {PreferenceInfo, UserInfo} from '@/store/slices/mine';
import {checkSessionWith, createSessionEndingRequest} from './sessionEndingRequests';

function* storeUserChange(change: Partial<UserInfo>): SagaGenerator<void> {
  const before = yield* select(state => state.mine.userInfo);
  const userInfo = {...before, ...change};
  yield* call(updateRememberedLogin, before, userInfo);
  yield* put({type: UPDATE_USER_INFO, payload: userInfo});
  yield* put({type: REQUEST_USER_INFO, payload: withoutErrorMessages});
}

function* storePreferences({id, userId, tempUnit}: PreferenceInfo): SagaGenerator<void> {
  yield* call(saveTempUnit2Local, tempUnit);
  yield* put({type: UPDATE_PREFERENCE_INFO, payload: {id, userId, tempUnit}});
  yield* put({type: REQUEST_USER_PREFERENCES_INFO, payload: withoutErrorMessages});
}

/** Creates a handler that sends the payload, and passes to `goNextCallback` whether that succeeded. */
const createHandler = <Change extends object>(
  send: (change: Change) => SagaGenerator<RequestResult | CommandResult<unknown>>,
  showsLoadingByDefault: boolean,
  afterSuccess?: (change: Change) => SagaGenerator<void>,
) =>
  function* ({payload}: {payload: Change & WithCallback}) {
    const {status = false} = yield* withLoadingOverlay(payload.isShowLoading ?? showsLoadingByDefault, () =>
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
    const {status, data} = yield* requestUserInfo({type: REQUEST_USER_INFO, payload: withoutErrorMessages});
    if (!status) return false;
    const expectedFields = Object.entries(getUserFields(change)) as [keyof UserInfo, string][];
    return expectedFields.every(([field, value]) => String(data.userInfo[field]).trim() === value.trim());
  };

const createUserChangeHandler = <Change extends object>(
  send: (change: Change, handlers: ErrorHandlers) => Promise<RequestResult>,
  getUserFields: (change: Change) => Partial<UserInfo>,
) =>
  createHandler(makeIdempotent(send, createUserCheck(getUserFields)), true, change =>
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
  makeIdempotent(modifyUserPreferences, function* ({tempUnit}) {
    const {status, data} = yield* requestPreferencesInfo({
      type: REQUEST_USER_PREFERENCES_INFO,
      payload: withoutErrorMessages,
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
  yield* call(clearCredentials);
  yield* resetAccountState();
  openLoginPage();
  showToast(i18nt('forgotpwdthreepage_2'));
}

const sendPassword = makeIdempotent(
  createSessionEndingRequest(modifyUserPassword),
  function* ({oldPassword, newPassword}, next) {
    const {hasSessionEnded, data: isCorrect} = yield* checkSessionWith(handlers =>
      passwordCheck({password: newPassword, ...handlers}),
    );
    // Changing the password may end the session, so an ended session means success. This is not certain before a
    // second attempt (`next`), because the session may have ended for another reason by then.
    if (hasSessionEnded) return !next;
    // If both passwords are the same, the new one is correct even if the service has not executed the request.
    return isCorrect && newPassword !== oldPassword;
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
  surviveSignOut(() => changePassword(action));

const sendName = makeIdempotent(
  modifyUserName,
  createUserCheck(({name}) => ({name})),
);

/**
 * Changes the user's name. If the request gets no response, the service may still have saved the name. In this case,
 * `goNextCallback` also receives the error.
 */
export function* updateUserName({payload}: Action<{userName: string} & WithCallback>) {
  const {userName: name, goNextCallback, isShowLoading = true} = payload;
  const result = yield* withLoadingOverlay(isShowLoading, () => sendName({name}));
  if (!result.status) {
    return goNextCallback?.(false, {error: result.mayHaveSucceeded ? result.data : undefined});
  }
  yield* storeUserChange({name});
  goNextCallback?.(true);
}

const sendPicture = makeIdempotent(
  modifyUserLogo,
  createUserCheck(({photo}) => ({photo})),
);

/** Uploads an avatar, and saves it for the personal view (`photo`) and for the organisation view (`orgPhoto`). */
export const updateUserAvatar = createPictureUploadHandler(function* (url) {
  const change = {orgPhoto: url, photo: url};
  const result = yield* sendPicture(change);
  if (result.status) yield* storeUserChange(change);
  return result;
});

export const profileChangeEffects = {
  [REQUEST_EDIT_USERNAME]: oneAtATime(updateUserName),
  [REQUEST_EDIT_USER_AVATAR]: updateUserAvatar,
  [REQUEST_EDIT_USER_USERNAME]: oneAtATime(requestUpdateUserUsername),
  [REQUEST_EDIT_USER_EMAIL]: oneAtATime(requestUpdateUserEmail),
  [REQUEST_EDIT_USER_PHONE]: oneAtATime(requestUpdateUserPhone),
  [REQUEST_RESET_USER_PASSWORD]: oneAtATime(requestResetUserPassword),
  [REQUEST_UPDATE_USER_PREFERENCE]: oneAtATime(requestResetUserPreference),
  [REQUEST_SEND_PERSONAL_INFO_EMAIL]: requestSendPersonalInfoEmail,
};
