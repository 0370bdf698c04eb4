import {popToAndPushActionByRoot} from '@/foundation/platform/navigation';
import type {LoginInfo} from '@/foundation/storage/loginInfo';
import {storeToken} from '@/foundation/storage/tokens';
import {rememberLogin} from './rememberedLogin';

/**
 * Opens the home screen, and stores the token for the next start. The home screen comes first, because going back from
 * `LoginChooseBusinessPage` while the token is being stored would delete it.
 */
export async function completeSignIn(login: LoginInfo): Promise<void> {
  popToAndPushActionByRoot('Root', 'HomeCard');
  void rememberLogin(login);
  await storeToken();
}
