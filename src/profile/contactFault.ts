/** What is wrong with an e-mail address or a mobile number that is to belong to the account. */
import type {MessageKey} from '@/catalogue';
import {RegRule} from '@/common/rules';
import type {PhonePrefixBean} from '@/foundation/location/phonePrefix';

/** Outer blanks are left to the service. */
export function findEmailFault(email: string): MessageKey | undefined {
  if (email.trim() === '') return 'forgot_pwd_tips_1';
  return RegRule.emailRegx.test(email.trim()) ? undefined : 'register_tips_1';
}

export function findPhoneFault(phone: string, country: PhonePrefixBean): MessageKey | undefined {
  if (phone.trim() === '') return 'forgot_pwd_tips_3';
  const rule = country.countryCode === 'CN' ? RegRule.chineseMobileRegx : RegRule.foreignMobileRegx;
  return country.phonePrefix && rule.test(phone.trim()) ? undefined : 'register_tips_2';
}
