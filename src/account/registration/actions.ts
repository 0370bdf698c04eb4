/** Actions of the registration pages, except `EFFECT/GO_REG_STEP…`, which the pages dispatch through `useSave`. */
import type {CodeCallback} from '@/common/verification/codeCallback';
import type {AccountTypeItem} from '@/foundation/enums/accountType';
import type {BusinessCategoryEntry, BusinessTypeEntry} from '@/foundation/enums/business';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import type {OrganizationName} from '@/store/slices/mine';
import type {AwscInfo} from '@/ui/dialogs/awscTip';
import type {AccountError} from './accountErrors';

const effect = <Name extends string, Payload>(name: Name, payload: Payload) =>
  ({type: `EFFECT/${name}`, payload}) as const;

export const setAccountType = (accountType: AccountTypeItem, goNextCallback?: () => void) =>
  effect('SET_REG_ACCOUNT_TYPE', {accountType, goNextCallback});

/** True to register with an e-mail address, false with a mobile number. */
export const setInputMode = (isEmailInput: boolean) => effect('SET_REG_INPUT_MODE', {isEmailInput});
export const setEmail = (email: string) => effect('SET_REG_EMAIL', {email});
export const setPhone = (phone: string) => effect('SET_REG_PHONE', {phone});
/** Sets the country of a personal account, such as `DE`. */
export const setArea = (regArea: string) => effect('SET_REG_AREA', {regArea});
export const setVerCode = (verCode: string) => effect('SET_REG_VER_CODE', {verCode});
export const setAgreementCheckState = (isChecked: boolean) => effect('SET_REG_AGREE_CHECK', {isChecked});
/** If the account has the wrong format, `onFieldError` is called, and no verification code is requested. */
export const getVerCode = (
  goNextCallback: CodeCallback,
  awscInfo?: AwscInfo,
  onFieldError?: (error: AccountError) => void,
) => effect('GET_REG_VER_CODE', {goNextCallback, awscInfo, onFieldError});

export const setName = (name: string) => effect('SET_REG_NAME', {name});
export const setUsername = (username: string) => effect('SET_REG_USERNAME', {username});
export const setPassword = (password: string) => effect('SET_REG_PASSWORD', {password});
export const setPasswordAgain = (passwordAagin: string) => effect('SET_REG_PASSWORD_AGAIN', {passwordAagin});

export const setBusinessType = (businessType: BusinessTypeEntry) =>
  effect('SET_REG_BUS_TYPE', {businessType});
export const setBusinessCategory = (businessCategory: BusinessCategoryEntry) =>
  effect('SET_REG_BUS_CATEGORY', {businessCategory});
export const setBusinessName = (businessNameList: OrganizationName[]) =>
  effect('SET_REG_BUS_NAME', {businessNameList});
export const setBusinessArea = (area: AreaInfo) => effect('SET_REG_BUS_AREA', {area});

export const resetRegisterInfo = () => effect('RESET_REG_INFO', undefined);
export const completeRegister = () => effect('COMPLETE_REG', undefined);
