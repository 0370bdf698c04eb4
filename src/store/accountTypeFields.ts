import {AccountType, checkAccountIsBusinessByKey, type AccountTypeItem} from '@/foundation/enums/accountType';

/** `accountType` is an empty record until the type is set. */
export type AccountTypeFields = {accountType: Partial<AccountTypeItem>; isBusiness: boolean};

/** Sets the account type. Shared, because the `mine` and the `permissionInfo` slice both store it. */
export const setAccountTypeFields = <State extends AccountTypeFields>(
  state: State,
  payload?: AccountTypeItem,
): State => {
  const accountType = payload ?? AccountType.PERSONAL_USER;
  return {...state, accountType, isBusiness: checkAccountIsBusinessByKey(accountType.key)};
};
