/** What is wrong with the account that was typed, as the message that says so. The service judges the rest. */
import type {MessageKey} from '@/catalogue';
import type {ForgotPwdInfoState} from '@/core/store/slices/forgotPwdInfo';
import type {PhonePrefixBean} from '@/foundation/location/phonePrefix';
import {checkNumber} from '../../rules';

export function accountProblem(
  {isEmailInput, email, phone}: Pick<ForgotPwdInfoState, 'isEmailInput' | 'email' | 'phone'>,
  {phonePrefix}: Partial<PhonePrefixBean>,
): MessageKey | undefined {
  if (isEmailInput) {
    if (!email) return 'forgot_pwd_tips_1';
    return email.includes('@') ? undefined : 'forgot_pwd_tips_2';
  }
  if (!phone || !phonePrefix) return 'forgot_pwd_tips_3';
  return checkNumber(phone) ? undefined : 'forgot_pwd_tips_4';
}
