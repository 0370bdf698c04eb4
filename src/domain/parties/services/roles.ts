/** Roles and the rights that they grant. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {get, post, type ErrorHandlers} from '@/foundation/http/client';
import {recordWithLists, text} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {DataScopeEntry, PermissionEntry} from '@/store/slices/permissionInfo';
import type {Role} from '@/store/slices/role';

export type RoleId = number | string;
export type RoleWithPermissions = Role & {codeList: PermissionEntry[]; dataScopeList: DataScopeEntry[]};

const roleList = recordWithLists<{roleList: Role[]}>('roleList');
type RolePage = {pageNum?: number; pageSize?: number; lan?: string};
type RoleSearch = RolePage & {searchName?: string};

const {AUTH} = ApiConfig.NGINX;

export const getRolePermissionList = ({
  roleId,
  lan = getLanguageCode4API(),
  ...handlers
}: ErrorHandlers & {roleId: RoleId; lan?: string}) =>
  get(
    AUTH + path`/auth/role/${roleId}`,
    {lan},
    {...handlers, expect: recordWithLists<RoleWithPermissions>('codeList', 'dataScopeList')},
  );

export const getRoleName = ({roleId}: {roleId: RoleId}) =>
  get(AUTH + path`/auth/role/${roleId}/name`, undefined, {expect: text});

/** The roles that a relation may grant: `applyScope` is 1 to end users and 2 to organisations. */
export const getOuterRoleListByScope = ({
  applyScope,
  modules = 2,
  pageNum = 1,
  pageSize = 1000,
  lan = getLanguageCode4API(),
  ...handlers
}: ErrorHandlers & RolePage & {applyScope: number; modules?: number}) =>
  post(
    `${AUTH}/auth/out/roles`,
    {applyScope, modules, pageNum, pageSize, lan},
    {...handlers, expect: roleList},
  );

const searchRoles =
  (address: string) =>
  ({searchName = '', pageNum = 1, pageSize = 1000, lan = getLanguageCode4API()}: RoleSearch = {}) =>
    post(AUTH + address, {searchName, pageNum, pageSize, lan}, {expect: roleList});

export const getAllOuterRoleList = searchRoles('/auth/out/roles');

/** The roles of the members of the user's own organisation. */
export const getAllInnerRoleList = searchRoles('/auth/roles');

export const modifyRoleInfo = (role: Partial<RoleWithPermissions> & {roleId: RoleId}) =>
  post(AUTH + path`/auth/role/${role.roleId}`, role);
