import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import {createStackNavigator} from '@react-navigation/stack';
import {act, render} from '@testing-library/react-native';
import {isNavigationReadyRef, navigationRef} from '@/foundation/holders/navigation';
import {getRootStateByRoot, navigateByRoot, popToAndPushAction, popToAndPushActionByRoot} from './navigation';

const Stack = createStackNavigator<ParamListBase>();
const Page = () => null;

const open = () => getRootStateByRoot()?.routes.map(({name, params}) => (params ? [name, params] : name));

beforeEach(() => {
  const container = createNavigationContainerRef<ParamListBase>();
  render(
    <NavigationContainer ref={container}>
      <Stack.Navigator>
        {['Root', 'LoginPage', 'HomeCard', 'Form', 'Picker'].map(name => (
          <Stack.Screen key={name} name={name} component={Page} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  navigationRef.current = container.current;
  isNavigationReadyRef.current = true;
});

test('a picker returns to the form below it and adds its choice to what the form was opened with', () => {
  act(() => navigateByRoot('Form', {plant: 1}));
  act(() => navigateByRoot('Picker'));
  act(() => navigateByRoot('Form', {post: 'PRC'}));
  expect(open()).toEqual(['Root', ['Form', {plant: 1, post: 'PRC'}]]);

  act(() => navigateByRoot('Form', {plant: 2}, false));
  expect(open()).toEqual(['Root', ['Form', {plant: 2}]]);
});

test('signing in replaces whatever lies above the root', () => {
  act(() => navigateByRoot('LoginPage'));
  act(() => navigateByRoot('Picker'));
  act(() => popToAndPushActionByRoot('Root', 'HomeCard'));
  expect(open()).toEqual(['Root', 'HomeCard']);

  act(() => navigationRef.current?.dispatch(popToAndPushAction('Root', 'LoginPage')));
  expect(open()).toEqual(['Root', 'LoginPage']);
});

test('without the screen to go back to nothing changes', () => {
  act(() => popToAndPushActionByRoot('Form', 'HomeCard'));
  act(() => navigationRef.current?.dispatch(popToAndPushAction('Form', 'HomeCard')));
  expect(open()).toEqual(['Root']);
});

test('nothing happens before the navigator is ready', () => {
  isNavigationReadyRef.current = false;
  act(() => navigateByRoot('Form'));
  expect(getRootStateByRoot()).toBeNull();
  isNavigationReadyRef.current = true;
  expect(open()).toEqual(['Root']);
});
