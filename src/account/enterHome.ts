/**
 * The end of a sign-in: from now on the next start finds the account open. The home opens first: who went back while the
 * token is being stored would give it up.
 */
import {popToAndPushActionByRoot} from '@/foundation/platform/navigation';
import type {LoginInfo} from '@/foundation/storage/loginInfo';
import {storeToken} from '@/foundation/storage/tokens';
import {rememberLogin} from './rememberedLogin';

export async function enterHome(login: LoginInfo): Promise<void> {
  popToAndPushActionByRoot('Root', 'HomeCard');
  void rememberLogin(login);
  await storeToken();
}
