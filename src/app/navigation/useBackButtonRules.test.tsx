import {render} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {currentRouteNameRef} from '@/foundation/holders/navigation';
import {overlayHostRef} from '@/foundation/holders/overlayHost';
import * as hearBackButton from '@/foundation/platform/hearBackButton';
import {DeviceManager} from '@/foundation/platform/nativeModules';
import {startStore} from '@/testing/testStore';
import {useBackButtonRules} from './useBackButtonRules';

let meaning: string;
const note = (what: string) => () => void (meaning = what);

function pressBackOn(route: string): boolean {
  let press = () => false;
  jest.spyOn(hearBackButton, 'hearBackButton').mockImplementation(listener => {
    press = listener;
    return () => undefined;
  });
  const Root = () => {
    useBackButtonRules();
    return null;
  };
  render(
    <Provider store={startStore()}>
      <Root />
    </Provider>,
  );
  currentRouteNameRef.current = route;
  return press();
}

beforeEach(() => {
  meaning = 'nothing';
  jest.spyOn(DeviceManager, 'exitApp').mockImplementation(note('exit'));
  overlayHostRef.current = {
    show: note('question'),
    remove: () => undefined,
    hasDialog: () => false,
    pressBack: () => false,
  };
  jest.spyOn(LoadingManager, 'dismissLoadingWhenBack').mockImplementation(note('back'));
});

test.each([
  ['LoginPage', 'exit'],
  ['HomeCard', 'question'],
  ['Root', 'question'],
  ['Monitor', 'question'],
  ['Alarm', 'back'],
  ['RegisterSuccessPage', 'nothing'],
  ['PlantDetailPage', 'back'],
])('on %s the back button means: %s', (route, expected) => {
  // A press that nobody has taken goes on to the navigator.
  expect([!pressBackOn(route), meaning]).toEqual([expected === 'back', expected]);
});
