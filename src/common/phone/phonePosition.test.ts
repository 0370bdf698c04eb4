/*
 * Runs the Android path of `wrapperedLocation` against a faked native module, from registering the
 * listener to the returned coordinates.
 */
import {NativeLocationModule, type NativePosition} from '@/foundation/platform/nativeModules';
import {wrapperedLocation} from './phonePosition';

jest.mock('@/theme/screen', () => ({...jest.requireActual('@/theme/screen'), isiOS: () => false}));

test('the position of an Android phone is found even if the native module returns no subscription', async () => {
  let sendPosition = (_?: NativePosition) => {};
  jest.spyOn(NativeLocationModule, 'addEventListener').mockImplementation(listener => {
    sendPosition = listener;
    return undefined as never;
  });
  // Sends the position during the start call, so the listener must already be registered.
  // `gpsLatitude` 48.1 returns as `latitude`.
  jest
    .spyOn(NativeLocationModule, 'startSystemLocation')
    .mockImplementation(async () => sendPosition({gpsLatitude: 48.1, gpsLongitude: 11.5}));
  expect(await wrapperedLocation()).toMatchObject({latitude: 48.1, longitude: 11.5});
});
