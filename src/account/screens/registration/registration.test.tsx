/*
 * Tests the registration pages with a real store, real navigation and the two effect handlers of
 * the registration. `openPage` starts at any page, and therefore puts the account type and the
 * data centre into the store itself, which the skipped pages would have done. The tests then type,
 * press buttons and imitate pickers, and check the screen, the state of the store, the dispatched
 * actions or the requests that reached the test service.
 */
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {registerEffects} from '@/account/effects/registerEffects';
import {registerFormEffects} from '@/account/effects/registerFormEffects';
import {registerRoutes} from '@/account/screens/registerRoutes';
import {PostType} from '@/common/navigation/postBack';
import {createScreens, RootStack} from '@/common/navigation/rootStack';
import {AccountType} from '@/foundation/enums/accountType';
import {BusinessCategory} from '@/foundation/enums/business';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {openOrReturnTo} from '@/foundation/platform/navigation';
import {EFFECT_UPDATE_DATA_CENTER, UPDATE_DATA_CENTER} from '@/store/actionTypes';
import {connectService} from '@/testing/testService';
import {createTestStore} from '@/testing/testStore';

const GERMANY = {id: 49, code: 'DE', name: 'Germany'};
/**
 * Stands in for the toast host, so the tests can read the messages that the user would see.
 */
const show = jest.fn();
jest.spyOn(LoadingManager, 'showLoading').mockImplementation(() => undefined);
jest.spyOn(LoadingManager, 'dismissLoading').mockImplementation(() => undefined);

/** Renders the registration pages, beginning with the page `name`. */
function openPage(name: string, accountType: object, userArea: object = {key: 'CHINA'}) {
  const store = createTestStore(registerEffects, registerFormEffects);
  // The spy has to exist before `render`, so that components which take `dispatch` from the store
  // get the recorded one.
  const dispatch = jest.spyOn(store, 'dispatch');
  // The area determines the data centre. A test can pass an empty object to begin without one.
  store.dispatch({type: UPDATE_DATA_CENTER, payload: {userArea}});
  store.dispatch({type: 'saveRegAccountType', payload: accountType});

  const navigation = createNavigationContainerRef<ParamListBase>();
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigation}>
        <RootStack.Navigator initialRouteName={name}>{createScreens(registerRoutes)}</RootStack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  // Imitates a picker that closes: it returns to the tested page with the selected value in the
  // `post` parameter, without rendering the picker.
  const selectInPicker = (type: number, curParams: object) =>
    act(() => openOrReturnTo(navigation as never, name, {post: {type, curParams}}));
  /** Returns the first dispatched action of this type. */
  const findAction = (type: string) =>
    dispatch.mock.calls
      .map(([action]) => action as {type: string; payload?: any})
      .find(action => action.type === type);
  return {store, navigation, findAction, selectInPicker};
}

// `clearAllMocks` forgets the calls but keeps the implementations, so the mocks of the loading
// overlay stay in force. Without it, `show.mock.calls` would still contain messages of earlier
// tests.
beforeEach(() => {
  jest.clearAllMocks();
  toastHostRef.current = {show};
});

test('requires the user to select the country again after going back', async () => {
  const service = connectService();
  const {store, navigation, findAction, selectInPicker} = openPage(
    'RegisterAccountInputPage',
    AccountType.PERSONAL_USER,
  );
  // Lets the work that the first render started finish before the test continues.
  await act(async () => {});
  selectInPicker(PostType.MODIFY_PERSONAL_COUNTRY, GERMANY);
  expect(screen.getByText('Germany')).toBeTruthy();
  // Selecting Germany requests the data centre FOREIGN_1. The test checks this action itself; the
  // verification code below still arrives in the CHINA world.
  expect(findAction(EFFECT_UPDATE_DATA_CENTER)?.payload.key).toBe('FOREIGN_1');

  fireEvent.changeText(screen.getByLabelText('Email'), 'new@vantrelo.test');
  fireEvent.press(screen.getByText('Send verification code'));
  await waitFor(() => expect(service.worlds.CHINA.codes).toHaveLength(1));
  fireEvent.changeText(screen.getByLabelText('Verification code'), service.worlds.CHINA.codes[0]!.code);
  fireEvent.press(screen.getByText('Next'));
  fireEvent.press(screen.getByText('Agree'));
  // The first press of Next led to the "Agree" button instead of the next page. This second press
  // gets a later time stamp, because the button would otherwise ignore it as part of a double tap.
  fireEvent.press(screen.getByText('Next'), {timeStamp: Date.now() + 1000});
  const getCurrentPage = () => navigation.getCurrentRoute()?.name;
  await waitFor(() => expect(getCurrentPage()).toBe('RegisterUserInfoInputPage'));

  fireEvent.press(screen.getByRole('button', {name: 'Back'}));
  await waitFor(() => expect(getCurrentPage()).toBe('RegisterAccountInputPage'));
  // Going back has reset `registerInfo`, so the country is gone from the store as well as from the
  // screen.
  expect(store.getState().registerInfo.regArea).toBe('');
  expect(screen.queryByText('Germany')).toBeNull();
  // Later than the previous press, because the button ignores the second press of a double tap.
  fireEvent.press(screen.getByText('Next'), {timeStamp: Date.now() + 2000});
  expect(show).toHaveBeenCalledWith(expect.objectContaining({text: 'Please select a country/region'}));
});

// The text is pasted with a space before and a space and a line break after the six digits, nine
// characters in total.
test('removes spaces around a verification code, and clears it when the data centre changes', async () => {
  const service = connectService();
  const {store} = openPage('RegisterAccountInputPage', AccountType.PERSONAL_USER);
  await act(async () => {});
  fireEvent.changeText(screen.getByLabelText('Email'), 'new@vantrelo.test');
  fireEvent.press(screen.getByText('Send verification code'));
  // The countdown, such as "59s", shows that the code was requested.
  await waitFor(() => expect(screen.getByText(/^\d+s$/)).toBeTruthy());

  const field = screen.getByLabelText('Verification code');
  // A limit of six characters would cut the pasted text to ' 12345' before the spaces are removed,
  // and so lose the last digit.
  expect(field.props.maxLength ?? Infinity).toBeGreaterThan(10);
  fireEvent.changeText(field, ' 123456 \n');
  expect(field.props.value).toBe('123456');

  // A code from one data centre is of no use in another. The change empties the field and also
  // brings the button back before the countdown has ended, so a second request is possible.
  act(() => void store.dispatch({type: UPDATE_DATA_CENTER, payload: {key: 'FOREIGN_1'}}));
  expect(field.props.value).toBe('');
  fireEvent.press(screen.getByText('Send verification code'));
  await waitFor(() => expect(service.requests().filter(path => path.endsWith('/captcha'))).toHaveLength(2));
});

test.each([
  ['a personal account without a country', AccountType.PERSONAL_USER, 'Please select a country/region'],
  ['a business account without a data centre', AccountType.BUSINESS_MEMBER, 'Select a data center'],
])('shows an error and requests no verification code for %s', async (_, accountType, message) => {
  const service = connectService();
  openPage('RegisterAccountInputPage', accountType, {});
  await act(async () => {});
  fireEvent.changeText(screen.getByLabelText('Email'), 'new@vantrelo.test');
  // Both buttons need the missing value, so each press must show the same message once.
  for (const button of ['Send verification code', 'Next']) fireEvent.press(screen.getByText(button));
  await act(async () => {});
  expect(show.mock.calls.map(([{text}]) => text)).toEqual([message, message]);
  // The message alone would not prove that the request was held back, so the requests are checked
  // too.
  expect(service.requests().filter(path => path.endsWith('/captcha'))).toEqual([]);
});

// Follows the region through four events: undefined before any detection, CN after an empty
// result, FR after a detected country, and DE after a selection, which the later IT must not
// change.
test('fills in the detected country as the region of a business, but does not replace a selected region', async () => {
  const {store, selectInPicker} = openPage('RegisterBusinessInfoInputPage', AccountType.BUSINESS_MEMBER);
  const detectCountry = (country: object | null) =>
    act(() => void store.dispatch({type: 'saveRegionInfo', payload: country}));
  const region = () => store.getState().registerInfo.area?.code;
  // Nothing is filled in until the detection has reported, even if it reports null.
  expect(region()).toBeUndefined();
  // No country was detected, so the region depends on the data centre.
  detectCountry(null);
  // China follows from the data centre that `openPage` sets by default.
  expect(region()).toBe('CN');
  detectCountry({id: 33, code: 'FR', name: 'France'});
  expect(region()).toBe('FR');
  selectInPicker(PostType.MODIFY_BUSINESS_AREA, GERMANY);
  detectCountry({id: 39, code: 'IT', name: 'Italy'});
  expect(region()).toBe('DE');
});

test('enables "Send verification code" for a mobile number when its calling code is loaded', async () => {
  connectService();
  const {store} = openPage('RegisterAccountInputPage', AccountType.PERSONAL_USER);
  await act(async () => {});
  fireEvent.press(screen.getByText('By mobile number'));
  fireEvent.changeText(screen.getByLabelText('Mobile'), '15112345678');
  // A missing `accessibilityState` counts as ready, so the check for false below also proves that
  // the button reports its state.
  const isReady = () =>
    !screen.getByRole('button', {name: 'Send verification code'}).props.accessibilityState?.disabled;
  expect(isReady()).toBe(false);
  // The loaded calling code is the one thing that changes between the two checks; the number stays
  // the same.
  act(
    () => void store.dispatch({type: 'saveCountryCodeInfo', payload: {countryCode: 'DE', phonePrefix: '49'}}),
  );
  expect(isReady()).toBe(true);
});

test('does not register a business without a name', async () => {
  const {store, findAction, selectInPicker} = openPage(
    'RegisterBusinessInfoInputPage',
    AccountType.BUSINESS_MEMBER,
  );
  // Two organisations are already registered, so the notice names the first and mentions the
  // other.
  act(() => void store.dispatch({type: 'saveRegOrgName', payload: {orgName: 'North', orgNum: 2}}));
  expect(screen.getByText(/registered under North and other/)).toBeTruthy();
  expect(screen.getByRole('link', {name: 'Click here'})).toBeTruthy();

  // Looks for the dispatched action, so this test needs no answer from the service.
  const isSent = () => findAction('EFFECT/GO_REG_STEP4') !== undefined;
  selectInPicker(PostType.MODIFY_BUSINESS_AREA, GERMANY);
  fireEvent.press(screen.getByText('Next'));
  // The names are checked after the type and before the category, so this is the message even
  // though no category was selected yet. It also shows that a type is set without the user's help.
  expect([isSent(), show.mock.calls[0][0].text]).toEqual([false, 'Business name cannot be empty']);

  // Three names are shortened to their number and the first of them.
  const names = ['Alpha', 'Beta', 'Gamma'].map(name => ({language: name, name}));
  selectInPicker(PostType.MODIFY_BUSINESS_NAME_LIST, names);
  expect(screen.getByText('3 names such as Alpha')).toBeTruthy();
  selectInPicker(PostType.MODIFY_BUSINESS_CATEGORY, BusinessCategory.DISTRIBUTOR);
  expect(screen.getByText('Distributor')).toBeTruthy();
  // The later time stamp separates this press from the rejected one above.
  fireEvent.press(screen.getByText('Next'), {timeStamp: Date.now() + 1000});
  expect(isSent()).toBe(true);
});
