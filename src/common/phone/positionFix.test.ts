/*
 * Tests that `wrapperedLocation` on Android turns the satellite coordinates passed to its listener
 * into `latitude` and `longitude`.
 */
import {NativeLocationModule, type NativeFix} from '@/foundation/platform/nativeModules';
import {wrapperedLocation} from './positionFix';

jest.mock('@/theme/screen', () => ({...jest.requireActual('@/theme/screen'), isiOS: () => false}));

test('a position arrives from a native part that knows no subscriptions', async () => {
  let answer = (_?: NativeFix) => {};
  jest.spyOn(NativeLocationModule, 'addEventListener').mockImplementation(listener => {
    answer = listener;
    // With no subscription to remove, the listener must tolerate undefined when it is called, or
    // it would throw inside `startSystemLocation`.
    return undefined as never;
  });
  jest
    .spyOn(NativeLocationModule, 'startSystemLocation')
    .mockImplementation(async () => answer({gpsLatitude: 48.1, gpsLongitude: 11.5}));
  expect(await wrapperedLocation()).toMatchObject({latitude: 48.1, longitude: 11.5});
});
