import {AccountType, type AccountTypeItem} from '@/foundation/enums/accountType';
import {
  BusinessCategory,
  type BusinessCategoryEntry,
  BusinessType,
  type BusinessTypeEntry,
} from '@/foundation/enums/business';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import {createSlice} from '@/store/createSlice';
import type {OrganizationName} from './mine';

export type RegisterInfoState = {
  accountType: AccountTypeItem;
  /** True if the account is an e-mail address, false if it is a mobile number. */
  isEmailInput: boolean;
  email: string;
  phone: string;
  verCode: string;
  isGetVerCodeBtnEnable: boolean;
  isAgreementChecked: boolean;
  isStep1NextEnable: boolean;
  /** The name of the first organisation, if the account already exists. */
  orgName: string;
  /** The number of organisations of the existing account. -1 until it is loaded. */
  orgNum: number;
  isStep2NextEnable: boolean;
  name: string;
  username: string;
  password: string;
  passwordAagin: string;
  /** The country of a personal account. */
  regArea: string;
  businessType: BusinessTypeEntry;
  businessCategory: BusinessCategoryEntry;
  area: AreaInfo | null;
  businessNameList: OrganizationName[];
};

const initial: RegisterInfoState = {
  accountType: AccountType.PERSONAL_USER,
  // The first page sets this when it opens: to false if the language is Chinese, otherwise to true.
  isEmailInput: true,
  email: '',
  phone: '',
  verCode: '',
  isGetVerCodeBtnEnable: false,
  isAgreementChecked: false,
  isStep1NextEnable: true,
  orgName: '',
  orgNum: -1,
  isStep2NextEnable: true,
  name: '',
  username: '',
  password: '',
  passwordAagin: '',
  regArea: '',
  businessType: BusinessType.BUSINESS,
  businessCategory: BusinessCategory.INSTALLER,
  area: null,
  businessNameList: [],
};

/** The input of the registration pages. It is never written to the phone's storage. */
export const registerInfo = createSlice(initial, ({reset, set}) => ({
  resetRegInfo: reset,
  saveRegAccountType: set('accountType'),
  saveRegInputMode: set('isEmailInput'),
  saveRegEmail: set('email'),
  saveRegPhone: set('phone'),
  saveRegArea: set('regArea'),
  saveRegVerCode: set('verCode'),
  saveRegGetVerCodeBtnState: set('isGetVerCodeBtnEnable'),
  saveRegAgreementCheckState: set('isAgreementChecked'),
  saveRegOrgName: (state, {orgName, orgNum}: Pick<RegisterInfoState, 'orgName' | 'orgNum'>) => ({
    ...state,
    orgName,
    orgNum,
  }),
  saveRegName: set('name'),
  saveRegUsername: set('username'),
  saveRegPassword: set('password'),
  saveRegPasswordAgain: set('passwordAagin'),
  saveBusinessType: set('businessType'),
  saveBusinessCategory: set('businessCategory'),
  saveBusinessArea: set('area'),
  saveBusinessName: set('businessNameList'),
}));
