/*
 * Runs the handlers of `accessEffects` in a store against prepared answers, and checks what the
 * callback receives, which requests go out and which events reach the pages. `serve` maps parts of
 * addresses to answers and returns the requests made, so the tests read that list only after `ask`
 * or `settle`. The listener `tellPages` and the saved token are shared, so both are set back
 * before each test.
 */
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {saveToken} from '@/foundation/storage/tokens';
import {sha256Hex} from '@/foundation/text/digest';
import {
  EVENT_UPDATE_PLANT_AUTH,
  EVENT_UPDATE_PLANT_LIST,
  REQUEST_ADD_BUSINESS_ROLE_AND_BIND,
  REQUEST_ADD_USER,
  REQUEST_ADD_USER_ROLE_AND_BIND,
  REQUEST_DEL_MEMBER,
  REQUEST_UNBIND_USER,
  UPDATE_MINE_INFO,
} from '@/store/actionTypes';
import {serve, settle, startStore} from '@/testing/testStore';
import {accessEffects} from './accessEffects';

// Without a mocked return value, the spies would still call the real loading indicator.
jest.spyOn(LoadingManager, 'showLoading').mockReturnValue();
jest.spyOn(LoadingManager, 'dismissLoading').mockReturnValue();

const tellPages = jest.fn();
// Added once for all tests, so its count would carry over from one test to the next without
// `mockClear`.
appEventEmitter.addListener(EVENT_UPDATE_PLANT_AUTH, tellPages);
beforeEach(async () => {
  tellPages.mockClear();
  await saveToken({access_token: 'this', token_type: 'bearer'});
});

/** The last segments say which step it was. */
const stepsOf = (requests: ReturnType<typeof serve>) =>
  requests.map(({address, options}) => [
    address.replace(/^.*-s\//, ''),
    JSON.parse(String(options.body)) as unknown,
  ]);

/**
 * The spaces in the password matter: the first test expects the hash of exactly this text, so
 * trimming it anywhere would fail. With an empty phone, the e-mail address becomes the search
 * keyword.
 */
const person = {name: 'Ada', email: 'ada@vantrelo.test', countryCode: '', phone: '', password: ' Sunny 1 '};
const newUser = {...person, roleId: 9, plantId: 7};

test('a new user gets an account, a relation with the role, and the plant', async () => {
  // The IDs are served as text, but must come out as the numbers 31 and 41, because `addUser` goes
  // on only if the new ID is a number.
  const requests = serve({'/acc/user': '31', '/target-personal': '41', '/addRelated/user': {}});
  expect(await startStore(accessEffects).ask(REQUEST_ADD_USER, newUser, 'callback')).toEqual([true, 41]);
  expect(stepsOf(requests)).toEqual([
    [
      'acc/user',
      expect.objectContaining({
        credential: sha256Hex(' Sunny 1 '),
        userInfo: expect.objectContaining({name: 'Ada', email: 'ada@vantrelo.test'}),
      }),
    ],
    ['acc/entity-rel/target-personal', {roleId: 9, targetEntityId: 31}],
    ['station/addRelated/user', {stationIdList: [7], entityRelIdList: [41]}],
  ]);
  // Three requests, but one event: only the last step, `giveAccess`, notifies the pages.
  expect(tellPages).toHaveBeenCalledTimes(1);
});

const granted = {'/addRelated': {}};

// Each row has a title, the action, its payload, the answers, the callback's arguments and the
// number of requests. For example, relation 41 has role 3 but 9 is wanted, so a role change
// precedes the grant: two requests. Relation 42 already has role 10, so one is enough.
test.each([
  ['no account can be made', REQUEST_ADD_USER, newUser, {'/acc/user': 400}, [false, undefined], 2],
  [
    'the address has an account already, which a search finds',
    REQUEST_ADD_USER,
    newUser,
    {'/acc/users?': {data: [{userInfo: {id: 31, email: 'Ada@vantrelo.test'}}], total: 1}, '/acc/user': 412},
    [false, 31],
    2,
  ],
  [
    'the address is of somebody who sees the plant already',
    REQUEST_ADD_USER,
    newUser,
    {
      '/acc/users?': {data: [{userInfo: {id: 31, email: person.email}, entityRel: {id: 41}}], total: 1},
      '/7/queryRelated/users': {data: [{entityRel: {id: 41}}]},
      '/acc/user': 412,
    },
    [false, undefined],
    3,
  ],
  [
    'no answer comes, and none to the question for the account',
    REQUEST_ADD_USER,
    {...newUser, name: 'Nobody'},
    {},
    [false, undefined],
    2,
  ],
  [
    'the new account cannot be related, and exists all the same',
    REQUEST_ADD_USER,
    newUser,
    {'/acc/user': '31', '/target-personal': 412},
    [false, 31],
    2,
  ],
  [
    'a related user gets another role first, and the service confirms that with nothing',
    REQUEST_ADD_USER_ROLE_AND_BIND,
    {plantId: 7, targetId: 31, roleId: 9, relation: {id: 41, roleId: 3}},
    {'/target-personal/41?roleId=9': {}, ...granted},
    [true, 41],
    2,
  ],
  [
    'an organisation is related, but does not get the plant',
    REQUEST_ADD_BUSINESS_ROLE_AND_BIND,
    {plantId: 7, targetId: 51, roleId: 10},
    {'/target-org': '42', '/addRelated/business': 412},
    [false, 42],
    2,
  ],
  [
    'the next try takes what the one before has left',
    REQUEST_ADD_BUSINESS_ROLE_AND_BIND,
    {plantId: 7, targetId: 51, roleId: 10, relation: {id: 42, roleId: 10}},
    granted,
    [true, 42],
    1,
  ],
  [
    'a grant cannot be taken back',
    REQUEST_UNBIND_USER,
    {plantId: 7, entityRelId: 41},
    {'/deleteRelated': 412},
    [false],
    1,
  ],
])('%s', async (_, type, payload, answers, expected, steps) => {
  const requests = serve(answers);
  // The number of arguments counts too: adding a user without an ID gives `[false, undefined]`,
  // while a single change passes only its status, `[false]`.
  expect(await startStore(accessEffects).ask(type, payload, 'callback')).toEqual(expected);
  expect(requests).toHaveLength(steps);
  // Pages that show who sees the plant load that anew.
  expect(tellPages).toHaveBeenCalledTimes('/addRelated' in answers ? 1 : 0);
});

// The signed-in user is 31. Removing 32 takes the ordinary path, while removing 31 also checks
// whether the plant can still be seen, which the answer for `/station/7?` decides.
test.each([
  ['a colleague from a plant is shown to have gone', 32, {}, [EVENT_UPDATE_PLANT_AUTH]],
  ['himself from a plant does not see it any more', 31, {}, [EVENT_UPDATE_PLANT_LIST]],
  ['himself from a plant that his role reaches keeps it', 31, {'/station/7?': {}}, [EVENT_UPDATE_PLANT_AUTH]],
])('who takes %s', async (_, userId, plant, expected) => {
  const told: string[] = [];
  for (const event of [EVENT_UPDATE_PLANT_AUTH, EVENT_UPDATE_PLANT_LIST]) {
    // Each case fills its own array, so listeners from earlier cases cannot add to it.
    appEventEmitter.addListener(event, () => told.push(event));
  }
  serve({...plant, [`/7/assignment/member/${userId}`]: {}});
  const {dispatch, ask} = startStore(accessEffects);
  // Must come before the request, because `deleteMember` reads the user's own ID from the store to
  // choose its path.
  dispatch({type: UPDATE_MINE_INFO, payload: {orgUser: {userId: 31}}});
  expect(await ask(REQUEST_DEL_MEMBER, {plantId: 7, userId}, 'callback')).toEqual([true]);
  expect(told).toEqual(expected);
});

test('after a sign-out nothing goes on in the name of the next account', async () => {
  const requests = serve({'/acc/user': '31', '/target-personal': '41', ...granted});
  // Kept before the replacement below, which would otherwise call itself endlessly.
  const {fetch} = globalThis;
  globalThis.fetch = async (...request) => {
    // The account changes while the first request is under way, so its answer arrives under
    // another token.
    await saveToken({access_token: 'next', token_type: 'bearer'});
    return fetch(...request);
  };
  const hear = jest.fn();
  // Dispatched without `ask`, since the callback is expected never to run.
  startStore(accessEffects).dispatch({type: REQUEST_ADD_USER, payload: {...newUser, callback: hear}});
  await settle();
  // All three steps have answers, so only the changed token can stop the handler after the first.
  expect(requests).toHaveLength(1);
  expect(hear).not.toHaveBeenCalled();
});
