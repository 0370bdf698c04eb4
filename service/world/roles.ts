/** Roles: what a member may do inside an organisation, and what a relation lets somebody else see. */
import {grant, innerCodes, outerCodes, type PermissionEntry} from './permissions';

export type Role = {
  roleId: number;
  roleName: string;
  description: string;
  /** Inner roles are for members of an organisation, outer ones for the relations to others. */
  kind: 'inner' | 'outer';
  /** Outer roles only: offered for end users (1), organisations (2). */
  scopes: number[];
  codeList: PermissionEntry[];
  dataScopeList: {resourceType: number; scope: number}[];
};

export const superAdminRole = 1;

/** Reads, but neither adds, edits nor deletes. */
const readingCodes = new Set(
  [
    ['A', 'A/B', 'A/B/A1', 'A/B/A6', 'A/B/A7', 'A/B/A12', 'A/B/A13', 'A/B/A21', 'A/D', 'A/D/A1', 'A/D/A2'],
    ['B', 'B/A', 'B/A/A1', 'B/A/A2', 'B/A/A5', 'B/A/A6', 'D', 'D/A', 'D/A/A1', 'D/A/A2', 'D/B', 'D/B/A1'],
    ['D/C', 'D/C/A1', 'D/D', 'D/D/A14', 'D/E', 'D/E/A1', 'Z/A', 'Z/B', 'Z/C'],
  ].flat(),
);

const all = () => true;
const reading = (code: string) => readingCodes.has(code);
/** Everything about plants, devices and alerts; nothing about the organisation but reading. */
const operating = (code: string) => reading(code) || /^([ABF]|Z)(\/|$)/.test(code);

const wholeOrganisation = 4;
const ownOnly = 1;

const inner = (
  roleId: number,
  roleName: string,
  granted: (code: string) => boolean,
  scope: number,
  description = '',
): Role => ({
  roleId,
  roleName,
  description,
  kind: 'inner',
  scopes: [],
  codeList: grant(innerCodes, granted),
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
  codeList: grant(outerCodes, code => !code.includes('/') || functions.includes(Number(code.slice(4)))),
  dataScopeList: [],
});

/** The service names its own roles in Chinese; clients show texts of their own for them. */
export const createRoles = (): Role[] => [
  inner(superAdminRole, '超级管理员', all, wholeOrganisation),
  inner(2, '默认普通用户', reading, ownOnly),
  inner(6, '运维主管', operating, wholeOrganisation),
  inner(11, '运维调度', operating, wholeOrganisation),
  inner(7, '运维人员', operating, ownOnly),
  inner(8, '代理商', reading, ownOnly),
  inner(101, 'Planning office', code => operating(code) || code.startsWith('D/B'), wholeOrganisation),
  outer(3, '默认外部角色', [3, 7, 8, 9]),
  outer(9, '业主', [1, 2, 3, 4, 5, 7, 8, 9]),
  outer(10, '合作伙伴', [1, 2, 3, 4, 5, 6, 7, 8, 9]),
  outer(100, 'Alert service', [3, 7], [2], 'Sees devices and alerts of a power plant'),
  outer(4, 'C端-外部普通成员', [3, 7, 8, 9], []),
  outer(5, 'C端-外部管理者', [1, 2, 3, 4, 5, 6, 7, 8, 9], []),
];
