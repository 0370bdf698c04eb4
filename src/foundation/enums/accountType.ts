/** The type of the signed-in account: `C` in the personal view, `B` in the view of an organisation. */
import {Constant} from '@/foundation/config/constant';
import {checkCurrentLanguageIsChinese} from '@/foundation/i18n/i18n';

export const AccountType = {
  PERSONAL_USER: {type: 1, key: 'C', title: 'account_type_1', icon: ''},
  BUSINESS_MEMBER: {type: 2, key: 'B', title: 'account_type_2', icon: ''},
} as const;

export type AccountTypeItem = (typeof AccountType)[keyof typeof AccountType];

/** An account type from the store. It is an empty record until the user signs in. */
type MaybeAccountType = {key?: string} | null | undefined;

export const checkAccountIsBusinessByKey = (key?: string | null): boolean =>
  key === AccountType.BUSINESS_MEMBER.key;

export const checkAccountIsBusiness = (accountType: MaybeAccountType): boolean =>
  checkAccountIsBusinessByKey(accountType?.key);

/** Returns the first tab of the home screen. */
export const parseHomeInitialRouteName = (accountType: MaybeAccountType): 'Overview' | 'Monitor' =>
  checkAccountIsBusiness(accountType) ? 'Overview' : 'Monitor';

/**
 * Returns whether the input fields for an account expect a phone number at first. Otherwise, they expect an e-mail
 * address.
 */
export const checkIsDefaultPhoneInput = (): boolean =>
  Constant.IS_NEED_PHONE && checkCurrentLanguageIsChinese();

export const checkIsDefaultEmailInput = (): boolean => !checkIsDefaultPhoneInput();
