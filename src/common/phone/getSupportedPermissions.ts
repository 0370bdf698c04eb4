import {checkIsAndroid12, checkIsAndroid13} from '@/foundation/platform/deviceInfo';
import {isiOS} from '@/theme/screen';
import type {AndroidPermission, IosPermission, Permission} from './permissions';

const iosPermissions: IosPermission[] = [
  'LOCATION_WHEN_IN_USE',
  'CAMERA',
  'PHOTO_LIBRARY',
  'PHOTO_LIBRARY_ADD_ONLY',
  'BLUETOOTH_PERIPHERAL',
];

/**
 * Since Android 13, there are no storage permissions. Bluetooth requires a permission since Android 12, and nearby
 * Wi-Fi networks since Android 13.
 */
const getAndroidPermissions = (): AndroidPermission[] => [
  'ACCESS_FINE_LOCATION',
  'CAMERA',
  ...(checkIsAndroid13() ? [] : (['READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE'] as const)),
  'CALL_PHONE',
  ...(checkIsAndroid12() ? (['BLUETOOTH_CONNECT'] as const) : []),
  ...(checkIsAndroid13() ? (['NEARBY_WIFI_DEVICES'] as const) : []),
];

/** Returns the permissions that the application can have on this phone. They depend on the version of the system. */
export const getSupportedPermissions = (): Permission[] =>
  isiOS() ? iosPermissions : getAndroidPermissions();
