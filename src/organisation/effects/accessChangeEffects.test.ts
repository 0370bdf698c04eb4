/*
 * Runs the effects that grant and remove access to a plant in a test store with mocked responses.
 * Each test dispatches an action, then checks what the callback receives, which requests were sent
 * and which events tell the lists to reload. The access listener and the saved token are shared by
 * the tests, so both are reset before each one.
 */
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {saveToken} from '@/foundation/storage/tokens';
import {sha256Hex} from '@/foundation/text/sha256Hex';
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
import {createTestStore, mockResponses, waitForPromises} from '@/testing/testStore';
import {accessChangeEffects} from './accessChangeEffects';

jest.spyOn(LoadingManager, 'showLoading').mockReturnValue();
jest.spyOn(LoadingManager, 'dismissLoading').mockReturnValue();

const onAccessChange = jest.fn();
// This listener stays registered for all tests, so its calls must be cleared before each one for
// the counts to be right.
appEventEmitter.addListener(EVENT_UPDATE_PLANT_AUTH, onAccessChange);
beforeEach(async () => {
  onAccessChange.mockClear();
  // The last test saves another token, so each test has to begin by saving its own.
  await saveToken({access_token: 'this', token_type: 'bearer'});
});

/** Returns the end of the address and the body of each request. */
const describeRequests = (requests: ReturnType<typeof mockResponses>) =>
  requests.map(({address, options}) => [
    address.replace(/^.*-s\//, ''),
    JSON.parse(String(options.body)) as unknown,
  ]);

/**
 * The spaces around the password are intended: the expected hash includes them, so trimming the
 * password would make the first test fail.
 */
const person = {name: 'Ada', email: 'ada@vantrelo.test', countryCode: '', phone: '', password: ' Sunny 1 '};
const newUser = {...person, roleId: 9, plantId: 7};

test('a new user gets an account first, then a role, and then access to the plant', async () => {
  // The ID in each response is needed by the next request: "31" becomes `targetEntityId` 31, and
  // "41" becomes `entityRelIdList` [41]. The texts have to be converted to numbers on the way.
  const requests = mockResponses({'/acc/user': '31', '/target-personal': '41', '/addRelated/user': {}});
  expect(
    await createTestStore(accessChangeEffects).dispatchAndWait(REQUEST_ADD_USER, newUser, 'callback'),
  ).toEqual([true, 41]);
  // Compares the whole list, so a missing, additional or reordered request fails the test.
  expect(describeRequests(requests)).toEqual([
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
  expect(onAccessChange).toHaveBeenCalledTimes(1);
});

/**
 * The key is also a marker: the check of the event below expects one event exactly if the
 * responses contain '/addRelated'. The longer key '/addRelated/business' of the refused case does
 * not count.
 */
const granted = {'/addRelated': {}};

// Each row ends with the responses, the expected callback arguments and the number of requests.
// The ID after the success flag shows how far the change got: 31 if only the account is known, 41
// or 42 once there is a role. If the e-mail address is in use, the account is found although its
// capital letters differ. A third request then finds out whether that user already has access.
test.each([
  [
    'giving a new user access fails if the account cannot be created',
    REQUEST_ADD_USER,
    newUser,
    {'/acc/user': 400},
    [false, undefined],
    2,
  ],
  [
    'giving a new user access fails, but returns the existing account, if the e-mail address is already in use',
    REQUEST_ADD_USER,
    newUser,
    {'/acc/users?': {data: [{userInfo: {id: 31, email: 'Ada@vantrelo.test'}}], total: 1}, '/acc/user': 412},
    [false, 31],
    2,
  ],
  [
    'giving a new user access fails if the e-mail address belongs to a user who already has access',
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
    'giving a new user access fails if neither the creation of the account nor the search for it gets a response',
    REQUEST_ADD_USER,
    {...newUser, name: 'Nobody'},
    {},
    [false, undefined],
    2,
  ],
  [
    'giving a new user access fails, but returns the new account, if the role cannot be saved',
    REQUEST_ADD_USER,
    newUser,
    {'/acc/user': '31', '/target-personal': 412},
    [false, 31],
    2,
  ],
  [
    'giving an existing user access first changes the role if the user has another one',
    REQUEST_ADD_USER_ROLE_AND_BIND,
    {plantId: 7, targetId: 31, roleId: 9, relation: {id: 41, roleId: 3}},
    {'/target-personal/41?roleId=9': {}, ...granted},
    [true, 41],
    2,
  ],
  [
    'giving an organisation access fails if the service saves its role, but refuses the access',
    REQUEST_ADD_BUSINESS_ROLE_AND_BIND,
    {plantId: 7, targetId: 51, roleId: 10},
    {'/target-org': '42', '/addRelated/business': 412},
    [false, 42],
    2,
  ],
  [
    'giving an organisation access sends no request for its role if it already has the selected one',
    REQUEST_ADD_BUSINESS_ROLE_AND_BIND,
    {plantId: 7, targetId: 51, roleId: 10, relation: {id: 42, roleId: 10}},
    granted,
    [true, 42],
    1,
  ],
  [
    'removing the access of a user fails if the service refuses the request',
    REQUEST_UNBIND_USER,
    {plantId: 7, entityRelId: 41},
    {'/deleteRelated': 412},
    [false],
    1,
  ],
])('changes who has access to a plant: %s', async (_, type, payload, answers, expected, steps) => {
  const requests = mockResponses(answers);
  expect(await createTestStore(accessChangeEffects).dispatchAndWait(type, payload, 'callback')).toEqual(
    expected,
  );
  // The count reveals skipped steps: an organisation that already has role 10 needs one request,
  // while a user whose role changes from 3 to 9 needs two.
  expect(requests).toHaveLength(steps);
  // The event reloads the lists of users with access, so it is sent only after a successful change.
  expect(onAccessChange).toHaveBeenCalledTimes('/addRelated' in answers ? 1 : 0);
});

// The number in each row is the member to remove, and the object after it holds additional
// responses. Only the last row has a response for plant 7 itself, which means that the plant can
// still be seen.
test.each([
  ['the list of members if the user removes another member', 32, {}, [EVENT_UPDATE_PLANT_AUTH]],
  ['the plant list if users remove themselves', 31, {}, [EVENT_UPDATE_PLANT_LIST]],
  [
    'the list of members if users remove themselves, but can still see the plant',
    31,
    {'/station/7?': {}},
    [EVENT_UPDATE_PLANT_AUTH],
  ],
])('removing a member from a plant reloads %s', async (_, userId, plant, expected) => {
  // Both events are recorded in one list, so the comparison also proves that the other event was
  // not sent.
  const events: string[] = [];
  for (const event of [EVENT_UPDATE_PLANT_AUTH, EVENT_UPDATE_PLANT_LIST]) {
    appEventEmitter.addListener(event, () => events.push(event));
  }
  mockResponses({...plant, [`/7/assignment/member/${userId}`]: {}});
  const {dispatch, dispatchAndWait} = createTestStore(accessChangeEffects);
  // Makes 31 the signed-in user. Removing 31 is therefore leaving the plant, and removing 32 is
  // not.
  dispatch({type: UPDATE_MINE_INFO, payload: {orgUser: {userId: 31}}});
  expect(await dispatchAndWait(REQUEST_DEL_MEMBER, {plantId: 7, userId}, 'callback')).toEqual([true]);
  expect(events).toEqual(expected);
});

test('stops giving a new user access if another account signs in after the first request', async () => {
  // There are responses for all three steps, so a single request shows that the effect stopped by
  // itself.
  const requests = mockResponses({'/acc/user': '31', '/target-personal': '41', ...granted});
  // Keeps the current `fetch`, because the replacement below still has to pass the requests on to
  // it.
  const {fetch} = globalThis;
  globalThis.fetch = async (...request) => {
    // The token changes while the request is under way, so the other account is already signed in
    // when the response arrives.
    await saveToken({access_token: 'next', token_type: 'bearer'});
    return fetch(...request);
  };
  const callback = jest.fn();
  // No callback is expected here, so the test dispatches without waiting for one and lets the
  // pending promises run instead.
  createTestStore(accessChangeEffects).dispatch({type: REQUEST_ADD_USER, payload: {...newUser, callback}});
  await waitForPromises();
  expect(requests).toHaveLength(1);
  expect(callback).not.toHaveBeenCalled();
});
