/** Stores the login data for the sign-in page, the type of the account and the logo of the organisation. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {Constant} from '@/foundation/config/constant';
import {AccountType, type AccountTypeItem} from '@/foundation/enums/accountType';
import {type LoginMethod, LoginMethodType} from '@/foundation/enums/app';
import {loadDataAsync, removeDataAsync, saveDataAsync, Storage} from './storage';

export type LoginInfo = {loginType: LoginMethod; account: string; password: string; phonePrefix: string};
export type LoginBusinessInfo = {logo?: string};

export async function saveLoginInfo({account, password, loginType, phonePrefix}: LoginInfo): Promise<void> {
  await saveDataAsync(Storage.LOGIN_INFO_ACCOUNT, account);
  await saveDataAsync(Storage.LOGIN_INFO_PASSWORD, password);
  await saveDataAsync(Storage.LOGIN_INFO_TYPE, loginType);
  await saveDataAsync(Storage.LOGIN_INFO_PHONEPREFIX, phonePrefix);
}

/** Returns null if the data are unreadable, or if the login type is unknown. */
export async function queryLoginInfo(): Promise<LoginInfo | null> {
  try {
    const loginType = await loadDataAsync<LoginMethod>(Storage.LOGIN_INFO_TYPE, Constant.DEFAULT_LOGIN_TYPE);
    if (!Object.hasOwn(LoginMethodType, loginType)) return null;
    return {
      loginType,
      account: String(await loadDataAsync(Storage.LOGIN_INFO_ACCOUNT, '')),
      password: String(await loadDataAsync(Storage.LOGIN_INFO_PASSWORD, '')),
      phonePrefix: String(await loadDataAsync(Storage.LOGIN_INFO_PHONEPREFIX, '')),
    };
  } catch {
    return null;
  }
}

const loginKeys = [
  Storage.LOGIN_INFO_TYPE,
  Storage.LOGIN_INFO_ACCOUNT,
  Storage.LOGIN_INFO_PASSWORD,
  Storage.LOGIN_INFO_PHONEPREFIX,
];

export async function deleteLoginInfo(): Promise<void> {
  await Promise.all(loginKeys.map(removeDataAsync));
}

/** Updates the stored login data if they contain the e-mail address, phone number or user name that has changed. */
export async function updateLoginAccount(loginType: LoginMethod, account: string, phonePrefix?: string) {
  const login = await queryLoginInfo();
  if (login?.loginType !== loginType) return;
  await saveLoginInfo({...login, account, phonePrefix: phonePrefix ?? login.phonePrefix});
}

export const clearLoginPassword = (): Promise<void> => removeDataAsync(Storage.LOGIN_INFO_PASSWORD);

/** Returns the `identity_type` for a token request. */
export function convertLoginTypeToApiKey(loginType: string): number {
  const {IDENTITY_TYPE_EMAIL, IDENTITY_TYPE_PHONE, IDENTITY_TYPE_USERNAME} = ApiConfig.OAUTH;
  if (loginType === LoginMethodType.email) return IDENTITY_TYPE_EMAIL;
  return loginType === LoginMethodType.mobile ? IDENTITY_TYPE_PHONE : IDENTITY_TYPE_USERNAME;
}

export const saveAccountType = ({accountType}: {accountType: AccountTypeItem}): Promise<void> =>
  saveDataAsync(Storage.LOGIN_ACCOUNT_TYPE, accountType);

export const getAccountType = (): Promise<AccountTypeItem> =>
  loadDataAsync<AccountTypeItem>(Storage.LOGIN_ACCOUNT_TYPE, AccountType.PERSONAL_USER);

/** Stores the logo for the launch image of the next start. */
export const saveLoginBusinessInfo = ({logo}: LoginBusinessInfo): Promise<void> =>
  saveDataAsync(Storage.LOGIN_BUSINESS_INFO, {logo});

export const getLoginBusinessInfo = () => loadDataAsync<LoginBusinessInfo>(Storage.LOGIN_BUSINESS_INFO);
