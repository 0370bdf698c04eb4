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
import {startStore} from '@/testing/testStore';
import {initEffects} from './initEffects';
import {signInEffects} from './signInEffects';

const show = jest.fn();
const dismissLoading = jest.spyOn(LoadingManager, 'dismissLoading').mockImplementation(() => undefined);
let service: ReturnType<typeof connectService>;
let store: ReturnType<typeof startStore>;
let screens: ReturnType<typeof watchScreens>;

beforeEach(async () => {
  jest.clearAllMocks();
  toastHostRef.current = {show};
  await clearToken();
  service = connectService();
  screens = watchScreens('Root', 'LoginPage');
  store = startStore(signInEffects, initEffects, accountEffects);
  publishStore(store);
});

const other = {token_type: 'Bearer', access_token: 'other'};
const top = () => screens().at(-1)!;

/** Ends when another screen opens or the page hears of a failure. */
async function signIn(username: string, password = 'Sunny-2024') {
  const errorCallback = jest.fn();
  const request = {loginType: 'email', username: `${username}@vantrelo.test`, password, phonePrefix: '86'};
  store.dispatch({type: REQUEST_LOGIN4C_FLOW, payload: {...request, errorCallback}});
  const hasFailed = () => [false, 401].includes(errorCallback.mock.lastCall?.[0]);
  while (top().name === 'LoginPage' && !hasFailed()) {
    await new Promise(resolve => setTimeout(resolve, 5));
  }
  return errorCallback;
}

/** Ends with the event that every change of view that got an answer emits. */
const switchTo = (payload: object) =>
  new Promise(resolve => {
    appEventEmitter.once(REQUEST_LOGIN4_SWITCH, resolve);
    store.dispatch({type: REQUEST_LOGIN4_SWITCH, payload});
  });

test.each([
  ['without an organisation its own', 'owner', 'HomeCard', 'C'],
  ['with one organisation that organisation', 'installer', 'HomeCard', 'B'],
  ['with several the page that offers them', 'group', 'LoginChooseBusinessPage', 'C'],
])('an account enters %s', async (_, username, screen, key) => {
  expect(await signIn(username)).not.toHaveBeenCalled();

  expect(screens().map(({name}) => name)).toEqual(
    screen === 'HomeCard' ? ['Root', screen] : ['Root', 'LoginPage', screen],
  );
  const {mine, permissionInfo} = store.getState();
  expect([permissionInfo.accountType.key, (await getAccountType()).key]).toEqual([key, key]);
  expect(permissionInfo.codeList.length > 0).toBe(key === 'B');
  expect(Boolean(mine.organization.id)).toBe(key === 'B');
  expect(mine.orgList).toHaveLength({owner: 0, installer: 1, group: 3}[username]!);
  expect(show).not.toHaveBeenCalled();
});

test('an organisation chosen later, and the personal view after it, start without what was there before', async () => {
  await signIn('group');
  const [, chosen] = store.getState().mine.orgList;
  store.dispatch({type: UPDATE_OVERVIEW_DATA, payload: {plantStatusBriefing: {total: 7}}});
  await addToSearchHistory(Storage.USER_LIST_SEARCH_HISTORY, 'Marsh');
  const access_token = (await getAccessToken())!;
  expect(top().params).toMatchObject({access_token, account: 'group@vantrelo.test'});

  expect(await switchTo({org_id: chosen!.org.id, org: chosen, access_token})).toEqual({status: true});
  expect(store.getState().mine.organization.id).toBe(chosen!.org.id);
  expect(store.getState().home.plantStatusBriefing).toBeUndefined();
  expect(await loadSearchHistory(Storage.USER_LIST_SEARCH_HISTORY)).toEqual([]);
  expect(store.getState().permissionInfo.codeList).not.toEqual([]);
  expect(store.getState().authModule.accessToken).toBe(await getWholeToken());

  const changed = jest.fn();
  appEventEmitter.once('EVENT/ACCOUNT_CHANGED', changed);
  await switchTo({org_id: 0, access_token: await getAccessToken(), isChange: true});
  expect(changed).toHaveBeenCalledWith({status: true, key: 'C'});
  expect(store.getState().permissionInfo).toMatchObject({codeList: [], isBusiness: false});
});

test.each([
  ['a change of view that fails ends the sign-in, and says why', true, ['Root', 'LoginPage']],
  ['a first choice that fails leaves the personal view, and says why', false, ['Root', 'HomeCard']],
])('%s', async (_, isChange, expected) => {
  await signIn('owner');
  const token = await getWholeToken();
  const request = {org_id: 999, access_token: await getAccessToken(), isChange};
  service.force({method: 'POST', path: '/oauth2-s/oauth/token', status: 500});

  expect(await switchTo(request)).toEqual({status: false});
  expect(show.mock.calls.map(([{text}]) => text)).toEqual([i18nt('servicesutils_5')]);
  expect(await getWholeToken()).toBe(isChange ? null : token);
  expect(screens().map(({name}) => name)).toEqual(expected);
});

describe('a change of view that is answered late', () => {
  const late = (status?: number) => {
    service.force({method: 'POST', path: '/oauth2-s/oauth/token', status, delay: 100});
    return getAccessToken().then(access_token =>
      store.dispatch({type: REQUEST_LOGIN4_SWITCH, payload: {org_id: 0, access_token, isChange: true}}),
    );
  };
  const pass = (time: number) => new Promise(resolve => setTimeout(resolve, time));
  const isHeld = () => store.getState().common.isChangingView;

  test.each([
    ['a sign-out', undefined, clearToken, null],
    ['a sign-in of somebody else', undefined, () => saveToken(other), 'Bearer other'],
    ['a sign-in of somebody else, with a refusal', 500, () => saveToken(other), 'Bearer other'],
  ])('changes nothing after %s', async (_, status, moveOn, token) => {
    await signIn('installer');
    await late(status);
    await pass(20);
    expect(isHeld()).toBe(true);
    await moveOn();
    await pass(150);

    expect(await getWholeToken()).toBe(token);
    expect(store.getState().permissionInfo.isBusiness).toBe(true);
    expect(top().name).toBe('HomeCard');
    expect(isHeld()).toBe(false);
  });

  test('asks for nothing more after a sign-out from the page that offers the organisations', async () => {
    await signIn('group');
    const report = jest.spyOn(console, 'error').mockImplementation(() => undefined);
    service.force({method: 'POST', path: '/oauth2-s/oauth/token', status: 500, delay: 100});
    const access_token = await getAccessToken();
    store.dispatch({type: REQUEST_LOGIN4_SWITCH, payload: {org_id: 501, access_token}});
    await pass(20);
    await clearToken();
    await pass(150);
    expect(service.requests().filter(path => path.endsWith('/login-user'))).toHaveLength(1);
    expect(isHeld()).toBe(false);
    expect(report).not.toHaveBeenCalled();
    report.mockRestore();
  });

  test('does not come between the next sign-in and its home', async () => {
    await signIn('group');
    await late();
    await pass(20);
    screens = watchScreens('Root', 'LoginPage');
    await signIn('installer');
    await pass(150);
    expect(store.getState().mine.userInfo.email).toBe('installer@vantrelo.test');
    expect(store.getState().permissionInfo.isBusiness).toBe(true);
  });
});

test('a view whose account cannot be read says so, and is filled at the next try', async () => {
  await signIn('group');
  const [org] = store.getState().mine.orgList;
  service.force({path: '/user-s/acc/org/login-user', status: 500});
  await switchTo({org_id: org!.org.id, org, access_token: await getAccessToken(), isChange: true});
  expect(show).not.toHaveBeenCalled();
  expect(store.getState().mine.isMissing).toBe(true);
  expect(store.getState().permissionInfo.codeList).toEqual([]);

  expect(await store.ask(REQUEST_MISSING_ACCOUNT)).toEqual([true]);
  expect(store.getState().mine.isMissing).toBe(false);
  expect(store.getState().permissionInfo.codeList).not.toEqual([]);
  expect(store.getState().mine.userInfo.email).toBe('group@vantrelo.test');
});

test('a member without a role learns that there is nothing more to load', async () => {
  await signIn('installer');
  const orgUser = {...store.getState().mine.orgUser, roleId: -1};
  const {userInfo, organization} = store.getState().mine;
  store.dispatch({type: UPDATE_MINE_INFO, payload: {isMissing: true}});
  service.force({path: '/user-s/acc/org/login-user', status: 200, body: {userInfo, orgUser, organization}});
  await store.ask(REQUEST_MISSING_ACCOUNT);
  expect(store.getState().mine.isMissing).toBe(false);
});

test('the personal view that a refused choice leaves is filled', async () => {
  await signIn('group');
  expect(store.getState().mine.preferenceInfo.id).toBe('');
  await switchTo({org_id: 999, access_token: await getAccessToken()});
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(store.getState().mine.preferenceInfo.id).not.toBe('');
});

test('a member gets in although his preferences take long, and each question is asked once', async () => {
  service.force({path: '/user-s/acc/my/config', delay: 200});
  await signIn('installer');
  expect([top().name, store.getState().mine.preferenceInfo.id]).toEqual(['HomeCard', '']);
  await new Promise(resolve => setTimeout(resolve, 250));
  const asked = (part: string) => service.requests().filter(path => path.includes(part)).length;
  expect([asked('/org/login-user'), asked('/org/my'), asked('/my/config')]).toEqual([2, 1, 1]);
});

test.each([
  ['once, and is asked for again', {status: 500}, 'HomeCard', 'B'],
  ['twice, which leaves the personal view', {status: 500, times: 2}, 'HomeCard', 'C'],
  ['because the service ends the sign-in', {status: 401}, 'LoginPage', undefined],
])('the list of organisations fails %s', async (_, answer, screen, view) => {
  service.force({path: '/user-s/acc/org/my', ...answer});
  const errorCallback = await signIn('installer');
  await new Promise(resolve => setTimeout(resolve, 20));
  expect(top().name).toBe(screen);
  expect(errorCallback.mock.calls[0]?.[0]).toBe(view ? undefined : 401);
  expect(Boolean(await getWholeToken())).toBe(view !== undefined);
  if (view) expect((await getAccountType()).key).toBe(view);
});

test('where only members may enter, nobody is taken for none because his organisations do not come', async () => {
  const rule = jest.replaceProperty(
    Constant.ACCOUNT as {IS_MUST_NEED_LOGIN_B: boolean},
    'IS_MUST_NEED_LOGIN_B',
    true,
  );
  service.force({path: '/user-s/acc/org/my', status: 500, times: 2});
  const errorCallback = await signIn('installer');
  rule.restore();
  expect(errorCallback.mock.calls).toEqual([[false, undefined]]);
  expect(show).not.toHaveBeenCalledWith(i18nt('login_tips_4'));
  expect(await getWholeToken()).toBeNull();
});

test('a record of the consent that cannot be read bars nobody', async () => {
  await AsyncStorage.setItem(Storage.HAS_AGREE_PROTOCAL_WHEN_NOTLOGIN, '{broken');
  expect(await signIn('owner')).not.toHaveBeenCalled();
  await saveHasAgreeProtocolWhenNotLogin(false);
  expect(await getHasAgreeProtocolWhenNotLogin()).toBe(false);
});

test('a broken entry among the organisations bars nobody', async () => {
  const org = {id: 501, name: 'Feld Solar', logo: '', type: 1, category: 1};
  service.force({path: '/user-s/acc/org/my', status: 200, body: [{}, {org: null}, {org}]});
  expect(await signIn('installer')).not.toHaveBeenCalled();
  expect(store.getState().permissionInfo.isBusiness).toBe(true);
});

test('a wrong password is refused with one message and opens nothing', async () => {
  const errorCallback = await signIn('owner', 'Rainy-2024');
  expect(errorCallback.mock.calls).toEqual([[false, {code: 'AUTH_INVALID_USERNAME_OR_PASSWORD'}]]);
  expect(show).toHaveBeenCalledTimes(1);
  expect(dismissLoading).toHaveBeenCalledTimes(1);
  expect(await getWholeToken()).toBeNull();
});

test('an account of the other data centre is left for the page to explain', async () => {
  service.worlds.CHINA.accounts = [];
  const code = 'AUTH_USER_ALREADY_MIGRATED';
  expect((await signIn('owner')).mock.calls).toEqual([
    [412, {code}],
    [false, {code}],
  ]);
  expect(show).not.toHaveBeenCalled();
});

test('an agreement given before the sign-in is delivered until the service hears of it, not asked for again', async () => {
  const account = service.worlds.CHINA.accounts.find(({username}) => username === 'group')!;
  account.hasReadPrivacyPolicy = false;
  await saveHasAgreeProtocolWhenNotLogin(true);
  service.force({path: '/user-s/acc/user/privacy-policy-read-status/yes', status: 400});

  await signIn('group');
  expect(await getHasAgreeProtocolWhenNotLogin()).toBe(true);

  screens = watchScreens('Root', 'LoginPage');
  await signIn('group');
  expect(await getHasAgreeProtocolWhenNotLogin()).toBe(false);
  expect(account.hasReadPrivacyPolicy).toBe(true);
  expect(store.getState().common.canShowPrivacyPolicy).toBe(false);
});

test('the sign-in page is filled with the last account that got in', async () => {
  await signIn('owner');
  const remembered = {
    loginType: 'email',
    account: 'owner@vantrelo.test',
    password: 'Sunny-2024',
    phonePrefix: '86',
  };
  expect(await queryLoginInfo()).toEqual(remembered);
  screens = watchScreens('Root', 'LoginPage');
  await signIn('installer', 'wrong');
  expect(await queryLoginInfo()).toEqual(remembered);
});
