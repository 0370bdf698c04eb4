/** Checks and requests permissions with the functions of the system. */
import type {PermissionResponse} from 'expo';
import {Linking, PermissionsAndroid} from 'react-native';
import {isiOS} from '@/theme/screen';
import {
  type AndroidPermission,
  type IosPermission,
  type Permission,
  PermissionResult,
  type PermissionStatus,
} from './permissionNames';

const {GRANTED, DENIED, LIMITED, BLOCKED} = PermissionResult;

/** Returns the status of a permission without a prompt. */
export const checkSystemPermission = (permission: Permission): Promise<PermissionStatus> =>
  isiOS() ? callIos(permission as IosPermission, 'check') : checkAndroid(permission as AndroidPermission);

/** Requests a permission. The system prompts the user, unless they have already granted or permanently refused it. */
export const requestSystemPermission = (permission: Permission): Promise<PermissionStatus> =>
  isiOS() ? callIos(permission as IosPermission, 'request') : requestAndroid(permission as AndroidPermission);

/** Returns the permissions that are fully granted, without a prompt. */
export async function findGrantedPermissions<Name extends Permission>(
  permissions: readonly Name[],
): Promise<Name[]> {
  const statuses = await Promise.all(permissions.map(checkSystemPermission));
  return permissions.filter((_, index) => statuses[index] === GRANTED);
}

/** Opens the page of the application in the system settings. */
export const openSystemSettings = (): Promise<void> => Linking.openSettings();
/** False in browsers, where the system settings have no page for the application. */
export const hasSystemSettings = true;

const {PERMISSIONS, RESULTS} = PermissionsAndroid;

async function checkAndroid(permission: AndroidPermission): Promise<PermissionStatus> {
  if (await PermissionsAndroid.check(PERMISSIONS[permission])) return GRANTED;
  const isPosition = permission === 'ACCESS_FINE_LOCATION';
  const isApproximate = isPosition && (await PermissionsAndroid.check(PERMISSIONS.ACCESS_COARSE_LOCATION));
  return isApproximate ? LIMITED : DENIED;
}

async function requestAndroid(permission: AndroidPermission): Promise<PermissionStatus> {
  const requested = PERMISSIONS[permission];
  // Since Android 12, the user selects the exact or the approximate position in the prompt. Without a request for both,
  // the prompt does not appear.
  const approximate = permission === 'ACCESS_FINE_LOCATION' ? PERMISSIONS.ACCESS_COARSE_LOCATION : undefined;
  const results = await PermissionsAndroid.requestMultiple(
    approximate ? [requested, approximate] : [requested],
  );
  if (results[requested] === RESULTS.GRANTED) return GRANTED;
  if (approximate && results[approximate] === RESULTS.GRANTED) return LIMITED;
  return results[requested] === RESULTS.NEVER_ASK_AGAIN ? BLOCKED : DENIED;
}

type IosResponse = PermissionResponse & {accessPrivileges?: 'all' | 'limited' | 'none'};
type PermissionFunctions = Record<'check' | 'request', () => Promise<IosResponse>>;

const iosFunctions: Record<
  Exclude<IosPermission, 'BLUETOOTH_PERIPHERAL'>,
  () => Promise<PermissionFunctions>
> = {
  CAMERA: async () => {
    const picker = await import('expo-image-picker');
    return {check: picker.getCameraPermissionsAsync, request: picker.requestCameraPermissionsAsync};
  },
  PHOTO_LIBRARY: () => loadPhotoLibraryFunctions(false),
  PHOTO_LIBRARY_ADD_ONLY: () => loadPhotoLibraryFunctions(true),
  LOCATION_WHEN_IN_USE: async () => {
    const location = await import('expo-location');
    return {
      check: location.getForegroundPermissionsAsync,
      request: location.requestForegroundPermissionsAsync,
    };
  },
};

async function loadPhotoLibraryFunctions(isWriteOnly: boolean): Promise<PermissionFunctions> {
  const picker = await import('expo-image-picker');
  return {
    check: () => picker.getMediaLibraryPermissionsAsync(isWriteOnly),
    request: () => picker.requestMediaLibraryPermissionsAsync(isWriteOnly),
  };
}

async function callIos(
  permission: IosPermission,
  action: keyof PermissionFunctions,
): Promise<PermissionStatus> {
  // An iPhone shows the prompt automatically when Bluetooth is first used.
  if (permission === 'BLUETOOTH_PERIPHERAL') return action === 'request' ? GRANTED : DENIED;

  const functions = await iosFunctions[permission]();
  const {granted, canAskAgain, accessPrivileges} = await functions[action]();
  if (granted) return accessPrivileges === 'limited' ? LIMITED : GRANTED;
  return canAskAgain ? DENIED : BLOCKED;
}
