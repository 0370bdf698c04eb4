/*
 * Runs pickers against real stack and tab navigators and checks which screen gets the selection
 * and which screens stay open. The opener screens record what the hook hands them in one shared
 * mock, together with their route name. The picker hands its way of selecting to the test through
 * a variable, so a test can only select after a picker has been rendered.
 */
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

/** Accepts names that are not in the route tables. */
const navigate = navigateByRoot as (name: string, params?: object) => void;

const Tabs = createBottomTabNavigator<ParamListBase>();
const receive = jest.fn();
/**
 * Belongs to the picker rendered last. A reopened picker has to render before the next call,
 * because `postBack` ignores one that is not focused.
 */
let select: (selection: string) => void;

function Opener({route}: any) {
  usePostBack(route, post => receive(route.name, post));
  return null;
}

function Picker({navigation}: ScreenProps) {
  select = selection => postBack(navigation, {selection});
  return null;
}

const Home = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="Monitor" component={Opener} />
    <Tabs.Screen name="Mine" component={Opener} />
  </Tabs.Navigator>
);

/** Renders the first screen, and opens the others above it. */
function renderScreens(first: string, ...others: string[]) {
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
  // A separate `act` for each screen, so that one is rendered before the next opens.
  for (const name of others) act(() => navigate(name));
}

const openNames = () => getRootStateByRoot()?.routes.map(({name}) => name);

beforeEach(() => {
  receive.mockClear();
  // A wrong name. The selection has to reach the screen below the picker, even if this name is outdated.
  previousRouteNameRef.current = 'Picker';
});

test('the screen below a picker receives each selection once, even if the user selects the same value again', () => {
  renderScreens('Home', 'Form', 'Picker');
  act(() => select('PRC'));
  act(() => navigate('Picker'));
  act(() => select('PRC'));

  expect(openNames()).toEqual(['Home', 'Form']);
  // The selection joins the parameters that the screen already had. `plant` would be missing if it
  // replaced them.
  expect(getRootStateByRoot()?.routes[1]?.params).toEqual({plant: 5, post: {selection: 'PRC'}});
  // Two calls despite equal values: each selection creates a new `post` object, and the effect in
  // `usePostBack` compares objects by identity.
  expect(receive.mock.calls).toEqual([
    ['Form', {selection: 'PRC'}],
    ['Form', {selection: 'PRC'}],
  ]);
});

test('a tab receives the selection from its picker, even if the user has not switched tabs yet', () => {
  renderScreens('Form', 'Home', 'Picker');
  act(() => select('PRC'));
  expect(openNames()).toEqual(['Form', 'Home']);
  // The route below the picker is Home, whose active tab is Monitor, so the name is resolved down
  // to the tab.
  expect(receive.mock.calls).toEqual([['Monitor', {selection: 'PRC'}]]);
});

test('the parameter `payload` reaches a screen even if the screen has received a selection (`post`) before', () => {
  renderScreens('Home', 'Form', 'Picker');
  act(() => select('PRC'));
  // The hook watches `post` and `payload` in separate effects, so the earlier selection is not
  // handed over again.
  act(() => navigate('Form', {payload: {selection: 'UTC'}}));
  expect(receive.mock.calls).toEqual([
    ['Form', {selection: 'PRC'}],
    ['Form', {selection: 'UTC'}],
  ]);
});

test('a double tap in a picker closes only the picker', () => {
  renderScreens('Home', 'Form', 'Picker');
  // Both calls run before anything renders again. Without the focus check, the second would find
  // Form on top and Home below it, and return to Home.
  act(() => {
    select('PRC');
    select('PRC');
  });
  expect(openNames()).toEqual(['Home', 'Form']);
});

test('a picker without a screen below it stays open after a selection', () => {
  // Overrides the name set before each test. With nothing below the picker, `postBack` falls back
  // to this name, and without one it does nothing.
  previousRouteNameRef.current = undefined;
  renderScreens('Picker');
  act(() => select('PRC'));
  expect(openNames()).toEqual(['Picker']);
});
