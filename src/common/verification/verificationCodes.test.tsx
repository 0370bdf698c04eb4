/*
 * Takes five screens through a refused verification code: the first request gets a 429, the slider
 * opens, one attempt fails, the next one passes, and the code is requested again with the proof.
 * Screens, effects, store and overlay host work together as in the application, while the HTTP
 * responses, the web view and the loading overlay are replaced. The fake web view runs the script
 * of the slider page, so the messages take the same path as on a phone.
 */
import {NavigationContainer} from '@react-navigation/native';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {forgotPasswordEffects} from '@/account/effects/forgotPasswordEffects';
import {registerEffects} from '@/account/effects/registerEffects';
import {registerFormEffects} from '@/account/effects/registerFormEffects';
import {forgotPasswordRoutes} from '@/account/screens/forgotPasswordRoutes';
import {registerRoutes} from '@/account/screens/registerRoutes';
import {createScreens, RootStack} from '@/common/navigation/rootStack';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {profileEffects} from '@/profile/effects/profileEffects';
import {profileRoutes} from '@/profile/screens/profileRoutes';
import {UPDATE_DATA_CENTER, UPDATE_USER_INFO} from '@/store/actionTypes';
import {createTestStore, mockResponses} from '@/testing/testStore';
import {OverlayHost} from '@/ui/dialogs/OverlayHost';
import type {WebFrameProps} from '@/ui/web/webFrameProps';

// The timers of the loading overlay would outlive the tests.
jest.mock('@/foundation/feedback/loadingManager');

/** The callbacks that the page in the web view has passed to the slider. */
let mockSlider: Record<'success' | 'fail', (result: unknown) => void> | undefined;
// Jest moves this call above the imports and lets the factory refer to outer variables only if
// their names start with "mock", hence the name mockSlider.
jest.mock('@/ui/web/WebFrame', () => ({
  WebFrame: ({html = '', onMessage}: WebFrameProps) => {
    const [, script = ''] = /<script>([^]*)<\/script>/.exec(html) ?? [];
    const init = (options: typeof mockSlider) => void (mockSlider = options);
    const AWSC = {use: (_: string, ready: Function) => ready('loaded', {init})};
    // Runs while the frame renders, so mockSlider holds the options of the latest render. What the
    // page posts goes straight to onMessage as text.
    new Function('window', 'AWSC', script)({ReactNativeWebView: {postMessage: onMessage}}, AWSC);
    return null;
  },
}));

const email = 'elena@marsh.test';

// After the name and the route come the field to fill in, the end of the expected address, the
// type and the purpose. The deletion of an account has no field: nothing is typed, and the address
// must contain the e-mail from the user information in the store. The mobile number is expected
// with its prefix: 44 and 7700900005 give 447700900005.
test.each([
  ['a new e-mail address', 'ChangeEmailPage', ['Email', email], `email/${email}`, 'mail', 'bind'],
  [
    'a new mobile number',
    'BindPhoneNumberPage',
    ['Mobile', '7700900005'],
    'phone-number/447700900005',
    'sms',
    'bind',
  ],
  ['the deletion of an account', 'LogoutPage', [], `email/${email}`, 'mail', 'confirm_code'],
  ['a registration', 'RegisterAccountInputPage', ['Email', email], `email/${email}`, 'mail', 'reg'],
  [
    'a forgotten password',
    'PasswordAccountVerificationPage',
    ['Email', email],
    `email/${email}`,
    'mail',
    'reset_pwd',
  ],
])('after too many requests, the code for %s is sent once the user has passed the slider', async (...row) => {
  const [, page, [label, contact], address, type, captchaPurpose] = row;
  const show = jest.fn();
  toastHostRef.current = {show};
  mockSlider = undefined;
  const responses: Record<string, unknown> = {'/captcha?': 429};
  const requests = mockResponses(responses);
  const sent = () => requests.filter(request => request.address.includes('/captcha?'));
  const store = createTestStore(profileEffects, registerEffects, registerFormEffects, forgotPasswordEffects);
  store.dispatch({type: UPDATE_DATA_CENTER, payload: {userArea: {key: 'CHINA'}}});
  store.dispatch({type: UPDATE_USER_INFO, payload: {email}});
  const params = {
    conditionResult: {pass: true},
    post: {phonePrefix: {countryCode: 'GB', countryName: 'United Kingdom', phonePrefix: '44'}},
  };
  render(
    <Provider store={store}>
      <OverlayHost>
        <NavigationContainer initialState={{routes: [{name: page, params}]}}>
          <RootStack.Navigator>
            {createScreens({...profileRoutes, ...registerRoutes, ...forgotPasswordRoutes})}
          </RootStack.Navigator>
        </NavigationContainer>
      </OverlayHost>
    </Provider>,
  );

  const button = await screen.findByText('Send verification code');
  if (label) fireEvent.changeText(screen.getByLabelText(label), contact);
  fireEvent.press(button);
  // The second press, stamped one second later, must not cause another request; the count below
  // checks that.
  fireEvent.press(button, {timeStamp: Date.now() + 1000});
  await waitFor(() => expect(mockSlider).toBeDefined());
  expect(sent()).toHaveLength(1);

  // A failed attempt shows a message but leaves the slider open, so the same callbacks can still
  // report success afterwards.
  act(() => mockSlider!.fail('F001'));
  expect(show.mock.calls.map(([{text}]) => text)).toEqual(['Verification failed, please try again']);

  // Changes the object that mockResponses already holds, so the repeated request succeeds at the
  // address that was refused before.
  responses['/captcha?'] = '';
  act(() => mockSlider!.success({token: 't', sessionId: 's', sig: 'g'}));
  await screen.findByText('60s');
  const {pathname, searchParams} = new URL(sent()[1]!.address);
  expect(pathname).toBe(`/user-s/acc/user/${address}/captcha`);
  expect(Object.fromEntries(searchParams)).toMatchObject({type, captchaPurpose, verificationType: 'ali'});
  // The slider itself reports no scene; the page adds it from its own options. The signature
  // changes its name on the way, from sig through awscSign to sign.
  const proof = {token: 't', sessionId: 's', sign: 'g', scene: 'nc_message_h5'};
  expect(JSON.parse(String(sent()[1]!.options.body))).toMatchObject(proof);
});
