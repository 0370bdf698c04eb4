/**
 * Handlers that give users, organisations and members access to a plant, or remove it. Users and organisations first
 * need a relation, which contains their role.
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
import type {Action} from '@/store/action';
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
  organisationAccess,
  createOrganisation,
  createUser,
  removeMemberFromPlant,
  userAccess,
  type Grant,
  type Membership,
} from './accessRequests';

type AccessRequests = typeof userAccess;

/**
 * After a change, makes the pages reload that list who has access to a plant. Also if it is unknown whether the service
 * has executed the request.
 */
function notifyPages(outcome: CommandResult<unknown>) {
  if (outcome.status || outcome.mayHaveSucceeded) appEventEmitter.emit(EVENT_UPDATE_PLANT_AUTH);
}

type NewGrant = {
  plantId: PlantId;
  /** The ID of the user or organisation. */
  targetId: EntityId;
  roleId: RoleId;
  /** The existing relation, if there is one. If it has another role, its role is changed. */
  relation?: Pick<EntityRel, 'id' | 'roleId'>;
  /** A keyword with which the search finds the user or organisation. */
  searchKeyword: string;
};

/** The error code if there already is a relation. */
const ALREADY_RELATED = 'ACCOUNT_ALREADY_BINDED';

/** Creates the relation, or changes the role of the existing one. Returns its ID, or undefined after a failure. */
function* ensureRelation(kind: AccessRequests, wanted: NewGrant): SagaGenerator<number | undefined> {
  const {plantId, targetId, roleId, relation, searchKeyword} = wanted;
  if (!relation) {
    const target = {targetEntityId: targetId, searchKeyword};
    const created = yield* kind.createRelation(
      {...target, roleId},
      {errorHandler: (_, code) => code === ALREADY_RELATED},
    );
    if (created.status) return created.data;
    if ((created.data as {code?: unknown} | null)?.code !== ALREADY_RELATED) return undefined;
    // An earlier attempt may have created the relation, with another role, although there was no response.
    const existing = yield* kind.findRelation(target);
    if (existing) return yield* ensureRelation(kind, {...wanted, relation: existing});
    showToast(parseErrorCode(ALREADY_RELATED));
    return undefined;
  }
  if (String(relation.roleId) === String(roleId)) return relation.id;
  const {status, data} = yield* kind.changeRole({plantId, relationId: relation.id, roleId});
  if (!status) return undefined;
  // The service may return the ID of a new relation, or no ID.
  return typeof data === 'number' ? data : relation.id;
}

/**
 * Whether the access was given, and the ID that the callback receives. After a failure, this is the ID of an account or
 * a relation that exists nevertheless.
 */
type AccessResult<Id = number> = [isGranted: boolean, id?: Id];

function* giveAccess(
  kind: AccessRequests,
  plantId: PlantId,
  relationId: number | undefined,
): SagaGenerator<AccessResult> {
  if (!relationId) return [false];
  const outcome = yield* kind.giveAccess({plantId, entityRelId: relationId});
  notifyPages(outcome);
  return [outcome.status, relationId];
}

type NewAccount = {
  /** The name of the user, or of the organisation's administrator. */
  name: string;
  email?: string;
  countryCode?: string;
  phone?: string;
  password: string;
  roleId: RoleId;
  plantId: PlantId;
  callback?: ResultCallback<EntityId>;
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
 * Creates a user with access to a plant. The callback receives the ID of the relation. If it receives an ID after a
 * failure, there is now an account with this e-mail address or phone number that has no access. It cannot be created
 * again, but the search finds it.
 */
export function* addUser({payload}: Action<NewAccount>) {
  const {plantId, roleId, email, phone = '', callback} = payload;
  const [isGranted, id] = yield* withLoadingOverlay(true, function* (): SagaGenerator<
    AccessResult<EntityId>
  > {
    const targetId = yield* createUser({...getPersonData(payload), plantId});
    if (typeof targetId !== 'number') return [false, targetId?.existingId];
    const relationId = yield* ensureRelation(userAccess, {
      plantId,
      targetId,
      roleId,
      searchKeyword: email || phone,
    });
    return relationId ? yield* giveAccess(userAccess, plantId, relationId) : [false, targetId];
  });
  callback?.(isGranted, id);
}

/** Creates an organisation with access to a plant. The service creates the relation automatically. */
export function* addBusiness({payload}: Action<NewOrganisation>) {
  const {plantId, roleId, typeId, businessTypeId, regionId, timezone, nameList, callback} = payload;
  const organisation = {
    ...getPersonData(payload),
    plantId,
    roleId,
    businessType: typeId,
    businessCategory: businessTypeId,
    areaId: regionId,
    timezone,
    nameList,
  };
  const [isGranted, id] = yield* withLoadingOverlay(true, function* (): SagaGenerator<
    AccessResult<EntityId>
  > {
    const relationId = yield* createOrganisation(organisation);
    if (typeof relationId !== 'number') return [false, relationId?.existingId];
    return yield* giveAccess(organisationAccess, plantId, relationId);
  });
  callback?.(isGranted, id);
}

/**
 * Creates a handler that gives an existing user or organisation access to a plant. The callback receives the ID of the
 * relation, even if the relation was created but the access could not be given.
 */
const createAccessHandler = (kind: AccessRequests) =>
  function* ({payload}: Action<NewGrant & {callback?: ResultCallback<number>}>) {
    const [isGranted, relationId] = yield* withLoadingOverlay(true, function* () {
      return yield* giveAccess(kind, payload.plantId, yield* ensureRelation(kind, payload));
    });
    payload.callback?.(isGranted, relationId);
  };

type WithResultCallback = {callback?: ResultCallback};

/** Creates a handler that changes the access to a plant, or its role, with a single request. */
const createChangeHandler = <Change extends object>(
  send: (change: Change) => SagaGenerator<CommandResult<unknown>>,
) =>
  function* ({payload}: {type: string; payload: Change & WithResultCallback}) {
    const outcome = yield* withLoadingOverlay(true, () => send(payload));
    notifyPages(outcome);
    payload.callback?.(outcome.status);
  };

/** These functions return the subject of a change. Only changes of the same subject wait for each other. */
const getGrantSubject = ({plantId, entityRelId}: Grant) => `${plantId} ${entityRelId}`;
const getContactSubject = ({email, phone}: NewAccount) => email || phone;
const getTargetSubject = ({plantId, targetId}: NewGrant) => `${plantId} ${targetId}`;

const removeMember = createChangeHandler(removeMemberFromPlant);

/**
 * Removes a member's access to a plant. Members who remove themselves cannot see the plant any more, unless their role
 * includes it.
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
  if (!outcome.status || outcome.isKept) notifyPages(outcome);
  callback?.(outcome.status);
}

type SearchRequest = {keyword: string; page: number};

export const accessEffects = {
  [REQUEST_USER_LIST_4_SEARCH]: createQueryHandler(({keyword, page}: SearchRequest) =>
    getExistedUserList({keyword, page}),
  ),
  [REQUEST_ADD_USER]: oneAtATime(addUser, getContactSubject),
  [REQUEST_ADD_USER_ROLE_AND_BIND]: oneAtATime(createAccessHandler(userAccess), getTargetSubject),
  [REQUEST_EDIT_USER_ROLE]: oneAtATime(
    createChangeHandler(userAccess.changeRole),
    ({relationId}) => relationId,
  ),
  [REQUEST_BIND_USER]: oneAtATime(createChangeHandler(userAccess.giveAccess), getGrantSubject),
  [REQUEST_UNBIND_USER]: oneAtATime(createChangeHandler(userAccess.removeAccess), getGrantSubject),

  [REQUEST_BUSINESS_LIST_4_SEARCH]: createQueryHandler(({keyword, page}: SearchRequest) =>
    getExistedBusinessList({keyword, page}),
  ),
  [REQUEST_ADD_BUSINESS]: oneAtATime(addBusiness, getContactSubject),
  [REQUEST_ADD_BUSINESS_ROLE_AND_BIND]: oneAtATime(createAccessHandler(organisationAccess), getTargetSubject),
  [REQUEST_EDIT_BUSINESS_ROLE]: oneAtATime(
    createChangeHandler(organisationAccess.changeRole),
    ({relationId}) => relationId,
  ),
  [REQUEST_BIND_BUSINESS]: oneAtATime(createChangeHandler(organisationAccess.giveAccess), getGrantSubject),
  [REQUEST_UNBIND_BUSINESS]: oneAtATime(
    createChangeHandler(organisationAccess.removeAccess),
    getGrantSubject,
  ),

  [REQUEST_BIND_MEMBER]: oneAtATime(
    createChangeHandler(assignMemberToPlant),
    ({plantId, memberId}) => `${plantId} ${memberId}`,
  ),
  [REQUEST_DEL_MEMBER]: oneAtATime(deleteMember, ({plantId, userId}) => `${plantId} ${userId}`),
};
