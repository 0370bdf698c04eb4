/** Stores the data of the last sign-in, and loads them to fill in the sign-in page. */
import {Constant} from '@/foundation/config/constant';
import {LoginMethodType} from '@/foundation/enums/app';
import {queryLoginInfo, saveLoginInfo, type LoginInfo} from '@/foundation/storage/loginInfo';

/** Never rejects, because users can sign in even if their data cannot be stored. */
export const rememberLogin = (login: LoginInfo): Promise<void> =>
  saveLoginInfo(login).catch(() => console.warn('The login data could not be stored for the next sign-in.'));

const emptyLogin: LoginInfo = {
  loginType: Constant.DEFAULT_LOGIN_TYPE,
  account: '',
  password: '',
  phonePrefix: '',
};

/** Returns an empty account if nothing is stored, or if the last sign-in was to the demo account. */
export async function loadRememberedLogin(): Promise<LoginInfo> {
  const login = (await queryLoginInfo()) ?? emptyLogin;
  // A mobile number is stored together with its calling code, such as `4917012345`.
  const account =
    login.loginType === LoginMethodType.mobile ? login.account.replace(login.phonePrefix, '') : login.account;
  return {...login, account: account === Constant.DEMO_ACCOUNT.EMAIL ? '' : account};
}
