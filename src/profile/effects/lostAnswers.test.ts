/** The service has done what it was asked for, and its answer gets lost on the way. */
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
import {settle, startStore} from '@/testing/testStore';
import {openSession} from '../../../service/world/identity';
import {profileEffects} from './profileEffects';

const toasts: string[] = [];
/**
 * `beforeEach` assigns these variables anew. The tables of `test.each` are evaluated before that,
 * so they may use `service` and `world` only inside functions.
 */
let service: ReturnType<typeof connectService>;
let world: (typeof service)['worlds']['CHINA'];
let store: ReturnType<typeof startStore>;
let screens: ReturnType<typeof watchScreens>;

/** He has neither plants nor an organisation. */
const KARL = 1022;

beforeEach(async () => {
  service = connectService();
  world = service.worlds.CHINA;
  await saveToken(openSession(world, {accountId: KARL}));
  store = startStore(profileEffects);
  screens = watchScreens('Root', 'HomeCard');
  // Empties the array in place, because the toast host below and the tests share this one array.
  toasts.length = 0;
  toastHostRef.current = {show: ({text}) => void toasts.push(text)};
});

// The last column is the part of the state that must show the change. The unit is sent as the
// number 2 but stored as an object with the value 'F'.
test.each([
  ['name', REQUEST_EDIT_USERNAME, '/acc/my/info', {userName: 'Karl Stone'}, {userInfo: {name: 'Karl Stone'}}],
  ['unit', REQUEST_UPDATE_USER_PREFERENCE, '/acc/my/config', {tempUnit: 2}, {tempUnit: {value: 'F'}}],
])('another %s shows', async (_, type, path, change, shown) => {
  service.loseAnswerTo(path);
  expect((await store.ask(type, change))[0]).toBe(true);
  expect(store.getState().mine).toMatchObject(shown);
  expect(toasts).toEqual([]);
});

// Both answers get lost, yet the results differ: 'owner' must fail and 'karl-stone' must succeed.
// A lost answer alone therefore decides nothing, and only the accepted name may reach the stored
// login.
test('the next sign-in is offered the new user name, and a refused one is no success', async () => {
  await saveLoginInfo({loginType: 'userName', account: 'karl', password: '', phonePrefix: ''});
  const rename = (username: string) => store.ask(REQUEST_EDIT_USER_USERNAME, {username});
  service.loseAnswerTo('/acc/my/username');
  expect(await rename('owner')).toEqual([false]);
  service.loseAnswerTo('/acc/my/username');
  expect(await rename('karl-stone')).toEqual([true]);
  expect(await queryLoginInfo()).toMatchObject({account: 'karl-stone'});
});

// Both cases must end alike, with success, the sign-in page and a single toast. An ended session
// must not add the message 'Please log in again'.
test.each([
  ['lasts', () => {}],
  ['has ended with the old password', () => world.sessions.clear()],
])('a new password leads to the sign-in page while the sign-in %s', async (_, meanwhile) => {
  service.loseAnswerTo('/acc/my/password/', meanwhile);
  const change = {oldPassword: 'Sunny-2024', newPassword: 'Cloudy-2025'};
  expect(await store.ask(REQUEST_RESET_USER_PASSWORD, change)).toEqual([true]);
  expect(screens().at(-1)!.name).toBe('LoginPage');
  expect(toasts).toEqual(['Please log in with a new password']);
});

// The first attempt fails before it reaches the service, and the session ends afterwards for
// another reason. The second attempt must not take the ended session for its own success.
// `cancelAccount` ensures this by looking at `next`.
test.each([
  ['a new password', REQUEST_RESET_USER_PASSWORD, {oldPassword: 'Sunny-2024', newPassword: 'Cloudy-2025'}],
  ['the end of the account', REQUEST_USER_LOGOUT_ACCOUNT, {userId: KARL, errorHandler: () => false}],
])('%s that never reached the service has not ended the sign-in', async (_, type, order) => {
  const {fetch} = globalThis;
  globalThis.fetch = () => Promise.reject(new TypeError('Network request failed'));
  expect(await store.ask(type, order)).toEqual([false]);
  // From here on requests reach the test service again, so the second attempt meets the cleared
  // sessions and not a network failure.
  globalThis.fetch = fetch;
  world.sessions.clear();
  toasts.length = 0;
  expect(await store.ask(type, order)).toEqual([false]);
  await settle();
  expect([screens().at(-1)!.name, toasts]).toEqual(['LoginPage', ['Please log in again']]);
});

// Without an answer it is unknown which password is valid, so none is offered. After a refusal the
// old one still applies and remains stored.
test.each<[string, () => void, string]>([
  ['gets no answer', () => service.loseAnswers(99), ''],
  [
    'is refused',
    () => service.force({path: '/user-s/acc/my/password/*', status: 412, body: {}}),
    'Sunny-2024',
  ],
])(
  'who orders a new password and %s finds this one on the sign-in page: "%s"',
  async (_, meanwhile, offered) => {
    await saveLoginInfo({loginType: 'userName', account: 'karl', password: 'Sunny-2024', phonePrefix: ''});
    meanwhile();
    const change = {oldPassword: 'Sunny-2024', newPassword: 'Cloudy-2025'};
    expect(await store.ask(REQUEST_RESET_USER_PASSWORD, change)).toEqual([false]);
    expect(await queryLoginInfo()).toMatchObject({account: 'karl', password: offered});
    expect(toasts).toHaveLength(1);
  },
);

// The failed sign-out leaves the app signed in. Clearing the sessions then plays the late
// sign-out, which the app can notice only when another request is turned down.
test('a sign-out that fails and is carried out later shows with the next request', async () => {
  service.force({path: '/oauth2-s/oauth/logout', status: 500, body: {}});
  expect((await store.ask(REQUEST_LOGOUT))[0]).toBe(false);
  world.sessions.clear();
  toasts.length = 0;
  await getUserInfo();
  await settle();
  expect([screens().at(-1)!.name, toasts]).toEqual(['LoginPage', ['Please log in again']]);
});

test('a new password that fails late takes nothing from whoever has signed in since', async () => {
  const {fetch} = globalThis;
  // Does nothing until `fetch` is called, which replaces it with a function that rejects the
  // pending request. The test thus chooses the moment of the failure.
  let fail = () => {};
  globalThis.fetch = () =>
    new Promise((_, reject) => (fail = () => reject(new TypeError('Network request failed'))));
  void store.ask(REQUEST_RESET_USER_PASSWORD, {oldPassword: 'Sunny-2024', newPassword: 'Cloudy-2025'});
  // Lets the request call the replaced `fetch` before the real one is put back. Otherwise `fail`
  // would still do nothing.
  await settle();
  globalThis.fetch = fetch;

  // Another account signs in while the request is pending. Its stored password must survive,
  // although a request without an answer otherwise empties the stored password.
  await saveToken(openSession(world, {accountId: 1002}));
  await saveLoginInfo({loginType: 'userName', account: 'jonas', password: 'Sunny-2024', phonePrefix: ''});
  fail();
  await settle();
  expect(await queryLoginInfo()).toMatchObject({account: 'jonas', password: 'Sunny-2024'});
});

test('who proves anew that he may cancel an account which is gone hears no wrong reason', async () => {
  world.sessions.clear();
  store.dispatch({type: REQUEST_CHECK_PASSWORD, payload: {password: 'Sunny-2024'}});
  await settle();
  expect([screens().at(-1)!.name, toasts]).toEqual(['LoginPage', ['Please log in again']]);
});

// The old password equals the new one, so the fact that the new one is valid proves no change. The
// order must count as failed.
test('a new password that is the old one is not taken for changed', async () => {
  service.force({path: '/user-s/acc/my/password/*', status: 502, body: {}});
  const change = {oldPassword: 'Sunny-2024', newPassword: 'Sunny-2024'};
  expect(await store.ask(REQUEST_RESET_USER_PASSWORD, change)).toEqual([false]);
});

// Unlike the sign-out that fails with status 500, this one has been carried out and only its
// answer is lost. It counts as success and shows no toast.
test('a sign-out leads to the sign-in page', async () => {
  service.loseAnswerTo('/oauth/logout');
  expect((await store.ask(REQUEST_LOGOUT))[0]).toBe(true);
  expect([screens().at(-1)!.name, toasts]).toEqual(['LoginPage', []]);
});

test('the end of the account is told as such', async () => {
  const {email} = world.accounts.find(({id}) => id === KARL)!;
  // The service needs a code that was sent to this address, so the test adds one that matches
  // `captcha` and `identifier` in the request.
  world.codes.push({to: email, purpose: 'confirm_code', code: '123456', sentAt: Date.now()});
  const request = {userId: KARL, identifier: email, identityType: 2, captcha: '123456'};
  service.loseAnswerTo('/cancel/');
  // The answer is lost, so `cancelSuccess` comes from the check in `cancelAccount`: the session
  // has ended and there was no further attempt.
  expect(await store.ask(REQUEST_USER_LOGOUT_ACCOUNT, request)).toEqual([true, {cancelSuccess: true}]);
  expect(world.accounts.some(({id}) => id === KARL)).toBe(false);
  expect(screens().at(-1)!.name).toBe('SuccessPage');
  // The token must be gone from the phone too, and the ended session must not cause a request to
  // sign in again.
  expect([await getWholeToken(), toasts]).toEqual([null, []]);
});
