/** The two kinds of account: people with a plant of their own, and members of an organisation. */
import {Constant} from '@/foundation/config/constant';
import {checkCurrentLanguageIsChinese} from '@/foundation/i18n/i18n';

export const AccountType = {
  PERSONAL_USER: {type: 1, key: 'C', title: 'account_type_1', icon: ''},
  BUSINESS_MEMBER: {type: 2, key: 'B', title: 'account_type_2', icon: ''},
} as const;

export type AccountTypeItem = (typeof AccountType)[keyof typeof AccountType];

/** Entries also come from storage and are empty before a sign-in; only the key tells them apart. */
type MaybeAccountType = {key?: string} | null | undefined;

export const checkAccountIsBusinessByKey = (key?: string | null): boolean =>
  key === AccountType.BUSINESS_MEMBER.key;

export const checkAccountIsBusiness = (accountType: MaybeAccountType): boolean =>
  checkAccountIsBusinessByKey(accountType?.key);

/** The first tab of the home screen. */
export const parseHomeInitialRouteName = (accountType: MaybeAccountType): 'Overview' | 'Monitor' =>
  checkAccountIsBusiness(accountType) ? 'Overview' : 'Monitor';

/** Whether account fields ask for a mobile number first. */
export const checkIsDefaultPhoneInput = (): boolean =>
  Constant.IS_NEED_PHONE && checkCurrentLanguageIsChinese();

export const checkIsDefaultEmailInput = (): boolean => !checkIsDefaultPhoneInput();
