/** Actions of the password reset, except `EFFECT/GO_F_PWD_STEP…`, which the pages dispatch through `useSave`. */
import type {CodeCallback} from '@/common/verification/codeCallback';
import type {AwscInfo} from '@/ui/dialogs/awscTip';

const effect = <Name extends string, Payload>(name: Name, payload: Payload) =>
  ({type: `EFFECT/${name}`, payload}) as const;

/** True if the account is an e-mail address, false if it is a mobile number. */
export const setInputMode = (isEmailInput: boolean) => effect('SET_F_PWD_INPUT_MODE', {isEmailInput});
export const setEmail = (email: string) => effect('SET_F_PWD_EMAIL', {email});
export const setPhone = (phone: string) => effect('SET_F_PWD_PHONE', {phone});
export const setVerCode = (verCode: string) => effect('SET_F_PWD_VER_CODE', {verCode});
export const getVerCode = (goNextCallback: CodeCallback, awscInfo?: AwscInfo) =>
  effect('GET_F_PWD_VER_CODE', {goNextCallback, awscInfo});

export const setNewPassword = (newPassword: string) => effect('SET_F_PWD_PASSWORD', {newPassword});
export const setNewPassword2 = (newPassword2: string) => effect('SET_F_PWD_PASSWORD2', {newPassword2});

export const resetPwdInfo = () => effect('RESET_F_PWD_INFO', undefined);
export const completePwd = () => effect('COMPLETE_F_PWD', undefined);
