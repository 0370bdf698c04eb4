import {PermissionType, type PermissionCode} from '@/foundation/enums/permission';
import {describeOrganisation, describeUser} from '../describe';
import {Refusal} from '../refusal';
import {bodyOf, inOrder, matches, pageOf, routes, signedIn, type ServiceContext} from '../routes';
import {checkOuterRole, relate} from '../world/founding';
import {sameParty, type Party} from '../world/people';

/** Relations: the users and organisations with whom the caller may share plants, and their roles. */
export const relationRoutes = routes();

/** Returns one of the caller's relations, or throws. */
function getOwnRelation(c: ServiceContext, id: string, kind: Party['kind'], permission?: PermissionCode) {
  const {party} = signedIn(c, permission);
  const relation = c.var.world.relations.find(
    one => one.id === Number(id) && one.to.kind === kind && sameParty(one.from, party),
  );
  if (!relation) throw new Refusal('NOT_EXIST');
  return relation;
}

/** Relations to users and to organisations have the same endpoints, with different paths. */
for (const [path, kind, rightToEdit] of [
  ['target-personal', 'user', PermissionType.MANAGE_RELATION_USER_EDIT],
  ['target-org', 'organisation', PermissionType.MANAGE_RELATION_BUSINESS_EDIT],
] as const) {
  relationRoutes.post(`/user-s/acc/entity-rel/${path}`, async c => {
    const {party} = signedIn(c);
    const {world} = c.var;
    const {roleId, targetEntityId} = await bodyOf<{roleId: number; targetEntityId: number}>(c);
    const to: Party = {kind, id: Number(targetEntityId)};
    const parties = kind === 'user' ? world.accounts : world.organisations;
    if (!parties.some(({id}) => id === to.id)) throw new Refusal('NOT_EXIST');
    if (sameParty(to, party)) throw new Refusal('ADD_ENTITY_REL_TO_SELF_NOT_ALLOWED');
    if (world.relations.some(one => sameParty(one.from, party) && sameParty(one.to, to))) {
      throw new Refusal('ACCOUNT_ALREADY_BINDED');
    }
    return c.json(relate(world, party, to, checkOuterRole(world, roleId)).id);
  });

  relationRoutes.post(`/user-s/acc/entity-rel/${path}/:id`, c => {
    const relation = getOwnRelation(c, c.req.param('id'), kind, rightToEdit);
    relation.roleId = checkOuterRole(c.var.world, c.req.query('roleId'));
    // If the response is a number, clients use it as the id of the relation from then on.
    return c.json(relation.id);
  });

  relationRoutes.delete(`/user-s/acc/entity-rel/${path}/:id`, c => {
    const {world} = c.var;
    const relation = getOwnRelation(c, c.req.param('id'), kind);
    world.relations = world.relations.filter(one => one !== relation);
    for (const plant of world.plants) {
      plant.relationIds = plant.relationIds.filter(id => id !== relation.id);
    }
    return c.json({});
  });

  relationRoutes.get(`/user-s/acc/entity-rels/${path}`, c => {
    const {party} = signedIn(c);
    const {relations, accounts, organisations} = c.var.world;
    const rows = relations
      .filter(one => sameParty(one.from, party) && one.to.kind === kind)
      .map(({id, roleId, createdDate, to}) => {
        const user = kind === 'user' && accounts.find(one => one.id === to.id);
        const organisation = kind === 'organisation' && organisations.find(one => one.id === to.id);
        return {
          entityRel: {id, roleId, createdDate},
          ...(user && {userInfo: describeUser(user)}),
          ...(organisation && {org: describeOrganisation(c, organisation)}),
        };
      })
      .filter(({userInfo, org}) =>
        matches(c.req.query('targetEntityName'), userInfo?.name ?? org?.name ?? ''),
      );
    return c.json(
      pageOf(
        c,
        inOrder(c, rows, ({entityRel}) => entityRel.createdDate),
      ),
    );
  });
}
