/**
 * Orders that change who may see a plant. When no answer comes, the lists of the service say whether they were carried
 * out.
 */
import {dataOf} from '@/common/effects/answer';
import {sendingOnce} from '@/common/effects/sendingOnce';
import * as service from '@/domain/parties/services/roleService';
import type {EntityId, EntityRel, RoleId} from '@/domain/parties/services/roleService';
import {checkPlantIsSeen} from '@/domain/plants/giveUpPlant';
import type {ErrorHandlers, RequestResult} from '@/foundation/http/client';
import {silently} from '@/foundation/http/silently';
import {contactOf, partyOf, type FoundParty} from '@/organisation/foundParty';
import {call, type SagaGenerator} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';

/** Each list comes whole. */
const wholly = {size: 1000, ...silently};

const isSame = (one: unknown, other: unknown) => String(one) === String(other);

const findUsers = async (keyword: string) =>
  dataOf(await service.getExistedUserList({keyword, ...wholly}))?.data.flatMap(partyOf) ?? [];
const findOrganisations = async (keyword: string) =>
  dataOf(await service.getExistedBusinessList({keyword, ...wholly}))?.data.flatMap(partyOf) ?? [];

/** What differs between users and organisations. */
type Endpoints = {
  relate: typeof service.addRelationTargetPerson;
  changeRole: typeof service.modifyRelationTargetPerson;
  bind: typeof service.addPlantRelatedUser;
  unbind: typeof service.removePlantRelatedUser;
  find: (keyword: string) => Promise<FoundParty[]>;
  list: typeof service.getPlantRelatedUserList | typeof service.getPlantRelatedBusinessList;
};

type Target = {
  /** Of the user or the organisation. */
  targetEntityId: EntityId;
  /** By which a search finds them. */
  knownAs: string;
};
type RoleChange = {plantId: PlantId; relationId: EntityId; roleId: RoleId};
export type Grant = {plantId: PlantId; entityRelId: EntityId};

function ordersBy({relate, changeRole, bind, unbind, find, list}: Endpoints) {
  /** Through which the plant is seen. Nothing when that cannot be had. */
  const relationsOf = (plantId: PlantId) =>
    call(async () =>
      dataOf<{data: {entityRel?: EntityRel}[]}>(await list({plantId, ...wholly}))?.data.flatMap(
        ({entityRel}) => entityRel ?? [],
      ),
    );

  function* relationTo({targetEntityId, knownAs}: Target): SagaGenerator<EntityRel | undefined> {
    const parties = yield* call(find, knownAs);
    return parties.find(({id}) => isSame(id, targetEntityId))?.relation;
  }

  return {
    relationsOf,
    relationTo,
    /** Answers the number of the new relation. */
    relate: sendingOnce(relate, function* ({roleId, ...target}: Target & {roleId: RoleId}) {
      const relation = yield* relationTo(target);
      return relation && isSame(relation.roleId, roleId) ? relation.id : undefined;
    }),
    changeRole: sendingOnce(changeRole, function* ({plantId, relationId, roleId}: RoleChange) {
      const relations = yield* relationsOf(plantId);
      return relations?.some(one => isSame(one.id, relationId) && isSame(one.roleId, roleId));
    }),
    bind: sendingOnce(
      ({plantId, entityRelId}: Grant, handlers) =>
        bind({stationIdList: [plantId], entityRelIdList: [entityRelId]}, handlers),
      function* ({plantId, entityRelId}) {
        return (yield* relationsOf(plantId))?.some(({id}) => isSame(id, entityRelId));
      },
    ),
    unbind: sendingOnce(
      ({plantId, entityRelId}: Grant, handlers) => unbind({plantId, entityId: entityRelId}, handlers),
      function* ({plantId, entityRelId}) {
        return (yield* relationsOf(plantId))?.every(({id}) => !isSame(id, entityRelId));
      },
    ),
  };
}

export const user = ordersBy({
  relate: service.addRelationTargetPerson,
  changeRole: service.modifyRelationTargetPerson,
  bind: service.addPlantRelatedUser,
  unbind: service.removePlantRelatedUser,
  find: findUsers,
  list: service.getPlantRelatedUserList,
});
export const business: typeof user = ordersBy({
  relate: service.addRelationTargetBusiness,
  changeRole: service.modifyRelationTargetBusiness,
  bind: service.addPlantRelatedBusiness,
  unbind: service.removePlantRelatedBusiness,
  find: findOrganisations,
  list: service.getPlantRelatedBusinessList,
});

/** The members of the own organisation who look after the plant. Nothing when that cannot be had. */
const membersOf = (plantId: PlantId) =>
  call(async () =>
    dataOf(await service.getPlantRelatedMemberList({plantId, ...wholly}))?.data.flatMap(
      ({orgUserDto}) => orgUserDto?.userInfo?.id ?? [],
    ),
  );
export type Membership = {plantId: PlantId; userId: EntityId};

export const assignMember = sendingOnce(
  ({plantId, memberId}: {plantId: PlantId; memberId: EntityId}, handlers) =>
    service.addPlantRelatedMember({stationIds: [plantId], watcherIds: [memberId]}, handlers),
  function* ({plantId, memberId}) {
    return (yield* membersOf(plantId))?.some(id => isSame(id, memberId));
  },
);
export const dismissMember = sendingOnce(
  service.removePlantRelatedMember,
  function* ({plantId, userId}: Membership) {
    const members = yield* membersOf(plantId);
    // Who has taken it from himself may see neither them nor the plant.
    return members?.every(id => !isSame(id, userId)) ?? (yield* checkPlantIsSeen(plantId)) === false;
  },
);

/** Who has the address of the new account already. That may be somebody else, so he gets nothing unasked. */
type Holder = {holder: EntityId};

type Person = {email?: string; countryCode?: string; phoneNumber?: string};

const creating = <Order extends Person>(
  {relationsOf}: typeof user,
  create: (order: Order, handlers: ErrorHandlers) => Promise<RequestResult<number>>,
  find: (order: Order) => Promise<FoundParty[]>,
) => {
  type ForPlant = Order & {plantId: PlantId};

  /** Nobody who sees the plant already: he lacks nothing. */
  function* findHolder(order: ForPlant): SagaGenerator<Holder | undefined> {
    const {email, phone} = contactOf(order.countryCode, order.phoneNumber, order.email);
    const parties = yield* call(find, order);
    const party = parties.find(({info}) =>
      email ? info.email.toLowerCase() === email.toLowerCase() : info.phone === phone,
    );
    if (!party) return undefined;
    const seeing = party.relation && (yield* relationsOf(order.plantId));
    return seeing?.some(({id}) => isSame(id, party.relation?.id)) ? undefined : {holder: party.id};
  }
  const send = sendingOnce<ForPlant, number | Holder>(create, findHolder);

  return function* (order: ForPlant): SagaGenerator<number | Holder | undefined> {
    const outcome = yield* send(order);
    if (outcome.status) return outcome.data;
    return outcome.mayBeDone ? undefined : yield* findHolder(order);
  };
};

/** Answers the number of the new user. */
export const createUser = creating(user, service.addNewUser, ({email, phoneNumber}) =>
  findUsers(email || phoneNumber || ''),
);
/** Answers the number of the relation with the new organisation. */
export const createOrganisation = creating(business, service.addNewOrgAndRole, ({nameList}) =>
  findOrganisations(nameList[0]?.name ?? ''),
);
