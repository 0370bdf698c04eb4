/** The account that somebody is registering, as the service knows it, and what may be wrong with it. */
import type {MessageKey} from '@/catalogue';
import type {RootState} from '@/core/store/rootReducer';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {RegRule} from '../rules';

const {IDENTITY_TYPE_EMAIL, IDENTITY_TYPE_PHONE} = ApiConfig.OAUTH;

/**
 * Combines the registration form with the calling code, which is kept in another slice.
 */
export function selectTypedAccount({registerInfo, start}: RootState) {
  const {isEmailInput} = registerInfo;
  // Trimmed once here, so input of spaces only counts as empty in the checks below.
  const typed = (isEmailInput ? registerInfo.email : registerInfo.phone).trim();
  // The fallback keeps a missing prefix from being joined to the number as the word "undefined".
  const phonePrefix = start.countryCodeInfo.phonePrefix ?? '';
  return {
    isEmail: isEmailInput,
    typed,
    phonePrefix,
    username: isEmailInput ? typed : phonePrefix + typed,
    identityType: isEmailInput ? IDENTITY_TYPE_EMAIL : IDENTITY_TYPE_PHONE,
  };
}

/**
 * Derived from the selector, so the checks follow any change to what it returns.
 */
export type TypedAccount = ReturnType<typeof selectTypedAccount>;

export function findFormatFault({isEmail, typed}: TypedAccount): MessageKey | undefined {
  if (isEmail) return RegRule.emailRegx.test(typed) ? undefined : 'register_tips_1';
  return RegRule.mobileRegx.test(typed) ? undefined : 'register_tips_2';
}

/**
 * Empty input comes first, then the format, then the verification code.
 */
export function findFault(account: TypedAccount, verCode: string): MessageKey | undefined {
  const {isEmail, typed, phonePrefix} = account;
  if (isEmail && !typed) return 'register_tips_13';
  if (!isEmail && !(typed && phonePrefix)) return 'register_tips_14';
  return findFormatFault(account) ?? (verCode ? undefined : 'register_tips_15');
}
