import type {MessageKey} from '@/catalogue';
import type {AccountInput} from '@/common/forms/accountInput';
import {checkNumber} from '@/common/rules';

/** Returns the message for an empty or clearly invalid account. The service checks whether the account exists. */
export function findAccountErrorKey(account: AccountInput): MessageKey | undefined {
  const {isEmailInput, email, phone, phonePrefix} = account;
  if (isEmailInput) {
    if (!email) return 'forgot_pwd_tips_1';
    return email.includes('@') ? undefined : 'forgot_pwd_tips_2';
  }
  if (!phone || !phonePrefix) return 'forgot_pwd_tips_3';
  return checkNumber(phone) ? undefined : 'forgot_pwd_tips_4';
}
