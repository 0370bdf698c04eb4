/** The phone's own questions about permissions. */
import type {PermissionResponse} from 'expo';
import {Linking, PermissionsAndroid} from 'react-native';
import {isiOS} from '@/theme/screen';
import {
  PermissionResult,
  type AndroidPermission,
  type IosPermission,
  type Permission,
  type PermissionAnswer,
} from './permissionNames';

const {GRANTED, DENIED, LIMITED, BLOCKED} = PermissionResult;

/** Reads what the system has noted; the user sees nothing. */
export const checkWithSystem = (permission: Permission): Promise<PermissionAnswer> =>
  isiOS() ? askIos(permission as IosPermission, 'check') : checkAndroid(permission as AndroidPermission);

/** Asks the user, unless the system already knows the answer. */
export const requestFromSystem = (permission: Permission): Promise<PermissionAnswer> =>
  isiOS() ? askIos(permission as IosPermission, 'request') : requestAndroid(permission as AndroidPermission);

/** Those of the permissions that the system has granted whole. Nobody is asked. */
export async function findGranted<Name extends Permission>(permissions: readonly Name[]): Promise<Name[]> {
  const answers = await Promise.all(permissions.map(checkWithSystem));
  return permissions.filter((_, index) => answers[index] === GRANTED);
}

/** The application's own page in the system's settings. */
export const openSettings = (): Promise<void> => Linking.openSettings();
export const hasSettings = true;

const {PERMISSIONS, RESULTS} = PermissionsAndroid;

async function checkAndroid(permission: AndroidPermission): Promise<PermissionAnswer> {
  if (await PermissionsAndroid.check(PERMISSIONS[permission])) return GRANTED;
  const isPosition = permission === 'ACCESS_FINE_LOCATION';
  const isPart = isPosition && (await PermissionsAndroid.check(PERMISSIONS.ACCESS_COARSE_LOCATION));
  return isPart ? LIMITED : DENIED;
}

async function requestAndroid(permission: AndroidPermission): Promise<PermissionAnswer> {
  const wanted = PERMISSIONS[permission];
  // Since Android 12 people choose between their exact and their approximate position, and a question for the exact
  // one alone is not even shown.
  const part = permission === 'ACCESS_FINE_LOCATION' ? PERMISSIONS.ACCESS_COARSE_LOCATION : undefined;
  const answers = await PermissionsAndroid.requestMultiple(part ? [wanted, part] : [wanted]);
  if (answers[wanted] === RESULTS.GRANTED) return GRANTED;
  if (part && answers[part] === RESULTS.GRANTED) return LIMITED;
  return answers[wanted] === RESULTS.NEVER_ASK_AGAIN ? BLOCKED : DENIED;
}

type IosAnswer = PermissionResponse & {accessPrivileges?: 'all' | 'limited' | 'none'};
type Question = Record<'check' | 'request', () => Promise<IosAnswer>>;

const iosQuestions: Record<Exclude<IosPermission, 'BLUETOOTH_PERIPHERAL'>, () => Promise<Question>> = {
  CAMERA: async () => {
    const picker = await import('expo-image-picker');
    return {check: picker.getCameraPermissionsAsync, request: picker.requestCameraPermissionsAsync};
  },
  PHOTO_LIBRARY: () => photoLibrary(false),
  PHOTO_LIBRARY_ADD_ONLY: () => photoLibrary(true),
  LOCATION_WHEN_IN_USE: async () => {
    const location = await import('expo-location');
    return {
      check: location.getForegroundPermissionsAsync,
      request: location.requestForegroundPermissionsAsync,
    };
  },
};

async function photoLibrary(isWriteOnly: boolean): Promise<Question> {
  const picker = await import('expo-image-picker');
  return {
    check: () => picker.getMediaLibraryPermissionsAsync(isWriteOnly),
    request: () => picker.requestMediaLibraryPermissionsAsync(isWriteOnly),
  };
}

async function askIos(permission: IosPermission, how: keyof Question): Promise<PermissionAnswer> {
  // An iPhone puts this question by itself, when Bluetooth is first used.
  if (permission === 'BLUETOOTH_PERIPHERAL') return how === 'request' ? GRANTED : DENIED;

  const question = await iosQuestions[permission]();
  const {granted, canAskAgain, accessPrivileges} = await question[how]();
  if (granted) return accessPrivileges === 'limited' ? LIMITED : GRANTED;
  return canAskAgain ? DENIED : BLOCKED;
}
