import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import {act, render} from '@testing-library/react-native';
import {isNavigationReadyRef, navigationRef, previousRouteNameRef} from '@/foundation/holders/navigation';
import {getRootStateByRoot, navigateByRoot} from '@/foundation/platform/navigation';
import {RootStack, type ScreenProps} from './rootStack';
import {postBack, usePostBack} from './postBack';

/** The compiler knows only the application's own screens. */
const go = navigateByRoot as (name: string, params?: object) => void;

const Tabs = createBottomTabNavigator<ParamListBase>();
const receive = jest.fn();
let choose: (choice: string) => void;

function Opener({route}: any) {
  usePostBack(route, post => receive(route.name, post));
  return null;
}

function Picker({navigation}: ScreenProps) {
  choose = choice => postBack(navigation, {choice});
  return null;
}

const Home = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="Monitor" component={Opener} />
    <Tabs.Screen name="Mine" component={Opener} />
  </Tabs.Navigator>
);

/** Opens the screens one above the other; the last is in front. */
function open(first: string, ...others: string[]) {
  const container = createNavigationContainerRef<ParamListBase>();
  render(
    <NavigationContainer ref={container} navigationInChildEnabled>
      <RootStack.Navigator initialRouteName={first}>
        <RootStack.Screen name="Form" component={Opener} initialParams={{plant: 5}} />
        <RootStack.Screen name="Home" component={Home} />
        <RootStack.Screen name="Picker" component={Picker as any} />
      </RootStack.Navigator>
    </NavigationContainer>,
  );
  navigationRef.current = container.current;
  isNavigationReadyRef.current = true;
  for (const name of others) act(() => go(name));
}

const openNames = () => getRootStateByRoot()?.routes.map(({name}) => name);

beforeEach(() => {
  receive.mockClear();
  // What the holder says when the screen under the picker has changed meanwhile.
  previousRouteNameRef.current = 'Picker';
});

test('the opener keeps its parameters and hears each choice once, also the same one again', () => {
  open('Home', 'Form', 'Picker');
  act(() => choose('PRC'));
  act(() => go('Picker'));
  act(() => choose('PRC'));

  expect(openNames()).toEqual(['Home', 'Form']);
  expect(getRootStateByRoot()?.routes[1]?.params).toEqual({plant: 5, post: {choice: 'PRC'}});
  expect(receive.mock.calls).toEqual([
    ['Form', {choice: 'PRC'}],
    ['Form', {choice: 'PRC'}],
  ]);
});

test('a tab that opened the picker hears the choice, also when nobody has changed tabs before', () => {
  open('Form', 'Home', 'Picker');
  act(() => choose('PRC'));
  expect(openNames()).toEqual(['Form', 'Home']);
  expect(receive.mock.calls).toEqual([['Monitor', {choice: 'PRC'}]]);
});

test('a choice that arrives as payload is heard beside the earlier post', () => {
  open('Home', 'Form', 'Picker');
  act(() => choose('PRC'));
  act(() => go('Form', {payload: {choice: 'UTC'}}));
  expect(receive.mock.calls).toEqual([
    ['Form', {choice: 'PRC'}],
    ['Form', {choice: 'UTC'}],
  ]);
});

test('a second tap does not leave the opener too', () => {
  open('Home', 'Form', 'Picker');
  act(() => {
    choose('PRC');
    choose('PRC');
  });
  expect(openNames()).toEqual(['Home', 'Form']);
});

test('a picker that nobody opened stays', () => {
  previousRouteNameRef.current = undefined;
  open('Picker');
  act(() => choose('PRC'));
  expect(openNames()).toEqual(['Picker']);
});
