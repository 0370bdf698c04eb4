/**
 * What users change about themselves. None of these writes to the store: a screen that shows the new value
 * loads the account again.
 */
import {dataOf, type FromScreen} from '@/common/effects/answer';
import {uploadImage, type PictureFile} from '@/common/services/uploadService';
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
import type {RequestResult} from '@/foundation/http/client';
import {sha256Hex} from '@/foundation/text/digest';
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
} from '@/store/actionTypes';
import {leading} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import {call} from '@/store/effects/saga';

/** A handler that makes one request with the payload and tells the screen whether it succeeded. */
const asking = <Change extends object>(
  request: (change: Change) => Promise<RequestResult>,
  showsLoading: boolean,
) =>
  function* ({payload}: {payload: Change & FromScreen}) {
    const {status = false} = yield* withLoading(payload.isShowLoading ?? showsLoading, () =>
      call(request, payload),
    );
    payload.goNextCallback?.(status);
  };

export const requestUpdateUserUsername = asking(modifyUserUsername, true);
export const requestUpdateUserEmail = asking(modifyUserEmail, true);
export const requestUpdateUserPhone = asking(modifyUserPhone, true);
export const requestResetUserPreference = asking(modifyUserPreferences, false);
export const requestSendPersonalInfoEmail = asking(sendPersonalInfoEmail, false);

/** Passwords come as they were typed, like at sign-in, and never leave the phone so. */
export const requestResetUserPassword = asking(
  ({oldPassword, newPassword}: {oldPassword: string; newPassword: string}) =>
    modifyUserPassword({oldPassword: sha256Hex(oldPassword), newPassword: sha256Hex(newPassword)}),
  true,
);

/** The screen also hears what was wrong with the network. */
export function* updateUserName({payload}: Action<{userName: string} & FromScreen>) {
  const {userName, goNextCallback, isShowLoading = true} = payload;
  const result = yield* withLoading(isShowLoading, () => call(modifyUserName, {name: userName}));
  if (result.status) goNextCallback?.(true);
  else goNextCallback?.(false, {error: 'error' in result ? result.error : undefined});
}

/** One picture serves the user and the member. The screen gets the address under which it is stored. */
export function* updateUserAvatar({payload}: Action<PictureFile & FromScreen>) {
  const {path, fileName, fileType, goNextCallback, isShowLoading = false} = payload;
  const stored = yield* withLoading(isShowLoading, function* () {
    const picture = dataOf(yield* call(uploadImage, {path, fileName, fileType}));
    if (!picture?.url) return undefined;
    const {status = false} = yield* call(modifyUserLogo, {orgPhoto: picture.url, photo: picture.url});
    return {status, picture};
  });
  if (stored) goNextCallback?.(stored.status, stored.picture);
  else goNextCallback?.(false);
}

export const profileChangeEffects = {
  [REQUEST_EDIT_USERNAME]: updateUserName,
  [REQUEST_EDIT_USER_AVATAR]: updateUserAvatar,
  [REQUEST_EDIT_USER_USERNAME]: requestUpdateUserUsername,
  [REQUEST_EDIT_USER_EMAIL]: requestUpdateUserEmail,
  [REQUEST_EDIT_USER_PHONE]: requestUpdateUserPhone,
  // The service may have carried out the first of two presses, and then the old password is wrong.
  [REQUEST_RESET_USER_PASSWORD]: leading(requestResetUserPassword),
  [REQUEST_UPDATE_USER_PREFERENCE]: requestResetUserPreference,
  [REQUEST_SEND_PERSONAL_INFO_EMAIL]: requestSendPersonalInfoEmail,
};
