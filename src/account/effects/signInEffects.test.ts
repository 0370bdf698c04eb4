/*
 * Tests signing in and changing the view through the real effects: actions go to a test store, a
 * test service answers the requests, and the results are read from the store, the token storage,
 * the opened screens and the error callback. Before each test, the service, the screens and the
 * store are created again and the token is removed. `signIn` comes first in the tests of a view
 * change, because `switchTo` needs the token of a running session. Slow responses use real timers,
 * so the pauses in a test must fit the delays that it forces.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {REQUEST_MISSING_ACCOUNT} from '@/account/accountActions';
import {accountEffects} from '@/domain/parties/accountEffects';
import {Constant} from '@/foundation/config/constant';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {publishStore} from '@/foundation/holders/globalStore';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {i18nt} from '@/foundation/i18n/i18n';
import {
  getHasAgreeProtocolWhenNotLogin,
  saveHasAgreeProtocolWhenNotLogin,
} from '@/foundation/storage/consent';
import {getAccountType, queryLoginInfo} from '@/foundation/storage/loginInfo';
import {addToSearchHistory, loadSearchHistory} from '@/foundation/storage/searchHistory';
import {Storage} from '@/foundation/storage/storage';
import {clearToken, getAccessToken, getWholeToken, saveToken} from '@/foundation/storage/tokens';
import {
  REQUEST_LOGIN4_SWITCH,
  REQUEST_LOGIN4C_FLOW,
  UPDATE_MINE_INFO,
  UPDATE_OVERVIEW_DATA,
} from '@/store/actionTypes';
import {connectService, watchScreens} from '@/testing/testService';
import {createTestStore} from '@/testing/testStore';
import {accountSetupEffects} from './accountSetupEffects';
import {signInEffects} from './signInEffects';

const show = jest.fn();
/**
 * The replacement lets a test count the calls. It stays in place for the whole run, because
 * `clearAllMocks` forgets calls but keeps implementations.
 */
const dismissLoading = jest.spyOn(LoadingManager, 'dismissLoading').mockImplementation(() => undefined);
let service: ReturnType<typeof connectService>;
let store: ReturnType<typeof createTestStore>;
let screens: ReturnType<typeof watchScreens>;

beforeEach(async () => {
  jest.clearAllMocks();
  toastHostRef.current = {show};
  await clearToken();
  service = connectService();
  screens = watchScreens('Root', 'LoginPage');
  // `signInEffects` has no handler for `REQUEST_MISSING_ACCOUNT`, which some tests dispatch, so
  // the other two maps are registered as well.
  store = createTestStore(signInEffects, accountSetupEffects, accountEffects);
  publishStore(store);
});

/**
 * `getWholeToken` returns this token as `Bearer other`, the type and the access token joined by a
 * space.
 */
const otherToken = {token_type: 'Bearer', access_token: 'other'};
const getTopScreen = () => screens().at(-1)!;

/** Resolves when another screen opens, or when signing in has failed. */
async function signIn(username: string, password = 'Sunny-2024') {
  const errorCallback = jest.fn();
  const request = {loginType: 'email', username: `${username}@vantrelo.test`, password, phonePrefix: '86'};
  store.dispatch({type: REQUEST_LOGIN4C_FLOW, payload: {...request, errorCallback}});
  // A call with `false` is the final one, and 401 means that the session has ended. Status 412
  // does not count, because a call with `false` still follows it: for `[412, …]`, `[false, …]` the
  // loop goes on until the second call.
  const hasFailed = () => [false, 401].includes(errorCallback.mock.lastCall?.[0]);
  // The loop ends at once if the top screen is not `LoginPage`. A test that signs in a second time
  // must therefore call `watchScreens` again first, or `signIn` returns before anything has
  // happened.
  while (getTopScreen().name === 'LoginPage' && !hasFailed()) {
    await new Promise(resolve => setTimeout(resolve, 5));
  }
  return errorCallback;
}

/** Changes the view. Resolves to the event that is emitted after the response, successful or not. */
const switchTo = (payload: object) =>
  new Promise(resolve => {
    // The action and the event share one name. The listener is added before the dispatch, so that
    // the event cannot be missed.
    appEventEmitter.once(REQUEST_LOGIN4_SWITCH, resolve);
    store.dispatch({type: REQUEST_LOGIN4_SWITCH, payload});
  });

test.each([
  ['the personal view for a user without an organisation', 'owner', 'HomeCard', 'C'],
  ['the organisation view for a user with one organisation', 'installer', 'HomeCard', 'B'],
  ['the selection page for a user with several organisations', 'group', 'LoginChooseBusinessPage', 'C'],
])('signing in opens %s', async (_, username, screen, key) => {
  expect(await signIn(username)).not.toHaveBeenCalled();

  // The home screen replaces the sign-in page, whereas the selection page opens on top of it.
  expect(screens().map(({name}) => name)).toEqual(
    screen === 'HomeCard' ? ['Root', screen] : ['Root', 'LoginPage', screen],
  );
  const {mine, permissionInfo} = store.getState();
  // The view must be the same in the store and in the storage. On the selection page it is still
  // `C`, because signing in saves the personal view before it looks at the organisations.
  expect([permissionInfo.accountType.key, (await getAccountType()).key]).toEqual([key, key]);
  expect(permissionInfo.codeList.length > 0).toBe(key === 'B');
  expect(Boolean(mine.organization.id)).toBe(key === 'B');
  expect(mine.orgList).toHaveLength({owner: 0, installer: 1, group: 3}[username]!);
  expect(show).not.toHaveBeenCalled();
});

test('opening another view removes the data of the previous one', async () => {
  await signIn('group');
  const [, selected] = store.getState().mine.orgList;
  // The overview data and the search entry exist only to be removed by the change of the view
  // below.
  store.dispatch({type: UPDATE_OVERVIEW_DATA, payload: {plantStatusBriefing: {total: 7}}});
  await addToSearchHistory(Storage.USER_LIST_SEARCH_HISTORY, 'Marsh');
  const access_token = (await getAccessToken())!;
  expect(getTopScreen().params).toMatchObject({access_token, account: 'group@vantrelo.test'});

  // Without `isChange`, the change counts as part of signing in, so the new token is set in memory
  // and `EVENT/ACCOUNT_CHANGED` is not emitted.
  expect(await switchTo({org_id: selected!.org.id, org: selected, access_token})).toEqual({status: true});
  expect(store.getState().mine.organization.id).toBe(selected!.org.id);
  expect(store.getState().home.plantStatusBriefing).toBeUndefined();
  expect(await loadSearchHistory(Storage.USER_LIST_SEARCH_HISTORY)).toEqual([]);
  expect(store.getState().permissionInfo.codeList).not.toEqual([]);
  expect(store.getState().authModule.accessToken).toBe(await getWholeToken());

  const changed = jest.fn();
  appEventEmitter.once('EVENT/ACCOUNT_CHANGED', changed);
  // The access token is read again, because the first change has replaced it. With `isChange`, the
  // event for the open home screen is emitted too.
  await switchTo({org_id: 0, access_token: await getAccessToken(), isChange: true});
  expect(changed).toHaveBeenCalledWith({status: true, key: 'C'});
  expect(store.getState().permissionInfo).toMatchObject({codeList: [], isBusiness: false});
});

test.each([
  [
    'shows an error and ends the session if a signed-in user cannot change the view',
    true,
    ['Root', 'LoginPage'],
  ],
  [
    'shows an error and keeps the personal view if the organisation selected at sign-in cannot be opened',
    false,
    ['Root', 'HomeCard'],
  ],
])('%s', async (_, isChange, expected) => {
  await signIn('owner');
  const token = await getWholeToken();
  const request = {org_id: 999, access_token: await getAccessToken(), isChange};
  // Forced after signing in, so that the error hits the exchange of the token and not the sign-in.
  service.force({method: 'POST', path: '/oauth2-s/oauth/token', status: 500});

  expect(await switchTo(request)).toEqual({status: false});
  expect(show.mock.calls.map(([{text}]) => text)).toEqual([i18nt('servicesutils_5')]);
  // `requestLogin4Switch` emits its event after it has returned to the sign-in page, so the token
  // and the screens can be checked without a pause.
  expect(await getWholeToken()).toBe(isChange ? null : token);
  expect(screens().map(({name}) => name)).toEqual(expected);
});

describe('a change of the view with a slow response', () => {
  // Resolves as soon as the action is dispatched, not when the response arrives. The response
  // takes 100 ms: a pause of 20 ms ends while the request is running, and a further 150 ms ends
  // after it.
  const changeViewSlowly = (status?: number) => {
    service.force({method: 'POST', path: '/oauth2-s/oauth/token', status, delay: 100});
    return getAccessToken().then(access_token =>
      store.dispatch({type: REQUEST_LOGIN4_SWITCH, payload: {org_id: 0, access_token, isChange: true}}),
    );
  };
  const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time));
  const isChangingView = () => store.getState().common.isChangingView;

  test.each([
    ['the user has signed out', undefined, clearToken, null],
    ['another user has signed in', undefined, () => saveToken(otherToken), 'Bearer other'],
    [
      'another user has signed in and the response is an error',
      500,
      () => saveToken(otherToken),
      'Bearer other',
    ],
  ])('is ignored if %s', async (_, status, changeSession, token) => {
    await signIn('installer');
    await changeViewSlowly(status);
    await wait(20);
    // Proves that the request is still running when the session changes. Otherwise the test would
    // not cover a late response.
    expect(isChangingView()).toBe(true);
    await changeSession();
    await wait(150);

    expect(await getWholeToken()).toBe(token);
    // The change asked for the personal view, so a value that is still true shows that the late
    // response was ignored.
    expect(store.getState().permissionInfo.isBusiness).toBe(true);
    expect(getTopScreen().name).toBe('HomeCard');
    // The overlay has to close even if the result of the change is ignored.
    expect(isChangingView()).toBe(false);
  });

  test('sends no further requests if the user has left the page for selecting an organisation', async () => {
    await signIn('group');
    // Catches errors that the abandoned change might report. The spy is restored at the end, so
    // that later tests print their errors again.
    const report = jest.spyOn(console, 'error').mockImplementation(() => undefined);
    service.force({method: 'POST', path: '/oauth2-s/oauth/token', status: 500, delay: 100});
    const access_token = await getAccessToken();
    store.dispatch({type: REQUEST_LOGIN4_SWITCH, payload: {org_id: 501, access_token}});
    await wait(20);
    await clearToken();
    await wait(150);
    // The one request comes from signing in. After a failed change without `isChange`,
    // `changeView` normally loads the account for the personal view, which must not happen once
    // the token is gone.
    expect(service.requests().filter(path => path.endsWith('/login-user'))).toHaveLength(1);
    expect(isChangingView()).toBe(false);
    expect(report).not.toHaveBeenCalled();
    report.mockRestore();
  });

  test('does not change the account of the next user who signs in', async () => {
    await signIn('group');
    // This change would succeed and open the personal view of `group`. Its response arrives after
    // 100 ms, when the session may already belong to `installer`.
    await changeViewSlowly();
    await wait(20);
    screens = watchScreens('Root', 'LoginPage');
    await signIn('installer');
    await wait(150);
    expect(store.getState().mine.userInfo.email).toBe('installer@vantrelo.test');
    expect(store.getState().permissionInfo.isBusiness).toBe(true);
  });
});

test('an account that cannot be loaded after a change of the view is marked as missing, and can be loaded later', async () => {
  await signIn('group');
  const [org] = store.getState().mine.orgList;
  // The exchange of the token still succeeds and only loading the account fails, so the session
  // stays open. Without `times`, the error applies to one request, and the later attempt gets a
  // normal response.
  service.force({path: '/user-s/acc/org/login-user', status: 500});
  await switchTo({org_id: org!.org.id, org, access_token: await getAccessToken(), isChange: true});
  expect(show).not.toHaveBeenCalled();
  expect(store.getState().mine.isMissing).toBe(true);
  expect(store.getState().permissionInfo.codeList).toEqual([]);

  // The result is a list with the return values of the handlers, here a single `true`.
  expect(await store.dispatchAndWait(REQUEST_MISSING_ACCOUNT)).toEqual([true]);
  expect(store.getState().mine.isMissing).toBe(false);
  expect(store.getState().permissionInfo.codeList).not.toEqual([]);
  expect(store.getState().mine.userInfo.email).toBe('group@vantrelo.test');
});

test('the account of a member without a role is not marked as missing', async () => {
  await signIn('installer');
  const orgUser = {...store.getState().mine.orgUser, roleId: -1};
  const {userInfo, organization} = store.getState().mine;
  // Sets the mark by hand, so that the request has something to remove.
  store.dispatch({type: UPDATE_MINE_INFO, payload: {isMissing: true}});
  // The response repeats the current account and changes only the role, so the missing role alone
  // can affect the result.
  service.force({path: '/user-s/acc/org/login-user', status: 200, body: {userInfo, orgUser, organization}});
  await store.dispatchAndWait(REQUEST_MISSING_ACCOUNT);
  expect(store.getState().mine.isMissing).toBe(false);
});

test('loads the missing data of the personal view if the selected organisation cannot be opened', async () => {
  await signIn('group');
  expect(store.getState().mine.preferenceInfo.id).toBe('');
  await switchTo({org_id: 999, access_token: await getAccessToken()});
  // `switchTo` resolves too early here: `changeView` starts loading the rest of the account after
  // the event has been emitted.
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(store.getState().mine.preferenceInfo.id).not.toBe('');
});

test('signing in opens the home screen before slow preferences are loaded, without duplicate requests', async () => {
  service.force({path: '/user-s/acc/my/config', delay: 200});
  await signIn('installer');
  expect([getTopScreen().name, store.getState().mine.preferenceInfo.id]).toEqual(['HomeCard', '']);
  await new Promise(resolve => setTimeout(resolve, 250));
  const countRequests = (part: string) => service.requests().filter(path => path.includes(part)).length;
  // The user is loaded twice, first with the personal token and then with the token of the
  // organisation. The organisations and the preferences must be loaded once.
  expect([countRequests('/org/login-user'), countRequests('/org/my'), countRequests('/my/config')]).toEqual([
    2, 1, 1,
  ]);
});

test.each([
  [
    'opens the organisation view if the organisations are loaded at the second attempt',
    {status: 500},
    'HomeCard',
    'B',
  ],
  ['opens the personal view if both attempts fail', {status: 500, times: 2}, 'HomeCard', 'C'],
  ['returns to the sign-in page if the session ends', {status: 401}, 'LoginPage', undefined],
])('after an error while loading the organisations, %s', async (_, response, screen, view) => {
  // With one error the second attempt succeeds, and with `times: 2` both fail, which gives an
  // empty list and so the personal view. Status 401 ends the session without a second attempt.
  service.force({path: '/user-s/acc/org/my', ...response});
  const errorCallback = await signIn('installer');
  await new Promise(resolve => setTimeout(resolve, 20));
  expect(getTopScreen().name).toBe(screen);
  // If a view opens, there is no first call, so the value is undefined.
  expect(errorCallback.mock.calls[0]?.[0]).toBe(view ? undefined : 401);
  expect(Boolean(await getWholeToken())).toBe(view !== undefined);
  if (view) expect((await getAccountType()).key).toBe(view);
});

test('does not claim that a user has no organisation if the organisations cannot be loaded', async () => {
  const setting = jest.replaceProperty(
    Constant.ACCOUNT as {IS_MUST_NEED_LOGIN_B: boolean},
    'IS_MUST_NEED_LOGIN_B',
    true,
  );
  service.force({path: '/user-s/acc/org/my', status: 500, times: 2});
  const errorCallback = await signIn('installer');
  // Restored before the checks, so that a failing check does not leave the setting on for later
  // tests.
  setting.restore();
  // The second argument is an explicit `undefined`, because `reportSessionEndOnce` passes on both
  // arguments even if it was called with one.
  expect(errorCallback.mock.calls).toEqual([[false, undefined]]);
  expect(show).not.toHaveBeenCalledWith(i18nt('login_tips_4'));
  expect(await getWholeToken()).toBeNull();
});

test('signs in even if the stored consent is unreadable', async () => {
  await AsyncStorage.setItem(Storage.HAS_AGREE_PROTOCAL_WHEN_NOTLOGIN, '{broken');
  expect(await signIn('owner')).not.toHaveBeenCalled();
  await saveHasAgreeProtocolWhenNotLogin(false);
  expect(await getHasAgreeProtocolWhenNotLogin()).toBe(false);
});

test('signs in even if the list of organisations contains invalid entries', async () => {
  const org = {id: 501, name: 'Feld Solar', logo: '', type: 1, category: 1};
  // The first two entries have to be dropped. The remaining one counts as a single organisation,
  // so its view opens without the selection page.
  service.force({path: '/user-s/acc/org/my', status: 200, body: [{}, {org: null}, {org}]});
  expect(await signIn('installer')).not.toHaveBeenCalled();
  expect(store.getState().permissionInfo.isBusiness).toBe(true);
});

test('shows one error for a wrong password, and stores no token', async () => {
  const errorCallback = await signIn('owner', 'Rainy-2024');
  expect(errorCallback.mock.calls).toEqual([[false, {code: 'AUTH_INVALID_USERNAME_OR_PASSWORD'}]]);
  expect(show).toHaveBeenCalledTimes(1);
  // Matches the single `dismissLoading` in the `finally` block of `requestLogin4CFlow`, which also
  // runs when signing in ends early.
  expect(dismissLoading).toHaveBeenCalledTimes(1);
  expect(await getWholeToken()).toBeNull();
});

test('lets the sign-in page show the error if the account is in the other data centre', async () => {
  service.worlds.CHINA.accounts = [];
  const code = 'AUTH_USER_ALREADY_MIGRATED';
  // The error handler makes the first call, with the status and the code, so that the page can
  // show the message. The second call ends the sign-in with the body of the response.
  expect((await signIn('owner')).mock.calls).toEqual([
    [412, {code}],
    [false, {code}],
  ]);
  expect(show).not.toHaveBeenCalled();
});

test('signing in sends an earlier consent to the service, and the next sign-in repeats this after an error', async () => {
  const account = service.worlds.CHINA.accounts.find(({username}) => username === 'group')!;
  account.hasReadPrivacyPolicy = false;
  await saveHasAgreeProtocolWhenNotLogin(true);
  service.force({path: '/user-s/acc/user/privacy-policy-read-status/yes', status: 400});

  await signIn('group');
  // The stored consent is reset only after the service has accepted it, so it is still there for
  // the next sign-in.
  expect(await getHasAgreeProtocolWhenNotLogin()).toBe(true);

  screens = watchScreens('Root', 'LoginPage');
  await signIn('group');
  expect(await getHasAgreeProtocolWhenNotLogin()).toBe(false);
  expect(account.hasReadPrivacyPolicy).toBe(true);
  expect(store.getState().common.canShowPrivacyPolicy).toBe(false);
});

test('stores the login data only if signing in succeeds', async () => {
  await signIn('owner');
  const remembered = {
    loginType: 'email',
    account: 'owner@vantrelo.test',
    password: 'Sunny-2024',
    phonePrefix: '86',
  };
  expect(await queryLoginInfo()).toEqual(remembered);
  screens = watchScreens('Root', 'LoginPage');
  // A wrong password ends the sign-in at its first request, long before `completeSignIn` receives
  // the login data, so the data of `owner` must remain.
  await signIn('installer', 'wrong');
  expect(await queryLoginInfo()).toEqual(remembered);
});
