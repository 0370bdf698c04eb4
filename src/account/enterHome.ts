/** The end of a sign-in: from now on the next start finds the account open. */
import {popToAndPushActionByRoot} from '@/foundation/platform/navigation';
import type {LoginInfo} from '@/foundation/storage/loginInfo';
import {storeToken} from '@/foundation/storage/tokens';
import {rememberLogin} from './rememberedLogin';

export async function enterHome(login: LoginInfo): Promise<void> {
  await storeToken();
  void rememberLogin(login);
  popToAndPushActionByRoot('Root', 'HomeCard');
}
