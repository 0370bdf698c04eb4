/**
 * What users change about themselves. Every page shows a change as soon as the service has accepted it, also when the
 * one that asked for it has gone by then, and after that what the service has made of it.
 */
import type {FromScreen} from '@/common/effects/answer';
import {changingPicture} from '@/common/effects/changingPicture';
import {
  modifyUserEmail,
  modifyUserLogo,
  modifyUserName,
  modifyUserPassword,
  modifyUserPhone,
  modifyUserPreferences,
  modifyUserUsername,
  sendPersonalInfoEmail,
} from '@/domain/parties/services/accountService';
import {LoginMethodType} from '@/foundation/enums/app';
import {showToast} from '@/foundation/feedback/toast';
import type {RequestResult} from '@/foundation/http/client';
import {endingSignIn} from '@/foundation/http/endingSignIn';
import {silently} from '@/foundation/http/silently';
import {i18nt} from '@/foundation/i18n/i18n';
import {renameLogin} from '@/foundation/storage/loginInfo';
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

function* showUser(change: Partial<UserInfo>): SagaGenerator<void> {
  const userInfo = yield* select(state => state.mine.userInfo);
  yield* put({type: UPDATE_USER_INFO, payload: {...userInfo, ...change}});
  yield* put({type: REQUEST_USER_INFO, payload: silently});
}

function* showPreferences({id, userId, tempUnit}: PreferenceInfo): SagaGenerator<void> {
  yield* call(saveTempUnit2Local, tempUnit);
  yield* put({type: UPDATE_PREFERENCE_INFO, payload: {id, userId, tempUnit}});
  yield* put({type: REQUEST_USER_PREFERENCES_INFO, payload: silently});
}

/** A handler that makes one request with the payload and tells the screen whether it succeeded. */
const asking = <Change extends object>(
  request: (change: Change) => Promise<RequestResult>,
  showsLoading: boolean,
  afterSuccess?: (change: Change) => SagaGenerator<void>,
) =>
  function* ({payload}: {payload: Change & FromScreen}) {
    const {status = false} = yield* withLoading(payload.isShowLoading ?? showsLoading, () =>
      call(request, payload),
    );
    if (status && afterSuccess) yield* afterSuccess(payload);
    payload.goNextCallback?.(status);
  };

export const requestUpdateUserUsername = asking(modifyUserUsername, true, function* ({username}) {
  yield* call(renameLogin, LoginMethodType.userName, username);
  yield* showUser({username});
});
export const requestUpdateUserEmail = asking(modifyUserEmail, true, function* ({email}) {
  yield* call(renameLogin, LoginMethodType.email, email);
  yield* showUser({email});
});
export const requestUpdateUserPhone = asking(modifyUserPhone, true, function* ({countryCode, phone}) {
  yield* call(renameLogin, LoginMethodType.mobile, countryCode + phone, countryCode);
  yield* showUser({countryCode, phoneNumber: phone});
});
export const requestResetUserPreference = asking(modifyUserPreferences, false, showPreferences);
export const requestSendPersonalInfoEmail = asking(sendPersonalInfoEmail, false);

/** Wherever the user is by now: the service takes only the new password, and this sign-in no longer. */
function* signInAnew(): SagaGenerator<void> {
  yield* call(forgetSignIn);
  yield* forgetAccount();
  openSignIn();
  showToast(i18nt('forgotpwdthreepage_2'));
}

/** Passwords come as they were typed, like at sign-in, and never leave the phone so. */
const changePassword = asking(
  ({oldPassword, newPassword}: {oldPassword: string; newPassword: string}) =>
    endingSignIn(() =>
      modifyUserPassword({oldPassword: sha256Hex(oldPassword), newPassword: sha256Hex(newPassword)}),
    ),
  true,
  signInAnew,
);
export const requestResetUserPassword = (action: Parameters<typeof changePassword>[0]) =>
  closingAccount(() => changePassword(action));

/** The screen also hears what was wrong with the network. */
export function* updateUserName({payload}: Action<{userName: string} & FromScreen>) {
  const {userName: name, goNextCallback, isShowLoading = true} = payload;
  const result = yield* withLoading(isShowLoading, () => call(modifyUserName, {name}));
  if (!result.status) {
    return goNextCallback?.(false, {error: 'error' in result ? result.error : undefined});
  }
  yield* showUser({name});
  goNextCallback?.(true);
}

/** One picture serves the user and the member. */
export const updateUserAvatar = changingPicture(function* (url) {
  const change = {orgPhoto: url, photo: url};
  const result = yield* call(modifyUserLogo, change);
  if (result.status) yield* showUser(change);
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
