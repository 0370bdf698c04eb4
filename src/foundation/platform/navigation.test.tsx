/*
 * Runs the navigation functions against a real stack navigator with six empty screens, and
 * compares the open routes from bottom to top. Before each test, a new navigator is rendered and
 * stored in the shared holders, from which the functions read it. Every call that navigates is
 * wrapped in `act`, so that the new state is applied before the routes are read.
 */
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {act, render} from '@testing-library/react-native';
import {isNavigationReadyRef, knownScreensRef, navigationRef} from '@/foundation/holders/navigation';
import {getRootStateByRoot, navigateByRoot, popToAndPushAction, popToAndPushActionByRoot} from './navigation';

/** Accepts the screens of this test, which the type of `navigateByRoot` does not contain. */
const navigate = navigateByRoot as (name: string, params?: object) => void;

const Stack = createStackNavigator<ParamListBase>();
const Page = () => null;

const getOpenScreens = () =>
  getRootStateByRoot()?.routes.map(({name, params}) => (params ? [name, params] : name));

// `Root` comes first in the list and is therefore the screen that is open at the start. The
// container ref is filled by `render`, so it can be copied to the holder only afterwards. Only
// `Device` has `oneFor`, so the other screens are never opened twice.
beforeEach(() => {
  const container = createNavigationContainerRef<ParamListBase>();
  render(
    <NavigationContainer ref={container}>
      <Stack.Navigator>
        {['Root', 'LoginPage', 'HomeCard', 'Form', 'Picker', 'Device'].map(name => (
          <Stack.Screen key={name} name={name} component={Page} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  navigationRef.current = container.current;
  isNavigationReadyRef.current = true;
  knownScreensRef.current = {Device: {screen: () => Page, oneFor: 'deviceId'}};
});

test('returns from a picker to the form below it, and merges the result into the parameters of the form', () => {
  act(() => navigate('Form', {plant: 1}));
  act(() => navigate('Picker'));
  // `pop` removes the picker, and `merge` keeps `plant: 1` beside the new `post`.
  act(() => navigate('Form', {post: 'PRC'}));
  expect(getOpenScreens()).toEqual(['Root', ['Form', {plant: 1, post: 'PRC'}]]);
});

test('opens a second copy of the device page for another device, and returns to the open copy for the same one', () => {
  act(() => navigate('Device', {deviceId: 1}));
  act(() => navigate('Picker'));
  act(() => navigate('Device', {deviceId: 2}));
  expect(getOpenScreens()).toEqual(['Root', ['Device', {deviceId: 1}], 'Picker', ['Device', {deviceId: 2}]]);

  act(() => navigate('Picker'));
  // The topmost `Device` is compared, and as text, so `'2'` matches 2 and only the picker above it
  // closes. A request for device 1 would push a third copy here.
  act(() => navigate('Device', {deviceId: '2', tab: 'alerts'}));
  expect(getOpenScreens()?.slice(1)).toEqual([
    ['Device', {deviceId: 1}],
    'Picker',
    ['Device', {deviceId: '2', tab: 'alerts'}],
  ]);
});

test('replaces all screens above the root when the user signs in', () => {
  act(() => navigate('LoginPage'));
  act(() => navigate('Picker'));
  act(() => popToAndPushActionByRoot('Root', 'HomeCard'));
  expect(getOpenScreens()).toEqual(['Root', 'HomeCard']);

  // Here `dispatch` passes the current state to the function that `popToAndPushAction` returns,
  // while the ByRoot variant reads the state itself.
  act(() => navigationRef.current?.dispatch(popToAndPushAction('Root', 'LoginPage')));
  expect(getOpenScreens()).toEqual(['Root', 'LoginPage']);
});

test('popToAndPush changes nothing if the screen to return to is not open', () => {
  // The first call skips the reset, whereas the second has to return some action and resets to the
  // unchanged state.
  act(() => popToAndPushActionByRoot('LanguagePage', 'HomeCard'));
  act(() => navigationRef.current?.dispatch(popToAndPushAction('LanguagePage', 'HomeCard')));
  expect(getOpenScreens()).toEqual(['Root']);
});

test('ignores navigation until the navigator is ready', () => {
  isNavigationReadyRef.current = false;
  // The call is dropped and not queued, so `Form` is still missing once the navigator is ready
  // again.
  act(() => navigate('Form'));
  expect(getRootStateByRoot()).toBeNull();
  isNavigationReadyRef.current = true;
  knownScreensRef.current = {Device: {screen: () => Page, oneFor: 'deviceId'}};
  expect(getOpenScreens()).toEqual(['Root']);
});
