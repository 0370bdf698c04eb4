/*
 * Tests that a navigation started before its screen is available is kept, and is carried out once
 * a later fetch succeeds. The mocked module fails as long as `isOffline` is true.
 */
import {NavigationContainer} from '@react-navigation/native';
import {act, render} from '@testing-library/react-native';
import {Text} from 'react-native';
import {RootStack, type ScreenProps} from '@/common/navigation/rootStack';
import {navigationRef} from '@/foundation/holders/navigation';
import {useFurtherScreens} from './useFurtherScreens';

let isOffline = true;
const Greeting = ({route}: ScreenProps<{name: string}>) => <Text>Hello {route.params.name}</Text>;
// Unlike `jest.mock`, `doMock` is not hoisted. The factory runs on import and reads `isOffline` at
// that moment, so the retry can succeed.
jest.doMock('./FurtherScreens', () => {
  if (isOffline) throw new Error('offline');
  return {FurtherScreens: () => <RootStack.Screen name="Greeting" getComponent={() => Greeting as never} />};
});

function Navigator() {
  const {further, goWhenThere} = useFurtherScreens();
  // Unhandled actions are queued only until the screens are registered.
  return (
    <NavigationContainer ref={navigationRef} onUnhandledAction={further ? undefined : goWhenThere}>
      <RootStack.Navigator>
        <RootStack.Screen name="Root">{() => null}</RootStack.Screen>
        {further?.FurtherScreens()}
      </RootStack.Navigator>
    </NavigationContainer>
  );
}

test('a way to a screen that could not be fetched is taken as soon as it can', async () => {
  jest.useFakeTimers();
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  const screen = render(<Navigator />);
  // No screen is called 'Greeting' yet, so the action goes to `goWhenThere`, which also starts the
  // fetch at once.
  act(() => navigationRef.current?.navigate('Greeting', {name: 'Anna'}));
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(warn).toHaveBeenCalled();

  isOffline = false;
  // Covers the pause of 3000 ms between the failed fetch and the next one.
  await act(() => jest.advanceTimersByTimeAsync(4000));
  expect(screen.getByText('Hello Anna')).toBeTruthy();
});
