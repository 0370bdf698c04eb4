/*
 * Runs `closePage` in a real stack navigator and compares the names of the remaining routes, from
 * bottom to top.
 */
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import {act, render} from '@testing-library/react-native';
import {closePage} from './closePage';
import {RootStack, type ScreenProps} from './rootStack';

/**
 * Set whenever `Form` renders. It stays callable after `Form` has been removed, which the case
 * with `back` relies on.
 */
let close: () => void;

function Form({navigation, route}: ScreenProps) {
  close = () => closePage(navigation, route);
  return null;
}

const Other = () => null;

// The second value lists the pages to open above `Form`, or is `back` to leave it first.
test.each([
  ['closes the top page', [], ['Home', 'Settings']],
  ['closes a page below another one', ['Countries'], ['Home', 'Settings', 'Countries']],
  ['closes no other page if the user has already left this page', 'back', ['Home', 'Settings']],
] as const)('closePage %s', (_, nextStep, expected) => {
  const container = createNavigationContainerRef<ParamListBase>();
  render(
    <NavigationContainer ref={container}>
      <RootStack.Navigator>
        {['Home', 'Settings', 'Countries'].map(name => (
          <RootStack.Screen key={name} name={name} component={Other} />
        ))}
        <RootStack.Screen name="Form" component={Form as never} />
      </RootStack.Navigator>
    </NavigationContainer>,
  );
  // `Home` is declared first and is therefore the initial route, so the stack is now `Home`,
  // `Settings`, `Form`.
  for (const name of ['Settings', 'Form']) act(() => container.navigate(name));
  if (nextStep === 'back') act(() => container.goBack());
  else for (const name of nextStep) act(() => container.navigate(name));

  // After `back`, the key of `Form` is no longer among the routes, so `Settings` must stay open.
  act(close);
  expect(container.getRootState()?.routes.map(({name}) => name)).toEqual(expected);
});
