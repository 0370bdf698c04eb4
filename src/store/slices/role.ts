import {CLEAR_PERMISSION_ROLE_INFO} from '@/store/actionTypes';
import {createSlice} from '@/store/createSlice';

export type Role = {roleId: number; roleName: string; description?: string};

export type RoleState = {
  userRoleList: Role[];
  businessRoleList: Role[];
  outerRoleList: Role[];
  innerRoleList: Role[];
};

const initial: RoleState = {userRoleList: [], businessRoleList: [], outerRoleList: [], innerRoleList: []};

/** The roles that can be selected when a user or an organisation gets access to a plant. */
export const role = createSlice(initial, ({reset, set}) => ({
  [CLEAR_PERMISSION_ROLE_INFO]: reset,
  saveUserRoles: set('userRoleList', []),
  saveBusinessRoles: set('businessRoleList', []),
  saveOuterRoles: set('outerRoleList', []),
  saveInnerRoles: set('innerRoleList', []),
}));
