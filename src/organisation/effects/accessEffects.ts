/**
 * Opens plants to users, organisations and members, and takes that back. Users and organisations need a relation to
 * the owner of the plant first: it holds their role.
 */
import {dataOf, type GoNext} from '@/common/effects/answer';
import {question} from '@/common/effects/operation';
import {
  addNewOrgAndRole,
  addNewUser,
  addPlantRelatedBusiness,
  addPlantRelatedMember,
  addPlantRelatedUser,
  addRelationTargetBusiness,
  addRelationTargetPerson,
  getExistedBusinessList,
  getExistedUserList,
  modifyRelationTargetBusiness,
  modifyRelationTargetPerson,
  removePlantRelatedBusiness,
  removePlantRelatedMember,
  removePlantRelatedUser,
  type EntityId,
  type EntityRel,
  type RoleId,
} from '@/domain/parties/services/roleService';
import {giveUpPlant} from '@/domain/plants/giveUpPlant';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import type {RequestResult} from '@/foundation/http/client';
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
import {call, select, type SagaGenerator} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';
import type {OrganizationName} from '@/store/slices/mine';

/** What differs between users and organisations. */
const user = {
  relate: addRelationTargetPerson,
  changeRole: modifyRelationTargetPerson,
  bind: addPlantRelatedUser,
  unbind: removePlantRelatedUser,
};
const business: typeof user = {
  relate: addRelationTargetBusiness,
  changeRole: modifyRelationTargetBusiness,
  bind: addPlantRelatedBusiness,
  unbind: removePlantRelatedBusiness,
};
type Kind = typeof user;

/** After a sign-out or a change of view nothing more is done: it would be done in the name of the next account. */
const step = <Data>(ask: () => Promise<RequestResult<Data>>) => call(ask);

const bindOne = (kind: Kind, plantId: PlantId, relationId: EntityId) =>
  kind.bind({stationIdList: [plantId], entityRelIdList: [relationId]});

type NewRelation = {
  /** Of the user or the organisation. */
  targetId: EntityId;
  roleId: RoleId;
  /** There is one already. It gets the role if it has another. */
  relation?: Pick<EntityRel, 'id' | 'roleId'>;
};

/** Answers the number of the relation, or nothing when it could not be had in that role. */
function* relate(kind: Kind, {targetId, roleId, relation}: NewRelation): SagaGenerator<number | undefined> {
  if (!relation) return dataOf(yield* step(() => kind.relate({roleId, targetEntityId: targetId})));
  if (String(relation.roleId) === String(roleId)) return relation.id;
  const {status, data} = yield* step(() => kind.changeRole({relationId: relation.id, roleId}));
  if (!status) return undefined;
  // The service may say nothing more, or another number.
  return typeof data === 'number' ? data : relation.id;
}

/** What came of it, and the number of whatever exists now: also of what was made in vain. */
type Outcome = [isGranted: boolean, made?: number];

function* grant(kind: Kind, plantId: PlantId, relationId: number | undefined): SagaGenerator<Outcome> {
  if (!relationId) return [false];
  const {status = false} = yield* step(() => bindOne(kind, plantId, relationId));
  if (status) appEventEmitter.emit(EVENT_UPDATE_PLANT_AUTH);
  return [status, relationId];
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
  callback?: GoNext<number>;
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
 * Answers the number of the relation. After a failure there is a number if the new account exists all the same:
 * another try would find its address taken, but a search finds it.
 */
export function* addUser({payload}: Action<NewAccount>) {
  const {plantId, roleId, callback} = payload;
  const [isGranted, made] = yield* withLoading(true, function* (): SagaGenerator<Outcome> {
    const userId = dataOf(yield* step(() => addNewUser(personOf(payload))));
    if (!userId) return [false];
    const relationId = yield* relate(user, {targetId: userId, roleId});
    return relationId ? yield* grant(user, plantId, relationId) : [false, userId];
  });
  callback?.(isGranted, made);
}

/** The service relates the new organisation by itself. */
export function* addBusiness({payload}: Action<NewOrganisation>) {
  const {plantId, roleId, typeId, businessTypeId, regionId, timezone, nameList, callback} = payload;
  const organisation = {
    ...personOf(payload),
    roleId,
    businessType: typeId,
    businessCategory: businessTypeId,
    areaId: regionId,
    timezone,
    nameList,
  };
  const [isGranted, made] = yield* withLoading(true, function* () {
    const relationId = dataOf(yield* step(() => addNewOrgAndRole(organisation)));
    return yield* grant(business, plantId, relationId);
  });
  callback?.(isGranted, made);
}

/** Answers the number of the relation, also where it has come about and the plant is still closed. */
type NewGrant = NewRelation & {plantId: PlantId; callback?: GoNext<number>};

const addRoleAndBind = (kind: Kind) =>
  function* ({payload}: Action<NewGrant>) {
    const [isGranted, relationId] = yield* withLoading(true, function* () {
      return yield* grant(kind, payload.plantId, yield* relate(kind, payload));
    });
    payload.callback?.(isGranted, relationId);
  };

type Told = {callback?: GoNext};

/** Changes with a single request who sees a plant, or in which role. The pages that show it load that anew. */
const change = <Change extends object>(ask: (change: Change) => Promise<RequestResult>) =>
  function* ({payload}: {type: string; payload: Change & Told}) {
    const {status = false} = yield* withLoading(true, () => step(() => ask(payload)));
    if (status) appEventEmitter.emit(EVENT_UPDATE_PLANT_AUTH);
    payload.callback?.(status);
  };

type RoleChange = {relationId: EntityId; roleId: RoleId};
const editRole = ({changeRole}: Kind) =>
  change(({relationId, roleId}: RoleChange) => changeRole({relationId, roleId}));

type Grant = {plantId: PlantId; entityRelId: EntityId};
const grantOf = ({plantId, entityRelId}: Grant) => `${plantId} ${entityRelId}`;
const bind = (kind: Kind) => change(({plantId, entityRelId}: Grant) => bindOne(kind, plantId, entityRelId));
const unbind = (kind: Kind) =>
  change(({plantId, entityRelId}: Grant) => kind.unbind({plantId, entityId: entityRelId}));

export const bindMember = change(({plantId, memberId}: {plantId: PlantId; memberId: EntityId}) =>
  addPlantRelatedMember({stationIds: [plantId], watcherIds: [memberId]}),
);

type Membership = {plantId: PlantId; userId: EntityId};
const dismissMember = change(removePlantRelatedMember);

/** Members who take the plant from themselves do not see it any more. */
export function* deleteMember(action: {type: string; payload: Membership & Told}) {
  const {plantId, userId, callback} = action.payload;
  const ownId = yield* select(({mine}) => mine.orgUser.userId);
  if (String(userId) !== String(ownId)) return yield* dismissMember(action);
  const {status = false} = yield* withLoading(true, () =>
    giveUpPlant(plantId, () => removePlantRelatedMember({plantId, userId})),
  );
  callback?.(status);
}

type Search = {keyword: string; page: number};

export const accessEffects = {
  [REQUEST_USER_LIST_4_SEARCH]: question(({keyword, page}: Search) => getExistedUserList({keyword, page})),
  [REQUEST_ADD_USER]: addUser,
  [REQUEST_ADD_USER_ROLE_AND_BIND]: addRoleAndBind(user),
  [REQUEST_EDIT_USER_ROLE]: editRole(user),
  [REQUEST_BIND_USER]: bind(user),
  [REQUEST_UNBIND_USER]: saving(unbind(user), grantOf),

  [REQUEST_BUSINESS_LIST_4_SEARCH]: question(({keyword, page}: Search) =>
    getExistedBusinessList({keyword, page}),
  ),
  [REQUEST_ADD_BUSINESS]: addBusiness,
  [REQUEST_ADD_BUSINESS_ROLE_AND_BIND]: addRoleAndBind(business),
  [REQUEST_EDIT_BUSINESS_ROLE]: editRole(business),
  [REQUEST_BIND_BUSINESS]: bind(business),
  [REQUEST_UNBIND_BUSINESS]: saving(unbind(business), grantOf),

  [REQUEST_BIND_MEMBER]: bindMember,
  [REQUEST_DEL_MEMBER]: saving(deleteMember, ({plantId, userId}) => `${plantId} ${userId}`),
};
