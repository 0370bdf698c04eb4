/** Requests for roles and their permissions. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {type ErrorHandlers, get, post} from '@/foundation/http/client';
import {expectRecordWithLists, expectText} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {DataScopeEntry, PermissionEntry} from '@/store/slices/permissionInfo';
import type {Role} from '@/store/slices/role';

/**
 * The service's ids may come as a number or as text, so compare two of them only after bringing
 * both to one type.
 */
export type RoleId = number | string;
export type RoleWithPermissions = Role & {codeList: PermissionEntry[]; dataScopeList: DataScopeEntry[]};

/**
 * Both role searches below share this expectation, which types their answer as a record with the
 * list `roleList`.
 */
const expectRoleList = expectRecordWithLists<{roleList: Role[]}>('roleList');
type RolePage = {pageNum?: number; pageSize?: number; lan?: string};
type RoleSearch = RolePage & {searchName?: string};

const {AUTH} = ApiConfig.NGINX;

/**
 * Whatever remains of the argument after `roleId` and `lan` is taken as error handlers, so callers
 * put all of it in one object. `expect` comes after the spread, so a caller's handlers cannot
 * replace it.
 */
export const getRolePermissionList = ({
  roleId,
  lan = getLanguageCode4API(),
  ...handlers
}: ErrorHandlers & {roleId: RoleId; lan?: string}) =>
  get(
    AUTH + path`/auth/role/${roleId}`,
    {lan},
    {...handlers, expect: expectRecordWithLists<RoleWithPermissions>('codeList', 'dataScopeList')},
  );

export const getRoleName = ({roleId}: {roleId: RoleId}) =>
  get(AUTH + path`/auth/role/${roleId}/name`, undefined, {expect: expectText});

/**
 * Returns the roles that can be selected for a relation: with a user if `applyScope` is 1, with an organisation if it
 * is 2.
 */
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
    {...handlers, expect: expectRoleList},
  );

/**
 * Builds a search for one endpoint. Called without an argument, the search asks for page 1 with up
 * to 1000 roles and an empty name, so a role after the first 1000 needs a call with a higher
 * `pageNum`. The language is read at each call, not when the search is built. `endpoint` is
 * appended as it stands and must begin with a slash.
 */
const createRoleSearch =
  (endpoint: string) =>
  ({searchName = '', pageNum = 1, pageSize = 1000, lan = getLanguageCode4API()}: RoleSearch = {}) =>
    post(AUTH + endpoint, {searchName, pageNum, pageSize, lan}, {expect: expectRoleList});

/**
 * Posts to the same endpoint as `getOuterRoleListByScope`, but with a name and without
 * `applyScope` or `modules`.
 */
export const getAllOuterRoleList = createRoleSearch('/auth/out/roles');

/** Returns the roles for members of the user's own organisation. */
export const getAllInnerRoleList = createRoleSearch('/auth/roles');

/**
 * `roleId` is required although the other fields are optional, because it forms the address. The
 * role is also sent whole as the body, including its id.
 */
export const modifyRoleInfo = (role: Partial<RoleWithPermissions> & {roleId: RoleId}) =>
  post(AUTH + path`/auth/role/${role.roleId}`, role);
