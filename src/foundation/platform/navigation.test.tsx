import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {act, render} from '@testing-library/react-native';
import {isNavigationReadyRef, knownScreensRef, navigationRef} from '@/foundation/holders/navigation';
import {getRootStateByRoot, navigateByRoot, popToAndPushAction, popToAndPushActionByRoot} from './navigation';

/** The compiler knows only the application's own screens. */
const go = navigateByRoot as (name: string, params?: object) => void;

const Stack = createStackNavigator<ParamListBase>();
const Page = () => null;

const open = () => getRootStateByRoot()?.routes.map(({name, params}) => (params ? [name, params] : name));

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

test('a picker returns to the form below it and adds its choice to what the form was opened with', () => {
  act(() => go('Form', {plant: 1}));
  act(() => go('Picker'));
  act(() => go('Form', {post: 'PRC'}));
  expect(open()).toEqual(['Root', ['Form', {plant: 1, post: 'PRC'}]]);
});

test('a page that is open for one device stays when another is opened, and is returned to for its own', () => {
  act(() => go('Device', {deviceId: 1}));
  act(() => go('Picker'));
  act(() => go('Device', {deviceId: 2}));
  expect(open()).toEqual(['Root', ['Device', {deviceId: 1}], 'Picker', ['Device', {deviceId: 2}]]);

  act(() => go('Picker'));
  act(() => go('Device', {deviceId: '2', tab: 'alerts'}));
  expect(open()?.slice(1)).toEqual([
    ['Device', {deviceId: 1}],
    'Picker',
    ['Device', {deviceId: '2', tab: 'alerts'}],
  ]);
});

test('signing in replaces whatever lies above the root', () => {
  act(() => go('LoginPage'));
  act(() => go('Picker'));
  act(() => popToAndPushActionByRoot('Root', 'HomeCard'));
  expect(open()).toEqual(['Root', 'HomeCard']);

  act(() => navigationRef.current?.dispatch(popToAndPushAction('Root', 'LoginPage')));
  expect(open()).toEqual(['Root', 'LoginPage']);
});

test('without the screen to go back to nothing changes', () => {
  act(() => popToAndPushActionByRoot('LanguagePage', 'HomeCard'));
  act(() => navigationRef.current?.dispatch(popToAndPushAction('LanguagePage', 'HomeCard')));
  expect(open()).toEqual(['Root']);
});

test('nothing happens before the navigator is ready', () => {
  isNavigationReadyRef.current = false;
  act(() => go('Form'));
  expect(getRootStateByRoot()).toBeNull();
  isNavigationReadyRef.current = true;
  knownScreensRef.current = {Device: {screen: () => Page, oneFor: 'deviceId'}};
  expect(open()).toEqual(['Root']);
});
