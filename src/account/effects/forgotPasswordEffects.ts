/**
 * A forgotten password: a verification code proves whose account it is, is traded for a temporary token, and
 * stands in for the old password. What the user types is kept in `forgotPwdInfo` meanwhile.
 */
import {call, put, select} from 'typed-redux-saga';
import type {EffectBindings} from '@/core/effects/bindings';
import {withLoading} from '@/core/effects/loading';
import type {Action} from '@/core/store/action';
import type {RootState} from '@/core/store/rootReducer';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {saveTokenTemp} from '@/foundation/storage/tokens';
import {sha256Hex} from '@/foundation/text/digest';
import {offerSlider} from '@/profile/effects/verificationCodeEffects';
import {getEmailCaptcha, getPhoneCaptcha, resetPassword} from '@/profile/services/accountService';
import type {AwscInfo} from '@/ui/dialogs/awscTip';
import {login4Captcha} from '../services/tokenService';
import type {CodeAnswer} from '../verification/useVerifyCodeSender';

const {IDENTITY_TYPE_EMAIL, IDENTITY_TYPE_PHONE, CAPTCHA_PURPOSE_RESET} = ApiConfig.OAUTH;

type Onward = {goNextCallback: () => void};

const typed = (state: RootState) => state.forgotPwdInfo;
const callingCode = (state: RootState) => state.start.countryCodeInfo.phonePrefix ?? '';

/** The account as the service knows it: a mobile number follows its calling code. */
const selectAccount = (state: RootState) => {
  const {isEmailInput, email, phone} = typed(state);
  return isEmailInput
    ? {identifier: email, identityType: IDENTITY_TYPE_EMAIL}
    : {identifier: callingCode(state) + phone, identityType: IDENTITY_TYPE_PHONE};
};

/** The other kind of account keeps its text, for those who come back to it. */
export function* setForgotPwdInputMode({payload}: Action<{isEmailInput: boolean}>) {
  const {isEmailInput} = payload;
  yield* put({type: 'savePwdInputMode', payload: isEmailInput});
  yield* put({type: 'savePwdVerCode', payload: ''});
  yield* put({type: isEmailInput ? 'savePwdEmail' : 'savePwdPhone', payload: ''});
  yield* put({type: 'savePwdGetVerCodeBtnState', payload: false});
}

export function* setForgotPwdEmail({payload}: Action<{email: string}>) {
  yield* put({type: 'savePwdEmail', payload: payload.email});
  yield* put({type: 'savePwdGetVerCodeBtnState', payload: Boolean(payload.email)});
}

export function* setForgotPwdPhone({payload}: Action<{phone: string}>) {
  const prefix = yield* select(callingCode);
  yield* put({type: 'savePwdPhone', payload: payload.phone});
  yield* put({type: 'savePwdGetVerCodeBtnState', payload: Boolean(prefix && payload.phone)});
}

const keeping = (field: string, type: string) =>
  function* ({payload}: Action<Record<string, string>>) {
    yield* put({type, payload: payload[field]});
  };

export const setForgotPwdVerCode = keeping('verCode', 'savePwdVerCode');
export const setForgotPwdNewPassword = keeping('newPassword', 'savePwdNewPassword');
export const setForgotPwdNewPassword2 = keeping('newPassword2', 'savePwdNewPassword2');

export function* resetForgotPwdInfo() {
  yield* put({type: 'resetPwdInfo'});
}

export const completeForgotPwd = resetForgotPwdInfo;

export function* getForgotPwdVerCode({payload}: Action<{goNextCallback: CodeAnswer; awscInfo?: AwscInfo}>) {
  const {goNextCallback, awscInfo} = payload;
  const {identifier, identityType} = yield* select(selectAccount);

  const request = {
    captchaPurpose: CAPTCHA_PURPOSE_RESET,
    awscInfo,
    errorHandler: offerSlider(goNextCallback),
  };
  const {status = false, data} = yield* withLoading(true, function* () {
    return identityType === IDENTITY_TYPE_EMAIL
      ? yield* call(getEmailCaptcha, {email: identifier, ...request})
      : yield* call(getPhoneCaptcha, {phone: identifier, ...request});
  });
  goNextCallback(status, data);
}

/** The temporary token is what the new password is sent with. */
export function* getForgotPwdToken({payload}: Action<Onward>) {
  const {identifier, identityType} = yield* select(selectAccount);
  const {verCode} = yield* select(typed);

  const isProven = yield* withLoading(true, function* () {
    const grant = {username: identifier, password: verCode, identity_type: identityType};
    const {status, data} = yield* call(login4Captcha, grant);
    if (status) yield* call(saveTokenTemp, data);
    return status;
  });
  if (isProven) payload.goNextCallback();
}

export function* resetNewPassword({payload}: Action<Onward>) {
  const account = yield* select(selectAccount);
  const {newPassword, newPassword2, verCode} = yield* select(typed);
  if (newPassword !== newPassword2) return;

  const {status} = yield* withLoading(true, function* () {
    return yield* call(resetPassword, {...account, newPassword: sha256Hex(newPassword), captcha: verCode});
  });
  if (status) payload.goNextCallback();
}

export const forgotPasswordEffects: EffectBindings = {
  'EFFECT/SET_F_PWD_INPUT_MODE': setForgotPwdInputMode,
  'EFFECT/SET_F_PWD_EMAIL': setForgotPwdEmail,
  'EFFECT/SET_F_PWD_PHONE': setForgotPwdPhone,
  'EFFECT/SET_F_PWD_VER_CODE': setForgotPwdVerCode,
  'EFFECT/GET_F_PWD_VER_CODE': getForgotPwdVerCode,
  'EFFECT/GO_F_PWD_STEP2': getForgotPwdToken,
  'EFFECT/SET_F_PWD_PASSWORD': setForgotPwdNewPassword,
  'EFFECT/SET_F_PWD_PASSWORD2': setForgotPwdNewPassword2,
  'EFFECT/GO_F_PWD_STEP3': resetNewPassword,
  'EFFECT/RESET_F_PWD_INFO': resetForgotPwdInfo,
  'EFFECT/COMPLETE_F_PWD': completeForgotPwd,
};
