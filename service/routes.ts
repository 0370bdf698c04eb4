/** What the endpoints of every area share: who asks, with which rights, bodies, and pages of a list. */
import {Hono, type Context} from 'hono';
import type {PermissionCode} from '@/foundation/enums/permission';
import type {Installation} from './installation';
import {Refusal} from './refusal';
import {sameParty, type Account, type Membership, type Organisation, type Party} from './world/people';
import type {World} from './world/world';

export type ServiceEnv = {Variables: {installation: Installation; world: World}};
export type ServiceContext = Context<ServiceEnv>;

/** The endpoints of one area; app.ts puts the areas together. */
export const routes = () => new Hono<ServiceEnv>();

/** Who asks: an account, for itself or as a member of an organisation. */
export type View = {
  account: Account;
  party: Party;
  organisation?: Organisation;
  membership?: Membership;
};

const bareToken = (c: ServiceContext) => (c.req.header('authorization') ?? '').replace(/^bearer /i, '');

/** The view that a token opens, if it still opens one. */
export function viewOfToken(world: World, token: string): View | undefined {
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

export const hasRight = (c: ServiceContext, roleId: number, right: PermissionCode) =>
  !!findRole(c, roleId)?.codeList.some(({code, isOn}) => code === right && isOn > 0);

/** Refuses what follows unless the role has the right to it. */
export function checkRight(c: ServiceContext, roleId: number, right: PermissionCode) {
  if (!hasRight(c, roleId, right)) throw new Refusal('AU_NO_OPERATION_PERMISSION');
}

/** Who asks. Where a right is named, members of an organisation need it; people on their own do not. */
export function signedIn(c: ServiceContext, right?: PermissionCode): View {
  const view = viewOfToken(c.var.world, bareToken(c));
  if (!view) throw new Refusal('quorvane_token_invalid', 401);
  if (right && view.membership) checkRight(c, view.membership.roleId, right);
  return view;
}

/** The same for what only members may ask. */
export function signedInMember(c: ServiceContext, right?: PermissionCode) {
  const {account, party, organisation, membership} = signedIn(c, right);
  if (!organisation || !membership) throw new Refusal('NOT_PERMITTED');
  return {account, party, organisation, membership};
}

export function signOut(c: ServiceContext) {
  c.var.world.sessions.delete(bareToken(c));
}

/** The relation through which a view knows another party, as it stands beside that party in answers. */
export function relationTo(c: ServiceContext, view: View, to: Party) {
  const relation = c.var.world.relations.find(
    one => sameParty(one.from, view.party) && sameParty(one.to, to),
  );
  return relation && {id: relation.id, roleId: relation.roleId, roleName: roleName(c, relation.roleId)};
}

/** A JSON record or list; fields that the client left out are absent. */
export async function bodyOf<Body>(c: ServiceContext): Promise<Body> {
  const body: unknown = await c.req.json().catch(() => undefined);
  if (typeof body !== 'object' || body === null) throw new Refusal('PARAM_ERROR');
  return body as Body;
}

/** The language that a request asks for, by its address or its body. */
export const languageOf = (c: ServiceContext, body: {lan?: string; language?: string} = {}) =>
  c.req.query('lan') ?? c.req.query('language') ?? body.lan ?? body.language ?? 'en';

export const matches = (keyword: string | undefined, ...texts: string[]) =>
  !keyword?.trim() || texts.some(text => text.toLowerCase().includes(keyword.trim().toLowerCase()));

export function pageIn<Row>(rows: Row[], page: unknown, size: unknown) {
  const length = Math.max(1, Number(size) || 20);
  const begin = (Math.max(1, Number(page) || 1) - 1) * length;
  return {total: rows.length, data: rows.slice(begin, begin + length)};
}

/** One page of a list, by the queries "page" and "size". */
export const pageOf = <Row>(c: ServiceContext, rows: Row[]) =>
  pageIn(rows, c.req.query('page'), c.req.query('size'));

/** The list in the direction that the query names. */
export const inOrder = <Row>(c: ServiceContext, rows: Row[], value: (row: Row) => number) => {
  const sign = c.req.query('order.direction') === 'DESC' ? -1 : 1;
  return [...rows].sort((one, other) => sign * (value(one) - value(other)));
};

/** The address under which the client has reached this service. */
export const originOf = (c: ServiceContext) => new URL(c.req.url).origin;
