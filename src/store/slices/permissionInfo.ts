/** The role and the permission codes on which every question "may this account ...?" rests. */
import {setAccountTypeFields, type AccountTypeFields} from '@/store/accountTypeFields';
import {
  CLEAR_PERMISSION_ROLE_INFO,
  RESET_PERMISSION_INFO,
  UPDATE_ACCOUNT_TYPE,
  UPDATE_PERMISSION_INFO,
  UPDATE_VIEW_PERMISSION_INFO,
} from '@/store/actionTypes';
import {createSlice, unlessSame} from '@/store/createSlice';

export type PermissionEntry = {code: string; isOn: number};
export type DataScopeEntry = {resourceType: number; scope: number};

export type PermissionInfoState = AccountTypeFields & {
  role: Record<string, unknown>;
  codeList: PermissionEntry[];
  dataScopeList: DataScopeEntry[];
  /** Kinds of business that the organisation is in. */
  viewPermissionList: string[];
};

const initial: PermissionInfoState = {
  accountType: {},
  isBusiness: false,
  role: {},
  codeList: [],
  dataScopeList: [],
  viewPermissionList: [],
};

const answers = createSlice(initial, ({merge, reset}) => ({
  [RESET_PERMISSION_INFO]: reset,
  [CLEAR_PERMISSION_ROLE_INFO]: ({accountType}) => ({...initial, accountType}),
  [UPDATE_ACCOUNT_TYPE]: setAccountTypeFields,
  // The service's whole answer, so that its lists replace the ones here.
  [UPDATE_PERMISSION_INFO]: merge,
  [UPDATE_VIEW_PERMISSION_INFO]: (state, payload?: {businessType?: string | null}) => ({
    ...state,
    viewPermissionList: payload?.businessType ? payload.businessType.split(',') : [],
  }),
}));

export const permissionInfo = unlessSame(answers);
