import {ApiConfig} from '@/foundation/config/apiConfig';
import {Constant} from '@/foundation/config/constant';
import type {AreaInfo} from '@/foundation/location/areaInfo';
import {parseTempUnitByKey, TempUnit, type TempUnitItem} from '@/foundation/units/temperature';
import {setAccountTypeFields, type AccountTypeFields} from '@/store/accountTypeFields';
import {
  RESET_DATA_AFTER_LOG_IN,
  UPDATE_ACCOUNT_TYPE,
  UPDATE_MINE_INFO,
  UPDATE_ORG_INFO,
  UPDATE_ORG_LIST,
  UPDATE_PREFERENCE_INFO,
  UPDATE_USER_INFO,
} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';
import type {OuterRelation} from '@/store/records/outerRelation';

type Id = string | number;

// The fields of these records are optional, because several requests fill them in one after the other.

export type UserInfo = Partial<{
  id: Id;
  name: string;
  email: string;
  countryCode: string;
  phoneNumber: string;
  username: string;
  photo: string;
  orgPhoto: string;
  roleId: Id;
  roleName: string;
  weChatNickname: string;
  qqNickname: string;
  system: string;
  lastLoginTime: number;
  lastLan: string;
}>;

/** The membership of the user in the organisation. */
export type OrgUser = Partial<{
  id: Id;
  orgId: Id;
  userId: Id;
  groupId: Id;
  roleId: Id;
  roleName: string;
  photo: string;
  tempUnit: Id;
  groupName?: string;
}>;

/** The name of an organisation in one language. */
export type OrganizationName = {language: string; name: string};

export type Organization = Partial<{
  id: Id;
  type: Id;
  /** Keys of `BusinessPlateType`, separated by commas. */
  businessType: string;
  category: Id;
  name: string;
  topGroupId: Id;
  areaId: Id;
  timezone: string;
  adminId: Id;
  logo: string;
  originalLogo: string;
  operateObject: Id;
  system: string;
  // These fields are only loaded by the pages of the organisation and with the list of organisations.
  nameList: OrganizationName[];
  areaInfo: Partial<AreaInfo>;
  memberCount: number;
  entityRel: OuterRelation;
}>;

/** An organisation in which the user is a member. */
export type OrgListEntry = {
  org: Required<Pick<Organization, 'id' | 'name' | 'logo' | 'type' | 'category'>>;
  nameList?: OrganizationName[];
};

export type PreferenceInfo = {id: Id; userId: Id; tempUnit?: Id};

export type MineState = AccountTypeFields & {
  userInfo: UserInfo;
  orgUser: OrgUser;
  orgList: OrgListEntry[];
  organization: Organization;
  preferenceInfo: PreferenceInfo;
  tempUnit: TempUnitItem;
  /** True if the account or its permissions could not be loaded when the view was opened. */
  isMissing: boolean;
};

const initial: MineState = {
  accountType: {},
  isBusiness: false,
  userInfo: {
    id: '',
    name: '',
    email: '',
    countryCode: '',
    phoneNumber: '',
    username: '',
    photo: '',
    orgPhoto: '',
    roleId: '',
    roleName: '',
    weChatNickname: '',
    qqNickname: '',
    system: ApiConfig.SYSTEM.SYSTEM_NAME,
    lastLoginTime: 0,
    lastLan: Constant.DEFAULT_LANGUAGE,
  },
  orgUser: {id: '', orgId: '', userId: '', groupId: '', roleId: '', roleName: '', photo: '', tempUnit: ''},
  orgList: [],
  organization: {
    id: '',
    type: '',
    businessType: '',
    category: '',
    name: '',
    topGroupId: '',
    areaId: '',
    timezone: '',
    adminId: '',
    logo: '',
    originalLogo: '',
    operateObject: '',
    system: ApiConfig.SYSTEM.SYSTEM_NAME,
    nameList: [],
    areaInfo: {},
  },
  preferenceInfo: {id: '', userId: '', tempUnit: ''},
  tempUnit: TempUnit.C,
  isMissing: false,
};

/** The signed-in account: the user, the organisation of the current view, and the user's preferences. */
export const mine = createSlice(initial, ({merge, reset, set}) => ({
  [RESET_DATA_AFTER_LOG_IN]: reset,
  [UPDATE_ACCOUNT_TYPE]: setAccountTypeFields,
  [UPDATE_USER_INFO]: set('userInfo'),
  [UPDATE_ORG_LIST]: (state, {orgList}: Pick<MineState, 'orgList'>) => ({...state, orgList}),
  [UPDATE_ORG_INFO]: set('organization'),
  [UPDATE_MINE_INFO]: merge,
  [UPDATE_PREFERENCE_INFO]: (state, preferenceInfo: PreferenceInfo) => ({
    ...state,
    preferenceInfo,
    tempUnit: parseTempUnitByKey(preferenceInfo.tempUnit),
  }),
}));
