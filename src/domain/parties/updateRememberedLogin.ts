import {LoginMethodType} from '@/foundation/enums/app';
import {updateLoginAccount} from '@/foundation/storage/loginInfo';
import type {UserInfo} from '@/store/slices/mine';

/**
 * Updates the account name that the sign-in page remembers, after the user's e-mail address, username or phone number
 * has changed.
 */
export async function updateRememberedLogin(before: UserInfo, now: UserInfo): Promise<void> {
  const {email, username, countryCode, phoneNumber} = now;
  if (email && email !== before.email) await updateLoginAccount(LoginMethodType.email, email);
  if (username && username !== before.username) await updateLoginAccount(LoginMethodType.userName, username);
  // A phone number without its calling code cannot be used to sign in.
  if (
    countryCode &&
    phoneNumber &&
    (phoneNumber !== before.phoneNumber || countryCode !== before.countryCode)
  ) {
    await updateLoginAccount(LoginMethodType.mobile, countryCode + phoneNumber, countryCode);
  }
}
