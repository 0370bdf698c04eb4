/** Asks the system for what a feature needs, one question after the other, up to the first refusal. */
import type {MessageKey} from '@/catalogue';
import {i18nt} from '@/foundation/i18n/i18n';
import {checkIsAndroid12, checkIsAndroid13} from '@/foundation/platform/deviceInfo';
import {isiOS} from '@/theme/screen';
import {showPermissionDisableTip} from '@/ui/dialogs/PermissionDisableTip';
import {showPermissionTip} from '@/ui/dialogs/PermissionTip';
import {
  PermissionResult,
  type AndroidPermission,
  type IosPermission,
  type Permission,
  type PermissionAnswer,
} from './permissionNames';
import {
  checkWithSystem,
  findGranted,
  hasSettings,
  openSettings,
  requestFromSystem,
} from './permissionService';

export {findGranted, hasSettings, openSettings, PermissionResult};
export type {AndroidPermission, IosPermission, Permission, PermissionAnswer};

export type PermissionEntry = {
  permission: Permission;
  /** Heads the dialog of a permission that only the system's settings can give back. */
  disableTitle: string;
  isPartEnough?: boolean;
};

const {GRANTED, LIMITED, BLOCKED} = PermissionResult;

const isGiven = (answer: PermissionAnswer, isPartEnough = false) =>
  answer === GRANTED || (isPartEnough && answer === LIMITED);

export async function checkAndRequestPermissions(entries: PermissionEntry[] = []): Promise<boolean> {
  for (const {permission, disableTitle, isPartEnough} of entries) {
    if (isGiven(await checkWithSystem(permission), isPartEnough)) continue;
    const answer = await requestPermission(permission);
    if (isGiven(answer, isPartEnough)) continue;
    if (answer === BLOCKED || answer === LIMITED) {
      showPermissionDisableTip({title: disableTitle, onSetting: () => void openSettings()});
    }
    return false;
  }
  return true;
}

export type PermissionTip = {permission: string; title: string; desc: string};

let explanations: readonly PermissionTip[] = [];

/** Why the application needs each permission of Android, in the language of this run. */
export function initTips(tips: readonly PermissionTip[]) {
  explanations = tips;
}

/** The system's question stops the application, and with it whatever has not been drawn by then. */
const DRAWING_TIME = 300;

/** An iPhone shows the purpose in its question. Android does not, so there it stands beside the question. */
export async function requestPermission(permission: Permission): Promise<PermissionAnswer> {
  const tip = isiOS() ? undefined : explanations.find(candidate => candidate.permission === permission);
  if (!tip) return requestFromSystem(permission);

  const closeTip = showPermissionTip({title: tip.title, content: tip.desc});
  try {
    await new Promise(resolve => setTimeout(resolve, DRAWING_TIME));
    return await requestFromSystem(permission);
  } finally {
    closeTip();
  }
}

const entry = (permission: Permission, disableTitle: MessageKey): PermissionEntry => ({
  permission,
  disableTitle: i18nt(disableTitle),
});

export const checkAndRequestPermissionForCamera = () =>
  checkAndRequestPermissions([entry('CAMERA', 'system_permission7')]);

export const checkAndRequestPermissionForTakePhoto = () =>
  checkAndRequestPermissions([
    entry('CAMERA', 'system_permission7'),
    ...(isiOS() || checkIsAndroid13() ? [] : [entry('WRITE_EXTERNAL_STORAGE', 'system_permission15')]),
  ]);

export function checkAndRequestPermissionForWrite() {
  if (isiOS()) return checkAndRequestPermissions([entry('PHOTO_LIBRARY_ADD_ONLY', 'system_permission15')]);
  if (checkIsAndroid13()) return checkAndRequestPermissions();
  return checkAndRequestPermissions([entry('WRITE_EXTERNAL_STORAGE', 'system_permission15')]);
}

/** Where only some pictures may be seen, the picker shows those. */
export const checkAndRequestPermissionForGallery = () =>
  checkAndRequestPermissions(
    isiOS() ? [{...entry('PHOTO_LIBRARY', 'system_permission26'), isPartEnough: true}] : [],
  );

const position = (): PermissionEntry =>
  entry(isiOS() ? 'LOCATION_WHEN_IN_USE' : 'ACCESS_FINE_LOCATION', 'system_permission3');

export const checkAndRequestPermissionForLocation = () =>
  checkAndRequestPermissions([{...position(), isPartEnough: true}]);

/** The systems give away the networks around a phone only together with its exact position. */
export const checkAndRequestPermissionForWifi = () =>
  checkAndRequestPermissions([
    position(),
    ...(checkIsAndroid13() ? [entry('NEARBY_WIFI_DEVICES', 'permission_nearly_device_disable_tips')] : []),
  ]);

export function checkAndRequestPermissionForBluetooth() {
  if (isiOS()) return checkAndRequestPermissions([entry('BLUETOOTH_PERIPHERAL', 'system_permission18')]);
  if (!checkIsAndroid12()) return checkAndRequestPermissions();
  return checkAndRequestPermissions([
    entry('BLUETOOTH_SCAN', 'system_permission18'),
    entry('BLUETOOTH_CONNECT', 'system_permission18'),
  ]);
}

export const checkAndRequestPermissionForCall = () =>
  checkAndRequestPermissions(isiOS() ? [] : [entry('CALL_PHONE', 'system_permission21')]);

export const checkAndRequestPermissionNotifications = () =>
  checkAndRequestPermissions(
    checkIsAndroid13() ? [entry('POST_NOTIFICATIONS', 'permission_post_notifications_disable_tips')] : [],
  );

export type CheckResult = {status: boolean; result: PermissionAnswer};
type PermissionCallback = (isGranted: boolean, result: PermissionAnswer) => void;

/** Checks without asking. A platform for which no permission is named needs none. */
export async function checkPermission({
  ios,
  android,
  isPartEnough,
  goNextCallback,
}: {
  ios?: IosPermission;
  android?: AndroidPermission;
  isPartEnough?: boolean;
  goNextCallback?: PermissionCallback;
}): Promise<CheckResult> {
  const permission = isiOS() ? ios : android;
  const result = permission ? await checkWithSystem(permission) : GRANTED;
  const status = isGiven(result, isPartEnough);
  goNextCallback?.(status, result);
  return {status, result};
}

export const checkLocationPermission = ({goNextCallback}: {goNextCallback?: PermissionCallback} = {}) =>
  checkPermission({
    ios: 'LOCATION_WHEN_IN_USE',
    android: 'ACCESS_FINE_LOCATION',
    isPartEnough: true,
    goNextCallback,
  });
