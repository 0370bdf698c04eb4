/*
 * Runs the account pages against a test service with a real store and the real sign-in, setup and
 * sign-out effects. Each test signs in through the store, opens one page, presses its texts as a
 * user would, and then checks storage, store state, requests or the recorded screens. `beforeEach`
 * rebuilds the shared service, store and screen recorder, so no test sees the account of the one
 * before. The last test skips the sign-in and answers the organisation request by itself.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import type {ComponentType} from 'react';
import {Provider} from 'react-redux';
import {accountSetupEffects} from '@/account/effects/accountSetupEffects';
import {signInEffects} from '@/account/effects/signInEffects';
import {reloadListsOnAccountViewChange} from '@/app/navigation/home/reloadListsOnAccountViewChange';
import {accountEffects} from '@/domain/parties/accountEffects';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {publishStore} from '@/foundation/holders/globalStore';
import {queryLoginInfo} from '@/foundation/storage/loginInfo';
import {addToSearchHistory} from '@/foundation/storage/searchHistory';
import {Storage} from '@/foundation/storage/storage';
import {getWholeToken} from '@/foundation/storage/tokens';
import {signOutEffects} from '@/profile/effects/signOutEffects';
import {REQUEST_LOGIN4C_FLOW, UPDATE_LAST_VIEW_PLANT_ID} from '@/store/actionTypes';
import {connectService, watchScreens} from '@/testing/testService';
import {createTestStore, mockResponses, waitForPromises} from '@/testing/testStore';
import {OverlayHost} from '@/ui/dialogs/OverlayHost';
import {MyAccountPage} from './MyAccountPage';
import {SwitchAccountTypePage} from './SwitchAccountTypePage';

let service: ReturnType<typeof connectService>;
let store: ReturnType<typeof createTestStore>;
let screens: ReturnType<typeof watchScreens>;

beforeEach(async () => {
  // Comes first, because tokens and login details left in storage would otherwise reach the next
  // test.
  await AsyncStorage.clear();
  service = connectService();
  screens = watchScreens('Root', 'LoginPage');
  store = createTestStore(signInEffects, accountSetupEffects, accountEffects, signOutEffects);
  // Code that reaches the store through the global holder must get the same instance as the
  // `Provider`, or dispatches and checks would concern different stores.
  publishStore(store);
});

/**
 * One shared object, so the page's own route is the one that the fake navigation state lists in
 * the view switch test.
 */
const route = {key: 'here'};

/**
 * `OverlayHost` surrounds the page so that dialogs, such as the confirmation for signing out, can
 * be found on the screen.
 */
const open = (Page: ComponentType<any>, navigation = {}) =>
  render(
    <Provider store={store}>
      <OverlayHost>
        <Page navigation={navigation} route={route} />
      </OverlayHost>
    </Provider>,
  );

/**
 * Signs in with a demonstration account, and opens a page. Members of an organisation start in its organisation view.
 */
async function signInAndOpen(username: string, Page: ComponentType<any>, navigation = {}) {
  const request = {loginType: 'email', username: `${username}@vantrelo.test`, password: 'Sunny-2024'};
  store.dispatch({type: REQUEST_LOGIN4C_FLOW, payload: {...request, phonePrefix: '44'}});
  // Arrival at the home screen marks the end of the sign-in. Opening the page earlier would show
  // it without the account.
  await waitFor(() => expect(screens().at(-1)?.name).toBe('HomeCard'));
  open(Page, navigation);
  // Wait until the page has reloaded the account.
  await act(waitForPromises);
}

const press = (text: string) => fireEvent.press(screen.getByText(text));
/**
 * The first press opens the confirmation, and the second one confirms it. `act` covers the work
 * that starts at once; tests still wait for the later results.
 */
const signOut = async () => {
  press('Log out');
  await act(async () => press('Exit'));
};

test.each([
  ['the name, role and organisation of a member', 'installer', ['Jonas Feld', 'Super Admin', 'Feld Solar']],
  ['only the name in a personal account', 'owner', ['Elena Marsh']],
])('the "My" page shows %s', async (_, username, expected) => {
  await signInAndOpen(username, MyAccountPage);
  // The list also contains the texts that must not appear. For the personal account, a visible
  // "--" or role would end up in `shown` and fail the comparison.
  const shown = ['Jonas Feld', 'Elena Marsh', 'Super Admin', '--', 'Feld Solar'].filter(text =>
    screen.queryByText(text),
  );
  expect(shown).toEqual(expected);
});

test('signing out deletes all data of the account except its name for the next sign-in', async () => {
  await signInAndOpen('installer', MyAccountPage);
  // Leaves traces in storage and in the store first, so that the test proves their removal and not
  // just their absence.
  await addToSearchHistory(Storage.PLANT_LIST_SEARCH_HISTORY, 'Lakeside');
  store.dispatch({type: UPDATE_LAST_VIEW_PLANT_ID, payload: 7});
  store.dispatch({type: 'saveInnerRoles', payload: [{roleId: 1}]});
  await signOut();
  // The exact list shows that the login page has replaced the signed-in screens instead of being
  // put on top of them.
  await waitFor(() => expect(screens().map(({name}) => name)).toEqual(['Root', 'LoginPage']));

  expect(await getWholeToken()).toBeNull();
  // The account name stays for the next sign-in, while the password is emptied.
  expect(await queryLoginInfo()).toMatchObject({account: 'installer@vantrelo.test', password: ''});
  // An exact comparison, so a key added later that survives signing out makes this test fail. The
  // keys are sorted because storage promises no order.
  expect([...(await AsyncStorage.getAllKeys())].sort()).toEqual([
    Storage.TEMP_UNIT,
    Storage.HAS_AGREE_PROTOCAL_WHEN_NOTLOGIN,
  ]);

  // A fresh store supplies the initial values, so the test need not repeat them. From `common`
  // just the last viewed plant is compared.
  const {authModule, mine, permissionInfo, role, common} = createTestStore().getState();
  expect(store.getState()).toMatchObject({authModule, mine, permissionInfo, role});
  expect(store.getState().common.lastViewPlantId).toBe(common.lastViewPlantId);
});

test('signs the user out if the session has already ended at the service', async () => {
  await signInAndOpen('installer', MyAccountPage);
  // Status 401 means that the session is gone already, so the user must still reach the login
  // page. Compare the next test, where 500 keeps the user signed in.
  service.force({path: '/oauth2-s/oauth/logout', status: 401, body: {}});
  await signOut();
  await waitFor(() => expect(screens().at(-1)?.name).toBe('LoginPage'));
  expect(await queryLoginInfo()).toMatchObject({password: ''});
});

test('keeps the user signed in if the sign-out request fails', async () => {
  await signInAndOpen('installer', MyAccountPage);
  service.force({path: '/oauth2-s/oauth/logout', status: 500, body: {}});
  await signOut();
  // Waits for the request itself. Without this the checks below could pass before signing out has
  // even been tried.
  await waitFor(() => expect(service.requests()).toContain('/oauth2-s/oauth/logout'));
  expect(await getWholeToken()).not.toBeNull();
  expect(screens().at(-1)?.name).toBe('HomeCard');
});

test('switching the view reloads the plant, device and alert lists, then closes the page', async () => {
  // Collects list events and the closing of the page in one array, so their relative order can be
  // checked.
  const events: string[] = [];
  const lists = ['EVENT/UPDATE_PLANT_LIST', 'EVENT_UPDATE_PLANT_DEVICE', 'EVENT_UPDATE_PLANT_ALERT'];
  // Each entry is a function that ends a subscription. The first connects the view change to the
  // list events, and the others record them.
  const stop = [
    reloadListsOnAccountViewChange(),
    ...lists.map(name => appEventEmitter.addListener(name, () => events.push(name))),
  ];
  // The state lists the page's own route, and any dispatched action is recorded as "back".
  const navigation = {getState: () => ({routes: [route]}), dispatch: () => events.push('back')};
  await signInAndOpen('installer', SwitchAccountTypePage, navigation);

  // The member starts in this view, so choosing it again must not add events: the exact comparison
  // below would show them.
  press('Feld Solar');
  expect(store.getState().permissionInfo.codeList).not.toEqual([]);
  press('Personal view');
  // The three reloads must come before "back", and each exactly once.
  await waitFor(() => expect(events).toEqual([...lists, 'back']));

  // An empty organisation in the store stands for the personal view.
  expect(store.getState().mine.organization).toEqual({});
  expect(screen.getByRole('radio', {checked: true})).toHaveTextContent('Personal view');
  // Ends the subscriptions, since the emitter is shared and would keep calling them in later
  // tests.
  stop.forEach(remove => remove());
});

test('loads the organisations again when the user presses "Loading failed"', async () => {
  // The number makes the request fail. The test keeps the object so that it can change the answer
  // later.
  const responses: Record<string, unknown> = {'/acc/org/my': 500};
  mockResponses(responses);
  open(SwitchAccountTypePage);
  const retryButton = await screen.findByText(/^Loading failed/);
  // Must be changed before the press, because the retry sends the same request and reads the
  // answer from this object.
  responses['/acc/org/my'] = [{org: {id: 501, name: 'Feld Solar'}}];
  fireEvent.press(retryButton);
  expect(await screen.findByRole('radio', {name: 'Feld Solar'})).toBeTruthy();
});
