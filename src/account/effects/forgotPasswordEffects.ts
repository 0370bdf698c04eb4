/**
 * Resets a forgotten password. The user enters a verification code, which is exchanged for a temporary token, and then
 * a new password. The slice `forgotPwdInfo` contains the input.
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

type StepPayload = {goNextCallback?: GoNext};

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
  yield* sendCode(payload, options =>
    getCaptcha({
      isEmail: account.isEmailInput,
      account: identifyAccount(account).identifier,
      captchaPurpose: ApiConfig.OAUTH.CAPTCHA_PURPOSE_RESET,
      ...options,
    }),
  );
}

/** Exchanges the verification code for a temporary token, which authorises the request with the new password. */
export function* getForgotPwdToken({payload}: Action<StepPayload>) {
  const account = yield* select(selectAccount);

  const isVerified = yield* withLoading(true, function* () {
    const {identifier, identityType} = identifyAccount(account);
    const grant = {username: identifier, password: account.verCode, identity_type: identityType};
    const {status, data} = yield* call(login4Captcha, grant);
    if (status) yield* call(saveTokenTemp, data);
    return status === true;
  });
  payload.goNextCallback?.(isVerified);
}

const saveNewPassword = sendingOnce(resetPassword, ({newPassword}) => hasPassword(newPassword));

/**
 * The payload contains the new password, although the slice does as well. Otherwise `oneAtATime` would ignore a second,
 * different password while the first one is being saved.
 */
export function* resetNewPassword({payload}: Action<StepPayload & {newPassword: string}>) {
  const account = yield* select(selectAccount);
  const {newPassword} = payload;
  const {newPassword2, verCode} = account;
  if (newPassword !== newPassword2) return;

  const change = {...identifyAccount(account), newPassword: sha256Hex(newPassword), captcha: verCode};
  const {status: isReset} = yield* withLoading(true, () => saveNewPassword(change));
  if (isReset) {
    // Otherwise the sign-in page would fill in the old password.
    yield* call(clearLoginPassword);
    // The next page shows the success. Users who have left this page get a message instead.
    if (currentRouteNameRef.current !== 'PasswordAuthentificationPage') {
      showToast(i18nt('forgotpwdthreepage_1'));
    }
  }
  payload.goNextCallback?.(isReset);
}

/** Cancels a pending step when the user leaves the pages. Otherwise it would store a token or open the next page. */
const RESET_ACTION = 'resetPwdInfo';

export const forgotPasswordEffects = {
  'EFFECT/SET_F_PWD_INPUT_MODE': setForgotPwdInputMode,
  'EFFECT/SET_F_PWD_EMAIL': setForgotPwdEmail,
  'EFFECT/SET_F_PWD_PHONE': setForgotPwdPhone,
  'EFFECT/SET_F_PWD_VER_CODE': setForgotPwdVerCode,
  'EFFECT/GET_F_PWD_VER_CODE': getForgotPwdVerCode,
  'EFFECT/GO_F_PWD_STEP2': until(RESET_ACTION, getForgotPwdToken),
  'EFFECT/SET_F_PWD_PASSWORD': setForgotPwdNewPassword,
  'EFFECT/SET_F_PWD_PASSWORD2': setForgotPwdNewPassword2,
  'EFFECT/GO_F_PWD_STEP3': saving(resetNewPassword),
  'EFFECT/RESET_F_PWD_INFO': resetForgotPwdInfo,
  'EFFECT/COMPLETE_F_PWD': completeForgotPwd,
};
