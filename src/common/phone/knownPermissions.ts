/** What the application may ask the phone for, as far as the system tells whether it may. */
import {checkIsAndroid12, checkIsAndroid13} from '@/foundation/platform/deviceInfo';
import {isiOS} from '@/theme/screen';
import type {AndroidPermission, IosPermission, Permission} from './permissions';

const onIphone: IosPermission[] = [
  'LOCATION_WHEN_IN_USE',
  'CAMERA',
  'PHOTO_LIBRARY',
  'PHOTO_LIBRARY_ADD_ONLY',
  'BLUETOOTH_PERIPHERAL',
];

/** Android has given up the storage as a whole, and has divided up what is nearby. */
const onAndroid = (): AndroidPermission[] => [
  'ACCESS_FINE_LOCATION',
  'CAMERA',
  ...(checkIsAndroid13() ? [] : (['READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE'] as const)),
  'CALL_PHONE',
  ...(checkIsAndroid12() ? (['BLUETOOTH_CONNECT'] as const) : []),
  ...(checkIsAndroid13() ? (['NEARBY_WIFI_DEVICES'] as const) : []),
];

/** Those that this system knows. */
export const knownPermissions = (): Permission[] => (isiOS() ? onIphone : onAndroid());
