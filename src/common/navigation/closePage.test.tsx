import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import {act, render} from '@testing-library/react-native';
import {closePage} from './closePage';
import {RootStack, type ScreenProps} from './rootStack';

let close: () => void;

function Form({navigation, route}: ScreenProps) {
  close = () => closePage(navigation, route);
  return null;
}

const Other = () => null;

test.each([
  ['in front', [], ['Home', 'Settings']],
  ['behind another one', ['Countries'], ['Home', 'Settings', 'Countries']],
  ['that the user has left', 'back', ['Home', 'Settings']],
] as const)('a page %s closes, and no other', (_, then, left) => {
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
  for (const name of ['Settings', 'Form']) act(() => container.navigate(name));
  if (then === 'back') act(() => container.goBack());
  else for (const name of then) act(() => container.navigate(name));

  act(close);
  expect(container.getRootState()?.routes.map(({name}) => name)).toEqual(left);
});
