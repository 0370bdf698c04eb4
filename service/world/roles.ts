/** Roles: what a member may do inside an organisation, and what a relation lets somebody else see. */
import {DataScopeType, PermissionType, type PermissionCode} from '@/foundation/enums/permission';

export type Role = {
  roleId: number;
  roleName: string;
  description: string;
  /** Inner roles are for members of an organisation, outer ones for the relations to others. */
  kind: 'inner' | 'outer';
  /** Outer roles only: offered for end users (1), organisations (2). */
  scopes: number[];
  /** Every right of this kind of role; 0 switches it off. */
  codeList: {code: PermissionCode; isOn: number}[];
  dataScopeList: {resourceType: number; scope: number}[];
};

export const superAdminRole = 1;

const rights = Object.values(PermissionType);

/** Rights on a plant that somebody else has handed over; all others are rights inside an organisation. */
const isOuter = (right: PermissionCode) => /^[OU]/.test(right);

/** The whole list of one kind, with those that a role grants switched on. */
const grant = (kind: Role['kind'], isGranted: (right: PermissionCode) => boolean) =>
  rights
    .filter(right => isOuter(right) === (kind === 'outer'))
    .map(code => ({code, isOn: isGranted(code) ? 2 : 0}));

/** Reads, but neither adds, edits nor deletes. */
// prettier-ignore
const readingRights: (keyof typeof PermissionType)[] = [
  'GLOBAL_PLANT', 'GLOBAL_DEVICE', 'GLOBAL_ALERT',
  'SYSTEM', 'SYSTEM_PLANT', 'SYSTEM_PLANT_LIST', 'GLOBAL_PLANT_DETAIL', 'GLOBAL_PLANT_DEVICE', 'GLOBAL_PLANT_ABOUT',
  'GLOBAL_PLANT_RELATION', 'GLOBAL_PLANT_SYSTEM_LAYOUT', 'SYSTEM_ALERT', 'SYSTEM_ALERT_LIST', 'GLOBAL_ALERT_DETAIL',
  'DEVICE', 'DEVICE_LIBRARY', 'DEVICE_LIBRARY_LIST', 'GLOBAL_DEVICE_SYSTEM', 'GLOBAL_DEVICE_DETAIL', 'GLOBAL_DEVICE_ALERT',
  'MANAGE', 'MANAGE_ORG', 'MANAGE_ORG_MEMBER', 'MANAGE_ORG_MEMBER_LIST', 'MANAGE_TAG', 'MANAGE_TAG_LIST',
  'MANAGE_BUSINESS', 'MANAGE_BUSINESS_ABOUT', 'MANAGE_RELATION', 'MANAGE_RELATION_BUSINESS_DETAIL',
  'MANAGE_MESSAGE', 'MANAGE_MESSAGE_ALTER',
];
const readingCodes = new Set<PermissionCode>(readingRights.map(name => PermissionType[name]));

const all = () => true;
const reading = (right: PermissionCode) => readingCodes.has(right);
/** Everything about plants, their tags, devices and alerts; nothing about the organisation but reading. */
const operating = (right: PermissionCode) => reading(right) || /^([ABFZ]|D\/B)(\/|$)/.test(right);
/** Whoever grants plants to others has to choose a role for them. */
const supervising = (right: PermissionCode) =>
  operating(right) || right === PermissionType.MANAGE_RELATION_ROLE_LIST;

const {ALL: wholeOrganisation, MYSELF: ownOnly} = DataScopeType;

const inner = (
  roleId: number,
  roleName: string,
  granted: (right: PermissionCode) => boolean,
  scope: number,
): Role => ({
  roleId,
  roleName,
  description: '',
  kind: 'inner',
  scopes: [],
  codeList: grant('inner', granted),
  dataScopeList: [1, 2, 3, 4, 5, 6, 7, 8, 9].map(resourceType => ({resourceType, scope})),
});

const outer = (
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
  codeList: grant('outer', right => !right.includes('/') || functions.includes(Number(right.slice(4)))),
  dataScopeList: [],
});

/** The service names its own roles in Chinese; clients show texts of their own for them. */
export const createRoles = (): Role[] => [
  inner(superAdminRole, '超级管理员', all, wholeOrganisation),
  inner(2, '默认普通用户', reading, ownOnly),
  inner(6, '运维主管', supervising, wholeOrganisation),
  inner(11, '运维调度', operating, wholeOrganisation),
  inner(7, '运维人员', operating, ownOnly),
  inner(8, '代理商', reading, ownOnly),
  inner(101, 'Planning office', operating, wholeOrganisation),
  outer(3, '默认外部角色', [3, 7, 8, 9]),
  outer(9, '业主', [1, 2, 3, 4, 5, 7, 8, 9]),
  outer(10, '合作伙伴', [1, 2, 3, 4, 5, 6, 7, 8, 9]),
  outer(100, 'Alert service', [3, 7], [2], 'Sees devices and alerts of a power plant'),
  outer(4, 'C端-外部普通成员', [3, 7, 8, 9], []),
  outer(5, 'C端-外部管理者', [1, 2, 3, 4, 5, 6, 7, 8, 9], []),
];
