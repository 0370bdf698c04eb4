/** Plants are opened to others and closed again, and an answer of the service gets lost on the way. */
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
import {startStore} from '@/testing/testStore';
import {openSession} from '../../../service/world/identity';
import {accessEffects} from './accessEffects';

const toast = jest.fn();
let service: ReturnType<typeof connectService>;

beforeEach(async () => {
  toast.mockClear();
  toastHostRef.current = {show: toast};
  service = connectService();
  await saveToken(openSession(service.worlds.CHINA, {accountId: 1002, organisationId: 501}));
});

const plantId = 9011;
/**
 * Looks the plant up again at every call, so an assertion after a request reads the current record
 * of the service.
 */
const plant = () => service.worlds.CHINA.plants.find(({id}) => id === plantId)!;
/**
 * Returns undefined as long as there is no relation to the target. `findStranger` relies on this
 * to pick an organisation without one.
 */
const relationTo = (targetId: number) => service.worlds.CHINA.relations.find(({to}) => to.id === targetId);

const person = {name: 'Olaf', email: 'olaf@example.test', password: 'Cloudy-2025', roleId: 9, plantId};
const organisation = {
  typeId: 1,
  businessTypeId: 1,
  regionId: 81,
  timezone: 'Europe/Berlin',
  nameList: [{language: 'en', name: 'Berg Solar'}],
};
/**
 * Starts a new store for each call. Two calls in one test therefore share the service, but no
 * store state, and the second one has to learn from the service what the first one did.
 */
const ask = (type: string, payload: object) => startStore(accessEffects).ask(type, payload, 'callback');

// Each path belongs to one step after the creation of the account. A lost relation is found again
// by a search that compares the target and role, a lost grant by reading the relations of the
// plant. No error may be shown, because both checks find the change.
test.each([
  ['the relation', '/target-personal'],
  ['the plant', '/addRelated'],
])('a new user gets %s all the same', async (_, path) => {
  service.loseAnswerTo(path);
  const [isGranted, relationId] = await ask(REQUEST_ADD_USER, person);
  expect(isGranted).toBe(true);
  expect(plant().relationIds).toContain(relationId);
  expect(toast).not.toHaveBeenCalled();
});

// The organisation is searched for by its first name, "Berg Solar", but recognised by the e-mail
// address that it takes over from `person`. The number in the result is the ID of the account that
// was found.
test.each([
  ['user', REQUEST_ADD_USER, '/acc/user', person],
  ['organisation', REQUEST_ADD_BUSINESS, '/entity-rel/org', {...person, roleId: 10, ...organisation}],
])(
  'an account for a new %s that may be of somebody else gets no plant, but is told',
  async (_, type, path, order) => {
    // A copy is needed here, because the service may change the array of the plant in place.
    const before = [...plant().relationIds];
    service.loseAnswerTo(path);
    expect(await ask(type, order)).toEqual([false, expect.any(Number)]);
    expect(plant().relationIds).toEqual(before);
    expect(toast).not.toHaveBeenCalled();
  },
);

test('who goes back and does it anew before the answer is there hears what comes of the first', async () => {
  const store = startStore(accessEffects);
  // Both requests go to the same store before either is awaited, so the second one starts while
  // the first is still running. Equal results, including the relation ID, show that the second did
  // not create another relation.
  const attempts = [1, 2].map(() => store.ask(REQUEST_ADD_USER, person, 'callback'));
  const [first, second] = await Promise.all(attempts);
  expect(first).toEqual([true, expect.any(Number)]);
  expect(second).toEqual(first);
});

/**
 * Picks an organisation that has no relation yet and is not 501, the one of the session. Its first
 * name goes along, because a lost relation can only be found by a search.
 */
const findStranger = () => {
  const {id, nameList} = service.worlds.CHINA.organisations.find(
    one => !relationTo(one.id) && one.id !== 501,
  )!;
  return {plantId, targetId: id, knownAs: nameList[0]!.name};
};

test('the role counts that was chosen last', async () => {
  const stranger = findStranger();
  // The answer to the creation of the relation is lost, and then one more, so the check fails too.
  // The app cannot tell whether the relation exists, and reports a failure without an ID.
  service.loseAnswerTo('/target-org', () => service.loseAnswers(1));
  expect(await ask(REQUEST_ADD_BUSINESS_ROLE_AND_BIND, {...stranger, roleId: 10})).toEqual([
    false,
    undefined,
  ]);
  // The relation may already exist with role 10. The check accepts a relation only if its role
  // matches as well, so the old one must not pass for a success with role 3.
  const answer = await ask(REQUEST_ADD_BUSINESS_ROLE_AND_BIND, {...stranger, roleId: 3});
  expect(relationTo(stranger.targetId)).toMatchObject({id: answer[1], roleId: 3});
  expect(plant().relationIds).toContain(answer[1]);
  // That there was no answer.
  expect(toast).toHaveBeenCalledTimes(1);
});

test('an organisation that exists gets its relation and the plant', async () => {
  const order = {...findStranger(), roleId: 10};
  const {targetId} = order;
  service.loseAnswerTo('/target-org');
  const answer = await ask(REQUEST_ADD_BUSINESS_ROLE_AND_BIND, order);
  // The relation is read after the request, because `findStranger` returns an organisation that
  // has none before.
  expect(answer).toEqual([true, relationTo(targetId)!.id]);
  expect(plant().relationIds).toContain(answer[1]);
});

test.each([
  [
    'another role',
    REQUEST_EDIT_BUSINESS_ROLE,
    {relationId: 703, roleId: 3},
    '/user-s/acc/entity-rel/target-org/703',
  ],
  [
    'the end of a grant',
    REQUEST_UNBIND_BUSINESS,
    {entityRelId: 703},
    '/maintain-s/station/9011/deleteRelated/business/703',
  ],
  [
    'a colleague who gets the plant',
    REQUEST_BIND_MEMBER,
    {memberId: 1013},
    '/maintain-s/station/assignment/member',
  ],
  [
    'a colleague who loses the plant',
    REQUEST_DEL_MEMBER,
    {userId: 1012},
    '/maintain-s/station/9011/assignment/member/1012',
  ],
])('%s is a success as soon as the service has it', async (_, type, change, path) => {
  // The error comes first because it leaves the access unchanged, so the second request still has
  // something to change. An error is an answer, so it counts as a failure and is shown.
  service.force({path, status: 500});
  expect(await ask(type, {plantId, ...change})).toEqual([false]);
  expect(toast).toHaveBeenCalledTimes(1);
  // Now the change is made and only the answer is missing. The check reads the list of the plant:
  // relation 703 must have role 3 or be gone, member 1013 must be in it, and 1012 must not.
  service.loseAnswerTo(path);
  expect(await ask(type, {plantId, ...change})).toEqual([true]);
  expect(toast).toHaveBeenCalledTimes(1);
});
