/** Tests what happens if the service executes a request, but the response does not arrive. */
import {getUserInfo} from '@/domain/parties/services/accountService';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {queryLoginInfo, saveLoginInfo} from '@/foundation/storage/loginInfo';
import {getWholeToken, saveToken} from '@/foundation/storage/tokens';
import {
  REQUEST_CHECK_PASSWORD,
  REQUEST_EDIT_USER_USERNAME,
  REQUEST_EDIT_USERNAME,
  REQUEST_LOGOUT,
  REQUEST_RESET_USER_PASSWORD,
  REQUEST_UPDATE_USER_PREFERENCE,
  REQUEST_USER_LOGOUT_ACCOUNT,
} from '@/store/actionTypes';
import {connectService, watchScreens} from '@/testing/testService';
import {createTestStore, waitForPromises} from '@/testing/testStore';
import {createSession} from '../../../service/world/identity';
import {profileEffects} from './profileEffects';

/**
 * Collects the text of each message shown. The tests compare the whole list, so a superfluous
 * message fails them just like a missing one.
 */
const toasts: string[] = [];
let service: ReturnType<typeof connectService>;
let world: (typeof service)['worlds']['CHINA'];
let store: ReturnType<typeof createTestStore>;
let screens: ReturnType<typeof watchScreens>;

/** The ID of a user without plants or organisations. */
const KARL = 1022;

// The session is created in the same world that the test service uses, so a test can end the
// sign-in later by clearing `world.sessions` while the token stays in storage.
beforeEach(async () => {
  service = connectService();
  world = service.worlds.CHINA;
  await saveToken(createSession(world, {accountId: KARL}));
  store = createTestStore(profileEffects);
  screens = watchScreens('Root', 'HomeCard');
  toasts.length = 0;
  toastHostRef.current = {show: ({text}) => void toasts.push(text)};
});

test.each([
  ['name', REQUEST_EDIT_USERNAME, '/acc/my/info', {userName: 'Karl Stone'}, {userInfo: {name: 'Karl Stone'}}],
  [
    'temperature unit',
    REQUEST_UPDATE_USER_PREFERENCE,
    '/acc/my/config',
    {tempUnit: 2},
    {tempUnit: {value: 'F'}},
  ],
])(
  'shows the new %s although the request that saved it got no response',
  async (_, type, path, change, shown) => {
    // The callback must still receive true, so the handler has to find the change by reloading:
    // the saved name or `tempUnit` 2 is compared with the one sent.
    service.loseAnswerTo(path);
    expect((await store.dispatchAndWait(type, change))[0]).toBe(true);
    expect(store.getState().mine).toMatchObject(shown);
    expect(toasts).toEqual([]);
  },
);

test('finds out whether a new username was saved if the response is lost', async () => {
  await saveLoginInfo({loginType: 'userName', account: 'karl', password: '', phonePrefix: ''});
  const rename = (username: string) => store.dispatchAndWait(REQUEST_EDIT_USER_USERNAME, {username});
  service.loseAnswerTo('/acc/my/username');
  // A lost response alone proves nothing: the same loss ends as false for 'owner' and as true for
  // 'karl-stone'.
  expect(await rename('owner')).toEqual([false]);
  service.loseAnswerTo('/acc/my/username');
  expect(await rename('karl-stone')).toEqual([true]);
  // The stored account changes from 'karl' to 'karl-stone' because `storeUserChange` also updates
  // the remembered login, which happens only after a success.
  expect(await queryLoginInfo()).toMatchObject({account: 'karl-stone'});
});

// Both rows end in success by different branches of the check in `sendPassword`. With a valid
// session, the new password is found correct and differs from the old one. With an ended session,
// the end itself counts as success, because no second attempt is pending.
test.each([
  ['is still valid', () => {}],
  ['has ended', () => world.sessions.clear()],
])(
  'opens the sign-in page after a password change without a response if the session %s',
  async (_, meanwhile) => {
    service.loseAnswerTo('/acc/my/password/', meanwhile);
    const change = {oldPassword: 'Sunny-2024', newPassword: 'Cloudy-2025'};
    expect(await store.dispatchAndWait(REQUEST_RESET_USER_PASSWORD, change)).toEqual([true]);
    expect(screens().at(-1)!.name).toBe('LoginPage');
    expect(toasts).toEqual(['Please log in with a new password']);
  },
);

test.each([
  [
    'changing the password',
    REQUEST_RESET_USER_PASSWORD,
    {oldPassword: 'Sunny-2024', newPassword: 'Cloudy-2025'},
  ],
  ['deleting the account', REQUEST_USER_LOGOUT_ACCOUNT, {userId: KARL, errorHandler: () => false}],
])(
  'reports the second attempt at %s as failed if the session has ended after the first one',
  async (_, type, params) => {
    // The first attempt never reaches the service, so neither the password nor the account
    // changes. Its outcome is still unknown to the handler, as after a lost response.
    const {fetch} = globalThis;
    globalThis.fetch = () => Promise.reject(new TypeError('Network request failed'));
    expect(await store.dispatchAndWait(type, params)).toEqual([false]);
    globalThis.fetch = fetch;
    // Now the session ends for a reason unrelated to the order. Before a second attempt, an ended
    // session must not count as success, so the check in `sendPassword` returns `!next`, which is
    // false.
    world.sessions.clear();
    toasts.length = 0;
    expect(await store.dispatchAndWait(type, params)).toEqual([false]);
    await waitForPromises();
    expect([screens().at(-1)!.name, toasts]).toEqual(['LoginPage', ['Please log in again']]);
  },
);

// Without a response, nobody knows which password is valid, so the stored one has to go. A refusal
// leaves the old one valid: `endingOrder` treats a status below 500, such as 412, as a refusal.
test.each<[string, () => void, string]>([
  ['deletes the stored password if a password change gets no response', () => service.loseAnswers(99), ''],
  [
    'keeps the stored password if a password change is refused',
    () => service.force({path: '/user-s/acc/my/password/*', status: 412, body: {}}),
    'Sunny-2024',
  ],
])('%s', async (_, prepare, storedPassword) => {
  await saveLoginInfo({loginType: 'userName', account: 'karl', password: 'Sunny-2024', phonePrefix: ''});
  // The rows hold functions because the table is built before `beforeEach` assigns `service`.
  prepare();
  const change = {oldPassword: 'Sunny-2024', newPassword: 'Cloudy-2025'};
  expect(await store.dispatchAndWait(REQUEST_RESET_USER_PASSWORD, change)).toEqual([false]);
  expect(await queryLoginInfo()).toMatchObject({account: 'karl', password: storedPassword});
  // One message is enough, however many requests lose their response.
  expect(toasts).toHaveLength(1);
});

test('opens the sign-in page at the next request if a failed sign-out has ended the session', async () => {
  service.force({path: '/oauth2-s/oauth/logout', status: 500, body: {}});
  expect((await store.dispatchAndWait(REQUEST_LOGOUT))[0]).toBe(false);
  // Plays a service that ended the session although it answered the sign-out with status 500.
  world.sessions.clear();
  toasts.length = 0;
  // An ordinary request, unrelated to the sign-out, must be the one that discovers the end.
  await getUserInfo();
  await waitForPromises();
  expect([screens().at(-1)!.name, toasts]).toEqual(['LoginPage', ['Please log in again']]);
});

test('a password change that fails late does not delete the stored password of the next user', async () => {
  const {fetch} = globalThis;
  // Filled in when `fetch` is called, so that the test decides when the request fails.
  let fail = () => {};
  globalThis.fetch = () =>
    new Promise((_, reject) => (fail = () => reject(new TypeError('Network request failed'))));
  void store.dispatchAndWait(REQUEST_RESET_USER_PASSWORD, {
    oldPassword: 'Sunny-2024',
    newPassword: 'Cloudy-2025',
  });
  // The handler must have called `fetch` before the original is restored. Otherwise `fail` would
  // still be the empty function and the request would go to the test service.
  await waitForPromises();
  globalThis.fetch = fetch;

  // The token now differs from the one with which the change was sent and is not null, which is
  // how `endingOrder` recognises a late failure. The stored password equals the old one of the
  // first user, so comparing passwords could not tell the two apart.
  await saveToken(createSession(world, {accountId: 1002}));
  await saveLoginInfo({loginType: 'userName', account: 'jonas', password: 'Sunny-2024', phonePrefix: ''});
  fail();
  await waitForPromises();
  expect(await queryLoginInfo()).toMatchObject({account: 'jonas', password: 'Sunny-2024'});
});

test('asks the user to sign in again if the session has ended before the password is checked', async () => {
  world.sessions.clear();
  store.dispatch({type: REQUEST_CHECK_PASSWORD, payload: {password: 'Sunny-2024'}});
  await waitForPromises();
  expect([screens().at(-1)!.name, toasts]).toEqual(['LoginPage', ['Please log in again']]);
});

test('reports a password change as failed after a server error, even if the new password is the old one', async () => {
  service.force({path: '/user-s/acc/my/password/*', status: 502, body: {}});
  // Checking the new password would succeed here even if nothing was changed, so equal passwords
  // prove nothing and the result stays false.
  const change = {oldPassword: 'Sunny-2024', newPassword: 'Sunny-2024'};
  expect(await store.dispatchAndWait(REQUEST_RESET_USER_PASSWORD, change)).toEqual([false]);
});

test('opens the sign-in page after a sign-out without a response', async () => {
  service.loseAnswerTo('/oauth/logout');
  expect((await store.dispatchAndWait(REQUEST_LOGOUT))[0]).toBe(true);
  expect([screens().at(-1)!.name, toasts]).toEqual(['LoginPage', []]);
});

test('confirms the deletion of the account although the request got no response', async () => {
  const {email} = world.accounts.find(({id}) => id === KARL)!;
  // The code is put straight into the world, for the address and with the digits that the request
  // below sends.
  world.codes.push({to: email, purpose: 'confirm_code', code: '123456', sentAt: Date.now()});
  const request = {userId: KARL, identifier: email, identityType: 2, captcha: '123456'};
  service.loseAnswerTo('/cancel/');
  expect(await store.dispatchAndWait(REQUEST_USER_LOGOUT_ACCOUNT, request)).toEqual([
    true,
    {cancelSuccess: true},
  ]);
  // Shows that the service really executed the deletion, so the reported success is not just an
  // assumption.
  expect(world.accounts.some(({id}) => id === KARL)).toBe(false);
  expect(screens().at(-1)!.name).toBe('SuccessPage');
  expect([await getWholeToken(), toasts]).toEqual([null, []]);
});
