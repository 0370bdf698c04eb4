/** Stores the input of the registration pages in the slice `registerInfo`. */
import {Constant} from '@/foundation/config/constant';
import type {AccountTypeItem} from '@/foundation/enums/accountType';
import type {Action} from '@/store/action';
import {UPDATED_PHONE_PREFIX} from '@/store/actionTypes';
import {put} from '@/store/effects/saga';
import {createFieldHandler, createInputModeHandler} from './accountFormEffects';

const {TEXT_LENGTH_MAX, TEXT_VER_CODE_LENGTH_MAX} = Constant.INPUT;

/**
 * This field and the two passwords pass a maximum length as the third argument. The other fields
 * leave it out.
 */
export const setRegisterVerCode = createFieldHandler('verCode', 'saveRegVerCode', TEXT_VER_CODE_LENGTH_MAX);
export const setRegisterAgreementCheckState = createFieldHandler('isChecked', 'saveRegAgreementCheckState');
export const setRegisterArea = createFieldHandler('regArea', 'saveRegArea');
export const setRegisterName = createFieldHandler('name', 'saveRegName');
export const setRegisterUsername = createFieldHandler('username', 'saveRegUsername');
export const setRegisterPassword = createFieldHandler(
  'password',
  'saveRegPassword',
  Constant.PASSWROD.LENGTH_MAX,
);
export const setRegisterPasswordAgain = createFieldHandler(
  'passwordAagin',
  'saveRegPasswordAgain',
  Constant.PASSWROD.LENGTH_MAX,
);
export const setBusinessType = createFieldHandler('businessType', 'saveBusinessType');
export const setBusinessCategory = createFieldHandler('businessCategory', 'saveBusinessCategory');
export const setBusinessNameList = createFieldHandler('businessNameList', 'saveBusinessName');
export const setBusinessArea = createFieldHandler('area', 'saveBusinessArea');

/**
 * Stores the account type first and then runs the optional callback, so that a page opened by the
 * callback already finds the new type in the store.
 */
export function* setRegisterAccountType({
  payload,
}: Action<{accountType: AccountTypeItem; goNextCallback?: () => void}>) {
  yield* put({type: 'saveRegAccountType', payload: payload.accountType});
  payload.goNextCallback?.();
}

export const setRegisterInputMode = createInputModeHandler('saveReg');

/**
 * Shared by the e-mail address and the phone number. A text above the limit is dropped as a whole,
 * not shortened: the slice keeps the previous text, and the state of the button stays as it was. A
 * text of exactly `TEXT_LENGTH_MAX` characters is still accepted.
 */
function* saveAccountText(type: 'saveRegEmail' | 'saveRegPhone', text: string) {
  if (text.length > TEXT_LENGTH_MAX) return;
  yield* put({type, payload: text});
  // An empty text passes the length check, so clearing the input is stored too and sets this state
  // to false. Both inputs write the same state, so the last accepted edit decides.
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

/**
 * The same generator under a second name, so that completing a registration and resetting it both
 * dispatch `resetRegInfo`.
 */
export const completeRegister = resetRegisterInfo;

/** Does nothing, because the "Next" buttons do not depend on the calling code. */
export function* setNextBtnEnable(_: Action<{phonePrefix: string}>) {}

/**
 * Maps action types to their handlers. `EFFECT/SET_PWD_EMAIL` shares the handler of
 * `EFFECT/SET_REG_EMAIL`, so a change to `setRegisterEmail` affects both actions.
 */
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
