/** The role and the permission codes on which every question "may this account ...?" rests. */
import {setAccountTypeFields, type AccountTypeFields} from '@/store/accountTypeFields';
import {
  CLEAR_PERMISSION_ROLE_INFO,
  RESET_PERMISSION_INFO,
  UPDATE_ACCOUNT_TYPE,
  UPDATE_PERMISSION_INFO,
  UPDATE_VIEW_PERMISSION_INFO,
} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';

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

/** Many pages ask for the account anew. An answer that says nothing new draws nothing again. */
const unlessSame =
  <Payload>(answer: (state: PermissionInfoState, payload?: Payload) => PermissionInfoState) =>
  (state: PermissionInfoState, payload?: Payload) => {
    const next = answer(state, payload);
    return JSON.stringify(next) === JSON.stringify(state) ? state : next;
  };

export const permissionInfo = createSlice(initial, ({reset}) => ({
  [RESET_PERMISSION_INFO]: reset,
  [CLEAR_PERMISSION_ROLE_INFO]: ({accountType}) => ({...initial, accountType}),
  [UPDATE_ACCOUNT_TYPE]: unlessSame(setAccountTypeFields<PermissionInfoState>),
  // The service's whole answer, so that its lists replace the ones here.
  [UPDATE_PERMISSION_INFO]: unlessSame((state, payload?: Partial<PermissionInfoState>) => ({
    ...state,
    ...payload,
  })),
  [UPDATE_VIEW_PERMISSION_INFO]: unlessSame((state, payload?: {businessType?: string | null}) => ({
    ...state,
    viewPermissionList: payload?.businessType ? payload.businessType.split(',') : [],
  })),
}));
