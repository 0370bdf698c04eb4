import {createSlice} from '@/store/createSlice';

export type ForgotPwdInfoState = {
  /** True if the account is an e-mail address, false if it is a mobile number. */
  isEmailInput: boolean;
  email: string;
  phone: string;
  verCode: string;
  newPassword: string;
  newPassword2: string;
  isGetVerCodeBtnEnable: boolean;
  isStep1NextEnable: boolean;
  isStep2NextEnable: boolean;
};

const initial: ForgotPwdInfoState = {
  // The first page sets this when it opens: to false if the language is Chinese, otherwise to true.
  isEmailInput: true,
  email: '',
  phone: '',
  verCode: '',
  newPassword: '',
  newPassword2: '',
  isGetVerCodeBtnEnable: false,
  isStep1NextEnable: false,
  isStep2NextEnable: false,
};

/** The input of the pages for a forgotten password. It is never written to the phone's storage. */
export const forgotPwdInfo = createSlice(initial, ({reset, set}) => ({
  resetPwdInfo: reset,
  savePwdInputMode: set('isEmailInput'),
  savePwdEmail: set('email'),
  savePwdPhone: set('phone'),
  savePwdVerCode: set('verCode'),
  savePwdGetVerCodeBtnState: set('isGetVerCodeBtnEnable'),
  savePwdStep1NextBtnState: set('isStep1NextEnable'),
  savePwdNewPassword: set('newPassword'),
  savePwdNewPassword2: set('newPassword2'),
  savePwdStep2NextBtnState: set('isStep2NextEnable'),
}));
