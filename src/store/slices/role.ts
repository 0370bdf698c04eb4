/** The roles on offer when users and organisations are bound to plants. */
import {CLEAR_PERMISSION_ROLE_INFO} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';

/** A role as the service lists it. */
export type RoleRecord = Record<string, unknown>;

export type RoleState = {
  userRoleList: RoleRecord[];
  businessRoleList: RoleRecord[];
  outerRoleList: RoleRecord[];
  innerRoleList: RoleRecord[];
};

const initial: RoleState = {userRoleList: [], businessRoleList: [], outerRoleList: [], innerRoleList: []};

export const role = createSlice(initial, ({reset, set}) => ({
  [CLEAR_PERMISSION_ROLE_INFO]: reset,
  saveUserRoles: set('userRoleList', []),
  saveBusinessRoles: set('businessRoleList', []),
  saveOuterRoles: set('outerRoleList', []),
  saveInnerRoles: set('innerRoleList', []),
}));
