/*
 * Tests signing in from the stored login data to the home screen, with real pages, storage and
 * effect handlers against the demonstration service. `beforeEach` stores an empty login and a
 * selected area; a test that needs other data overwrites them before it calls `openLogin`, because
 * the page reads them when it opens. `openLogin` renders the pages and returns the means to
 * inspect them, and `signIn` fills in the form. Many tests force an answer of the service, to
 * delay it or to make it fail.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {accountSetupEffects} from '@/account/effects/accountSetupEffects';
import {dataCenterEffects} from '@/account/effects/dataCenterEffects';
import {publicServiceEffects} from '@/account/effects/publicServiceEffects';
import {signInEffects} from '@/account/effects/signInEffects';
import {trackRoute} from '@/app/navigation/trackRoute';
import {regionEffects} from '@/common/effects/regionEffects';
import {createScreens, RootStack} from '@/common/navigation/rootStack';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {mLoadingComponentRef} from '@/foundation/holders/loadingView';
import {isNavigationReadyRef, navigationRef} from '@/foundation/holders/navigation';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {openOrReturnTo} from '@/foundation/platform/navigation';
import {saveIsNeedShowProtocol4Local} from '@/foundation/storage/consent';
import {saveUserAreaInfo} from '@/foundation/storage/dataCenter';
import {getAccountType, queryLoginInfo, saveLoginInfo} from '@/foundation/storage/loginInfo';
import {loadDataAsync, Storage} from '@/foundation/storage/storage';
import {getWholeToken} from '@/foundation/storage/tokens';
import {REQUEST_LOGIN4_SWITCH, REQUEST_LOGIN4C_FLOW} from '@/store/actionTypes';
import {connectService} from '@/testing/testService';
import {createTestStore, waitForPromises} from '@/testing/testStore';
import {OverlayHost} from '@/ui/dialogs/OverlayHost';
import type {WebFrameProps} from '@/ui/web/webFrameProps';
import type {ForcedAnswer} from '../../../service/controls';
import {createUserArea} from './area/areaSelection';
import {loginRoutes} from './loginRoutes';

/**
 * The demonstration accounts used here accept this password. Tests that need a wrong one append a
 * letter or force the answer.
 */
const PASSWORD = 'Sunny-2024';
const toast = jest.fn();
// Without these mocks, a timer of the loading overlay would still run after the tests.
jest.spyOn(LoadingManager, 'showLoading').mockImplementation(() => undefined);
jest.spyOn(LoadingManager, 'startShowLoading').mockImplementation(() => undefined);
jest.spyOn(LoadingManager, 'dismissLoading').mockImplementation(() => undefined);

// Nothing is laid out in a test, so the position is given as a fixed value.
jest.mock('@/ui/measureInApp', () => ({measureInApp: async () => ({top: 0})}));

/**
 * The prefix `mock` is required: Jest moves `jest.mock` above the other code, and lets its factory
 * use outside variables only if their names begin that way.
 */
let mockSlider: WebFrameProps | undefined;
jest.mock('@/ui/web/WebFrame', () => ({
  // Keeps the latest properties instead of rendering a web page. A test can then read the HTML of
  // the slider and answer through `onMessage` as the page would.
  WebFrame: (props: WebFrameProps) => {
    mockSlider = props;
    return null;
  },
}));

/**
 * Takes the place of screens whose content does not matter; the tests check just the name of the
 * route.
 */
const Placeholder = () => null;

/** Renders the sign-in pages with their effect handlers, connected to the demonstration service. */
async function openLogin(response?: ForcedAnswer) {
  const service = connectService();
  // The answer has to be forced before rendering, since the pages send their first requests as
  // soon as they open.
  if (response) service.force(response);
  const store = createTestStore(
    dataCenterEffects,
    accountSetupEffects,
    publicServiceEffects,
    regionEffects,
    signInEffects,
  );
  const dispatch = jest.spyOn(store, 'dispatch');

  const container = createNavigationContainerRef<ParamListBase>();
  render(
    <Provider store={store}>
      <OverlayHost>
        <NavigationContainer ref={container} onStateChange={trackRoute}>
          <RootStack.Navigator initialRouteName="Root">
            <RootStack.Screen name="Root" component={Placeholder} />
            {createScreens(loginRoutes)}
            <RootStack.Screen name="HomeCard" component={Placeholder} />
          </RootStack.Navigator>
        </NavigationContainer>
      </OverlayHost>
    </Provider>,
  );
  // Code outside the components navigates through this shared reference. It can be set only after
  // `render`, which fills `container`.
  navigationRef.current = container.current;
  isNavigationReadyRef.current = true;
  // Starting from "Root" puts a page below the sign-in page, as in the app. `act` waits for the
  // effects of opening it.
  await act(async () => container.navigate('LoginPage'));
  // `route` is a function, so that each call reads the current page instead of the one at this
  // moment.
  return {store, service, dispatch, route: () => container.getCurrentRoute()?.name};
}

/**
 * Returns after the press without waiting for the answer, so the caller has to wait for the result
 * it expects.
 */
async function signIn(account: string) {
  fireEvent.changeText(await screen.findByLabelText('Email'), account);
  fireEvent.changeText(screen.getByLabelText('Password'), PASSWORD);
  fireEvent.press(screen.getByRole('button', {name: 'Log in'}));
}

// The storage is cleared before the defaults are written; the other order would delete them. The
// shared references are also replaced, so no test depends on an earlier one.
beforeEach(async () => {
  jest.clearAllMocks();
  await AsyncStorage.clear();
  await saveLoginInfo({loginType: 'email', account: '', password: '', phonePrefix: ''});
  await saveIsNeedShowProtocol4Local(false);
  // With a stored area, the sign-in page stays open. Without one, it would lead to the selection
  // of an area.
  await saveUserAreaInfo(createUserArea({areaId: '1', continentIds: ['11']})!);
  toastHostRef.current = {show: toast};
  mLoadingComponentRef.current = {
    showLoading: jest.fn(),
    fadeLoading: jest.fn(),
    dismissLoading: jest.fn(),
    shownSince: () => 1,
  };
});

// The stored account '491234567' begins with its calling code '49'. The field shows the remaining
// '1234567', and signing in puts the code in front again.
test('the sign-in page fills in the stored mobile number without the calling code, but sends both', async () => {
  await saveLoginInfo({loginType: 'mobile', account: '491234567', password: PASSWORD, phonePrefix: '49'});
  const {dispatch} = await openLogin();
  // The name of the country comes from the list of calling codes, so its appearance shows that the
  // list has arrived.
  await screen.findByText('(Germany+49)');
  expect(screen.getByRole('tab', {name: 'Mobile number', selected: true})).toBeTruthy();
  expect(screen.getByDisplayValue('1234567')).toBeTruthy();

  fireEvent.press(screen.getByRole('button', {name: 'Log in'}));
  expect(dispatch).toHaveBeenLastCalledWith({
    type: REQUEST_LOGIN4C_FLOW,
    payload: expect.objectContaining({username: '491234567', password: PASSWORD, phonePrefix: '49'}),
  });
});

test('the sign-in page fills in the stored account again when the user returns to its tab', async () => {
  await saveLoginInfo({loginType: 'mobile', account: '491234567', password: PASSWORD, phonePrefix: '49'});
  await openLogin();
  await screen.findByDisplayValue('1234567');
  fireEvent.press(screen.getByRole('tab', {name: 'Email'}));
  // The stored account is a mobile number, so it must not appear on the tab for e-mail.
  await waitFor(() => expect(screen.getByLabelText('Email')).toHaveProp('value', ''));
  fireEvent.press(screen.getByRole('tab', {name: 'Mobile number'}));
  expect(await screen.findByDisplayValue('1234567')).toBeTruthy();
  // Only the account is filled in again. The password stays empty after a change of tabs, although
  // it is stored.
  expect(screen.getByLabelText('Password')).toHaveProp('value', '');
});

test('detecting the country does not replace a calling code that the user has selected', async () => {
  // The delay keeps the detection unfinished while the user selects a code, so its answer competes
  // with the selection.
  const {service} = await openLogin({path: '/region-s/dict/listPhonePrefix', delay: 200});
  fireEvent.press(screen.getByRole('tab', {name: 'Mobile number'}));
  const italy = {countryCode: 'IT', countryName: 'Italy', phonePrefix: '39'};
  const post = {pageName: 'PhoneAreaCodeListPage', phonePrefix: italy};
  // Returns to the sign-in page as the list of calling codes does, with the selected entry in
  // `post`.
  act(() => openOrReturnTo(navigationRef.current as never, 'LoginPage', {post}));
  expect(await screen.findByText('(Italy+39)')).toBeTruthy();
  await waitFor(() => expect(service.requests()).toContain('/region-s/dict/listPhonePrefix'));
  // Checks the code a second time after pending work has run, because the first check could have
  // come before the detection.
  await act(waitForPromises);
  expect(screen.getByText('(Italy+39)')).toBeTruthy();
});

// An unknown type belongs to neither tab, so neither the account nor the password may be filled
// in. The cast gets the value past the type of the stored data.
test('the sign-in page stays empty if the stored login type is unknown', async () => {
  await saveLoginInfo({loginType: 'wechat' as never, account: 'elena', password: PASSWORD, phonePrefix: ''});
  await openLogin();
  // Gives the page time to read the storage. Without it, the fields would be empty simply because
  // nothing had been read yet.
  await act(async () => {});
  expect(screen.getByLabelText('Email')).toHaveProp('value', '');
  expect(screen.getByLabelText('Password')).toHaveProp('value', '');
});

// In both cases the list cannot supply the calling code in time, so '49' has to come from the
// stored login.
test.each([
  ['loading', {delay: 2000}],
  ['unavailable', {status: 500}],
])('signs in with the stored calling code while the list of calling codes is %s', async (_, response) => {
  await saveLoginInfo({loginType: 'mobile', account: '491234567', password: PASSWORD, phonePrefix: '49'});
  const {dispatch} = await openLogin({path: '/region-s/dict/listPhonePrefix', ...response});
  await screen.findByDisplayValue('1234567');
  fireEvent.press(screen.getByRole('button', {name: 'Log in'}));
  expect(dispatch).toHaveBeenLastCalledWith({
    type: REQUEST_LOGIN4C_FLOW,
    payload: expect.objectContaining({username: '491234567', phonePrefix: '49'}),
  });
});

// The calling code is stored even when signing in by e-mail, but only if it was detected. With a
// failed list, the tab shows +86 as a default, and the stored value stays empty.
test.each([
  ['stores the detected calling code when signing in by e-mail', undefined, '(Germany+49)', '49'],
  [
    'does not store the default calling code if none was detected',
    {path: '/region-s/dict/listPhonePrefix', status: 500},
    '(China+86)',
    '',
  ],
])('%s', async (_, response, shown, phonePrefix) => {
  await openLogin(response);
  // This tab is opened just to see which code the page has settled on; signing in happens on the
  // other tab.
  fireEvent.press(screen.getByRole('tab', {name: 'Mobile number'}));
  await screen.findByText(shown);
  fireEvent.press(screen.getByRole('tab', {name: 'Email'}));
  await signIn('owner@vantrelo.test');
  // The data is stored after the service has answered, so the check is repeated until it succeeds.
  await waitFor(async () =>
    expect(await queryLoginInfo()).toMatchObject({account: 'owner@vantrelo.test', phonePrefix}),
  );
});

// Covers two sources of a mark: the page itself rejects 'owner' as an address, and the service
// later rejects the password.
test('the sign-in page marks an invalid field until its text changes', async () => {
  const isMarked = (name: string) => screen.getByLabelText(name).props['aria-invalid'] === true;
  await openLogin();
  await signIn('owner');
  expect(isMarked('Email')).toBe(true);
  // Changing another field must not remove the mark. The added letter also makes the password
  // wrong for the second attempt below.
  fireEvent.changeText(screen.getByLabelText('Password'), `${PASSWORD}x`);
  expect(isMarked('Email')).toBe(true);
  fireEvent.changeText(screen.getByLabelText('Email'), 'owner@vantrelo.test');
  expect(isMarked('Email')).toBe(false);

  // The address is valid now, so this press reaches the service, which refuses the password. The
  // later time stamp keeps the button from ignoring it.
  fireEvent.press(screen.getByRole('button', {name: 'Log in'}), {timeStamp: Date.now() + 1000});
  await waitFor(() => expect(isMarked('Password')).toBe(true));
  fireEvent.changeText(screen.getByLabelText('Password'), PASSWORD);
  expect(isMarked('Password')).toBe(false);
});

test('"Show password" clears a stored password, but shows a password that the user has typed', async () => {
  await saveLoginInfo({loginType: 'email', account: 'a@b.c', password: PASSWORD, phonePrefix: ''});
  await openLogin();
  const field = await screen.findByDisplayValue(PASSWORD);
  // The field still contains the whole stored password after this change, so showing it would
  // reveal more than the user has typed.
  fireEvent.changeText(field, `${PASSWORD}x`);
  fireEvent.press(screen.getByRole('button', {name: 'Show password'}));
  expect(field).toHaveProp('value', '');

  fireEvent.changeText(field, 'typed');
  // The press above has already switched the field to visible text, so the newly typed password
  // appears without another press.
  expect(field).toHaveProp('secureTextEntry', false);
  fireEvent.press(screen.getByRole('button', {name: 'Hide password'}));
  expect(field).toHaveProp('secureTextEntry', true);
  expect(field).toHaveProp('value', 'typed');
});

test('the sign-in page first lets the user select an area if none is selected', async () => {
  // Replaces the area from `beforeEach` with an empty one.
  await saveUserAreaInfo({});
  const {store, route} = await openLogin();
  await waitFor(() => expect(route()).toBe('ChooseAreaPage'));
  const confirm = screen.getByRole('button', {name: 'OK'});
  expect(confirm).toBeDisabled();

  fireEvent.press(screen.getByRole('checkbox', {name: 'Europe'}));
  fireEvent.press(confirm);
  await waitFor(() => expect(route()).toBe('LoginPage'));
  // Selecting Europe determines both the data centre, FOREIGN_1, and the area within it, EU.
  expect(store.getState().dataCenter).toMatchObject({key: 'FOREIGN_1', userArea: {children: [{key: 'EU'}]}});
});

// The password is correct here. The number of earlier failures alone makes the service demand the
// verification, and the form cannot be sent until it is passed.
test('requires the slider verification after too many wrong passwords', async () => {
  const {service, route} = await openLogin();
  const accounts = Object.values(service.worlds).flatMap(world => world.accounts);
  // Sets the counter directly in every data centre, which replaces five real attempts with a wrong
  // password.
  for (const account of accounts) account.failedSignIns = 5;
  await signIn('owner@vantrelo.test');
  const verify = await screen.findByRole('button', {name: 'Click the button to verify'});
  expect(screen.getByRole('button', {name: 'Log in'})).toBeDisabled();

  fireEvent.press(verify);
  await waitFor(() => expect(mockSlider?.html).toContain('nc_login_h5'));
  // Sends the message with which the slider's page reports success; its token belongs to the next
  // attempt to sign in.
  act(() => mockSlider?.onMessage?.('{"status":true,"awscToken":"passed-1"}', true));
  await screen.findByRole('button', {name: 'Verification Succeeded'});
  // The first attempt was stopped by the verification, so the user has to press the button again.
  fireEvent.press(screen.getByRole('button', {name: 'Log in'}), {timeStamp: Date.now() + 1000});
  await waitFor(() => expect(route()).toBe('HomeCard'));
});

// Guards against a failure that is reported twice, for example by the general handling of requests
// and again by the page.
test.each([
  ['an account in the other data centre', 412, {code: 'AUTH_USER_ALREADY_MIGRATED'}, /change data center/],
  ['a wrong password', 412, {code: 'AUTH_INVALID_USERNAME_OR_PASSWORD'}, /Incorrect username or password/],
  ['a server error', 500, {}, /Server error/],
])('signing in shows exactly one message for %s', async (_, status, body, expected) => {
  const {service} = await openLogin();
  service.force({method: 'POST', path: '/oauth2-s/oauth/token', status, body});
  await signIn('owner@vantrelo.test');
  await waitFor(() => expect(toast).toHaveBeenCalled());
  // Waiting for the first message is not enough: a second one could follow, and this gives it time
  // to appear.
  await act(async () => {});
  // Comparing the whole list checks the number of messages along with the text.
  expect(toast.mock.calls.map(([{text}]) => text)).toEqual([expect.stringMatching(expected)]);
});

test('selecting an organisation after signing in opens its view, and stores the login data', async () => {
  const {store, service, route} = await openLogin();
  await signIn('group@vantrelo.test');
  fireEvent.press(await screen.findByRole('radio', {name: /Northlight Service/}));
  // The delay leaves a moment between the change to the business view and the opening of the home
  // screen, in which the list can be checked.
  service.force({path: '/user-s/acc/org/login-user', delay: 100});
  fireEvent.press(screen.getByRole('button', {name: 'Confirm'}));
  await waitFor(() => expect(store.getState().permissionInfo.isBusiness).toBe(true));
  // The list of organisations stays visible until the home screen opens.
  expect(screen.getAllByRole('radio')).toHaveLength(3);
  await waitFor(() => expect(route()).toBe('HomeCard'));
  expect(store.getState().mine.organization.name).toBe('Northlight Service');
  // This account has to select an organisation first, and its login data is stored by the time the
  // home screen is open.
  expect(await queryLoginInfo()).toMatchObject({account: 'group@vantrelo.test'});
});

test.each([
  ['opens the personal view if the service rejects the selected organisation', 412, 'HomeCard'],
  ['returns to the sign-in page if the session has ended before selecting an organisation', 401, 'LoginPage'],
])('%s', async (_, status, expected) => {
  const {service, route} = await openLogin();
  await signIn('group@vantrelo.test');
  await screen.findByRole('radio', {name: /Northlight Service/});
  // Forced only after the list is visible, because signing in uses the same path and would fail as
  // well.
  service.force({method: 'POST', path: '/oauth2-s/oauth/token', status, body: {code: 'REFUSED'}});
  fireEvent.press(screen.getByRole('button', {name: 'Confirm'}));
  await waitFor(() => expect(route()).toBe(expected));
  // In both cases the account type stays 'C', so a refused selection leaves no trace of a
  // business.
  expect((await getAccountType()).key).toBe('C');
});

test('going back from the list of organisations deletes the token, and clears the sign-in page', async () => {
  const {route} = await openLogin();
  await signIn('group@vantrelo.test');
  await screen.findByRole('radio', {name: /Northlight Service/});
  fireEvent.press(screen.getByRole('button', {name: 'Back'}));
  await waitFor(() => expect(route()).toBe('LoginPage'));
  expect(screen.getByLabelText('Email').props.value).toBe('');
  // Checks the complete token and the stored access token separately, since both have to be gone.
  expect([await getWholeToken(), await loadDataAsync(Storage.ACCESS_TOKEN)]).toEqual([null, null]);

  // The closed page can remain in the tree, hidden, while the transition runs. The event below
  // must be sent after it has been removed, so hidden elements are included in the search.
  await waitFor(() =>
    expect(screen.queryByText('Select a business', {includeHiddenElements: true})).toBeNull(),
  );

  // The closed page must ignore this event, which is also emitted when another user signs in.
  await act(async () => appEventEmitter.emit(REQUEST_LOGIN4_SWITCH, {status: false}));
  // The account is still the empty one from `beforeEach`: giving up at the list stores nothing,
  // and neither does the late event.
  expect([route(), (await queryLoginInfo())?.account]).toEqual(['LoginPage', '']);
});
