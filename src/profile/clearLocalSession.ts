import {currentRouteNameRef} from '@/foundation/holders/navigation';
import {clearJpushInfo} from '@/foundation/platform/application';
import {popToAndPushActionByRoot} from '@/foundation/platform/navigation';
import {saveHasAgreeProtocolWhenNotLogin} from '@/foundation/storage/consent';
import {clearLoginPassword} from '@/foundation/storage/loginInfo';
import {clearAllSearchHistories} from '@/foundation/storage/searchHistory';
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

/**
 * Deletes the tokens, the stored password and the logo of the organisation, and resets the consent to the agreements.
 * The account name remains stored for the next sign-in.
 */
export async function clearCredentials(): Promise<void> {
  await clearTokens();
  await clearLoginPassword();
  await saveHasAgreeProtocolWhenNotLogin(false);
  await removeDataAsync(Storage.LOGIN_BUSINESS_INFO);
}

/** Deletes the credentials, the push registration and the search histories of the account from the phone. */
export async function clearLocalSession(userId: number | string): Promise<void> {
  await clearCredentials();
  clearJpushInfo();
  await removeDataAsync(`${Storage.PUSH_ALIAS_PREFIX}${userId}`);
  await removeDataAsync(Storage.LOGIN_ACCOUNT_TYPE);
  await clearAllSearchHistories();
}

/** Resets the data of the account in the store, so that no screen shows them to the next user. */
export function* resetAccountState(): SagaGenerator<void> {
  yield* put({type: UPDATE_AUTH, payload: {accessToken: null}});
  yield* put({type: RESET_DATA_AFTER_LOG_IN});
  yield* put({type: CLEAR_PERMISSION_ROLE_INFO});
  yield* put({type: RESET_PERMISSION_INFO});
  yield* put({type: RESET_ALERT});
  yield* put({type: UPDATE_LAST_VIEW_PLANT_ID, payload: ''});
}

/** Opens the sign-in page in place of all other screens. */
export function openLoginPage(): void {
  // Opening the page again would clear the text that the user may be typing.
  if (currentRouteNameRef.current !== 'LoginPage') popToAndPushActionByRoot('Root', 'LoginPage');
}
