/*
 * Runs the account setup handlers in a test store against mocked responses, and checks the
 * callback result, the stored account type, the state and the requests sent. The first tests cover
 * how the loaded user decides the view, and that preferences do not delay it. The others cover
 * push registration, which follows once a missing account is loaded and reuses a stored alias.
 * Some work continues after the callback, so the tests wait for outstanding promises before they
 * count requests.
 */
import {REQUEST_MISSING_ACCOUNT} from '@/account/accountActions';
import {Constant} from '@/foundation/config/constant';
import {AccountType} from '@/foundation/enums/accountType';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {NativePushModule} from '@/foundation/platform/nativeModules';
import {getAccountType, saveAccountType} from '@/foundation/storage/loginInfo';
import {
  REQUEST_INIT_INFO_B,
  REQUEST_INIT_INFO_C,
  UPDATE_MINE_INFO,
  UPDATE_PUSH_INFO,
} from '@/store/actionTypes';
import {createTestStore, mockResponses, waitForPromises} from '@/testing/testStore';
import {accountSetupEffects} from './accountSetupEffects';

const personal = {userInfo: {id: 7, name: 'Elena'}};
const member = {...personal, orgUser: {roleId: 3}};
/**
 * Still a membership, so the organisation view is stored, but without a role ID no permissions can
 * be loaded.
 */
const withoutRole = {...personal, orgUser: {}};
const role = {codeList: [{code: 'A/D/A1', isOn: 1}]};

test.each([
  ['opens the personal view with a token for the personal view', 'C', personal, true, 'C', 3],
  [
    'opens the personal view with a token for an organisation if the user is not a member',
    'B',
    personal,
    true,
    'C',
    3,
  ],
  [
    'opens the organisation view with a token for the personal view if the user is a member',
    'C',
    member,
    true,
    'B',
    4,
  ],
  ['opens the organisation view with a token for an organisation', 'B', member, true, 'B', 4],
  ['reports a failure for a member without a role', 'B', withoutRole, false, 'B', 3],
  [
    'reports a failure with a token for the personal view if the user cannot be loaded',
    'C',
    400,
    false,
    'C',
    3,
  ],
  [
    'loads nothing else with a token for an organisation if the user cannot be loaded',
    'B',
    400,
    false,
    'unchanged',
    1,
  ],
])('setting up the account %s', async (_, opened, user, ok, key, count) => {
  // This marker key shows whether the handler stored a type at all. It survives only if the setup
  // stops before choosing a view.
  await saveAccountType({accountType: {...AccountType.PERSONAL_USER, key: 'unchanged'} as never});
  const requests = mockResponses({
    '/login-user': user,
    '/org/my': [],
    '/my/config': {tempUnit: 2},
    '/auth/role/3': role,
  });
  const store = createTestStore(accountSetupEffects);
  const [isReady] = await store.dispatchAndWait(
    opened === 'B' ? REQUEST_INIT_INFO_B : REQUEST_INIT_INFO_C,
    withoutErrorMessages,
  );

  expect(isReady).toBe(ok);
  // Organisations and preferences load in a detached task, which may still be running when the
  // callback is called.
  await waitForPromises();
  expect((await getAccountType()).key).toBe(key);
  expect(store.getState().permissionInfo.isBusiness).toBe(key === 'B');
  // A member with a role needs four requests: user, organisations, preferences and permissions.
  // Without a valid role the last one is left out, which makes three.
  expect(requests).toHaveLength(count);
});

test('opens a view without waiting for slow preferences, which are stored later', async () => {
  mockResponses({'/login-user': member, '/org/my': [], '/my/config': {tempUnit: 2}, '/auth/role/3': role});
  const mockedFetch = globalThis.fetch;
  let sendPreferences = () => {};
  const preferencesSent = new Promise<void>(resolve => (sendPreferences = resolve));
  globalThis.fetch = (async (address: string, options: RequestInit) => {
    // Holds back only the preferences, so the user and the permissions still arrive.
    if (address.includes('/my/config')) await preferencesSent;
    return mockedFetch(address, options);
  }) as never;
  jest.useFakeTimers();
  const store = createTestStore(accountSetupEffects);
  const pendingResult = store.dispatchAndWait(REQUEST_INIT_INFO_B, withoutErrorMessages);
  await jest.advanceTimersByTimeAsync(5000);
  // The preferences are still pending here. If the setup waited for them, this promise would not
  // resolve.
  expect((await pendingResult)[0]).toBe(true);
  expect(store.getState().permissionInfo.isBusiness).toBe(true);

  sendPreferences();
  await jest.advanceTimersByTimeAsync(0);
  expect(store.getState().mine.preferenceInfo).toEqual({tempUnit: 2});
  jest.useRealTimers();
});

test('registers the phone for push notifications as soon as a missing account is loaded, but only once', async () => {
  jest.replaceProperty(Constant.JPUSH as {APP_KEY: string}, 'APP_KEY', 'push-key');
  const store = createTestStore(accountSetupEffects);
  // Registration depends on this flag: it is sent only when a load changes the account from
  // missing to loaded.
  store.dispatch({type: UPDATE_MINE_INFO, payload: {isMissing: true}});
  const loadAccount = async (responses: object) => {
    const requests = mockResponses({'/my/': {}, ...responses});
    await store.dispatchAndWait(REQUEST_MISSING_ACCOUNT);
    await waitForPromises();
    return requests.filter(({address}) => address.includes('/push-reg-info')).length;
  };
  // A failed load leaves the account missing, so the next successful one still registers the
  // phone. After that the flag is cleared, and the third load sends nothing.
  expect(await loadAccount({'/login-user': 500})).toBe(0);
  expect(await loadAccount({'/login-user': {userInfo: {id: 8}}})).toBe(1);
  expect(await loadAccount({'/login-user': {userInfo: {id: 8}}})).toBe(0);
});

test('registers the phone for push notifications with the same alias each time', async () => {
  jest.replaceProperty(Constant.JPUSH as {APP_KEY: string}, 'APP_KEY', 'push-key');
  const setAlias = jest.spyOn(NativePushModule, 'setAlias');
  jest.spyOn(Date, 'now').mockReturnValue(1_700_000_000_000);
  const requests = mockResponses({'/login-user': personal, '': {}});
  const store = createTestStore(accountSetupEffects);
  // Puts user ID 7 into the state, because registration is skipped without an ID.
  await store.dispatchAndWait(REQUEST_INIT_INFO_C);
  await waitForPromises();
  // Drops the setup requests, so that only those of the two updates are compared below.
  requests.length = 0;

  await store.dispatchAndWait(UPDATE_PUSH_INFO);
  // An alias created again at this time would be `7_1800000000000`, so the expected older one must
  // come from storage.
  jest.spyOn(Date, 'now').mockReturnValue(1_800_000_000_000);
  expect(await store.dispatchAndWait(UPDATE_PUSH_INFO)).toEqual([true, {}]);

  const alias = '7_1700000000000';
  expect(setAlias.mock.calls).toEqual([
    [alias, 1],
    [alias, 1],
  ]);
  const registration = {androidRegId: null, iosRegId: alias, appKey: 'push-key'};
  // Each update sends the language first, here with an empty body, and then the registration.
  expect(requests.map(({options}) => JSON.parse(String(options.body)))).toEqual([
    {},
    registration,
    {},
    registration,
  ]);
});
