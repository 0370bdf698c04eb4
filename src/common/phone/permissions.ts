/** Checks and requests the permissions that a feature needs. */
import type {MessageKey} from '@/catalogue';
import {i18nt} from '@/foundation/i18n/i18n';
import {checkIsAndroid12, checkIsAndroid13} from '@/foundation/platform/deviceInfo';
import {isiOS} from '@/theme/screen';
import {showPermissionDisableTip} from '@/ui/dialogs/PermissionDisableTip';
import {showPermissionTip} from '@/ui/dialogs/PermissionTip';
import {
  type AndroidPermission,
  type IosPermission,
  type Permission,
  PermissionResult,
  type PermissionStatus,
} from './permissionNames';
import {
  checkSystemPermission,
  findGrantedPermissions,
  hasSystemSettings,
  openSystemSettings,
  requestSystemPermission,
} from './permissionService';

export {findGrantedPermissions, hasSystemSettings, openSystemSettings, PermissionResult};
export type {AndroidPermission, IosPermission, Permission, PermissionStatus};

export type PermissionEntry = {
  permission: Permission;
  /** The title of the dialog that appears if only the system settings can grant the permission. */
  disableTitle: string;
  /** Also accepts the approximate position, or access to selected pictures. */
  acceptsLimited?: boolean;
};

const {GRANTED, LIMITED, BLOCKED} = PermissionResult;

const isGranted = (status: PermissionStatus, isPartEnough = false) =>
  status === GRANTED || (isPartEnough && status === LIMITED);

/** Requests the missing permissions one after the other. Returns false as soon as one is not granted. */
export async function checkAndRequestPermissions(entries: PermissionEntry[] = []): Promise<boolean> {
  for (const {permission, disableTitle, acceptsLimited} of entries) {
    if (isGranted(await checkSystemPermission(permission), acceptsLimited)) continue;
    const status = await requestPermission(permission);
    if (isGranted(status, acceptsLimited)) continue;
    if (status === BLOCKED || status === LIMITED) {
      showPermissionDisableTip({title: disableTitle, onSetting: () => void openSystemSettings()});
    }
    return false;
  }
  return true;
}

export type PermissionTip = {permission: string; title: string; desc: string};

let explanations: readonly PermissionTip[] = [];

/** Sets the texts that explain to Android users why the application needs each permission. */
export function initTips(tips: readonly PermissionTip[]) {
  explanations = tips;
}

/** Milliseconds. The prompt of the system pauses the application, so the explanation has to be visible before. */
const RENDER_TIME = 300;

/**
 * Requests a permission. On Android, also shows why the application needs it. On an iPhone, the prompt of the system
 * contains the reason.
 */
export async function requestPermission(permission: Permission): Promise<PermissionStatus> {
  const tip = isiOS() ? undefined : explanations.find(candidate => candidate.permission === permission);
  if (!tip) return requestSystemPermission(permission);

  const closeTip = showPermissionTip({title: tip.title, content: tip.desc});
  try {
    await new Promise(resolve => setTimeout(resolve, RENDER_TIME));
    return await requestSystemPermission(permission);
  } finally {
    closeTip();
  }
}

const createEntry = (permission: Permission, disableTitle: MessageKey): PermissionEntry => ({
  permission,
  disableTitle: i18nt(disableTitle),
});

export const checkAndRequestPermissionForCamera = () =>
  checkAndRequestPermissions([createEntry('CAMERA', 'system_permission7')]);

export const checkAndRequestPermissionForTakePhoto = () =>
  checkAndRequestPermissions([
    createEntry('CAMERA', 'system_permission7'),
    ...(isiOS() || checkIsAndroid13() ? [] : [createEntry('WRITE_EXTERNAL_STORAGE', 'system_permission15')]),
  ]);

export function checkAndRequestPermissionForWrite() {
  if (isiOS())
    return checkAndRequestPermissions([createEntry('PHOTO_LIBRARY_ADD_ONLY', 'system_permission15')]);
  if (checkIsAndroid13()) return checkAndRequestPermissions();
  return checkAndRequestPermissions([createEntry('WRITE_EXTERNAL_STORAGE', 'system_permission15')]);
}

/** Access to selected pictures is enough, because the picker then shows only these. */
export const checkAndRequestPermissionForGallery = () =>
  checkAndRequestPermissions(
    isiOS() ? [{...createEntry('PHOTO_LIBRARY', 'system_permission26'), acceptsLimited: true}] : [],
  );

const createPositionEntry = (): PermissionEntry =>
  createEntry(isiOS() ? 'LOCATION_WHEN_IN_USE' : 'ACCESS_FINE_LOCATION', 'system_permission3');

export const checkAndRequestPermissionForLocation = () =>
  checkAndRequestPermissions([{...createPositionEntry(), acceptsLimited: true}]);

/** The system lists nearby Wi-Fi networks only if the application may also access the exact position. */
export const checkAndRequestPermissionForWifi = () =>
  checkAndRequestPermissions([
    createPositionEntry(),
    ...(checkIsAndroid13()
      ? [createEntry('NEARBY_WIFI_DEVICES', 'permission_nearly_device_disable_tips')]
      : []),
  ]);

export function checkAndRequestPermissionForBluetooth() {
  if (isiOS())
    return checkAndRequestPermissions([createEntry('BLUETOOTH_PERIPHERAL', 'system_permission18')]);
  if (!checkIsAndroid12()) return checkAndRequestPermissions();
  return checkAndRequestPermissions([
    createEntry('BLUETOOTH_SCAN', 'system_permission18'),
    createEntry('BLUETOOTH_CONNECT', 'system_permission18'),
  ]);
}

export const checkAndRequestPermissionForCall = () =>
  checkAndRequestPermissions(isiOS() ? [] : [createEntry('CALL_PHONE', 'system_permission21')]);

export const checkAndRequestPermissionNotifications = () =>
  checkAndRequestPermissions(
    checkIsAndroid13()
      ? [createEntry('POST_NOTIFICATIONS', 'permission_post_notifications_disable_tips')]
      : [],
  );

export type PermissionCheckResult = {status: boolean; result: PermissionStatus};
type PermissionCallback = (isGranted: boolean, result: PermissionStatus) => void;

/** Checks a permission without a prompt. If no permission is given for this platform, the result is `granted`. */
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
}): Promise<PermissionCheckResult> {
  const permission = isiOS() ? ios : android;
  const result = permission ? await checkSystemPermission(permission) : GRANTED;
  const status = isGranted(result, isPartEnough);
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
