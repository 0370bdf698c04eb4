/** What the user has typed so far to get a new password. Nothing of it is ever stored. */
import {createSlice} from '@/store/createSlice';

export type ForgotPwdInfoState = {
  /** Otherwise the account is a mobile number. */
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
  // The first page sets what suits the language when it opens.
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
