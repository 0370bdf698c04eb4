import {renderHook} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {currentRouteNameRef} from '@/foundation/holders/navigation';
import {overlayHostRef} from '@/foundation/holders/overlayHost';
import * as backButton from '@/foundation/platform/backButton';
import {DeviceManager} from '@/foundation/platform/nativeModules';
import {startStore} from '@/testing/testStore';
import {useBackButtonRules} from './useBackButtonRules';

test.each([
  ['LoginPage', 'exit'],
  ['HomeCard', 'question'],
  ['Root', 'question'],
  ['Monitor', 'question'],
  ['Alarm', 'back'],
  ['RegisterSuccessPage', 'nothing'],
  ['PlantDetailPage', 'back'],
])('on %s the back button means: %s', (route, expected) => {
  let pressBack = () => false;
  jest.spyOn(backButton, 'addBackListener').mockImplementation(listener => {
    pressBack = listener;
    return () => undefined;
  });
  let meaning = 'nothing';
  const note = (what: string) => () => void (meaning = what);
  jest.spyOn(DeviceManager, 'exitApp').mockImplementation(note('exit'));
  overlayHostRef.current = {show: note('question'), remove: () => undefined, pressBack: () => false};
  jest.spyOn(LoadingManager, 'dismissLoadingWhenBack').mockImplementation(note('back'));

  const wrapper = ({children}: {children: ReactNode}) => <Provider store={startStore()}>{children}</Provider>;
  renderHook(() => useBackButtonRules(), {wrapper});
  currentRouteNameRef.current = route;
  // A press that nobody has taken goes on to the navigator.
  expect([!pressBack(), meaning]).toEqual([expected === 'back', expected]);
});
