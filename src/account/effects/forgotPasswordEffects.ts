/**
 * Resets a forgotten password. The user enters a verification code, which is exchanged for a temporary token, and then
 * a new password. The slice `forgotPwdInfo` contains the input.
 */
import {login4Captcha} from '@/account/services/tokenService';
import {makeIdempotent} from '@/common/effects/makeIdempotent';
import type {ResultCallback} from '@/common/effects/results';
import {getAccountIdentifier} from '@/common/forms/accountInput';
import {requestVerificationCode, resetPassword} from '@/domain/parties/services/accountService';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {showToast} from '@/foundation/feedback/toast';
import {currentRouteNameRef} from '@/foundation/holders/navigation';
import {i18nt} from '@/foundation/i18n/i18n';
import {clearLoginPassword} from '@/foundation/storage/loginInfo';
import {saveTokenTemp} from '@/foundation/storage/tokens';
import {sha256Hex} from '@/foundation/text/sha256Hex';
import type {Action} from '@/store/action';
import {oneAtATime} from '@/store/effects/bindings';
import {cancelOn} from '@/store/effects/cancelOn';
import {call, put, select} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import type {RootState} from '@/store/rootReducer';
import {
  type CodeRequestPayload,
  createFieldHandler,
  createInputModeHandler,
  isCurrentPassword,
  requestCodeWithOverlay,
} from './accountFormEffects';

type StepPayload = {goNextCallback?: ResultCallback};

const selectAccount = ({forgotPwdInfo, start}: RootState) => ({
  ...forgotPwdInfo,
  phonePrefix: start.countryCodeInfo.phonePrefix ?? '',
});

export const setForgotPwdInputMode = createInputModeHandler('savePwd');

export function* setForgotPwdEmail({payload}: Action<{email: string}>) {
  yield* put({type: 'savePwdEmail', payload: payload.email});
  yield* put({type: 'savePwdGetVerCodeBtnState', payload: Boolean(payload.email)});
}

export function* setForgotPwdPhone({payload}: Action<{phone: string}>) {
  yield* put({type: 'savePwdPhone', payload: payload.phone});
  yield* put({type: 'savePwdGetVerCodeBtnState', payload: Boolean(payload.phone)});
}

export const setForgotPwdVerCode = createFieldHandler('verCode', 'savePwdVerCode');
export const setForgotPwdNewPassword = createFieldHandler('newPassword', 'savePwdNewPassword');
export const setForgotPwdNewPassword2 = createFieldHandler('newPassword2', 'savePwdNewPassword2');

export function* resetForgotPwdInfo() {
  yield* put({type: 'resetPwdInfo'});
}

export const completeForgotPwd = resetForgotPwdInfo;

export function* getForgotPwdVerCode({payload}: Action<CodeRequestPayload>) {
  const account = yield* select(selectAccount);
  yield* requestCodeWithOverlay(payload, options =>
    requestVerificationCode({
      isEmail: account.isEmailInput,
      account: getAccountIdentifier(account).identifier,
      captchaPurpose: ApiConfig.OAUTH.CAPTCHA_PURPOSE_RESET,
      ...options,
    }),
  );
}

/** Exchanges the verification code for a temporary token, which authorises the request with the new password. */
export function* getForgotPwdToken({payload}: Action<StepPayload>) {
  const account = yield* select(selectAccount);

  const isVerified = yield* withLoadingOverlay(true, function* () {
    const {identifier, identityType} = getAccountIdentifier(account);
    const grant = {username: identifier, password: account.verCode, identity_type: identityType};
    const {status, data} = yield* call(login4Captcha, grant);
    if (status) yield* call(saveTokenTemp, data);
    return status === true;
  });
  payload.goNextCallback?.(isVerified);
}

const saveNewPassword = makeIdempotent(resetPassword, ({newPassword}) => isCurrentPassword(newPassword));

/**
 * Saves the new password. The payload repeats it from the slice, because `oneAtATime` compares payloads. Without it, a
 * second, different password would be ignored while the first one is being saved.
 */
export function* resetNewPassword({payload}: Action<StepPayload & {newPassword: string}>) {
  const account = yield* select(selectAccount);
  const {newPassword} = payload;
  const {newPassword2, verCode} = account;
  if (newPassword !== newPassword2) return;

  const change = {...getAccountIdentifier(account), newPassword: sha256Hex(newPassword), captcha: verCode};
  const {status: isReset} = yield* withLoadingOverlay(true, () => saveNewPassword(change));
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

/**
 * The action that is dispatched when the user leaves the password reset. It cancels a pending step, which would
 * otherwise store a token or open the next page.
 */
const RESET_ACTION = 'resetPwdInfo';

export const forgotPasswordEffects = {
  'EFFECT/SET_F_PWD_INPUT_MODE': setForgotPwdInputMode,
  'EFFECT/SET_F_PWD_EMAIL': setForgotPwdEmail,
  'EFFECT/SET_F_PWD_PHONE': setForgotPwdPhone,
  'EFFECT/SET_F_PWD_VER_CODE': setForgotPwdVerCode,
  'EFFECT/GET_F_PWD_VER_CODE': getForgotPwdVerCode,
  'EFFECT/GO_F_PWD_STEP2': cancelOn(RESET_ACTION, getForgotPwdToken),
  'EFFECT/SET_F_PWD_PASSWORD': setForgotPwdNewPassword,
  'EFFECT/SET_F_PWD_PASSWORD2': setForgotPwdNewPassword2,
  'EFFECT/GO_F_PWD_STEP3': oneAtATime(resetNewPassword),
  'EFFECT/RESET_F_PWD_INFO': resetForgotPwdInfo,
  'EFFECT/COMPLETE_F_PWD': completeForgotPwd,
};
