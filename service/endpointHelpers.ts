/** Helpers for all endpoints: the caller with their permissions, request bodies and paged lists. */
import {Hono, type Context} from 'hono';
import type {PermissionCode} from '@/foundation/enums/permission';
import {ApiError} from './apiError';
import type {Installation} from './installation';
import {
  isSameUserOrOrganisation,
  type Account,
  type Membership,
  type Organisation,
  type UserOrOrganisation,
} from './world/people';
import type {World} from './world/world';

export type ServiceEnv = {Variables: {installation: Installation; world: World}};
export type ServiceContext = Context<ServiceEnv>;

/** Creates a router for the endpoints of one area. `createService` combines all areas. */
export const createRouter = () => new Hono<ServiceEnv>();

/**
 * The account that sent a request. `party` is the owner of its data: the organisation in the organisation view, and the
 * account itself in the personal view.
 */
export type Caller = {
  account: Account;
  party: UserOrOrganisation;
  organisation?: Organisation;
  membership?: Membership;
};

const getToken = (c: ServiceContext) => (c.req.header('authorization') ?? '').replace(/^bearer /i, '');

/** Returns the caller to whom a token belongs, or `undefined` if the token is not valid. */
export function findCaller(world: World, token: string): Caller | undefined {
  const session = world.sessions.get(token);
  const account = world.accounts.find(({id}) => id === session?.accountId);
  if (!session || !account) return undefined;
  if (!session.organisationId) return {account, party: {kind: 'user', id: account.id}};

  const {organisationId} = session;
  const organisation = world.organisations.find(({id}) => id === organisationId);
  const membership = world.memberships.find(
    one => one.accountId === account.id && one.organisationId === organisationId,
  );
  if (!organisation || !membership) return undefined;
  return {account, party: {kind: 'organisation', id: organisationId}, organisation, membership};
}

const findRole = (c: ServiceContext, id: number) => c.var.world.roles.find(({roleId}) => roleId === id);

export const roleName = (c: ServiceContext, roleId: number) => findRole(c, roleId)?.roleName ?? '';

export const hasPermission = (c: ServiceContext, roleId: number, permission: PermissionCode) =>
  !!findRole(c, roleId)?.codeList.some(({code, isOn}) => code === permission && isOn > 0);

/** Throws unless the role grants the permission. */
export function requirePermission(c: ServiceContext, roleId: number, permission: PermissionCode) {
  if (!hasPermission(c, roleId, permission)) throw new ApiError('AU_NO_OPERATION_PERMISSION');
}

/**
 * Returns the caller, or throws if the token is not valid. In the organisation view, the member also needs
 * `permission`; the personal view has no permissions to check.
 */
export function authenticate(c: ServiceContext, permission?: PermissionCode): Caller {
  const caller = findCaller(c.var.world, getToken(c));
  if (!caller) throw new ApiError('quorvane_token_invalid', 401);
  if (permission && caller.membership) requirePermission(c, caller.membership.roleId, permission);
  return caller;
}

/** Like `authenticate`, but throws in the personal view, for endpoints that belong to an organisation. */
export function authenticateMember(c: ServiceContext, permission?: PermissionCode) {
  const {account, party, organisation, membership} = authenticate(c, permission);
  if (!organisation || !membership) throw new ApiError('NOT_PERMITTED');
  return {account, party, organisation, membership};
}

export function signOut(c: ServiceContext) {
  c.var.world.sessions.delete(getToken(c));
}

/** Returns the caller's relation to another party, as responses contain it, or `undefined` if there is none. */
export function describeRelation(c: ServiceContext, caller: Caller, to: UserOrOrganisation) {
  const relation = c.var.world.relations.find(
    one => isSameUserOrOrganisation(one.from, caller.party) && isSameUserOrOrganisation(one.to, to),
  );
  return relation && {id: relation.id, roleId: relation.roleId, roleName: roleName(c, relation.roleId)};
}

/**
 * Parses a JSON object or list, and throws on any other body. Its fields are not checked, so they may be missing.
 */
export async function parseJsonBody<Body>(c: ServiceContext): Promise<Body> {
  const body: unknown = await c.req.json().catch(() => undefined);
  if (typeof body !== 'object' || body === null) throw new ApiError('PARAM_ERROR');
  return body as Body;
}

/** Returns the language that a request names in its query or body. Default: English. */
export const getRequestLanguage = (c: ServiceContext, body: {lan?: string; language?: string} = {}) =>
  c.req.query('lan') ?? c.req.query('language') ?? body.lan ?? body.language ?? 'en';

export const matchesKeyword = (keyword: string | undefined, ...texts: string[]) =>
  !keyword?.trim() || texts.some(text => text.toLowerCase().includes(keyword.trim().toLowerCase()));

export function paginate<Row>(rows: Row[], page: unknown, size: unknown) {
  const length = Math.max(1, Number(size) || 20);
  const begin = (Math.max(1, Number(page) || 1) - 1) * length;
  return {total: rows.length, data: rows.slice(begin, begin + length)};
}

/** Returns the page that the query parameters `page` and `size` select. */
export const getRequestedPage = <Row>(c: ServiceContext, rows: Row[]) =>
  paginate(rows, c.req.query('page'), c.req.query('size'));

/**
 * Sorts rows by a value: in descending order if the query parameter `order.direction` is `DESC`, otherwise
 * ascending.
 */
export const sortRows = <Row>(c: ServiceContext, rows: Row[], value: (row: Row) => number) => {
  const sign = c.req.query('order.direction') === 'DESC' ? -1 : 1;
  return [...rows].sort((one, other) => sign * (value(one) - value(other)));
};

/** Returns the address under which the client has reached the service, such as `http://127.0.0.1:4010`. */
export const getServiceOrigin = (c: ServiceContext) => new URL(c.req.url).origin;
