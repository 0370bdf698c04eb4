/** Which plants a caller sees, and what may be done with them. */
import {DataResourceType, DataScopeType, type PermissionCode} from '@/foundation/enums/permission';
import {describeOrganisation, describeUser} from './describe';
import {Refusal} from './refusal';
import {checkRight, hasRight, signedIn, type ServiceContext} from './routes';
import {sameParty, type Party, type Relation} from './world/people';
import type {Plant} from './world/plants';

/** The relation through which a plant of somebody else reaches a party. */
const grantOf = ({relations}: {relations: Relation[]}, plant: Plant, party: Party) =>
  relations.find(one => plant.relationIds.includes(one.id) && sameParty(one.to, party));

/** Whether the role of a member reaches no further than the plants that the member looks after. */
export function seesAssignedOnly(c: ServiceContext): boolean {
  const {membership} = signedIn(c);
  const role = c.var.world.roles.find(({roleId}) => roleId === membership?.roleId);
  const scope = role?.dataScopeList.find(({resourceType}) => resourceType === DataResourceType.PLANT)?.scope;
  return scope === DataScopeType.MYSELF;
}

/** A plant that the caller owns, or has been granted with the right that is asked for. */
export function visiblePlant(c: ServiceContext, id: string | number, grantedRight?: PermissionCode): Plant {
  const {account, party} = signedIn(c);
  const plant = c.var.world.plants.find(one => one.id === Number(id));
  if (!plant?.memberIds.includes(account.id) && seesAssignedOnly(c)) throw new Refusal('NO_STATION_EXISTS');
  if (plant && sameParty(plant.owner, party)) return plant;
  const relation = plant && grantOf(c.var.world, plant, party);
  if (!plant || !relation) throw new Refusal('NO_STATION_EXISTS');
  if (grantedRight) checkRight(c, relation.roleId, grantedRight);
  return plant;
}

/** Only who owns a plant decides about others. */
export function ownPlant(c: ServiceContext, id: string | number): Plant {
  const plant = visiblePlant(c, id);
  if (!sameParty(plant.owner, signedIn(c).party)) throw new Refusal('STATION_NEED_AUTH');
  return plant;
}

/** All that the caller owns, or has been granted with the right that is asked for. */
export function visiblePlants(c: ServiceContext, grantedRight?: PermissionCode): Plant[] {
  const {account, party} = signedIn(c);
  const {plants, relations} = c.var.world;
  const isLimited = seesAssignedOnly(c);
  const grants = relations.filter(
    ({to, roleId}) => sameParty(to, party) && (!grantedRight || hasRight(c, roleId, grantedRight)),
  );
  const granted = new Set(grants.map(({id}) => id));
  return plants.filter(
    ({owner, relationIds, memberIds}) =>
      (!isLimited || memberIds.includes(account.id)) &&
      (sameParty(owner, party) || relationIds.some(id => granted.has(id))),
  );
}

/**
 * How the caller comes to a plant, as it stands in records: the rights that the owner has granted and the
 * relation to the owner. For plants of one's own the relation has no id.
 */
export function describeAccess(c: ServiceContext, plant: Plant) {
  const {party} = signedIn(c);
  const {accounts, organisations, roles} = c.var.world;
  const relation = sameParty(plant.owner, party) ? undefined : grantOf(c.var.world, plant, party);
  if (!relation) return {roleCode: [], entityRel: {}};

  const user = relation.from.kind === 'user' && accounts.find(({id}) => id === relation.from.id);
  const organisation =
    relation.from.kind === 'organisation' && organisations.find(({id}) => id === relation.from.id);
  return {
    roleCode: roles.find(({roleId}) => roleId === relation.roleId)?.codeList ?? [],
    entityRel: {
      id: relation.id,
      sourceEntityType: relation.from.kind === 'organisation' ? 1 : 2,
      roleId: relation.roleId,
      ...(user && {userInfo: describeUser(user)}),
      ...(organisation && {organization: describeOrganisation(c, organisation)}),
    },
  };
}
