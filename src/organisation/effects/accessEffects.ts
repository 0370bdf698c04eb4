/**
 * Opens plants to users, organisations and members, and takes that back. Users and organisations need a relation to
 * the owner of the plant first: it holds their role.
 */
import type {GoNext} from '@/common/effects/answer';
import {question} from '@/common/effects/operation';
import type {Outcome} from '@/common/effects/sendingOnce';
import {
  getExistedBusinessList,
  getExistedUserList,
  type EntityId,
  type EntityRel,
  type RoleId,
} from '@/domain/parties/services/roleService';
import {checkPlantIsSeen, giveUpPlant} from '@/domain/plants/giveUpPlant';
import {showToast} from '@/foundation/feedback/toast';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {parseErrorCode} from '@/foundation/http/errorCodes';
import {sha256Hex} from '@/foundation/text/digest';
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
import {saving} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import {select, type SagaGenerator} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';
import type {OrganizationName} from '@/store/slices/mine';
import {
  assignMember,
  business,
  createOrganisation,
  createUser,
  dismissMember,
  user,
  type Grant,
  type Membership,
} from './accessOrders';

type Kind = typeof user;

/** The pages that show who sees a plant load that anew, also when it is not certain that something has changed. */
function tellPages(outcome: Outcome<unknown>) {
  if (outcome.status || outcome.mayBeDone) appEventEmitter.emit(EVENT_UPDATE_PLANT_AUTH);
}

type NewGrant = {
  plantId: PlantId;
  /** Of the user or the organisation. */
  targetId: EntityId;
  roleId: RoleId;
  /** There is one already. It gets the role if it has another. */
  relation?: Pick<EntityRel, 'id' | 'roleId'>;
  /** By which a search finds the user or the organisation. */
  knownAs: string;
};

/** How the service refuses a second relation. */
const ALREADY_RELATED = 'ACCOUNT_ALREADY_BINDED';

/** Answers the number of the relation, or nothing when it could not be had in that role. */
function* relate(kind: Kind, wanted: NewGrant): SagaGenerator<number | undefined> {
  const {plantId, targetId, roleId, relation, knownAs} = wanted;
  if (!relation) {
    const target = {targetEntityId: targetId, knownAs};
    const made = yield* kind.relate(
      {...target, roleId},
      {errorHandler: (_, code) => code === ALREADY_RELATED},
    );
    if (made.status) return made.data;
    if ((made.data as {code?: unknown} | null)?.code !== ALREADY_RELATED) return undefined;
    // An earlier try may have come through without an answer, and with another role.
    const known = yield* kind.relationTo(target);
    if (known) return yield* relate(kind, {...wanted, relation: known});
    showToast(parseErrorCode(ALREADY_RELATED));
    return undefined;
  }
  if (String(relation.roleId) === String(roleId)) return relation.id;
  const {status, data} = yield* kind.changeRole({plantId, relationId: relation.id, roleId});
  if (!status) return undefined;
  // The service may say nothing more, or another number.
  return typeof data === 'number' ? data : relation.id;
}

/** What came of it, and the number of whatever exists now: also of what was made in vain. */
type Granted<Id = number> = [isGranted: boolean, made?: Id];

function* grant(kind: Kind, plantId: PlantId, relationId: number | undefined): SagaGenerator<Granted> {
  if (!relationId) return [false];
  const outcome = yield* kind.bind({plantId, entityRelId: relationId});
  tellPages(outcome);
  return [outcome.status, relationId];
}

type NewAccount = {
  /** Of the user, or of whoever administers the organisation. */
  name: string;
  email?: string;
  countryCode?: string;
  phone?: string;
  password: string;
  roleId: RoleId;
  plantId: PlantId;
  callback?: GoNext<EntityId>;
};
type NewOrganisation = NewAccount & {
  typeId: EntityId;
  businessTypeId: EntityId;
  regionId: EntityId;
  timezone: string;
  nameList: OrganizationName[];
};

const personOf = ({name, email, countryCode, phone, password}: NewAccount) => ({
  name,
  email,
  countryCode,
  phoneNumber: phone,
  password: sha256Hex(password),
});

/**
 * Answers the number of the relation. After a failure there is a number if an account with that address exists and is not
 * known to have the plant: another try would find the address taken, but a search finds the account.
 */
export function* addUser({payload}: Action<NewAccount>) {
  const {plantId, roleId, email, phone = '', callback} = payload;
  const [isGranted, made] = yield* withLoading(true, function* (): SagaGenerator<Granted<EntityId>> {
    const targetId = yield* createUser({...personOf(payload), plantId});
    if (typeof targetId !== 'number') return [false, targetId?.holder];
    const relationId = yield* relate(user, {plantId, targetId, roleId, knownAs: email || phone});
    return relationId ? yield* grant(user, plantId, relationId) : [false, targetId];
  });
  callback?.(isGranted, made);
}

/** The service relates the new organisation by itself. */
export function* addBusiness({payload}: Action<NewOrganisation>) {
  const {plantId, roleId, typeId, businessTypeId, regionId, timezone, nameList, callback} = payload;
  const organisation = {
    ...personOf(payload),
    plantId,
    roleId,
    businessType: typeId,
    businessCategory: businessTypeId,
    areaId: regionId,
    timezone,
    nameList,
  };
  const [isGranted, made] = yield* withLoading(true, function* (): SagaGenerator<Granted<EntityId>> {
    const relationId = yield* createOrganisation(organisation);
    if (typeof relationId !== 'number') return [false, relationId?.holder];
    return yield* grant(business, plantId, relationId);
  });
  callback?.(isGranted, made);
}

/** Answers the number of the relation, also where it has come about and the plant is still closed. */
const addRoleAndBind = (kind: Kind) =>
  function* ({payload}: Action<NewGrant & {callback?: GoNext<number>}>) {
    const [isGranted, relationId] = yield* withLoading(true, function* () {
      return yield* grant(kind, payload.plantId, yield* relate(kind, payload));
    });
    payload.callback?.(isGranted, relationId);
  };

type Told = {callback?: GoNext};

/** Changes with a single order who sees a plant, or in which role. */
const change = <Change extends object>(send: (change: Change) => SagaGenerator<Outcome<unknown>>) =>
  function* ({payload}: {type: string; payload: Change & Told}) {
    const outcome = yield* withLoading(true, () => send(payload));
    tellPages(outcome);
    payload.callback?.(outcome.status);
  };

const grantOf = ({plantId, entityRelId}: Grant) => `${plantId} ${entityRelId}`;
/** Who does not wait for an answer that is lost, and does the same anew, hears what comes of the first. */
const contactOf = ({email, phone}: NewAccount) => email || phone;
const targetOf = ({plantId, targetId}: NewGrant) => `${plantId} ${targetId}`;

const removeMember = change(dismissMember);

/** Members who take the plant from themselves do not see it any more, unless their role reaches further. */
export function* deleteMember(action: {type: string; payload: Membership & Told}) {
  const {plantId, userId, callback} = action.payload;
  const ownId = yield* select(({mine}) => mine.orgUser.userId);
  if (String(userId) !== String(ownId)) return yield* removeMember(action);
  const outcome = yield* withLoading(true, () =>
    giveUpPlant(plantId, function* () {
      const removal = yield* dismissMember({plantId, userId});
      return removal.status ? {...removal, isKept: yield* checkPlantIsSeen(plantId)} : removal;
    }),
  );
  if (!outcome.status || outcome.isKept) tellPages(outcome);
  callback?.(outcome.status);
}

type Search = {keyword: string; page: number};

export const accessEffects = {
  [REQUEST_USER_LIST_4_SEARCH]: question(({keyword, page}: Search) => getExistedUserList({keyword, page})),
  [REQUEST_ADD_USER]: saving(addUser, contactOf),
  [REQUEST_ADD_USER_ROLE_AND_BIND]: saving(addRoleAndBind(user), targetOf),
  [REQUEST_EDIT_USER_ROLE]: saving(change(user.changeRole), ({relationId}) => relationId),
  [REQUEST_BIND_USER]: saving(change(user.bind), grantOf),
  [REQUEST_UNBIND_USER]: saving(change(user.unbind), grantOf),

  [REQUEST_BUSINESS_LIST_4_SEARCH]: question(({keyword, page}: Search) =>
    getExistedBusinessList({keyword, page}),
  ),
  [REQUEST_ADD_BUSINESS]: saving(addBusiness, contactOf),
  [REQUEST_ADD_BUSINESS_ROLE_AND_BIND]: saving(addRoleAndBind(business), targetOf),
  [REQUEST_EDIT_BUSINESS_ROLE]: saving(change(business.changeRole), ({relationId}) => relationId),
  [REQUEST_BIND_BUSINESS]: saving(change(business.bind), grantOf),
  [REQUEST_UNBIND_BUSINESS]: saving(change(business.unbind), grantOf),

  [REQUEST_BIND_MEMBER]: saving(change(assignMember), ({plantId, memberId}) => `${plantId} ${memberId}`),
  [REQUEST_DEL_MEMBER]: saving(deleteMember, ({plantId, userId}) => `${plantId} ${userId}`),
};
