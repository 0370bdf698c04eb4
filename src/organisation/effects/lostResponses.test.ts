/** Tests what happens if the service changes the access to a plant, but the response is lost. */
import {toastHostRef} from '@/foundation/holders/toastHost';
import {saveToken} from '@/foundation/storage/tokens';
import {
  REQUEST_ADD_BUSINESS,
  REQUEST_ADD_BUSINESS_ROLE_AND_BIND,
  REQUEST_ADD_USER,
  REQUEST_BIND_MEMBER,
  REQUEST_DEL_MEMBER,
  REQUEST_EDIT_BUSINESS_ROLE,
  REQUEST_UNBIND_BUSINESS,
} from '@/store/actionTypes';
import {connectService} from '@/testing/testService';
import {createTestStore} from '@/testing/testStore';
import {createSession} from '../../../service/world/identity';
import {accessChangeEffects} from './accessChangeEffects';

const toast = jest.fn();
let service: ReturnType<typeof connectService>;

// The toast host and the service are set up again for each test, so the toasts counted in a test
// are its own. The session belongs to account 1002 of organisation 501, which
// `findUnrelatedOrganisation` has to leave out.
beforeEach(async () => {
  toast.mockClear();
  toastHostRef.current = {show: toast};
  service = connectService();
  await saveToken(createSession(service.worlds.CHINA, {accountId: 1002, organisationId: 501}));
});

const plantId = 9011;
/**
 * This is a function rather than a constant, so that each assertion searches the current data of
 * the service.
 */
const plant = () => service.worlds.CHINA.plants.find(({id}) => id === plantId)!;
const relationTo = (targetId: number) => service.worlds.CHINA.relations.find(({to}) => to.id === targetId);

/**
 * The e-mail address matters for the tests with lost responses: it is the keyword of the search
 * for a new user, and the accounts found are compared with it, ignoring case.
 */
const person = {name: 'Olaf', email: 'olaf@example.test', password: 'Cloudy-2025', roleId: 9, plantId};
const organisation = {
  typeId: 1,
  businessTypeId: 1,
  regionId: 81,
  timezone: 'Europe/Berlin',
  nameList: [{language: 'en', name: 'Berg Solar'}],
};
/**
 * Each call creates its own store. Tests that need two requests in the same store have to create
 * it themselves.
 */
const dispatchAndWait = (type: string, payload: object) =>
  createTestStore(accessChangeEffects).dispatchAndWait(type, payload, 'callback');

// The paths select the request whose response is lost: the one that creates the relation with its
// role, or the one that adds this relation to the plant. In both cases the ID in the result must
// be the one that the plant now contains.
test.each([
  ['the role', '/target-personal'],
  ['the access', '/addRelated'],
])(
  'gives a new user access to a plant although the response to the request for %s is lost',
  async (_, path) => {
    service.loseAnswerTo(path);
    const [isGranted, relationId] = await dispatchAndWait(REQUEST_ADD_USER, person);
    expect(isGranted).toBe(true);
    expect(plant().relationIds).toContain(relationId);
    expect(toast).not.toHaveBeenCalled();
  },
);

// A lost response leaves open whether the account is new or belonged to somebody else before. The
// result therefore contains the ID of the account for the user to decide, but `false` for the
// access. In the second row, `roleId: 10` replaces the 9 from `person`.
test.each([
  ['a new user', REQUEST_ADD_USER, '/acc/user', person],
  ['a new organisation', REQUEST_ADD_BUSINESS, '/entity-rel/org', {...person, roleId: 10, ...organisation}],
])(
  'finds the account of %s after a lost response, but does not give it access',
  async (_, type, path, order) => {
    // The IDs are copied, since comparing the array with itself would hide a change made in place.
    const before = [...plant().relationIds];
    service.loseAnswerTo(path);
    expect(await dispatchAndWait(type, order)).toEqual([false, expect.any(Number)]);
    expect(plant().relationIds).toEqual(before);
    expect(toast).not.toHaveBeenCalled();
  },
);

test('creating the same user twice at the same time creates only one account', async () => {
  const store = createTestStore(accessChangeEffects);
  // `map` dispatches both actions before the first response can arrive. If the second one were
  // sent separately, it could not return the same relation ID as a new account.
  const attempts = [1, 2].map(() => store.dispatchAndWait(REQUEST_ADD_USER, person, 'callback'));
  const [first, second] = await Promise.all(attempts);
  expect(first).toEqual([true, expect.any(Number)]);
  expect(second).toEqual(first);
});

/**
 * The organisation must not have a relation, so that the tests can tell a created relation from an
 * earlier one. The name is the keyword with which the check searches for the relation after a lost
 * response.
 */
const findUnrelatedOrganisation = () => {
  const {id, nameList} = service.worlds.CHINA.organisations.find(
    one => !relationTo(one.id) && one.id !== 501,
  )!;
  return {plantId, targetId: id, searchKeyword: nameList[0]!.name};
};

test('giving an organisation access succeeds at the second attempt if the first one got no response', async () => {
  const stranger = findUnrelatedOrganisation();
  // Losing only the first response would not be enough, because the check would then find the
  // relation and the attempt would succeed. The second loss hits this check.
  service.loseAnswerTo('/target-org', () => service.loseAnswers(1));
  expect(await dispatchAndWait(REQUEST_ADD_BUSINESS_ROLE_AND_BIND, {...stranger, roleId: 10})).toEqual([
    false,
    undefined,
  ]);
  const result = await dispatchAndWait(REQUEST_ADD_BUSINESS_ROLE_AND_BIND, {...stranger, roleId: 3});
  // The role differs from that of the first attempt, 10, which may have been saved. The relation
  // must end up with role 3, and the returned ID must belong to it.
  expect(relationTo(stranger.targetId)).toMatchObject({id: result[1], roleId: 3});
  expect(plant().relationIds).toContain(result[1]);
  // The only toast reports that the first attempt got no response.
  expect(toast).toHaveBeenCalledTimes(1);
});

test('gives an existing organisation access although the response to the request for its role is lost', async () => {
  const order = {...findUnrelatedOrganisation(), roleId: 10};
  const {targetId} = order;
  // Only one response is lost here, so the search can still find the relation with role 10 and
  // return its ID, which is needed to give access to the plant.
  service.loseAnswerTo('/target-org');
  const result = await dispatchAndWait(REQUEST_ADD_BUSINESS_ROLE_AND_BIND, order);
  expect(result).toEqual([true, relationTo(targetId)!.id]);
  expect(plant().relationIds).toContain(result[1]);
});

// Each row contains the fields that are added to `plantId` in the payload, and the path of the
// request that makes the change. The IDs in the payload and the path must agree, for example 703
// in both.
test.each([
  [
    'the change of a role',
    REQUEST_EDIT_BUSINESS_ROLE,
    {relationId: 703, roleId: 3},
    '/user-s/acc/entity-rel/target-org/703',
  ],
  [
    'the removal of an organisation',
    REQUEST_UNBIND_BUSINESS,
    {entityRelId: 703},
    '/maintain-s/station/9011/deleteRelated/business/703',
  ],
  [
    'the assignment of a member',
    REQUEST_BIND_MEMBER,
    {memberId: 1013},
    '/maintain-s/station/assignment/member',
  ],
  [
    'the removal of a member',
    REQUEST_DEL_MEMBER,
    {userId: 1012},
    '/maintain-s/station/9011/assignment/member/1012',
  ],
])(
  'reports %s as successful if only the response is lost, but as failed after an error',
  async (_, type, change, path) => {
    // An error response means failure without any doubt, so it is reported with a toast. As
    // nothing has changed yet, the same change can be sent again below.
    service.force({path, status: 500});
    expect(await dispatchAndWait(type, {plantId, ...change})).toEqual([false]);
    expect(toast).toHaveBeenCalledTimes(1);
    service.loseAnswerTo(path);
    expect(await dispatchAndWait(type, {plantId, ...change})).toEqual([true]);
    // The count is still 1, so the lost response has not caused a message of its own.
    expect(toast).toHaveBeenCalledTimes(1);
  },
);
