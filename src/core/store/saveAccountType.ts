/** The account type stands in two slices, which answer its action alike. */
import {AccountType, checkAccountIsBusinessByKey} from '@/foundation/enums/accountType';

export type AccountTypeEntry = (typeof AccountType)[keyof typeof AccountType];

/** The type is an empty record until one is set. */
export type AccountTypeFields = {accountType: Partial<AccountTypeEntry>; isBusiness: boolean};

export const saveAccountType = <State extends AccountTypeFields>(
  state: State,
  payload?: AccountTypeEntry,
): State => {
  const accountType = payload ?? AccountType.PERSONAL_USER;
  return {...state, accountType, isBusiness: checkAccountIsBusinessByKey(accountType.key)};
};
