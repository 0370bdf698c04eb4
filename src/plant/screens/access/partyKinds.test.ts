/*
 * Compares the rights that decide which controls are offered with the answers of the service. A
 * case signs in and collects the four inputs of a right: account type, permission codes, role code
 * of the plant and relation to it. It then relates a user and an organisation to the account,
 * keeps the controls whose right holds, and compares their names with the expected ones. Finally
 * it sends what each of these controls asks for and expects status 200.
 */
import {AccountType} from '@/foundation/enums/accountType';
import type {RightCheck} from '@/rights/permissions';
import {checkPlantIsCanAddAuthMember, checkPlantIsCanRemoveAuthMember} from '@/rights/plantRights';
import {start} from '../../../../service/testClient';
import {partyKinds} from './partyKinds';

const {user, business} = partyKinds;

/** Somebody of each kind who has nothing to do with the account yet. */
const strangers = {'target-personal': 1022, 'target-org': 511};

/** Every control of the page, the right behind it, and what it asks the service for. */
function controlsOf(plantId: number, relations: Record<keyof typeof strangers, number>) {
  const station = '/maintain-s/station';
  // Both kinds of party share these three requests and differ only in the target and the last part
  // of the path. The IDs in them are those of relations, so `relate` must have run for both
  // targets before.
  const party = (target: keyof typeof strangers, path: string) => ({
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
  // The sequence is also that of the requests. Member 1003, for example, is assigned by the last
  // entry but one and removed by the last. The types of the requests stay exact through
  // `satisfies`, which lets the loop in the test take `path` out of them.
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
  ] satisfies [string, RightCheck, object][];
}

/**
 * Must list the names in the order of `controlsOf`, or the comparison of the arrays fails.
 */
const everything = [
  'add user',
  'change role of user',
  'remove user',
  'add business',
  'change role of business',
  'remove business',
  'add member',
  'remove member',
];

// Each row has a description, a login name, an organisation, a plant and the expected controls.
// Filtering out "role" leaves six names for the supervisor, and filtering for "business" leaves
// three for the owner.
test.each([
  ['an administrator', 'group', 502, 9022, everything],
  ['a supervisor', 'group', 503, 9031, everything.filter(control => !control.includes('role'))],
  ['a reader', 'group', 504, 9011, []],
  ['an owner', 'owner', undefined, 9001, everything.filter(control => control.includes('business'))],
])('%s is offered just what the service accepts', async (_, name, organisation, plantId, expected) => {
  const {ask, signIn} = start();
  const token = await signIn(name, organisation);
  const {data: account} = await ask('/user-s/acc/org/login-user', {token});
  const roleId = account.orgUser?.roleId;
  // Without a role ID there is no role to ask for, so the list of codes is empty and the request
  // is skipped.
  const codeList = roleId ? (await ask(`/auth-s/auth/role/${roleId}`, {token})).data.codeList : [];
  const {data: plant} = await ask(`/maintain-s/station/${plantId}`, {token});
  // Creates the relation between the account and a stranger, and returns its ID, which the service
  // sends as the data of the response.
  const relate = async (target: keyof typeof strangers) => {
    const body = {roleId: 9, targetEntityId: strangers[target]};
    return (await ask(`/user-s/acc/entity-rel/${target}`, {token, body})).data as number;
  };
  const relations = {
    'target-personal': await relate('target-personal'),
    'target-org': await relate('target-org'),
  };

  // Only the owner has no organisation in the table, and so counts as a personal user.
  const type = organisation ? AccountType.BUSINESS_MEMBER : AccountType.PERSONAL_USER;
  const offered = controlsOf(plantId, relations).filter(([, isAllowed]) =>
    isAllowed(type, codeList, plant.roleCode, plant.entityRel),
  );
  expect(offered.map(([control]) => control)).toEqual(expected);
  // The requests run one after another, since they change the same plant and the later ones build
  // on the earlier ones.
  for (const [control, , request] of offered) {
    const {path, ...sent} = request;
    expect([control, (await ask(path, {token, ...sent})).status]).toEqual([control, 200]);
  }
});
