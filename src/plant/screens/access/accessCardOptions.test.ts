/*
 * Checks that the permission checks behind the user and organisation options, and those for
 * members, agree with what the service accepts. Each case signs in, loads the account, its role
 * codes and the plant, and then relates two parties to the account. The checks filter the list of
 * actions, the remaining names are compared with a fixed list, and the requests of those actions
 * are sent in turn. The token comes first because the later requests carry it, and the relations
 * come before the actions because their IDs are part of the paths and bodies.
 */
import {AccountType} from '@/foundation/enums/accountType';
import type {PermissionCheck} from '@/rights/permissions';
import {checkPlantIsCanAddAuthMember, checkPlantIsCanRemoveAuthMember} from '@/rights/plantRights';
import {startService} from '../../../../service/testClient';
import {accessCardOptions} from './accessCardOptions';

const {user, business} = accessCardOptions;

/** IDs of a user and of an organisation that have no relation to the account yet. */
const unrelatedParties = {'target-personal': 1022, 'target-org': 511};

/** Returns each action of the page with its permission check and the request that it sends. */
function getActions(plantId: number, relations: Record<keyof typeof unrelatedParties, number>) {
  const station = '/maintain-s/station';
  // The requests carry the ID of the relation, not that of the party. With plant 9022 and a
  // relation 7, the removal of a user goes to `/maintain-s/station/9022/deleteRelated/user/7`.
  const party = (target: keyof typeof unrelatedParties, path: string) => ({
    add: {
      path: `${station}/addRelated/${path}`,
      body: {stationIdList: [plantId], entityRelIdList: [relations[target]]},
    },
    role: {path: `/user-s/acc/entity-rel/${target}/${relations[target]}?roleId=3`, body: {}},
    remove: {path: `${station}/${plantId}/deleteRelated/${path}/${relations[target]}`, method: 'DELETE'},
  });
  const users = party('target-personal', 'user');
  const organisations = party('target-org', 'business');
  const member = {stationIds: [plantId], watcherIds: [1003]};
  // The order matters, because the test sends the requests in it: an entity is added before its
  // role changes, and removed last. `satisfies` checks the tuples but keeps the exact type of each
  // request, so that the test can still read `path`; a plain `object` has no such property.
  return [
    ['add user', user.mayAdd, users.add],
    ['change role of user', user.mayChangeRole, users.role],
    ['remove user', user.mayRemove, users.remove],
    ['add business', business.mayAdd, organisations.add],
    ['change role of business', business.mayChangeRole, organisations.role],
    ['remove business', business.mayRemove, organisations.remove],
    ['add member', checkPlantIsCanAddAuthMember, {path: `${station}/assignment/member`, body: member}],
    [
      'remove member',
      checkPlantIsCanRemoveAuthMember,
      {path: `${station}/${plantId}/assignment/member/1003`, method: 'DELETE'},
    ],
  ] satisfies [string, PermissionCheck, object][];
}

/**
 * Has the same order as `getActions`, because `toEqual` also compares the order of an array.
 */
const allActions = [
  'add user',
  'change role of user',
  'remove user',
  'add business',
  'change role of business',
  'remove business',
  'add member',
  'remove member',
];

// The supervisor keeps six of the eight actions, as two names contain "role". The owner keeps the
// three that contain "business", and signs in without an organisation.
test.each([
  ['an administrator', 'group', 502, 9022, allActions],
  ['a supervisor', 'group', 503, 9031, allActions.filter(action => !action.includes('role'))],
  ['a reader', 'group', 504, 9011, []],
  ['an owner', 'owner', undefined, 9001, allActions.filter(action => action.includes('business'))],
])(
  '%s sees only the permitted actions on the access page, and the service accepts each of them',
  async (_, name, organisation, plantId, expected) => {
    const {callService, signIn} = startService();
    const token = await signIn(name, organisation);
    const {data: account} = await callService('/user-s/acc/org/login-user', {token});
    const roleId = account.orgUser?.roleId;
    // An account without a role in an organisation has no codes to load. Its checks get an empty
    // list, together with the role code and the relation of the plant.
    const codeList = roleId ? (await callService(`/auth-s/auth/role/${roleId}`, {token})).data.codeList : [];
    const {data: plant} = await callService(`/maintain-s/station/${plantId}`, {token});
    const relate = async (target: keyof typeof unrelatedParties) => {
      const body = {roleId: 9, targetEntityId: unrelatedParties[target]};
      return (await callService(`/user-s/acc/entity-rel/${target}`, {token, body})).data as number;
    };
    const relations = {
      'target-personal': await relate('target-personal'),
      'target-org': await relate('target-org'),
    };

    const type = organisation ? AccountType.BUSINESS_MEMBER : AccountType.PERSONAL_USER;
    const visibleActions = getActions(plantId, relations).filter(([, isAllowed]) =>
      isAllowed(type, codeList, plant.roleCode, plant.entityRel),
    );
    expect(visibleActions.map(([action]) => action)).toEqual(expected);
    // Waits for each response before the next request, because a removal needs what an earlier
    // request has added. For the reader, the list is empty and nothing is sent.
    for (const [action, , request] of visibleActions) {
      const {path, ...sent} = request;
      // The name of the action stands on both sides only so that a failure shows which request was
      // refused.
      expect([action, (await callService(path, {token, ...sent})).status]).toEqual([action, 200]);
    }
  },
);
