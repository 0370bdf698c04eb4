import {useEffect, useState} from 'react';
import {loadRememberedLogin} from '@/account/rememberedLogin';
import {Constant} from '@/foundation/config/constant';
import type {LoginMethod} from '@/foundation/enums/app';

type LoginForm = {
  loginType: LoginMethod;
  account: string;
  password: string;
  /** True if the password comes from the last sign-in. It stays hidden, because another person may use the phone. */
  isPasswordFilledIn: boolean;
};

const emptyForm = (loginType: LoginMethod): LoginForm => ({
  loginType,
  account: '',
  password: '',
  isPasswordFilledIn: false,
});

/** Returns the input of the sign-in page, which is initially filled in with the data of the last sign-in. */
export function useLoginForm() {
  const [form, setForm] = useState(emptyForm(Constant.DEFAULT_LOGIN_TYPE));

  useEffect(() => {
    void loadRememberedLogin().then(({loginType, account, password}) =>
      // The secure store of a phone is slow, so the user may already be typing.
      setForm(current =>
        current.account || current.password
          ? current
          : {loginType, account, password, isPasswordFilledIn: password !== ''},
      ),
    );
  }, []);

  /**
   * Clears the fields. Then fills in the account of the last sign-in, but not its password, and returns true if that
   * sign-in used the same method.
   */
  const selectMethod = async (loginType: LoginMethod) => {
    setForm(emptyForm(loginType));
    const remembered = await loadRememberedLogin();
    if (remembered.loginType !== loginType) return false;
    setForm(current =>
      current.loginType === loginType && !current.account
        ? {...current, account: remembered.account}
        : current,
    );
    return true;
  };

  return {
    ...form,
    selectMethod,
    changeAccount: (account: string) => setForm(current => ({...current, account})),
    changePassword: (password: string) =>
      setForm(current => ({
        ...current,
        password,
        // A stored password cannot be made visible, not even after changes. The field counts as typed once at most one
        // character is left.
        isPasswordFilledIn: current.isPasswordFilledIn && password.length > 1,
      })),
    reset: () => setForm(emptyForm(Constant.DEFAULT_LOGIN_TYPE)),
  };
}
