/** What a sign-out leaves on the phone: the account name, for the next sign-in, and nothing else of the account. */
import {currentRouteNameRef} from '@/foundation/holders/navigation';
import {clearJpushInfo} from '@/foundation/platform/application';
import {popToAndPushActionByRoot} from '@/foundation/platform/navigation';
import {saveHasAgreeProtocolWhenNotLogin} from '@/foundation/storage/consent';
import {clearLoginPassword} from '@/foundation/storage/loginInfo';
import {forgetSearches} from '@/foundation/storage/searchHistory';
import {removeDataAsync, Storage} from '@/foundation/storage/storage';
import {clearTokens} from '@/foundation/storage/tokens';
import {
  CLEAR_PERMISSION_ROLE_INFO,
  RESET_ALERT,
  RESET_DATA_AFTER_LOG_IN,
  RESET_PERMISSION_INFO,
  UPDATE_AUTH,
  UPDATE_LAST_VIEW_PLANT_ID,
} from '@/store/actionTypes';
import {put, type SagaGenerator} from '@/store/effects/saga';

/** For somebody who is about to sign in again, such as after a change of password. */
export async function forgetSignIn(): Promise<void> {
  await clearTokens();
  await clearLoginPassword();
  await saveHasAgreeProtocolWhenNotLogin(false);
  await removeDataAsync(Storage.LOGIN_BUSINESS_INFO);
}

export async function clearLocalSession(userId: number | string): Promise<void> {
  await forgetSignIn();
  clearJpushInfo();
  await removeDataAsync(`${Storage.PUSH_ALIAS_PREFIX}${userId}`);
  await removeDataAsync(Storage.LOGIN_ACCOUNT_TYPE);
  await forgetSearches();
}

/** No screen of the next account shows anything of this one. */
export function* forgetAccount(): SagaGenerator<void> {
  yield* put({type: UPDATE_AUTH, payload: {accessToken: null}});
  yield* put({type: RESET_DATA_AFTER_LOG_IN});
  yield* put({type: CLEAR_PERMISSION_ROLE_INFO});
  yield* put({type: RESET_PERMISSION_INFO});
  yield* put({type: RESET_ALERT});
  yield* put({type: UPDATE_LAST_VIEW_PLANT_ID, payload: ''});
}

/** In place of every other screen. */
export function openSignIn(): void {
  // Somebody may be typing there already.
  if (currentRouteNameRef.current !== 'LoginPage') popToAndPushActionByRoot('Root', 'LoginPage');
}
