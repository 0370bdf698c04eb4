/** The account type stands in two slices, which answer its action alike. */
import {AccountType, checkAccountIsBusinessByKey, type AccountTypeItem} from '@/foundation/enums/accountType';

/** The type is an empty record until one is set. */
export type AccountTypeFields = {accountType: Partial<AccountTypeItem>; isBusiness: boolean};

export const setAccountTypeFields = <State extends AccountTypeFields>(
  state: State,
  payload?: AccountTypeItem,
): State => {
  const accountType = payload ?? AccountType.PERSONAL_USER;
  return {...state, accountType, isBusiness: checkAccountIsBusinessByKey(accountType.key)};
};
