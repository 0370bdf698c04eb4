/** Roles and the rights that they grant. */
import type {DataScopeEntry, PermissionEntry} from '@/store/slices/permissionInfo';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {get, getWith, post, postWith, type ErrorHandlers} from '@/foundation/http/client';
import {path} from '@/foundation/http/path';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';

/**
 * Ids are accepted as numbers or strings, although `Role` itself holds a number.
 */
export type RoleId = number | string;
export type Role = {roleId: number; roleName: string; description?: string};
export type RoleWithPermissions = Role & {codeList: PermissionEntry[]; dataScopeList: DataScopeEntry[]};

type RoleList = {roleList: Role[]};
type RolePage = {pageNum?: number; pageSize?: number; lan?: string};
type RoleSearch = RolePage & {searchName?: string};

const {AUTH} = ApiConfig.NGINX;

/**
 * Everything except `roleId` and `lan` falls into `handlers`, so an extra property would never
 * reach the request. The default language is read at each call, not once at load.
 */
export const getRolePermissionList = ({
  roleId,
  lan = getLanguageCode4API(),
  ...handlers
}: ErrorHandlers & {roleId: RoleId; lan?: string}) =>
  getWith<RoleWithPermissions>(AUTH + path`/auth/role/${roleId}`, {lan}, handlers);

export const getRoleName = ({roleId}: {roleId: RoleId}) =>
  get<string>(AUTH + path`/auth/role/${roleId}/name`);

/** The roles that a relation may grant: `applyScope` is 1 to end users and 2 to organisations. */
export const getOuterRoleListByScope = ({
  applyScope,
  modules = 2,
  pageNum = 1,
  pageSize = 1000,
  lan = getLanguageCode4API(),
  ...handlers
}: ErrorHandlers & RolePage & {applyScope: number; modules?: number}) =>
  postWith<RoleList>(`${AUTH}/auth/out/roles`, {applyScope, modules, pageNum, pageSize, lan}, handlers);

/**
 * The first call fixes the address, and the second sends the request. Because of `= {}`, the
 * second call needs no argument: it then asks for page 1 with 1000 entries and an empty search
 * name.
 */
const searchRoles =
  (address: string) =>
  ({searchName = '', pageNum = 1, pageSize = 1000, lan = getLanguageCode4API()}: RoleSearch = {}) =>
    post<RoleList>(AUTH + address, {searchName, pageNum, pageSize, lan});

/**
 * Shares its address with `getOuterRoleListByScope`, but sends `searchName` instead of
 * `applyScope` and `modules`.
 */
export const getAllOuterRoleList = searchRoles('/auth/out/roles');

/** The roles of the members of the user's own organisation. */
export const getAllInnerRoleList = searchRoles('/auth/roles');

/**
 * The role is sent as passed, so its id is both in the path and in the body.
 */
export const modifyRoleInfo = (role: Partial<RoleWithPermissions> & {roleId: RoleId}) =>
  post(AUTH + path`/auth/role/${role.roleId}`, role);
