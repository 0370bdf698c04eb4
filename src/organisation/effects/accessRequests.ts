/**
 * Requests that give users, organisations and members access to a plant, or remove this access. Each call of
 * `makeIdempotent` receives two functions: one that sends the request, and one that checks after a lost response
 * whether the service has executed it.
 */
import {makeIdempotent} from '@/common/effects/makeIdempotent';
import {getData} from '@/common/effects/results';
import * as service from '@/domain/parties/services/roleService';
import type {EntityId, EntityRel, RoleId} from '@/domain/parties/services/roleService';
import {checkPlantIsVisible} from '@/domain/plants/plantRemoval';
import type {ErrorHandlers, RequestResult} from '@/foundation/http/client';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {
  buildContact,
  type FoundUserOrOrganisation,
  parseSearchResult,
} from '@/organisation/foundUserOrOrganisation';
import {call, type SagaGenerator} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';

/** The parameters that load a complete list as a single page, without error messages. */
const completeList = {size: 1000, ...withoutErrorMessages};

const isSameId = (one: unknown, other: unknown) => String(one) === String(other);

const findUsers = async (keyword: string) =>
  getData(await service.getExistedUserList({keyword, ...completeList}))?.data.flatMap(parseSearchResult) ??
  [];
const findOrganisations = async (keyword: string) =>
  getData(await service.getExistedBusinessList({keyword, ...completeList}))?.data.flatMap(
    parseSearchResult,
  ) ?? [];

/** The service functions that differ between users and organisations. */
type Endpoints = {
  createRelation: typeof service.addRelationTargetPerson;
  changeRole: typeof service.modifyRelationTargetPerson;
  giveAccess: typeof service.addPlantRelatedUser;
  removeAccess: typeof service.removePlantRelatedUser;
  find: (keyword: string) => Promise<FoundUserOrOrganisation[]>;
  list: typeof service.getPlantRelatedUserList | typeof service.getPlantRelatedBusinessList;
};

type Target = {
  /** The ID of the user or organisation. */
  targetEntityId: EntityId;
  /**
   * A search for this keyword finds the user or organisation. After a lost response, the search shows whether the
   * relation was created.
   */
  searchKeyword: string;
};
type RoleChange = {plantId: PlantId; relationId: EntityId; roleId: RoleId};
export type Grant = {plantId: PlantId; entityRelId: EntityId};

function createAccessApi({createRelation, changeRole, giveAccess, removeAccess, find, list}: Endpoints) {
  /** Returns the relations with access to the plant, or undefined if the request fails. */
  const getRelations = (plantId: PlantId) =>
    call(async () =>
      getData<{data: {entityRel?: EntityRel}[]}>(await list({plantId, ...completeList}))?.data.flatMap(
        ({entityRel}) => entityRel ?? [],
      ),
    );

  function* findRelation({targetEntityId, searchKeyword}: Target): SagaGenerator<EntityRel | undefined> {
    const parties = yield* call(find, searchKeyword);
    return parties.find(({id}) => isSameId(id, targetEntityId))?.relation;
  }

  return {
    getRelations,
    findRelation,
    /** Creates a relation and returns its ID. */
    createRelation: makeIdempotent(
      createRelation,
      function* ({roleId, ...target}: Target & {roleId: RoleId}) {
        const relation = yield* findRelation(target);
        return relation && isSameId(relation.roleId, roleId) ? relation.id : undefined;
      },
    ),
    changeRole: makeIdempotent(changeRole, function* ({plantId, relationId, roleId}: RoleChange) {
      const relations = yield* getRelations(plantId);
      return relations?.some(one => isSameId(one.id, relationId) && isSameId(one.roleId, roleId));
    }),
    giveAccess: makeIdempotent(
      ({plantId, entityRelId}: Grant, handlers) =>
        giveAccess({stationIdList: [plantId], entityRelIdList: [entityRelId]}, handlers),
      function* ({plantId, entityRelId}) {
        return (yield* getRelations(plantId))?.some(({id}) => isSameId(id, entityRelId));
      },
    ),
    removeAccess: makeIdempotent(
      ({plantId, entityRelId}: Grant, handlers) => removeAccess({plantId, entityId: entityRelId}, handlers),
      function* ({plantId, entityRelId}) {
        return (yield* getRelations(plantId))?.every(({id}) => !isSameId(id, entityRelId));
      },
    ),
  };
}

export const userAccessApi = createAccessApi({
  createRelation: service.addRelationTargetPerson,
  changeRole: service.modifyRelationTargetPerson,
  giveAccess: service.addPlantRelatedUser,
  removeAccess: service.removePlantRelatedUser,
  find: findUsers,
  list: service.getPlantRelatedUserList,
});
export const organisationAccessApi: typeof userAccessApi = createAccessApi({
  createRelation: service.addRelationTargetBusiness,
  changeRole: service.modifyRelationTargetBusiness,
  giveAccess: service.addPlantRelatedBusiness,
  removeAccess: service.removePlantRelatedBusiness,
  find: findOrganisations,
  list: service.getPlantRelatedBusinessList,
});

/** Returns the IDs of the organisation's members who are assigned to the plant, or undefined if the request fails. */
const getMemberIds = (plantId: PlantId) =>
  call(async () =>
    getData(await service.getPlantRelatedMemberList({plantId, ...completeList}))?.data.flatMap(
      ({orgUserDto}) => orgUserDto?.userInfo?.id ?? [],
    ),
  );
export type Membership = {plantId: PlantId; userId: EntityId};

export const assignMemberToPlant = makeIdempotent(
  ({plantId, memberId}: {plantId: PlantId; memberId: EntityId}, handlers) =>
    service.addPlantRelatedMember({stationIds: [plantId], watcherIds: [memberId]}, handlers),
  function* ({plantId, memberId}) {
    return (yield* getMemberIds(plantId))?.some(id => isSameId(id, memberId));
  },
);
export const removeMemberFromPlant = makeIdempotent(
  service.removePlantRelatedMember,
  function* ({plantId, userId}: Membership) {
    const members = yield* getMemberIds(plantId);
    // Members who have removed themselves may not be allowed to load the list. In this case, check whether they can
    // still see the plant.
    return members?.every(id => !isSameId(id, userId)) ?? (yield* checkPlantIsVisible(plantId)) === false;
  },
);

type ContactData = {email?: string; countryCode?: string; phoneNumber?: string};

/** The result of creating an account. It contains one of the IDs, or none if the request has failed. */
type NewAccountResult = {
  /** Set if the account was created. */
  createdId?: number;
  /**
   * Set if there already is an account with the same e-mail address or phone number. It may belong to another person,
   * so it is not given access automatically.
   */
  existingId?: EntityId;
};

/** Returns a function that creates an account, or finds the existing one with the same contact data. */
const createAccountRequest = <Account extends ContactData>(
  {getRelations}: typeof userAccessApi,
  create: (account: Account, handlers: ErrorHandlers) => Promise<RequestResult<number>>,
  find: (account: Account) => Promise<FoundUserOrOrganisation[]>,
) => {
  type AccountForPlant = Account & {plantId: PlantId};

  /** Returns the existing account, unless it already has access to the plant. */
  function* findExistingAccount(account: AccountForPlant): SagaGenerator<NewAccountResult | undefined> {
    const {email, phone} = buildContact(account.countryCode, account.phoneNumber, account.email);
    const parties = yield* call(find, account);
    const party = parties.find(({info}) =>
      email ? info.email.toLowerCase() === email.toLowerCase() : info.phone === phone,
    );
    if (!party) return undefined;
    const relations = party.relation && (yield* getRelations(account.plantId));
    return relations?.some(({id}) => isSameId(id, party.relation?.id)) ? undefined : {existingId: party.id};
  }
  const send = makeIdempotent<AccountForPlant, number | NewAccountResult>(create, findExistingAccount);

  return function* (account: AccountForPlant): SagaGenerator<NewAccountResult> {
    const outcome = yield* send(account);
    if (outcome.status)
      return typeof outcome.data === 'number' ? {createdId: outcome.data} : {...outcome.data};
    // The service refuses to create an account that already exists, so search for it.
    return outcome.mayHaveSucceeded ? {} : {...(yield* findExistingAccount(account))};
  };
};

/** Creates a user. `createdId` is the ID of the user. */
export const createUser = createAccountRequest(userAccessApi, service.addNewUser, ({email, phoneNumber}) =>
  findUsers(email || phoneNumber || ''),
);
/** Creates an organisation. `createdId` is the ID of the relation with it. */
export const createOrganisation = createAccountRequest(
  organisationAccessApi,
  service.addNewOrgAndRole,
  ({nameList}) => findOrganisations(nameList[0]?.name ?? ''),
);
