/*
 * Checks the e-mail address or mobile number of a registration and names the field that a fault
 * belongs to. Both functions return undefined if nothing is wrong, which lets the full check chain
 * the format check and the verification code with `??`.
 */
import type {MessageKey} from '@/catalogue';
import type {TypedAccount} from '@/common/forms/typedAccount';
import {RegRule} from '@/common/rules';
import {i18nt} from '@/foundation/i18n/i18n';
import type {Fault} from '@/ui/useRefusal';

export type AccountFault = Fault<'account' | 'verCode'>;

const createAccountError = (message: MessageKey): AccountFault => ({
  field: 'account',
  message: i18nt(message),
});

/**
 * Only the field of the chosen input mode is tested; text left in the other one does not matter.
 */
export function findFormatFault({isEmailInput, email, phone}: TypedAccount): AccountFault | undefined {
  if (isEmailInput) return RegRule.emailRegx.test(email) ? undefined : createAccountError('register_tips_1');
  return RegRule.mobileRegx.test(phone) ? undefined : createAccountError('register_tips_2');
}

/** Returns the first error in the account and the verification code. */
export function findAccountFault(account: TypedAccount, verCode: string): AccountFault | undefined {
  const {isEmailInput, email, phone, phonePrefix} = account;
  if (isEmailInput && !email) return createAccountError('register_tips_13');
  if (!isEmailInput && !(phone && phonePrefix)) return createAccountError('register_tips_14');
  // A missing code is reported only once the account itself is in order, so the user deals with
  // one fault at a time.
  return (
    findFormatFault(account) ?? (verCode ? undefined : {field: 'verCode', message: i18nt('register_tips_15')})
  );
}
