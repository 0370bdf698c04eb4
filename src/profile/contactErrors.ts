import type {MessageKey} from '@/catalogue';
import {RegRule} from '@/common/rules';
import type {PhonePrefixBean} from '@/foundation/location/phonePrefix';

/**
 * Returns the message for an invalid e-mail address. Ignores spaces around the address, because the service removes
 * them.
 */
export function findEmailError(email: string): MessageKey | undefined {
  if (email.trim() === '') return 'forgot_pwd_tips_1';
  return RegRule.emailRegx.test(email.trim()) ? undefined : 'register_tips_1';
}

/** Returns the message for an invalid mobile number. `phone` does not contain the calling code. */
export function findPhoneError(phone: string, country: PhonePrefixBean): MessageKey | undefined {
  if (phone.trim() === '') return 'forgot_pwd_tips_3';
  const rule = country.countryCode === 'CN' ? RegRule.chineseMobileRegx : RegRule.foreignMobileRegx;
  return country.phonePrefix && rule.test(phone.trim()) ? undefined : 'register_tips_2';
}
