/**
 * What users change about themselves. Every page shows a change as soon as the service has accepted it, also when the
 * one that asked for it has gone by then, and after that what the service has made of it.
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

function* showUser(change: Partial<UserInfo>): SagaGenerator<void> {
  const before = yield* select(state => state.mine.userInfo);
  const userInfo = {...before, ...change};
  yield* call(renameLogins, before, userInfo);
  yield* put({type: UPDATE_USER_INFO, payload: userInfo});
  yield* put({type: REQUEST_USER_INFO, payload: silently});
}

function* showPreferences({id, userId, tempUnit}: PreferenceInfo): SagaGenerator<void> {
  yield* call(saveTempUnit2Local, tempUnit);
  yield* put({type: UPDATE_PREFERENCE_INFO, payload: {id, userId, tempUnit}});
  yield* put({type: REQUEST_USER_PREFERENCES_INFO, payload: silently});
}

/** A handler that sends the payload and tells the screen whether it succeeded. */
const asking = <Change extends object>(
  send: (change: Change) => SagaGenerator<RequestResult | Outcome<unknown>>,
  showsLoading: boolean,
  afterSuccess?: (change: Change) => SagaGenerator<void>,
) =>
  function* ({payload}: {payload: Change & FromScreen}) {
    const {status = false} = yield* withLoading(payload.isShowLoading ?? showsLoading, () => send(payload));
    if (status && afterSuccess) yield* afterSuccess(payload);
    payload.goNextCallback?.(status);
  };

/** Asks whether the user's record is as ordered, which `recordOf` says. What the service answers shows in any case. */
const hasBecome = <Change extends object>(recordOf: (change: Change) => Partial<UserInfo>) =>
  function* (change: Change): SagaGenerator<boolean> {
    const {status, data} = yield* requestUserInfo({type: REQUEST_USER_INFO, payload: silently});
    if (!status) return false;
    const ordered = Object.entries(recordOf(change)) as [keyof UserInfo, string][];
    return ordered.every(([field, value]) => String(data.userInfo[field]).trim() === value.trim());
  };

const changingUser = <Change extends object>(
  send: (change: Change, handlers: ErrorHandlers) => Promise<RequestResult>,
  recordOf: (change: Change) => Partial<UserInfo>,
) => asking(sendingOnce(send, hasBecome(recordOf)), true, change => showUser(recordOf(change)));

export const requestUpdateUserUsername = changingUser(modifyUserUsername, ({username}) => ({username}));
export const requestUpdateUserEmail = changingUser(modifyUserEmail, ({email}) => ({email}));
export const requestUpdateUserPhone = changingUser(modifyUserPhone, ({countryCode, phone}) => ({
  countryCode,
  phoneNumber: phone,
}));

export const requestResetUserPreference = asking(
  sendingOnce(modifyUserPreferences, function* ({tempUnit}) {
    const {status, data} = yield* requestPreferencesInfo({
      type: REQUEST_USER_PREFERENCES_INFO,
      payload: silently,
    });
    return status && data.tempUnit === tempUnit;
  }),
  false,
  showPreferences,
);
export const requestSendPersonalInfoEmail = asking(
  (order: Parameters<typeof sendPersonalInfoEmail>[0]) => call(sendPersonalInfoEmail, order),
  false,
);

/** Wherever the user is by now: the service takes only the new password, and this sign-in no longer. */
function* signInAnew(): SagaGenerator<void> {
  yield* call(forgetSignIn);
  yield* forgetAccount();
  openSignIn();
  showToast(i18nt('forgotpwdthreepage_2'));
}

const sendPassword = sendingOnce(
  endingOrder(modifyUserPassword),
  function* ({oldPassword, newPassword}, next) {
    const check = yield* askWithOldSignIn(handlers => passwordCheck({password: newPassword, ...handlers}));
    return check.isOver ? !next : check.data && newPassword !== oldPassword;
  },
);

/** Passwords come as they were typed, like at sign-in, and never leave the phone so. */
const changePassword = asking(
  ({oldPassword, newPassword}: {oldPassword: string; newPassword: string}) =>
    sendPassword({oldPassword: sha256Hex(oldPassword), newPassword: sha256Hex(newPassword)}),
  true,
  signInAnew,
);
export const requestResetUserPassword = (action: Parameters<typeof changePassword>[0]) =>
  closingAccount(() => changePassword(action));

const sendName = sendingOnce(
  modifyUserName,
  hasBecome(({name}) => ({name})),
);

/** The screen also hears what was wrong with the network. */
export function* updateUserName({payload}: Action<{userName: string} & FromScreen>) {
  const {userName: name, goNextCallback, isShowLoading = true} = payload;
  const outcome = yield* withLoading(isShowLoading, () => sendName({name}));
  if (!outcome.status) {
    return goNextCallback?.(false, {error: outcome.mayBeDone ? outcome.data : undefined});
  }
  yield* showUser({name});
  goNextCallback?.(true);
}

const sendPicture = sendingOnce(
  modifyUserLogo,
  hasBecome(({photo}) => ({photo})),
);

/** One picture serves the user and the member. */
export const updateUserAvatar = changingPicture(function* (url) {
  const change = {orgPhoto: url, photo: url};
  const outcome = yield* sendPicture(change);
  if (outcome.status) yield* showUser(change);
  return outcome;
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
