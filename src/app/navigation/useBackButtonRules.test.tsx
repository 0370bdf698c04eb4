/*
 * Tests what a press of the back button does on different routes. Each case renders the hook,
 * captures the listener that it registers and calls it directly. The mocks write their name into
 * the shared `reaction`, which is compared together with the returned value.
 */
import {render} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {currentRouteNameRef} from '@/foundation/holders/navigation';
import {overlayHostRef} from '@/foundation/holders/overlayHost';
import * as backButtonModule from '@/foundation/platform/listenToBackButton';
import {DeviceManager} from '@/foundation/platform/nativeModules';
import {createTestStore} from '@/testing/testStore';
import {useBackButtonRules} from './useBackButtonRules';

let reaction: string;
const record = (name: string) => () => void (reaction = name);

function pressBackOn(route: string): boolean {
  let press = () => false;
  // Replaces the registration, so that the effect of the hook hands its listener to `press` during
  // the render.
  jest.spyOn(backButtonModule, 'listenToBackButton').mockImplementation(listener => {
    press = listener;
    return () => undefined;
  });
  const Root = () => {
    useBackButtonRules();
    return null;
  };
  render(
    <Provider store={createTestStore()}>
      <Root />
    </Provider>,
  );
  // May be set after the render, because the rules read the route at the time of the press.
  currentRouteNameRef.current = route;
  return press();
}

beforeEach(() => {
  // Stays unchanged if none of the mocks is called, as on 'RegisterSuccessPage', where the press
  // is only swallowed.
  reaction = 'do nothing';
  jest.spyOn(DeviceManager, 'exitApp').mockImplementation(record('exit'));
  overlayHostRef.current = {
    show: record('prompt the user'),
    remove: () => undefined,
    hasDialog: () => false,
    pressBack: () => false,
  };
  jest.spyOn(LoadingManager, 'dismissLoadingWhenBack').mockImplementation(record('go back'));
});

// 'Monitor' prompts and 'Alarm' does not, because 'Monitor' is the first home tab for the
// permissions in the new test store.
test.each([
  ['LoginPage', 'exit'],
  ['HomeCard', 'prompt the user'],
  ['Root', 'prompt the user'],
  ['Monitor', 'prompt the user'],
  ['Alarm', 'go back'],
  ['RegisterSuccessPage', 'do nothing'],
  ['PlantDetailPage', 'go back'],
])('on %s, the back button makes the application %s', (route, expected) => {
  // If the rules do not handle a press, the navigator goes back.
  expect([!pressBackOn(route), reaction]).toEqual([expected === 'go back', expected]);
});
