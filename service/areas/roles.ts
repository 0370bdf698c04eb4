/*
 * Shows single roles, edits custom ones and lists those that can be selected. The endpoints work
 * on the shared `world.roles`, and an edit changes the role object in place, so later requests see
 * it at once. Two list endpoints share one function and differ in the kind of role and in how they
 * authenticate the caller.
 */
import {PermissionType} from '@/foundation/enums/permission';
import {ApiError} from '../apiError';
import {
  authenticate,
  authenticateMember,
  createRouter,
  matchesKeyword,
  parseJsonBody,
  type ServiceContext,
} from '../endpointHelpers';
import type {Role} from '../world/roles';

/** Roles and their permissions. */
export const roleRoutes = createRouter();

/**
 * The id from the path is converted to a number, and text that is not numeric becomes NaN and ends
 * in NOT_EXIST.
 */
function findRole(c: ServiceContext, roleId: string): Role {
  const role = c.var.world.roles.find(one => one.roleId === Number(roleId));
  if (!role) throw new ApiError('NOT_EXIST');
  return role;
}

roleRoutes.get('/auth-s/auth/role/:roleId', c => {
  authenticate(c);
  // `kind` and `scopes` are used here only to select roles for the lists, so they are taken out of
  // the answer.
  const {kind: _, scopes: __, ...role} = findRole(c, c.req.param('roleId'));
  return c.json(role);
});

roleRoutes.get('/auth-s/auth/role/:roleId/name', c => {
  authenticate(c);
  return c.json(findRole(c, c.req.param('roleId')).roleName);
});

/** Roles with lower ids are built in and cannot be edited. */
const firstCustomRoleId = 100;

roleRoutes.post('/auth-s/auth/role/:roleId', async c => {
  authenticateMember(c, PermissionType.MANAGE_ORG_ROLE_EDIT);
  const role = findRole(c, c.req.param('roleId'));
  // Role 99 is refused and role 100 can be edited.
  if (role.roleId < firstCustomRoleId) throw new ApiError('ADMIN_DEFAULT_NOT_ALLOW_UPDATE');
  const {
    roleName = role.roleName,
    description = role.description,
    codeList,
  } = await parseJsonBody<Partial<Role>>(c);
  // The result keeps the role's own codes and their order. If a role has codes A and B and the
  // body sends B and C, A stays as it was, B is replaced by the sent entry, and C is ignored.
  // Editing can therefore neither add nor remove a code.
  const codes = role.codeList.map(entry => codeList?.find(({code}) => code === entry.code) ?? entry);
  Object.assign(role, {roleName, description, codeList: codes});
  return c.json({});
});

type RoleQuery = {searchName?: string; applyScope?: number; pageNum?: number; pageSize?: number};

/** Lists the roles that users can select. Roles for relations can only be selected if they have a scope. */
async function listRoles(c: ServiceContext, kind: Role['kind']) {
  const {searchName, applyScope, pageNum = 1, pageSize = 1000} = await parseJsonBody<RoleQuery>(c);
  const found = c.var.world.roles.filter(
    role =>
      role.kind === kind &&
      (kind === 'inner' || role.scopes.length > 0) &&
      (!applyScope || role.scopes.includes(Number(applyScope))) &&
      matchesKeyword(searchName, role.roleName),
  );
  // `total` counts all matches before the page is cut out. Pages start at 1, so page 2 with a size
  // of 10 covers indexes 10 to 19.
  return {
    total: found.length,
    roleList: found
      .slice((pageNum - 1) * pageSize, pageNum * pageSize)
      .map(({roleId, roleName, description}) => ({roleId, roleName, description})),
  };
}

roleRoutes.post('/auth-s/auth/out/roles', async c => {
  authenticate(c);
  return c.json(await listRoles(c, 'outer'));
});

roleRoutes.post('/auth-s/auth/roles', async c => {
  authenticateMember(c);
  return c.json(await listRoles(c, 'inner'));
});
