/*
 * Lets a caller link to other users and organisations, change the role of such a link, remove it
 * and list the links. One loop registers the same set of endpoints for both kinds of target, so a
 * change inside it affects both paths. Links live in `world.relations` and point one way, from the
 * caller's party to the target. Plants refer to them by id, which is why a removal also has to
 * touch the plants.
 */
import {PermissionType, type PermissionCode} from '@/foundation/enums/permission';
import {ApiError} from '../apiError';
import {describeOrganisation, describeUser} from '../describeUsersAndOrganisations';
import {
  parseJsonBody,
  sortRows,
  matchesKeyword,
  getRequestedPage,
  createRouter,
  authenticate,
  type ServiceContext,
} from '../endpointHelpers';
import {isSameUserOrOrganisation, type UserOrOrganisation} from '../world/people';
import {validateRelationRole, createRelation} from '../world/registration';

/** Relations: the users and organisations with whom the caller may share plants, and their roles. */
export const relationRoutes = createRouter();

/** Returns one of the caller's relations, or throws. */
function getOwnRelation(
  c: ServiceContext,
  id: string,
  kind: UserOrOrganisation['kind'],
  permission?: PermissionCode,
) {
  // Without a `permission`, as when deleting, this passes undefined and names no particular right.
  const {party} = authenticate(c, permission);
  // All three conditions must hold. The id of an organisation relation sent to the
  // `target-personal` path finds nothing, and neither does a relation that starts from another
  // party. An id that is not a number becomes NaN, which equals no id.
  const relation = c.var.world.relations.find(
    one => one.id === Number(id) && one.to.kind === kind && isSameUserOrOrganisation(one.from, party),
  );
  if (!relation) throw new ApiError('NOT_EXIST');
  return relation;
}

/** Relations to users and to organisations have the same endpoints, with different paths. */
for (const [path, kind, rightToEdit] of [
  ['target-personal', 'user', PermissionType.MANAGE_RELATION_USER_EDIT],
  ['target-org', 'organisation', PermissionType.MANAGE_RELATION_BUSINESS_EDIT],
] as const) {
  relationRoutes.post(`/user-s/acc/entity-rel/${path}`, async c => {
    const {party} = authenticate(c);
    const {world} = c.var;
    const {roleId, targetEntityId} = await parseJsonBody<{roleId: number; targetEntityId: number}>(c);
    const to: UserOrOrganisation = {kind, id: Number(targetEntityId)};
    // Ids are looked up in the list for this kind, so an organisation's id does not pass as that
    // of a user unless a user has the same number.
    const parties = kind === 'user' ? world.accounts : world.organisations;
    if (!parties.some(({id}) => id === to.id)) throw new ApiError('NOT_EXIST');
    if (isSameUserOrOrganisation(to, party)) throw new ApiError('ADD_ENTITY_REL_TO_SELF_NOT_ALLOWED');
    // Only relations from the caller to the target count as duplicates. One in the opposite
    // direction does not prevent a new one.
    if (
      world.relations.some(
        one => isSameUserOrOrganisation(one.from, party) && isSameUserOrOrganisation(one.to, to),
      )
    ) {
      throw new ApiError('ACCOUNT_ALREADY_BINDED');
    }
    // The role is validated while the arguments are evaluated, so an error there leaves no
    // relation behind.
    return c.json(createRelation(world, party, to, validateRelationRole(world, roleId)).id);
  });

  relationRoutes.post(`/user-s/acc/entity-rel/${path}/:id`, c => {
    const relation = getOwnRelation(c, c.req.param('id'), kind, rightToEdit);
    // The new role comes from the query string, whereas creating a relation reads it from the
    // body.
    relation.roleId = validateRelationRole(c.var.world, c.req.query('roleId'));
    // Clients store this number as the id of the relation.
    return c.json(relation.id);
  });

  relationRoutes.delete(`/user-s/acc/entity-rel/${path}/:id`, c => {
    const {world} = c.var;
    const relation = getOwnRelation(c, c.req.param('id'), kind);
    world.relations = world.relations.filter(one => one !== relation);
    // Plants store relation ids, so the removed id is taken out of every plant in the world.
    // Otherwise plants would keep pointing to a relation that no longer exists.
    for (const plant of world.plants) {
      plant.relationIds = plant.relationIds.filter(id => id !== relation.id);
    }
    return c.json({});
  });

  relationRoutes.get(`/user-s/acc/entity-rels/${path}`, c => {
    const {party} = authenticate(c);
    const {relations, accounts, organisations} = c.var.world;
    const rows = relations
      .filter(one => isSameUserOrOrganisation(one.from, party) && one.to.kind === kind)
      .map(({id, roleId, createdDate, to}) => {
        // For the other kind this is false, and for a missing target undefined. Spreading either
        // adds no property, so a row has `userInfo`, `org` or neither. A row with neither is
        // matched against the keyword as an empty name.
        const user = kind === 'user' && accounts.find(one => one.id === to.id);
        const organisation = kind === 'organisation' && organisations.find(one => one.id === to.id);
        return {
          entityRel: {id, roleId, createdDate},
          ...(user && {userInfo: describeUser(user)}),
          ...(organisation && {org: describeOrganisation(c, organisation)}),
        };
      })
      .filter(({userInfo, org}) =>
        matchesKeyword(c.req.query('targetEntityName'), userInfo?.name ?? org?.name ?? ''),
      );
    // Filtering and sorting come before paging, so that the keyword applies to all relations and
    // not just to those on one page.
    return c.json(
      getRequestedPage(
        c,
        sortRows(c, rows, ({entityRel}) => entityRel.createdDate),
      ),
    );
  });
}
