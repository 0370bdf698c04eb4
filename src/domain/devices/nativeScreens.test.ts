/*
 * Checks what the functions for native screens and remote control pass on, and when they open
 * nothing. Permissions, navigation and the platform check are mocked, while the arguments of
 * native calls are read from `nativeScreenArguments`. That object is shared by the tests, as are
 * the mocks.
 */
import {
  checkAndRequestPermissionForBluetooth,
  checkAndRequestPermissionForWifi,
} from '@/common/phone/permissions';
import * as nativeModules from '@/foundation/platform/nativeModules';
import {navigateByRoot} from '@/foundation/platform/navigation';
import {saveToken} from '@/foundation/storage/tokens';
import {isiOS} from '@/theme/screen';
import {navToNativeDeviceCtrlModule, navToNativeWifiConfigModule} from './nativeScreens';

jest.mock('@/common/phone/permissions');
jest.mock('@/foundation/platform/navigation');
// Keeps the real module except for `isiOS`, which returns undefined until a test sets it, so the
// branch for Android runs by default.
jest.mock('@/theme/screen', () => ({...jest.requireActual('@/theme/screen'), isiOS: jest.fn()}));

const {nativeScreenArguments} = nativeModules;

const bluetooth = jest.mocked(checkAndRequestPermissionForBluetooth);
const wifi = jest.mocked(checkAndRequestPermissionForWifi);

beforeEach(() => saveToken({token_type: 'bearer', access_token: 'a+b&c=d'}));

test('the Wi-Fi configuration of a data logger that needs Bluetooth opens only if the user grants the permission', async () => {
  // Only the first request for Bluetooth is refused.
  bluetooth.mockResolvedValueOnce(false).mockResolvedValue(true);
  wifi.mockResolvedValue(true);
  const documents = [{language: 'de'}, {language: 'en'}];
  const logger = {
    sn: '2711110001',
    deviceType: 99,
    model: 'M',
    hardwareVersion: 'H',
    initFirmwareVersion: 'F',
  };
  const open = (networkingConfig?: number) =>
    navToNativeWifiConfigModule({...logger, networkingConfig, instructions: documents, userId: 7});

  await open(4);
  expect(nativeScreenArguments.startConfig).toBeUndefined();
  await open(4);
  // Type 99 is expected to fall back to `COLLECTOR`. The empty text is the missing Wi-Fi
  // frequency, and only the document in the current language is left.
  expect(nativeScreenArguments.startConfig).toEqual([
    ...['2711110001', 'COLLECTOR', '', 'smartblelink', 'M', 'H', 'F', 'en', '7'],
    expect.stringMatching(/^http/),
    'bearer a+b&c=d',
    [{language: 'en'}],
  ]);
  expect(bluetooth).toHaveBeenCalledTimes(2);
  await open();
  // Without a configuration the mode is `AP`, which needs no Bluetooth, so the number of requests
  // stays at two.
  expect(nativeScreenArguments.startConfig?.[3]).toBe('AP');
  expect(bluetooth).toHaveBeenCalledTimes(2);
});

test('encodes special characters in the URL of the remote control page', async () => {
  await navToNativeDeviceCtrlModule({deviceId: '1&token=x', productId: 2, siteId: 3});
  const [, params] = jest.mocked(navigateByRoot).mock.calls[0] as unknown as [string, {url: string}];
  // Parsing the URL decodes it again. Unencoded, the `&` in the device ID would start a second
  // `token` parameter, and the `+` in the token would turn into a space.
  expect(Object.fromEntries(new URL(params.url).searchParams)).toEqual({
    useMode: 'independentPage',
    platform: 'Vantrelo',
    deviceId: '1&token=x',
    productId: '2',
    stationId: '3',
    language: 'en',
    token: 'a+b&c=d',
  });
});

// The columns are the title, whether the build has native screens, the expected number of opened
// pages and the expected native arguments.
test.each([
  ['in a web page on iOS if the build has no native screens', false, 1, undefined],
  ['in the native view on iOS, after the menu has closed', true, 0, [expect.stringMatching('token=')]],
])('remote control opens %s', async (_, hasNativeScreens, pages, opened) => {
  jest.useFakeTimers();
  jest.mocked(isiOS).mockReturnValue(true);
  // Removes the calls of earlier tests, which would be counted below.
  jest.mocked(navigateByRoot).mockClear();
  jest.replaceProperty(nativeModules, 'hasNativeScreens', hasNativeScreens);

  await navToNativeDeviceCtrlModule({deviceId: '1'});
  expect(nativeScreenArguments.addRemoteControlEvent).toBeUndefined();
  // Equals the delay before the native view opens; a shorter time would not trigger it.
  jest.advanceTimersByTime(500);
  expect(nativeScreenArguments.addRemoteControlEvent).toEqual(opened);
  expect(navigateByRoot).toHaveBeenCalledTimes(pages);
});
