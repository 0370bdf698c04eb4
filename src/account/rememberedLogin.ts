/** Stores the data of the last sign-in, and loads them to fill in the sign-in page. */
import {Constant} from '@/foundation/config/constant';
import {LoginMethodType} from '@/foundation/enums/app';
import {type LoginInfo, queryLoginInfo, saveLoginInfo} from '@/foundation/storage/loginInfo';

/** Stores the data of a successful sign-in. Never rejects, because an error here must not prevent the sign-in. */
export const rememberLogin = (login: LoginInfo): Promise<void> =>
  saveLoginInfo(login).catch(() => console.warn('The login data could not be stored for the next sign-in.'));

const emptyLogin: LoginInfo = {
  loginType: Constant.DEFAULT_LOGIN_TYPE,
  account: '',
  password: '',
  phonePrefix: '',
};

/** Loads the data of the last sign-in. The account is empty if nothing is stored, or if it was the demo account. */
export async function loadRememberedLogin(): Promise<LoginInfo> {
  const login = (await queryLoginInfo()) ?? emptyLogin;
  // A mobile number is stored together with its calling code, such as `4917012345`.
  const account =
    login.loginType === LoginMethodType.mobile ? login.account.replace(login.phonePrefix, '') : login.account;
  return {...login, account: account === Constant.DEMO_ACCOUNT.EMAIL ? '' : account};
}
