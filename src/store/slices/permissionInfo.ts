import {type AccountTypeFields, setAccountTypeFields} from '@/store/accountTypeFields';
import {
  CLEAR_PERMISSION_ROLE_INFO,
  RESET_PERMISSION_INFO,
  UPDATE_ACCOUNT_TYPE,
  UPDATE_PERMISSION_INFO,
  UPDATE_VIEW_PERMISSION_INFO,
} from '@/store/actionTypes';
import {createSlice, ignoreEqualUpdates} from '@/store/createSlice';

export type PermissionEntry = {code: string; isOn: number};
export type DataScopeEntry = {resourceType: number; scope: number};

export type PermissionInfoState = AccountTypeFields & {
  role: Record<string, unknown>;
  codeList: PermissionEntry[];
  dataScopeList: DataScopeEntry[];
  /** The parts of the application that the organisation can use, as keys of `BusinessPlateType`. */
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

const slice = createSlice(initial, ({merge, reset}) => ({
  [RESET_PERMISSION_INFO]: reset,
  [CLEAR_PERMISSION_ROLE_INFO]: ({accountType}) => ({...initial, accountType}),
  [UPDATE_ACCOUNT_TYPE]: setAccountTypeFields,
  // The payload is the complete response of the service, with `role`, `codeList` and `dataScopeList`.
  [UPDATE_PERMISSION_INFO]: merge,
  [UPDATE_VIEW_PERMISSION_INFO]: (state, payload?: {businessType?: string | null}) => ({
    ...state,
    viewPermissionList: payload?.businessType ? payload.businessType.split(',') : [],
  }),
}));

/** The role and the permissions of the account. `src/rights/` derives from them what the user may do. */
export const permissionInfo = ignoreEqualUpdates(slice);
