/**
 * Handlers that give users, organisations and members access to a plant, or remove this access. Before a user or an
 * organisation can get access, there has to be a relation: a record that contains their role.
 */
import type {CommandResult} from '@/common/effects/makeIdempotent';
import {createQueryHandler} from '@/common/effects/requestHandlers';
import type {ResultCallback} from '@/common/effects/results';
import {
  getExistedBusinessList,
  getExistedUserList,
  type EntityId,
  type EntityRel,
  type RoleId,
} from '@/domain/parties/services/roleService';
import {checkPlantIsVisible, runPlantRemoval} from '@/domain/plants/plantRemoval';
import {showToast} from '@/foundation/feedback/toast';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {parseErrorCode} from '@/foundation/http/errorCodes';
import {sha256Hex} from '@/foundation/text/sha256Hex';
import {
  EVENT_UPDATE_PLANT_AUTH,
  REQUEST_ADD_BUSINESS,
  REQUEST_ADD_BUSINESS_ROLE_AND_BIND,
  REQUEST_ADD_USER,
  REQUEST_ADD_USER_ROLE_AND_BIND,
  REQUEST_BIND_BUSINESS,
  REQUEST_BIND_MEMBER,
  REQUEST_BIND_USER,
  REQUEST_BUSINESS_LIST_4_SEARCH,
  REQUEST_DEL_MEMBER,
  REQUEST_EDIT_BUSINESS_ROLE,
  REQUEST_EDIT_USER_ROLE,
  REQUEST_UNBIND_BUSINESS,
  REQUEST_UNBIND_USER,
  REQUEST_USER_LIST_4_SEARCH,
} from '@/store/actionTypes';
import {oneAtATime} from '@/store/effects/bindings';
import {select, type SagaGenerator} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import type {PlantId} from '@/store/records/plantListRecord';
import type {OrganizationName} from '@/store/slices/mine';
import {
  assignMemberToPlant,
  organisationAccessApi,
  createOrganisation,
  createUser,
  removeMemberFromPlant,
  userAccessApi,
  type Grant,
  type Membership,
} from './accessRequests';

type AccessApi = typeof userAccessApi;

/**
 * Makes the pages that show who has access to a plant reload their lists. This is also necessary if a request got no
 * response, because the service may have executed it.
 */
function notifyPages(outcome: CommandResult<unknown>) {
  if (outcome.status || outcome.mayHaveSucceeded) appEventEmitter.emit(EVENT_UPDATE_PLANT_AUTH);
}

type Relation = Pick<EntityRel, 'id' | 'roleId'>;

/** A request to give a user or an organisation access to a plant. */
type NewGrant = {
  plantId: PlantId;
  /** The ID of the user or organisation. */
  targetId: EntityId;
  roleId: RoleId;
  /** The existing relation with the user or organisation, if there is one. Its role is changed to `roleId`. */
  relation?: Relation;
  /** A search for this keyword finds the user or organisation. */
  searchKeyword: string;
};

/** The error code of the service if the relation to be created already exists. */
const ALREADY_RELATED = 'ACCOUNT_ALREADY_BINDED';

/** Gives a relation the requested role. Returns the ID of the relation, or undefined after a failure. */
function* setRole(
  kind: AccessApi,
  relation: Relation,
  {plantId, roleId}: NewGrant,
): SagaGenerator<number | undefined> {
  if (String(relation.roleId) === String(roleId)) return relation.id;
  const {status, data} = yield* kind.changeRole({plantId, relationId: relation.id, roleId});
  if (!status) return undefined;
  // The service may return the ID of a new relation, or no ID.
  return typeof data === 'number' ? data : relation.id;
}

/** Creates a relation with the requested role. Returns its ID, or undefined after a failure. */
function* createRelation(kind: AccessApi, grant: NewGrant): SagaGenerator<number | undefined> {
  const {targetId, roleId, searchKeyword} = grant;
  const target = {targetEntityId: targetId, searchKeyword};
  const {status, data} = yield* kind.createRelation(
    {...target, roleId},
    {errorHandler: (_, code) => code === ALREADY_RELATED},
  );
  if (status) return data;
  if ((data as {code?: unknown} | null)?.code !== ALREADY_RELATED) return undefined;
  // An earlier attempt without a response may have created the relation, possibly with another role.
  const existing = yield* kind.findRelation(target);
  if (existing) return yield* setRole(kind, existing, grant);
  showToast(parseErrorCode(ALREADY_RELATED));
  return undefined;
}

/**
 * Whether the access was given, and the ID of the relation. After a failure, there is an ID only if a relation or an
 * account exists, but has no access.
 */
type AccessResult<Id = number> = [isGranted: boolean, id?: Id];

function* giveAccess(kind: AccessApi, plantId: PlantId, relationId: number): SagaGenerator<AccessResult> {
  const outcome = yield* kind.giveAccess({plantId, entityRelId: relationId});
  notifyPages(outcome);
  return [outcome.status, relationId];
}

/** Gives an existing user or organisation access to a plant. */
function* giveAccessWithRole(kind: AccessApi, grant: NewGrant): SagaGenerator<AccessResult> {
  const {plantId, relation} = grant;
  const relationId = yield* relation ? setRole(kind, relation, grant) : createRelation(kind, grant);
  return relationId ? yield* giveAccess(kind, plantId, relationId) : [false];
}

/** Creates a handler that calls `work` while the loading overlay is shown, and passes the result to the callback. */
const createAccessHandler = <Request extends object, Id>(
  work: (request: Request) => SagaGenerator<AccessResult<Id>>,
) =>
  function* ({payload}: {type: string; payload: Request & {callback?: ResultCallback<Id>}}) {
    const [isGranted, id] = yield* withLoadingOverlay(true, () => work(payload));
    payload.callback?.(isGranted, id);
  };

type NewAccount = {
  /** The name of the user, or of the organisation's administrator. */
  name: string;
  email?: string;
  countryCode?: string;
  phone?: string;
  password: string;
  roleId: RoleId;
  plantId: PlantId;
};
type NewOrganisation = NewAccount & {
  typeId: EntityId;
  businessTypeId: EntityId;
  regionId: EntityId;
  timezone: string;
  nameList: OrganizationName[];
};

const getPersonData = ({name, email, countryCode, phone, password}: NewAccount) => ({
  name,
  email,
  countryCode,
  phoneNumber: phone,
  password: sha256Hex(password),
});

/**
 * Creates a user with access to a plant. The callback receives the ID of the relation. After a failure, it receives an
 * ID only if the account exists, but has no access. The page then offers to search for this account.
 */
export const addUser = createAccessHandler(function* (
  account: NewAccount,
): SagaGenerator<AccessResult<EntityId>> {
  const {plantId, roleId, email, phone = ''} = account;
  const {createdId, existingId} = yield* createUser({...getPersonData(account), plantId});
  if (createdId === undefined) return [false, existingId];
  const grant = {plantId, targetId: createdId, roleId, searchKeyword: email || phone};
  const [isGranted, relationId] = yield* giveAccessWithRole(userAccessApi, grant);
  return [isGranted, relationId ?? createdId];
});

/** Creates an organisation with access to a plant. The service creates the relation together with the organisation. */
export const addBusiness = createAccessHandler(function* (
  account: NewOrganisation,
): SagaGenerator<AccessResult<EntityId>> {
  const {plantId, roleId, typeId, businessTypeId, regionId, timezone, nameList} = account;
  const {createdId, existingId} = yield* createOrganisation({
    ...getPersonData(account),
    plantId,
    roleId,
    businessType: typeId,
    businessCategory: businessTypeId,
    areaId: regionId,
    timezone,
    nameList,
  });
  return createdId ? yield* giveAccess(organisationAccessApi, plantId, createdId) : [false, existingId];
});

type WithResultCallback = {callback?: ResultCallback};

/** Creates a handler that gives, changes or removes access to a plant with a single request. */
const createChangeHandler = <Change extends object>(
  send: (change: Change) => SagaGenerator<CommandResult<unknown>>,
) =>
  function* ({payload}: {type: string; payload: Change & WithResultCallback}) {
    const outcome = yield* withLoadingOverlay(true, () => send(payload));
    notifyPages(outcome);
    payload.callback?.(outcome.status);
  };

/**
 * These functions return keys for `oneAtATime`. Changes with the same key run one after the other, all others in
 * parallel.
 */
const getGrantSubject = ({plantId, entityRelId}: Grant) => `${plantId} ${entityRelId}`;
const getContactSubject = ({email, phone}: NewAccount) => email || phone;
const getTargetSubject = ({plantId, targetId}: NewGrant) => `${plantId} ${targetId}`;

const removeMember = createChangeHandler(removeMemberFromPlant);

/**
 * Removes a member's access to a plant. After users have removed themselves, they can no longer see the plant, unless
 * their role includes it.
 */
export function* deleteMember(action: {type: string; payload: Membership & WithResultCallback}) {
  const {plantId, userId, callback} = action.payload;
  const ownId = yield* select(({mine}) => mine.orgUser.userId);
  if (String(userId) !== String(ownId)) return yield* removeMember(action);
  const outcome = yield* withLoadingOverlay(true, () =>
    runPlantRemoval(plantId, function* () {
      const removal = yield* removeMemberFromPlant({plantId, userId});
      return removal.status ? {...removal, isKept: yield* checkPlantIsVisible(plantId)} : removal;
    }),
  );
  // If the user can no longer see the plant, `runPlantRemoval` has closed its pages, and there is nothing to reload.
  if (!outcome.status || outcome.isKept) notifyPages(outcome);
  callback?.(outcome.status);
}

type SearchRequest = {keyword: string; page: number};

export const accessChangeEffects = {
  [REQUEST_USER_LIST_4_SEARCH]: createQueryHandler(({keyword, page}: SearchRequest) =>
    getExistedUserList({keyword, page}),
  ),
  [REQUEST_ADD_USER]: oneAtATime(addUser, getContactSubject),
  [REQUEST_ADD_USER_ROLE_AND_BIND]: oneAtATime(
    createAccessHandler((grant: NewGrant) => giveAccessWithRole(userAccessApi, grant)),
    getTargetSubject,
  ),
  [REQUEST_EDIT_USER_ROLE]: oneAtATime(
    createChangeHandler(userAccessApi.changeRole),
    ({relationId}) => relationId,
  ),
  [REQUEST_BIND_USER]: oneAtATime(createChangeHandler(userAccessApi.giveAccess), getGrantSubject),
  [REQUEST_UNBIND_USER]: oneAtATime(createChangeHandler(userAccessApi.removeAccess), getGrantSubject),

  [REQUEST_BUSINESS_LIST_4_SEARCH]: createQueryHandler(({keyword, page}: SearchRequest) =>
    getExistedBusinessList({keyword, page}),
  ),
  [REQUEST_ADD_BUSINESS]: oneAtATime(addBusiness, getContactSubject),
  [REQUEST_ADD_BUSINESS_ROLE_AND_BIND]: oneAtATime(
    createAccessHandler((grant: NewGrant) => giveAccessWithRole(organisationAccessApi, grant)),
    getTargetSubject,
  ),
  [REQUEST_EDIT_BUSINESS_ROLE]: oneAtATime(
    createChangeHandler(organisationAccessApi.changeRole),
    ({relationId}) => relationId,
  ),
  [REQUEST_BIND_BUSINESS]: oneAtATime(createChangeHandler(organisationAccessApi.giveAccess), getGrantSubject),
  [REQUEST_UNBIND_BUSINESS]: oneAtATime(
    createChangeHandler(organisationAccessApi.removeAccess),
    getGrantSubject,
  ),

  [REQUEST_BIND_MEMBER]: oneAtATime(
    createChangeHandler(assignMemberToPlant),
    ({plantId, memberId}) => `${plantId} ${memberId}`,
  ),
  [REQUEST_DEL_MEMBER]: oneAtATime(deleteMember, ({plantId, userId}) => `${plantId} ${userId}`),
};
