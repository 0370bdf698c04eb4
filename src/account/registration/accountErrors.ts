/*
 * Finds the first error in the account that somebody registers with, as a translated message tied
 * to the form field it belongs to. The format check can be used alone; the full check puts the
 * tests for empty input before it and the verification code after it.
 */
import type {MessageKey} from '@/catalogue';
import type {AccountInput} from '@/common/forms/accountInput';
import {RegRule} from '@/common/rules';
import {i18nt} from '@/foundation/i18n/i18n';
import type {FieldError} from '@/ui/useFieldErrors';

export type AccountError = FieldError<'account' | 'verCode'>;

const createAccountError = (message: MessageKey): AccountError => ({
  field: 'account',
  message: i18nt(message),
});

/**
 * Looks at neither the verification code nor the calling code, so it can run before a code has
 * been requested.
 */
export function findAccountFormatError({isEmailInput, email, phone}: AccountInput): AccountError | undefined {
  if (isEmailInput) return RegRule.emailRegx.test(email) ? undefined : createAccountError('register_tips_1');
  return RegRule.mobileRegx.test(phone) ? undefined : createAccountError('register_tips_2');
}

/** Returns the first error in the account and the verification code. */
export function findAccountError(account: AccountInput, verCode: string): AccountError | undefined {
  const {isEmailInput, email, phone, phonePrefix} = account;
  if (isEmailInput && !email) return createAccountError('register_tips_13');
  // The format check ignores the calling code, so "1701234567" with an empty prefix has to be
  // stopped here.
  if (!isEmailInput && !(phone && phonePrefix)) return createAccountError('register_tips_14');
  return (
    findAccountFormatError(account) ??
    (verCode ? undefined : {field: 'verCode', message: i18nt('register_tips_15')})
  );
}
