/*
 * Runs the real permission logic against a mocked system service, mocked dialogs and mocked
 * platform checks, to test what each feature requests and what the user sees after a refusal.
 * `startPhone` gives these mocks their answers, so it has to run before the permission function
 * under test. `getRequested` then reads the requests back in the order in which they were made.
 */
import * as deviceInfo from '@/foundation/platform/deviceInfo';
import * as screen from '@/theme/screen';
import {showPermissionDisableTip} from '@/ui/dialogs/PermissionDisableTip';
import {showPermissionTip} from '@/ui/dialogs/PermissionTip';
import * as permissions from './permissions';
import {checkSystemPermission, openSystemSettings, requestSystemPermission} from './permissionService';

jest.mock('./permissionService');
jest.mock('@/ui/dialogs/PermissionDisableTip');
jest.mock('@/ui/dialogs/PermissionTip');
// Only `isiOS` is replaced, so other code that imports this module keeps its real exports.
jest.mock('@/theme/screen', () => ({...jest.requireActual('@/theme/screen'), isiOS: jest.fn()}));
jest.mock('@/foundation/platform/deviceInfo');

const getRequested = () => jest.mocked(requestSystemPermission).mock.calls.map(([permission]) => permission);

/** Simulates an iPhone or a version of Android. It grants all requested permissions that are not in `results`. */
function startPhone(
  system: 'ios' | number,
  results: Partial<Record<string, permissions.PermissionStatus>> = {},
) {
  jest.mocked(screen.isiOS).mockReturnValue(system === 'ios');
  // `Number('ios')` is NaN, and comparisons with NaN are false, so an iPhone counts as neither
  // version. For 13, both checks are true.
  jest.mocked(deviceInfo.checkIsAndroid12).mockReturnValue(Number(system) >= 12);
  jest.mocked(deviceInfo.checkIsAndroid13).mockReturnValue(Number(system) >= 13);
  // With `granted` here, the permission would be skipped without a request, and `getRequested`
  // would stay empty.
  jest.mocked(checkSystemPermission).mockResolvedValue('denied');
  jest
    .mocked(requestSystemPermission)
    .mockImplementation(async permission => results[permission] ?? 'granted');
}
// Clears the recorded calls but keeps the implementations, so the call counts start at zero in
// each test.
beforeEach(() => jest.clearAllMocks());

test.each([
  [permissions.checkAndRequestPermissionForTakePhoto, 13, ['CAMERA']],
  [permissions.checkAndRequestPermissionForTakePhoto, 12, ['CAMERA', 'WRITE_EXTERNAL_STORAGE']],
  [permissions.checkAndRequestPermissionForWrite, 13, []],
  [permissions.checkAndRequestPermissionForGallery, 12, []],
  [permissions.checkAndRequestPermissionForGallery, 'ios', ['PHOTO_LIBRARY']],
  [permissions.checkAndRequestPermissionForLocation, 13, ['ACCESS_FINE_LOCATION']],
  [permissions.checkAndRequestPermissionForWifi, 13, ['ACCESS_FINE_LOCATION', 'NEARBY_WIFI_DEVICES']],
  [permissions.checkAndRequestPermissionForBluetooth, 11, []],
  [permissions.checkAndRequestPermissionForBluetooth, 12, ['BLUETOOTH_SCAN', 'BLUETOOTH_CONNECT']],
  [permissions.checkAndRequestPermissionForCall, 'ios', []],
] as const)(
  '%p on system %s ("ios" or a version of Android) requests the permissions %j',
  async (checkAndRequest, system, expected) => {
    startPhone(system);
    expect(await checkAndRequest()).toBe(true);
    expect(getRequested()).toEqual(expected);
  },
);

test('the permission for notifications is requested only on Android 13 or later', async () => {
  for (const system of ['ios', 12, 13] as const) {
    startPhone(system);
    await permissions.checkAndRequestPermissionNotifications();
  }
  // The calls of all three rounds add up here, so the single entry shows that the iPhone and
  // Android 12 requested nothing.
  expect(getRequested()).toEqual(['POST_NOTIFICATIONS']);
});

test.each([
  ['denied', 0],
  ['blocked', 1],
] as const)(
  'after a permission is %s, the dialog with a link to the system settings opens %i times',
  async (result, dialogCount) => {
    startPhone(13, {ACCESS_FINE_LOCATION: result});
    expect(await permissions.checkAndRequestPermissionForLocation()).toBe(false);
    expect(getRequested()).toEqual(['ACCESS_FINE_LOCATION']);
    expect(showPermissionDisableTip).toHaveBeenCalledTimes(dialogCount);

    // Acts as the user who follows the link. After `denied` there is no last call, so the optional
    // chaining skips this and the count stays 0.
    jest.mocked(showPermissionDisableTip).mock.lastCall?.[0].onSetting?.();
    expect(openSystemSettings).toHaveBeenCalledTimes(dialogCount);
  },
);

test('the approximate position is enough for a map, but not for finding Wi-Fi networks', async () => {
  startPhone(12, {ACCESS_FINE_LOCATION: 'limited'});
  expect(await permissions.checkAndRequestPermissionForLocation()).toBe(true);
  expect(await permissions.checkAndRequestPermissionForWifi()).toBe(false);
  // The one dialog comes from the Wi-Fi request, because `limited` already satisfied the request
  // for the location.
  expect(showPermissionDisableTip).toHaveBeenCalledTimes(1);
});

test('the explanation of a permission appears before the prompt of Android, and closes after the user decides', async () => {
  jest.useFakeTimers();
  const closeTip = jest.fn();
  jest.mocked(showPermissionTip).mockReturnValue(closeTip);
  startPhone(13);
  permissions.initTips([{permission: 'CAMERA', title: 'Why', desc: 'To scan codes'}]);
  let decide = (_: 'granted') => {};
  // Has to follow `startPhone`, whose implementation it replaces. The request stays pending until
  // `decide` is called.
  jest.mocked(requestSystemPermission).mockReturnValue(new Promise(resolve => (decide = resolve)));

  const request = permissions.checkAndRequestPermissionForCamera();
  // 250 ms is less than the `RENDER_TIME` of 300 ms, so the explanation is visible but the prompt
  // is still waiting.
  await jest.advanceTimersByTimeAsync(250);
  expect(showPermissionTip).toHaveBeenCalledWith({title: 'Why', content: 'To scan codes'});
  expect(getRequested()).toEqual([]);

  await jest.advanceTimersByTimeAsync(1000);
  expect(getRequested()).toEqual(['CAMERA']);
  expect(closeTip).not.toHaveBeenCalled();
  decide('granted');
  // The tip closes in a `finally` block, which has run once this promise settles.
  await request;
  expect(closeTip).toHaveBeenCalled();
  jest.useRealTimers();
});
