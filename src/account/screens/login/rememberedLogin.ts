/** The last sign-in of this phone, as the sign-in page fills it in. */
import {Constant} from '@/foundation/config/constant';
import {LoginMethodType} from '@/foundation/enums/app';
import {queryLoginInfo, type LoginInfo} from '@/foundation/storage/loginInfo';

const nothing: LoginInfo = {
  loginType: Constant.DEFAULT_LOGIN_TYPE,
  account: '',
  password: '',
  phonePrefix: '',
};

export async function loadRememberedLogin(): Promise<LoginInfo> {
  const login = (await queryLoginInfo()) ?? nothing;
  // A mobile number is stored as it was sent, behind its prefix.
  const account =
    login.loginType === LoginMethodType.mobile ? login.account.replace(login.phonePrefix, '') : login.account;
  return {...login, account: account === Constant.DEMO_ACCOUNT.EMAIL ? '' : account};
}
