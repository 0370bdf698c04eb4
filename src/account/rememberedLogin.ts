/** The last sign-in of this phone, for the next time that the sign-in page opens. */
import {Constant} from '@/foundation/config/constant';
import {LoginMethodType} from '@/foundation/enums/app';
import {queryLoginInfo, saveLoginInfo, type LoginInfo} from '@/foundation/storage/loginInfo';

/** It neither holds up a sign-in nor prevents it. */
export const rememberLogin = (login: LoginInfo): Promise<void> =>
  saveLoginInfo(login).catch(() => console.warn('This phone could not remember the sign-in.'));

const nothing: LoginInfo = {
  loginType: Constant.DEFAULT_LOGIN_TYPE,
  account: '',
  password: '',
  phonePrefix: '',
};

/** As the sign-in page fills it in. */
export async function loadRememberedLogin(): Promise<LoginInfo> {
  const login = (await queryLoginInfo()) ?? nothing;
  // A mobile number is stored as it was sent, behind its prefix.
  const account =
    login.loginType === LoginMethodType.mobile ? login.account.replace(login.phonePrefix, '') : login.account;
  return {...login, account: account === Constant.DEMO_ACCOUNT.EMAIL ? '' : account};
}
