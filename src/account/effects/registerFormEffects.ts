/** Stores the input of the registration pages in the slice `registerInfo`. */
import {Constant} from '@/foundation/config/constant';
import type {AccountTypeItem} from '@/foundation/enums/accountType';
import type {Action} from '@/store/action';
import {UPDATED_PHONE_PREFIX} from '@/store/actionTypes';
import {put} from '@/store/effects/saga';
import {changingInputMode, keeping} from './wizard';

const {TEXT_LENGTH_MAX, TEXT_VER_CODE_LENGTH_MAX} = Constant.INPUT;

export const setRegisterVerCode = keeping('verCode', 'saveRegVerCode', TEXT_VER_CODE_LENGTH_MAX);
export const setRegisterAgreementCheckState = keeping('isChecked', 'saveRegAgreementCheckState');
export const setRegisterArea = keeping('regArea', 'saveRegArea');
export const setRegisterName = keeping('name', 'saveRegName');
export const setRegisterUsername = keeping('username', 'saveRegUsername');
export const setRegisterPassword = keeping('password', 'saveRegPassword', Constant.PASSWROD.LENGTH_MAX);
export const setRegisterPasswordAgain = keeping(
  'passwordAagin',
  'saveRegPasswordAgain',
  Constant.PASSWROD.LENGTH_MAX,
);
export const setBusinessType = keeping('businessType', 'saveBusinessType');
export const setBusinessCategory = keeping('businessCategory', 'saveBusinessCategory');
export const setBusinessNameList = keeping('businessNameList', 'saveBusinessName');
export const setBusinessArea = keeping('area', 'saveBusinessArea');

export function* setRegisterAccountType({
  payload,
}: Action<{accountType: AccountTypeItem; goNextCallback?: () => void}>) {
  yield* put({type: 'saveRegAccountType', payload: payload.accountType});
  payload.goNextCallback?.();
}

export const setRegisterInputMode = changingInputMode('saveReg');

function* saveAccountText(type: 'saveRegEmail' | 'saveRegPhone', text: string) {
  if (text.length > TEXT_LENGTH_MAX) return;
  yield* put({type, payload: text});
  yield* put({type: 'saveRegGetVerCodeBtnState', payload: text !== ''});
}

export function* setRegisterEmail({payload}: Action<{email: string}>) {
  yield* saveAccountText('saveRegEmail', payload.email);
}

export function* setRegisterPhone({payload}: Action<{phone: string}>) {
  yield* saveAccountText('saveRegPhone', payload.phone);
}

export function* resetRegisterInfo() {
  yield* put({type: 'resetRegInfo'});
}

export const completeRegister = resetRegisterInfo;

/** Does nothing, because the "Next" buttons do not depend on the calling code. */
export function* setNextBtnEnable(_: Action<{phonePrefix: string}>) {}

export const registerFormEffects = {
  'EFFECT/SET_REG_ACCOUNT_TYPE': setRegisterAccountType,
  'EFFECT/SET_REG_INPUT_MODE': setRegisterInputMode,
  'EFFECT/SET_REG_EMAIL': setRegisterEmail,
  'EFFECT/SET_PWD_EMAIL': setRegisterEmail,
  'EFFECT/SET_REG_PHONE': setRegisterPhone,
  'EFFECT/SET_REG_VER_CODE': setRegisterVerCode,
  'EFFECT/SET_REG_AGREE_CHECK': setRegisterAgreementCheckState,
  'EFFECT/SET_REG_AREA': setRegisterArea,
  'EFFECT/SET_REG_NAME': setRegisterName,
  'EFFECT/SET_REG_USERNAME': setRegisterUsername,
  'EFFECT/SET_REG_PASSWORD': setRegisterPassword,
  'EFFECT/SET_REG_PASSWORD_AGAIN': setRegisterPasswordAgain,
  'EFFECT/SET_REG_BUS_TYPE': setBusinessType,
  'EFFECT/SET_REG_BUS_CATEGORY': setBusinessCategory,
  'EFFECT/SET_REG_BUS_NAME': setBusinessNameList,
  'EFFECT/SET_REG_BUS_AREA': setBusinessArea,
  'EFFECT/RESET_REG_INFO': resetRegisterInfo,
  'EFFECT/COMPLETE_REG': completeRegister,
  [UPDATED_PHONE_PREFIX]: setNextBtnEnable,
};
