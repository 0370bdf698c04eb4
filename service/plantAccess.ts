/** Access to plants: which ones the caller may see, and with which permissions. */
import {DataResourceType, DataScopeType, type PermissionCode} from '@/foundation/enums/permission';
import {ApiError} from './apiError';
import {describeOrganisation, describeUser} from './describeUsersAndOrganisations';
import {authenticate, hasPermission, requirePermission, type ServiceContext} from './endpointHelpers';
import {isSameUserOrOrganisation, type Relation, type UserOrOrganisation} from './world/people';
import type {Plant} from './world/plants';

/** Returns the relation that lets a user or organisation see a plant of another owner. */
const findGrant = ({relations}: {relations: Relation[]}, plant: Plant, party: UserOrOrganisation) =>
  relations.find(one => plant.relationIds.includes(one.id) && isSameUserOrOrganisation(one.to, party));

/** Whether the role of the caller gives access only to the plants that are assigned to the caller. */
export function isLimitedToAssignedPlants(c: ServiceContext): boolean {
  const {membership} = authenticate(c);
  const role = c.var.world.roles.find(({roleId}) => roleId === membership?.roleId);
  const scope = role?.dataScopeList.find(({resourceType}) => resourceType === DataResourceType.PLANT)?.scope;
  return scope === DataScopeType.MYSELF;
}

/**
 * Returns a plant that the caller owns or has access to, or throws. For plants of others, the owner must have
 * granted `grantedPermission`, if given.
 */
export function getVisiblePlant(
  c: ServiceContext,
  id: string | number,
  grantedPermission?: PermissionCode,
): Plant {
  const {account, party} = authenticate(c);
  const plant = c.var.world.plants.find(one => one.id === Number(id));
  if (!plant?.memberIds.includes(account.id) && isLimitedToAssignedPlants(c))
    throw new ApiError('NO_STATION_EXISTS');
  if (plant && isSameUserOrOrganisation(plant.owner, party)) return plant;
  const relation = plant && findGrant(c.var.world, plant, party);
  if (!plant || !relation) throw new ApiError('NO_STATION_EXISTS');
  if (grantedPermission) requirePermission(c, relation.roleId, grantedPermission);
  return plant;
}

/**
 * Returns a plant, or throws unless the caller owns it. For actions that only the owner may take, such as sharing a
 * plant.
 */
export function getOwnPlant(c: ServiceContext, id: string | number): Plant {
  const plant = getVisiblePlant(c, id);
  if (!isSameUserOrOrganisation(plant.owner, authenticate(c).party)) throw new ApiError('STATION_NEED_AUTH');
  return plant;
}

/**
 * Returns all plants that the caller owns or has access to. For plants of others, the owner must have granted
 * `grantedPermission`, if given.
 */
export function getVisiblePlants(c: ServiceContext, grantedPermission?: PermissionCode): Plant[] {
  const {account, party} = authenticate(c);
  const {plants, relations} = c.var.world;
  const isLimited = isLimitedToAssignedPlants(c);
  const grants = relations.filter(
    ({to, roleId}) =>
      isSameUserOrOrganisation(to, party) &&
      (!grantedPermission || hasPermission(c, roleId, grantedPermission)),
  );
  const granted = new Set(grants.map(({id}) => id));
  return plants.filter(
    ({owner, relationIds, memberIds}) =>
      (!isLimited || memberIds.includes(account.id)) &&
      (isSameUserOrOrganisation(owner, party) || relationIds.some(id => granted.has(id))),
  );
}

/**
 * Describes the caller's access to a plant of another owner: the granted permissions (`roleCode`) and the relation
 * to the owner (`entityRel`). Both are empty for the caller's own plants.
 */
export function describePlantAccess(c: ServiceContext, plant: Plant) {
  const {party} = authenticate(c);
  const {accounts, organisations, roles} = c.var.world;
  const relation = isSameUserOrOrganisation(plant.owner, party)
    ? undefined
    : findGrant(c.var.world, plant, party);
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
