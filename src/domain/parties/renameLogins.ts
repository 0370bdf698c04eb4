/** Who signs in by an address or a name that the account has given up finds the new one on the sign-in page. */
import {LoginMethodType} from '@/foundation/enums/app';
import {renameLogin} from '@/foundation/storage/loginInfo';
import type {UserInfo} from '@/store/slices/mine';

export async function renameLogins(before: UserInfo, now: UserInfo): Promise<void> {
  const {email, username, countryCode, phoneNumber} = now;
  if (email && email !== before.email) await renameLogin(LoginMethodType.email, email);
  if (username && username !== before.username) await renameLogin(LoginMethodType.userName, username);
  // Without its calling code nobody signs in by a number.
  if (
    countryCode &&
    phoneNumber &&
    (phoneNumber !== before.phoneNumber || countryCode !== before.countryCode)
  ) {
    await renameLogin(LoginMethodType.mobile, countryCode + phoneNumber, countryCode);
  }
}
