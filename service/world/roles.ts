/** Roles of members in an organisation, and roles for relations, with their permissions. */
import {DataScopeType, type PermissionCode, PermissionType} from '@/foundation/enums/permission';

export type Role = {
  roleId: number;
  roleName: string;
  description: string;
  /** `inner` roles are for members of an organisation, `outer` ones for relations to others. */
  kind: 'inner' | 'outer';
  /** The parties that can get an `outer` role. 1: end users, 2: organisations. */
  scopes: number[];
  /** All permissions of this kind of role. The role grants those whose `isOn` is not 0. */
  codeList: {code: PermissionCode; isOn: number}[];
  dataScopeList: {resourceType: number; scope: number}[];
};

export const superAdminRoleId = 1;

const allPermissions = Object.values(PermissionType);

/** Whether a permission is for plants of other owners. All others are for members of an organisation. */
const isOuterPermission = (permission: PermissionCode) => /^[OU]/.test(permission);

/** Lists all permissions of one kind of role, and switches on those for which `isGranted` returns true. */
const createPermissionList = (kind: Role['kind'], isGranted: (permission: PermissionCode) => boolean) =>
  allPermissions
    .filter(permission => isOuterPermission(permission) === (kind === 'outer'))
    .map(code => ({code, isOn: isGranted(code) ? 2 : 0}));

/** Permissions of roles that may view everything, but not add, edit or delete. */
// prettier-ignore
const readPermissionNames: (keyof typeof PermissionType)[] = [
  'GLOBAL_PLANT', 'GLOBAL_DEVICE', 'GLOBAL_ALERT',
  'SYSTEM', 'SYSTEM_PLANT', 'SYSTEM_PLANT_LIST', 'GLOBAL_PLANT_DETAIL', 'GLOBAL_PLANT_DEVICE', 'GLOBAL_PLANT_ABOUT',
  'GLOBAL_PLANT_RELATION', 'GLOBAL_PLANT_SYSTEM_LAYOUT', 'SYSTEM_ALERT', 'SYSTEM_ALERT_LIST', 'GLOBAL_ALERT_DETAIL',
  'DEVICE', 'DEVICE_LIBRARY', 'DEVICE_LIBRARY_LIST', 'GLOBAL_DEVICE_SYSTEM', 'GLOBAL_DEVICE_DETAIL', 'GLOBAL_DEVICE_ALERT',
  'MANAGE', 'MANAGE_ORG', 'MANAGE_ORG_MEMBER', 'MANAGE_ORG_MEMBER_LIST', 'MANAGE_TAG', 'MANAGE_TAG_LIST',
  'MANAGE_BUSINESS', 'MANAGE_BUSINESS_ABOUT', 'MANAGE_RELATION', 'MANAGE_RELATION_BUSINESS_DETAIL',
  'MANAGE_MESSAGE', 'MANAGE_MESSAGE_ALTER',
];
const readPermissions = new Set<PermissionCode>(readPermissionNames.map(name => PermissionType[name]));

const isAnyPermission = () => true;
const isReadPermission = (permission: PermissionCode) => readPermissions.has(permission);
/** All permissions for plants, tags, devices and alerts, but only read access to the organisation. */
const isOperatorPermission = (permission: PermissionCode) =>
  isReadPermission(permission) || /^([ABFZ]|D\/B)(\/|$)/.test(permission);
/** Users who share plants also need the list of roles, to select one for the other party. */
const isSupervisorPermission = (permission: PermissionCode) =>
  isOperatorPermission(permission) || permission === PermissionType.MANAGE_RELATION_ROLE_LIST;

const {ALL: wholeOrganisation, MYSELF: ownOnly} = DataScopeType;

const createInnerRole = (
  roleId: number,
  roleName: string,
  granted: (permission: PermissionCode) => boolean,
  scope: number,
): Role => ({
  roleId,
  roleName,
  description: '',
  kind: 'inner',
  scopes: [],
  codeList: createPermissionList('inner', granted),
  dataScopeList: [1, 2, 3, 4, 5, 6, 7, 8, 9].map(resourceType => ({resourceType, scope})),
});

const createOuterRole = (
  roleId: number,
  roleName: string,
  functions: number[],
  scopes = [1, 2],
  description = '',
): Role => ({
  roleId,
  roleName,
  description,
  kind: 'outer',
  scopes,
  codeList: createPermissionList(
    'outer',
    permission => !permission.includes('/') || functions.includes(Number(permission.slice(4))),
  ),
  dataScopeList: [],
});

/** The real service has Chinese names for its built-in roles, for which clients show their own texts. */
export const createRoles = (): Role[] => [
  createInnerRole(superAdminRoleId, '超级管理员', isAnyPermission, wholeOrganisation),
  createInnerRole(2, '默认普通用户', isReadPermission, ownOnly),
  createInnerRole(6, '运维主管', isSupervisorPermission, wholeOrganisation),
  createInnerRole(11, '运维调度', isOperatorPermission, wholeOrganisation),
  createInnerRole(7, '运维人员', isOperatorPermission, ownOnly),
  createInnerRole(8, '代理商', isReadPermission, ownOnly),
  createInnerRole(101, 'Planning office', isOperatorPermission, wholeOrganisation),
  createOuterRole(3, '默认外部角色', [3, 7, 8, 9]),
  createOuterRole(9, '业主', [1, 2, 3, 4, 5, 7, 8, 9]),
  createOuterRole(10, '合作伙伴', [1, 2, 3, 4, 5, 6, 7, 8, 9]),
  createOuterRole(100, 'Alert service', [3, 7], [2], 'Sees devices and alerts of a power plant'),
  createOuterRole(4, 'C端-外部普通成员', [3, 7, 8, 9], []),
  createOuterRole(5, 'C端-外部管理者', [1, 2, 3, 4, 5, 6, 7, 8, 9], []),
];
