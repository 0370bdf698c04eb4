import {render} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {useBackButton} from '@/common/navigation/useBackButton';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {currentRouteNameRef} from '@/foundation/holders/navigation';
import {overlayHostRef} from '@/foundation/holders/overlayHost';
import * as backButton from '@/foundation/platform/backButton';
import {DeviceManager} from '@/foundation/platform/nativeModules';
import {startStore} from '@/testing/testStore';
import {useBackButtonRules} from './useBackButtonRules';

let meaning: string;
const note = (what: string) => () => void (meaning = what);

/** Draws the root with the screens that are there from the start, and presses the button on one of them. */
function pressBackOn(route: string, screens?: ReactNode): boolean {
  const listeners: (() => boolean)[] = [];
  jest.spyOn(backButton, 'addBackListener').mockImplementation(listener => {
    listeners.unshift(listener);
    return () => undefined;
  });
  const Root = () => {
    useBackButtonRules();
    return screens;
  };
  render(
    <Provider store={startStore()}>
      <Root />
    </Provider>,
  );
  currentRouteNameRef.current = route;
  return listeners.some(listener => listener());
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

test('the rules of a screen that is there from the start go before these', () => {
  const Agreement = () => {
    useBackButton({isFocused: () => true}, note('end'));
    return null;
  };
  pressBackOn('PrivacyServiceAgreementPage', <Agreement />);
  expect(meaning).toBe('end');
});
