/**
 * The predefined roles that every organisation has. The service identifies them by `roleId`; their names and
 * descriptions are translated in the app.
 */
import type {MessageKey} from '@/catalogue';
import {Constant} from '@/foundation/config/constant';
import {i18nt} from '@/foundation/i18n/i18n';
import type {Role} from '@/store/slices/role';

type DefaultRole = {
  roleId: number;
  /** The name of the role in the service. */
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

/**
 * Creates a function that returns the translated text of a predefined role. For other roles it returns `text`, which
 * comes from the service.
 */
const createTextGetter = (field: 'roleName' | 'description') => (roleId: unknown, text?: string | null) => {
  const role = findDefaultRole(roleId);
  return role ? i18nt(role[field]) : text || Constant.NO_DATA_SHOW;
};

/** Returns the name to show for a role. */
export const parsDefaultRoleNameByRole = createTextGetter('roleName');
export const parsDefaultRoleDescByRole = createTextGetter('description');

/** Returns the name to show for a role id. The names of roles that are not predefined come from `roles`. */
export const parsRoleNameByRoleList = (roleId: unknown, roles: readonly Role[] = []): string =>
  parsDefaultRoleNameByRole(roleId, roles.find(role => String(role.roleId) === String(roleId))?.roleName);

/** Returns the role with the name and description to show. */
export const translateRole = (role: Role): Role => ({
  ...role,
  roleName: parsDefaultRoleNameByRole(role.roleId, role.roleName),
  description: parsDefaultRoleDescByRole(role.roleId, role.description),
});

/** The roles that a user can give to an organisation in the personal view. */
export const getBuisnessOuterRoleList4C = () => [
  DefaultRoleType.OUTER_COMMON_MEMBER_C,
  DefaultRoleType.OUTER_COMMON_MANAGER_C,
];
