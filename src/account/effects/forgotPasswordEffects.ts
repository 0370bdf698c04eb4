/**
 * A forgotten password: a verification code proves whose account it is, is traded for a temporary token, and
 * stands in for the old password. What the user types is kept in `forgotPwdInfo` meanwhile.
 */
import {login4Captcha} from '@/account/services/tokenService';
import type {GoNext} from '@/common/effects/answer';
import {sendingOnce} from '@/common/effects/sendingOnce';
import {identifyAccount} from '@/common/forms/typedAccount';
import {getCaptcha, resetPassword} from '@/domain/parties/services/accountService';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {showToast} from '@/foundation/feedback/toast';
import {currentRouteNameRef} from '@/foundation/holders/navigation';
import {i18nt} from '@/foundation/i18n/i18n';
import {clearLoginPassword} from '@/foundation/storage/loginInfo';
import {saveTokenTemp} from '@/foundation/storage/tokens';
import {sha256Hex} from '@/foundation/text/digest';
import type {Action} from '@/store/action';
import {saving} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import {call, put, select} from '@/store/effects/saga';
import {until} from '@/store/effects/until';
import type {RootState} from '@/store/rootReducer';
import {changingInputMode, hasPassword, keeping, sendCode, type CodeOrder} from './wizard';

type Onward = {goNextCallback?: GoNext};

const selectAccount = ({forgotPwdInfo, start}: RootState) => ({
  ...forgotPwdInfo,
  phonePrefix: start.countryCodeInfo.phonePrefix ?? '',
});

export const setForgotPwdInputMode = changingInputMode('savePwd');

export function* setForgotPwdEmail({payload}: Action<{email: string}>) {
  yield* put({type: 'savePwdEmail', payload: payload.email});
  yield* put({type: 'savePwdGetVerCodeBtnState', payload: Boolean(payload.email)});
}

export function* setForgotPwdPhone({payload}: Action<{phone: string}>) {
  yield* put({type: 'savePwdPhone', payload: payload.phone});
  yield* put({type: 'savePwdGetVerCodeBtnState', payload: Boolean(payload.phone)});
}

export const setForgotPwdVerCode = keeping('verCode', 'savePwdVerCode');
export const setForgotPwdNewPassword = keeping('newPassword', 'savePwdNewPassword');
export const setForgotPwdNewPassword2 = keeping('newPassword2', 'savePwdNewPassword2');

export function* resetForgotPwdInfo() {
  yield* put({type: 'resetPwdInfo'});
}

export const completeForgotPwd = resetForgotPwdInfo;

export function* getForgotPwdVerCode({payload}: Action<CodeOrder>) {
  const account = yield* select(selectAccount);
  yield* sendCode(payload, order =>
    getCaptcha({
      isEmail: account.isEmailInput,
      account: identifyAccount(account).identifier,
      captchaPurpose: ApiConfig.OAUTH.CAPTCHA_PURPOSE_RESET,
      ...order,
    }),
  );
}

/** The temporary token is what the new password is sent with. */
export function* getForgotPwdToken({payload}: Action<Onward>) {
  const account = yield* select(selectAccount);

  const isProven = yield* withLoading(true, function* () {
    const {identifier, identityType} = identifyAccount(account);
    const grant = {username: identifier, password: account.verCode, identity_type: identityType};
    const {status, data} = yield* call(login4Captcha, grant);
    if (status) yield* call(saveTokenTemp, data);
    return status === true;
  });
  payload.goNextCallback?.(isProven);
}

const sendPassword = sendingOnce(resetPassword, ({newPassword}) => hasPassword(newPassword));

/** The password comes along, because one that is typed while another is being sent has to wait for its turn. */
export function* resetNewPassword({payload}: Action<Onward & {newPassword: string}>) {
  const account = yield* select(selectAccount);
  const {newPassword} = payload;
  const {newPassword2, verCode} = account;
  if (newPassword !== newPassword2) return;

  const change = {...identifyAccount(account), newPassword: sha256Hex(newPassword), captcha: verCode};
  const {status: isReset} = yield* withLoading(true, () => sendPassword(change));
  if (isReset) {
    // The sign-in page would offer the password that no longer holds.
    yield* call(clearLoginPassword);
    // Who has gone back meanwhile has to know it as well.
    if (currentRouteNameRef.current !== 'PasswordAuthentificationPage') {
      showToast(i18nt('forgotpwdthreepage_1'));
    }
  }
  payload.goNextCallback?.(isReset);
}

/** Who leaves the wizard ends its steps as well: they store no token and open no page any more. */
const LEFT = 'resetPwdInfo';

export const forgotPasswordEffects = {
  'EFFECT/SET_F_PWD_INPUT_MODE': setForgotPwdInputMode,
  'EFFECT/SET_F_PWD_EMAIL': setForgotPwdEmail,
  'EFFECT/SET_F_PWD_PHONE': setForgotPwdPhone,
  'EFFECT/SET_F_PWD_VER_CODE': setForgotPwdVerCode,
  'EFFECT/GET_F_PWD_VER_CODE': getForgotPwdVerCode,
  'EFFECT/GO_F_PWD_STEP2': until(LEFT, getForgotPwdToken),
  'EFFECT/SET_F_PWD_PASSWORD': setForgotPwdNewPassword,
  'EFFECT/SET_F_PWD_PASSWORD2': setForgotPwdNewPassword2,
  'EFFECT/GO_F_PWD_STEP3': saving(resetNewPassword),
  'EFFECT/RESET_F_PWD_INFO': resetForgotPwdInfo,
  'EFFECT/COMPLETE_F_PWD': completeForgotPwd,
};
