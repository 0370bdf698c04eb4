import * as deviceInfo from '@/foundation/platform/deviceInfo';
import * as screen from '@/theme/screen';
import {showPermissionDisableTip} from '@/ui/dialogs/PermissionDisableTip';
import {showPermissionTip} from '@/ui/dialogs/PermissionTip';
import * as permissions from './permissions';
import {checkWithSystem, openSettings, requestFromSystem} from './permissionService';

jest.mock('./permissionService');
jest.mock('@/ui/dialogs/PermissionDisableTip');
jest.mock('@/ui/dialogs/PermissionTip');
jest.mock('@/theme/screen', () => ({...jest.requireActual('@/theme/screen'), isiOS: jest.fn()}));
jest.mock('@/foundation/platform/deviceInfo');

const asked = () => jest.mocked(requestFromSystem).mock.calls.map(([permission]) => permission);

/** A phone that answers the named permissions as given, and grants all others when asked. */
function startPhone(
  system: 'ios' | number,
  answers: Partial<Record<string, permissions.PermissionAnswer>> = {},
) {
  jest.mocked(screen.isiOS).mockReturnValue(system === 'ios');
  jest.mocked(deviceInfo.checkIsAndroid12).mockReturnValue(Number(system) >= 12);
  jest.mocked(deviceInfo.checkIsAndroid13).mockReturnValue(Number(system) >= 13);
  jest.mocked(checkWithSystem).mockResolvedValue('denied');
  jest.mocked(requestFromSystem).mockImplementation(async permission => answers[permission] ?? 'granted');
}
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
] as const)('%p on system %s asks for %j', async (checkAndRequest, system, expected) => {
  startPhone(system);
  expect(await checkAndRequest()).toBe(true);
  expect(asked()).toEqual(expected);
});

test('notifications need a permission from Android 13 on', async () => {
  for (const system of ['ios', 12, 13] as const) {
    startPhone(system);
    await permissions.checkAndRequestPermissionNotifications();
  }
  expect(asked()).toEqual(['POST_NOTIFICATIONS']);
});

test.each([
  ['denied', 0],
  ['blocked', 1],
] as const)(
  'a permission that is %s ends the questions; the way to the settings shows %i times',
  async (answer, shown) => {
    startPhone(13, {ACCESS_FINE_LOCATION: answer});
    expect(await permissions.checkAndRequestPermissionForLocation()).toBe(false);
    expect(asked()).toEqual(['ACCESS_FINE_LOCATION']);
    expect(showPermissionDisableTip).toHaveBeenCalledTimes(shown);

    jest.mocked(showPermissionDisableTip).mock.lastCall?.[0].onSetting?.();
    expect(openSettings).toHaveBeenCalledTimes(shown);
  },
);

test('the approximate position is enough for a map, but not for finding networks', async () => {
  startPhone(12, {ACCESS_FINE_LOCATION: 'limited'});
  expect(await permissions.checkAndRequestPermissionForLocation()).toBe(true);
  expect(await permissions.checkAndRequestPermissionForWifi()).toBe(false);
  expect(showPermissionDisableTip).toHaveBeenCalledTimes(1);
});

test('the explanation is drawn before the question comes, and stands beside it until the answer', async () => {
  jest.useFakeTimers();
  const closeTip = jest.fn();
  jest.mocked(showPermissionTip).mockReturnValue(closeTip);
  startPhone(13);
  permissions.initTips([{permission: 'CAMERA', title: 'Why', desc: 'To scan codes'}]);
  let answer = (_: 'granted') => {};
  jest.mocked(requestFromSystem).mockReturnValue(new Promise(resolve => (answer = resolve)));

  const request = permissions.checkAndRequestPermissionForCamera();
  await jest.advanceTimersByTimeAsync(250);
  expect(showPermissionTip).toHaveBeenCalledWith({title: 'Why', content: 'To scan codes'});
  expect(asked()).toEqual([]);

  await jest.advanceTimersByTimeAsync(1000);
  expect(asked()).toEqual(['CAMERA']);
  expect(closeTip).not.toHaveBeenCalled();
  answer('granted');
  await request;
  expect(closeTip).toHaveBeenCalled();
  jest.useRealTimers();
});
