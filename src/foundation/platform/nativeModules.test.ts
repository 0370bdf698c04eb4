/*
 * Runs the JavaScript fallbacks for positions and map directions as they work without native
 * modules. Only `expo-location` and the two `Linking` calls are replaced, so the timeout, the last
 * known position and the link encoding are the real code. The mocks are shared by all tests, which
 * queue their results with the `Once` variants so that these are used up in order.
 */
import {enableNetworkProviderAsync, getCurrentPositionAsync, getLastKnownPositionAsync} from 'expo-location';
import {Linking} from 'react-native';
import {DeviceManager, NativeLocationModule, type NativePosition} from './nativeModules';
import {findSystemPosition} from './systemLocation';

// `enableNetworkProviderAsync` has to return a promise, because `findSystemPosition` calls `catch`
// on its result. `Accuracy` can be empty, since its values only reach a mock.
jest.mock('expo-location', () => ({
  Accuracy: {},
  enableNetworkProviderAsync: jest.fn(async () => undefined),
  getCurrentPositionAsync: jest.fn(),
  getLastKnownPositionAsync: jest.fn(),
}));

test('position listeners are called once for each request, with undefined if no position is found', async () => {
  const fixes: (NativePosition | undefined)[] = [];
  const subscription = NativeLocationModule.addEventListener(fix => fixes.push(fix));
  const locate = () =>
    NativeLocationModule.startSystemLocation({
      timeOut: 10,
      minTime: 0,
      minDistanceM: 0,
      isAutoConvertSystem: true,
      needDetail: false,
    });

  const position = jest.mocked(getCurrentPositionAsync);
  // Latitude 0 shows that a zero coordinate still counts as a found position.
  position.mockResolvedValueOnce({coords: {latitude: 0, longitude: 2}} as never);
  await locate();
  // This search never settles, so the timer of 10 ms ends the request. The next one rejects at
  // once, and both reach the listener as undefined.
  position.mockReturnValueOnce(new Promise(() => {}));
  await locate();
  position.mockRejectedValueOnce(new Error('refused'));
  await locate();
  subscription.remove();
  // Runs after the listener is removed, so `fixes` must stay at three entries.
  await locate();

  expect(fixes).toEqual([expect.objectContaining({gpsLatitude: 0, gpsLongitude: 2}), undefined, undefined]);
});

test('the timeout of a position request does not include the time in which Android prompts the user', async () => {
  // Declines after 50 ms, five times the timeout. If the timer started before the prompt, it would
  // win and the result would be undefined.
  const promptUser = () => new Promise<never>((_, refuse) => setTimeout(() => refuse(new Error('no')), 50));
  jest.mocked(enableNetworkProviderAsync).mockImplementationOnce(promptUser);
  jest
    .mocked(getCurrentPositionAsync)
    .mockImplementationOnce(async ({mayShowUserSettingsDialog = true} = {}) => {
      // Prompts again unless the search passes `mayShowUserSettingsDialog: false`. That second
      // prompt would fall within the 10 ms.
      if (mayShowUserSettingsDialog) await promptUser();
      return {coords: {latitude: 1, longitude: 2}} as never;
    });
  expect(await findSystemPosition({accuracy: 'High', timeOut: 10})).toEqual({latitude: 1, longitude: 2});
});

test('an iPhone that finds no position uses its last one, unless that is older than ten minutes', async () => {
  jest.mocked(getCurrentPositionAsync).mockRejectedValueOnce(new Error('indoors'));
  // Five minutes old at first, which is within the limit. The later subtraction makes it fifteen,
  // so the mock returns null.
  const known = {timestamp: Date.now() - 5 * 60_000, coords: {latitude: 48.1, longitude: 11.5}};
  jest
    .mocked(getLastKnownPositionAsync)
    .mockImplementation(async ({maxAge = 0} = {}) =>
      Date.now() - known.timestamp < maxAge ? (known as never) : null,
    );
  const locate = () => new Promise(resolve => void DeviceManager.callbackEvent(resolve));

  expect(await locate()).toEqual([48.1, 11.5, '', '']);
  known.timestamp -= 10 * 60_000;
  jest.mocked(getCurrentPositionAsync).mockRejectedValueOnce(new Error('indoors'));
  expect(await locate()).toBeUndefined();
});

test('opens directions in an installed map application, with special characters of the address encoded', async () => {
  const isGoogle = (link: string) => link.startsWith('comgooglemaps:');
  // Leaves two of the four iOS applications, with the keys 2 and 3 in the order of the table.
  jest
    .spyOn(Linking, 'canOpenURL')
    .mockImplementation(async link => isGoogle(link) || link.startsWith('iosamap:'));
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true as never);

  expect(await DeviceManager.getUsableMapApp()).toEqual([2, 3]);
  await DeviceManager.showNavigationToAddress('A&B road #1', '48.1', '11.5', '', '', '2');
  expect(new URL(openURL.mock.calls[0]![0]).searchParams.get('dname')).toBe('A&B road #1');
});
