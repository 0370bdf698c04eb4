/** What is typed on the sign-in page. It starts with the last sign-in of this phone. */
import {useEffect, useState} from 'react';
import {loadRememberedLogin} from '@/account/rememberedLogin';
import {Constant} from '@/foundation/config/constant';
import type {LoginMethod} from '@/foundation/enums/app';

type LoginForm = {
  loginType: LoginMethod;
  account: string;
  password: string;
  /** It comes from the last sign-in. Whoever holds the phone now need not know it. */
  isPasswordFilledIn: boolean;
};

const emptyForm = (loginType: LoginMethod): LoginForm => ({
  loginType,
  account: '',
  password: '',
  isPasswordFilledIn: false,
});

export function useLoginForm() {
  const [form, setForm] = useState(emptyForm(Constant.DEFAULT_LOGIN_TYPE));

  useEffect(() => {
    void loadRememberedLogin().then(({loginType, account, password}) =>
      // A phone's storage for secrets is slow: somebody may be typing already.
      setForm(now =>
        now.account || now.password
          ? now
          : {loginType, account, password, isPasswordFilledIn: password !== ''},
      ),
    );
  }, []);

  /** Refills the account that belongs to the method, if there is one; the password has to be typed again. */
  const chooseMethod = async (loginType: LoginMethod) => {
    setForm(emptyForm(loginType));
    const remembered = await loadRememberedLogin();
    if (remembered.loginType !== loginType) return false;
    setForm(now =>
      now.loginType === loginType && !now.account ? {...now, account: remembered.account} : now,
    );
    return true;
  };

  return {
    ...form,
    chooseMethod,
    changeAccount: (account: string) => setForm(now => ({...now, account})),
    changePassword: (password: string) =>
      setForm(now => ({
        ...now,
        password,
        // A letter more or less leaves it readable. Only what begins anew has been typed.
        isPasswordFilledIn: now.isPasswordFilledIn && password.length > 1,
      })),
    reset: () => setForm(emptyForm(Constant.DEFAULT_LOGIN_TYPE)),
  };
}
