/** The roles that exist in every organisation. The service knows them by number; their texts are ours. */
import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import type {Role} from '@/store/slices/role';

type DefaultRole = {
  roleId: number;
  /** The service's own name of the role. */
  key: string;
  roleName: MessageKey;
  description: MessageKey;
};

export const DefaultRoleType = {
  SUPER_ADMIN: {roleId: 1, key: '超级管理员', roleName: 'manage225', description: 'manage488'},
  INNER_USER_DEFAULT: {roleId: 2, key: '默认普通用户', roleName: 'manage73', description: 'manage489'},
  OUTER_USER_DEFAULT: {roleId: 3, key: '默认外部角色', roleName: 'creat_plant113', description: 'manage475'},
  OUTER_COMMON_MEMBER_C: {roleId: 4, key: 'C端-外部普通成员', roleName: 'role_c_1', description: 'role_c_2'},
  OUTER_COMMON_MANAGER_C: {roleId: 5, key: 'C端-外部管理者', roleName: 'role_c_3', description: 'role_c_4'},
  INNER_USER_OM_SUPERVISOR: {roleId: 6, key: '运维主管', roleName: 'manage486', description: 'manage490'},
  INNER_USER_OM_DISPATCHER: {roleId: 11, key: '运维调度', roleName: 'manage487', description: 'manage491'},
  INNER_USER_OM_PERSONNEL: {roleId: 7, key: '运维人员', roleName: 'manage307', description: 'manage492'},
  INNER_USER_AGENT: {roleId: 8, key: '代理商', roleName: 'manage321', description: 'manage493'},
  OUTER_USER_OWNER: {roleId: 9, key: '业主', roleName: 'creat_plant114', description: 'creat_plant116'},
  OUTER_USER_PARTNER: {
    roleId: 10,
    key: '合作伙伴',
    roleName: 'creat_plant115',
    description: 'creat_plant117',
  },
} as const satisfies Record<string, DefaultRole>;

const findDefaultRole = (roleId: unknown): DefaultRole | undefined =>
  Object.values(DefaultRoleType).find(role => role.roleId === roleId);

/** What the service says counts only for roles that somebody has made. */
const textOf = (field: 'roleName' | 'description') => (roleId: unknown, text?: string | null) => {
  const role = findDefaultRole(roleId);
  return role ? i18nt(role[field]) : text || Constant.NO_DATA_SHOW;
};

/** What a role is called on the screen. */
export const parsDefaultRoleNameByRole = textOf('roleName');
export const parsDefaultRoleDescByRole = textOf('description');

/** The same for a role of which only the number is known, and perhaps a list that has it. */
export const parsRoleNameByRoleList = (roleId: unknown, roles: readonly Role[] = []): string =>
  parsDefaultRoleNameByRole(roleId, roles.find(role => String(role.roleId) === String(roleId))?.roleName);

/** The role as it is shown. */
export const inOurWords = (role: Role): Role => ({
  ...role,
  roleName: parsDefaultRoleNameByRole(role.roleId, role.roleName),
  description: parsDefaultRoleDescByRole(role.roleId, role.description),
});

/** What users may grant to organisations. */
export const getBuisnessOuterRoleList4C = () => [
  DefaultRoleType.OUTER_COMMON_MEMBER_C,
  DefaultRoleType.OUTER_COMMON_MANAGER_C,
];
