/** What is wrong with the account that somebody wants to register, as the message that says so. */
import {RegRule} from '@/account/rules';
import type {TypedAccount} from '@/account/typedAccount';
import type {MessageKey} from '@/catalogue';

export function findFormatFault({isEmailInput, email, phone}: TypedAccount): MessageKey | undefined {
  if (isEmailInput) return RegRule.emailRegx.test(email) ? undefined : 'register_tips_1';
  return RegRule.mobileRegx.test(phone) ? undefined : 'register_tips_2';
}

export function findAccountFault(account: TypedAccount, verCode: string): MessageKey | undefined {
  const {isEmailInput, email, phone, phonePrefix} = account;
  if (isEmailInput && !email) return 'register_tips_13';
  if (!isEmailInput && !(phone && phonePrefix)) return 'register_tips_14';
  return findFormatFault(account) ?? (verCode ? undefined : 'register_tips_15');
}
