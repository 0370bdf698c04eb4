/*
 * Renders the start-up page in a real navigator and store, with empty pages as destinations, and
 * checks which route becomes current. A test first prepares the storage and the test service, then
 * calls `start`, and then waits, because `start` returns before the session has been restored.
 * Notifications enter as device events, during the start or after it. `beforeEach` empties the
 * storage and connects the service again.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {DeviceEventEmitter} from 'react-native';
import {Provider} from 'react-redux';
import {accountSetupEffects} from '@/account/effects/accountSetupEffects';
import {dataCenterEffects} from '@/account/effects/dataCenterEffects';
import {RootStack} from '@/common/navigation/rootStack';
import {ApiConfig, initApi} from '@/foundation/config/apiConfig';
import {AccountType} from '@/foundation/enums/accountType';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {saveIsNeedShowProtocol4Local} from '@/foundation/storage/consent';
import {saveLoginDataCenterKey} from '@/foundation/storage/dataCenter';
import {saveAccountType} from '@/foundation/storage/loginInfo';
import {Storage} from '@/foundation/storage/storage';
import {clearToken, getWholeToken, saveToken, setTokenInMemory} from '@/foundation/storage/tokens';
import {EVENT_UPDATE_PLANT_ALERT} from '@/store/actionTypes';
import {connectService} from '@/testing/testService';
import {createTestStore} from '@/testing/testStore';
import {createSession} from '../../../service/world/identity';
import {StartUpPage} from './StartUpPage';

const toast = jest.fn();
let service: ReturnType<typeof connectService>;

beforeEach(async () => {
  jest.clearAllMocks();
  await AsyncStorage.clear();
  await clearToken();
  // False means that the agreement need not be shown. Two cases of the table below undo this.
  await saveIsNeedShowProtocol4Local(false);
  await saveLoginDataCenterKey('FOREIGN_1');
  ApiConfig.API_URL = initApi();
  toastHostRef.current = {show: toast};
  service = connectService();
});

/** Stores a session, as if the user had signed in before the application was restarted. */
async function storeSession(accountId: number, organisationId?: number) {
  await saveToken(createSession(service.worlds.FOREIGN_1, {accountId, organisationId}));
  const {BUSINESS_MEMBER, PERSONAL_USER} = AccountType;
  // The account type decides whether the start requests the business or the personal account, so
  // it must fit the session. `installer` has organisation 501 and becomes a business member, while
  // `owner` has none and becomes a personal user.
  await saveAccountType({accountType: organisationId ? BUSINESS_MEMBER : PERSONAL_USER});
}
const owner = [1001] as const;
const installer = [1002, 501] as const;

const Placeholder = () => null;

function start() {
  const container = createNavigationContainerRef<ParamListBase>();
  render(
    <Provider store={createTestStore(dataCenterEffects, accountSetupEffects)}>
      <NavigationContainer ref={container}>
        <RootStack.Navigator>
          <RootStack.Screen name="Root" getComponent={() => StartUpPage as never} />
          {['HomeCard', 'LoginPage', 'PrivacyServiceAgreementPage', 'PlantDetailPage'].map(name => (
            <RootStack.Screen key={name} name={name} component={Placeholder} />
          ))}
        </RootStack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  return container;
}

const tapNotification = (targetPage: string, type: string) =>
  act(async () => {
    DeviceEventEmitter.emit('Quorvane_Push', {push_event: JSON.stringify({targetPage, params: {type}})});
  });

// The table is built before `beforeEach` has run, when `service` is still undefined, so each case
// wraps its preparation in a function. The case with `setTokenInMemory` relies on `startUp`
// discarding a token that was never stored.
test.each([
  ['no user is signed in', 'LoginPage', async () => {}],
  ['the stored session is valid', 'HomeCard', () => storeSession(...owner)],
  [
    'Android has recreated the page while the user was signing in',
    'LoginPage',
    async () => setTokenInMemory(createSession(service.worlds.FOREIGN_1, {accountId: 1001})),
  ],
  [
    'the first request for the account fails',
    'HomeCard',
    async () => {
      await storeSession(...owner);
      // Status 500 does not count as an ended session, so `loadSignedInAccount` tries once more,
      // and the second attempt reaches the home page.
      service.force({path: '/user-s/acc/org/login-user', status: 500});
    },
  ],
  [
    'the service has ended the session',
    'LoginPage',
    async () => {
      await storeSession(...owner);
      service.worlds.FOREIGN_1.sessions.clear();
    },
  ],
  [
    'there is no network',
    'LoginPage',
    async () => {
      await storeSession(...owner);
      globalThis.fetch = () => Promise.reject(new TypeError('Network request failed'));
    },
  ],
  [
    'the user has not accepted the agreement',
    'PrivacyServiceAgreementPage',
    () => AsyncStorage.removeItem(Storage.IS_NEED_SHOW_PROTOCOL),
  ],
  [
    'the stored agreement cannot be read',
    'PrivacyServiceAgreementPage',
    () => AsyncStorage.setItem(Storage.IS_NEED_SHOW_PROTOCOL, '{broken'),
  ],
])('if %s, the start opens %s without an error message', async (_, expected, prepare) => {
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  await prepare();
  const container = start();
  await waitFor(() => expect(container.getCurrentRoute()?.name).toBe(expected));
  expect(toast).not.toHaveBeenCalled();
});

test('the start deletes the stored token after a response with status 401, but not after status 500', async () => {
  for (const status of [500, 401]) {
    await storeSession(...owner);
    // Two failures are needed for status 500, because a single one would be made good by the
    // second attempt. Status 401 sets `hasSessionEnded`, which prevents that attempt and clears
    // the tokens. The tokens are cleared before `loadSignedInAccount` returns, so the storage can
    // be checked once the login page is open.
    service.force({path: '/user-s/acc/org/login-user', status, body: {}, times: 2});
    const container = start();
    await waitFor(() => expect(container.getCurrentRoute()?.name).toBe('LoginPage'));
    expect(Boolean(await getWholeToken())).toBe(status === 500);
    screen.unmount();
  }
});

test('the start does not replace a page that the user has opened in the meantime', async () => {
  // Holds up the request for the data centres, so that the navigation below comes first. Without a
  // stored session, the start would then open the login page. The wait of 500 ms outlasts the
  // delay of 200 ms, so a late replacement would show.
  service.force({path: '/backyard-s/oem/system/center', delay: 200});
  const container = start();
  act(() => container.navigate('PlantDetailPage'));
  await act(() => new Promise(resolve => setTimeout(resolve, 500)));
  expect(container.getCurrentRoute()?.name).toBe('PlantDetailPage');
});

test('a notification that starts the application opens its tab', async () => {
  await storeSession(...installer);
  const container = start();
  await tapNotification('/home', 'ALARM');
  await waitFor(() =>
    expect(container.getCurrentRoute()).toMatchObject({name: 'HomeCard', params: {screen: 'Alarm'}}),
  );
});

test('only a notification about an alarm reloads the list of alerts', async () => {
  await storeSession(...owner);
  const container = start();
  await waitFor(() => expect(container.getCurrentRoute()?.name).toBe('HomeCard'));
  const reload = jest.fn();
  const stop = appEventEmitter.addListener(EVENT_UPDATE_PLANT_ALERT, reload);
  await tapNotification('/home', 'WORKSHEET');
  await waitFor(() => expect(container.getCurrentRoute()?.params).toEqual({screen: 'Monitor'}));
  // `followPush` would emit the event directly after opening the tab, without waiting in between.
  // Once the route shows `Monitor`, a wrong reload would therefore have been counted already.
  expect(reload).not.toHaveBeenCalled();
  await tapNotification('/home', 'ALARM');
  await waitFor(() => expect(reload).toHaveBeenCalledTimes(1));
  stop();
});

test('a notification for an unknown page does not interrupt the start', async () => {
  await storeSession(...owner);
  service.force({path: '/user-s/acc/my/config', delay: 200});
  const container = start();
  // The notification has to arrive while the account is still loading. Although `ALARM` is a known
  // type, `followPush` compares the page first and returns for `/news` before it requests
  // anything.
  await waitFor(() => expect(service.requests()).toContain('/user-s/acc/org/login-user'));
  await tapNotification('/news', 'ALARM');
  await waitFor(() => expect(container.getCurrentRoute()?.name).toBe('HomeCard'));
});

test('a notification ends the countdown on the launch image', async () => {
  await storeSession(...installer);
  const container = start();
  await screen.findByText(/Skip/);
  await tapNotification('/home', 'WORKSHEET');
  await waitFor(() => expect(container.getCurrentRoute()?.name).toBe('HomeCard'));
  // Hidden elements are included so that a countdown still mounted behind the home page would be
  // found too.
  expect(screen.queryByText(/Skip/, {includeHiddenElements: true})).toBeNull();
});

test('a business account can skip the countdown on the launch image', async () => {
  await storeSession(...installer);
  const container = start();
  fireEvent.press(await screen.findByText(/Skip/));
  // Checked without waiting, so the press itself has to open the page, not the end of the
  // countdown.
  expect(container.getCurrentRoute()?.name).toBe('HomeCard');
});
