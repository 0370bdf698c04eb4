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

const {GRANTED, DENIED, BLOCKED} = PermissionResult;

/** Reads what the system has noted; the user sees nothing. */
export const checkWithSystem = (permission: Permission): Promise<PermissionAnswer> =>
  isiOS() ? askIos(permission as IosPermission, 'check') : checkAndroid(permission as AndroidPermission);

/** Asks the user, unless the system already knows the answer. */
export const requestFromSystem = (permission: Permission): Promise<PermissionAnswer> =>
  isiOS() ? askIos(permission as IosPermission, 'request') : requestAndroid(permission as AndroidPermission);

/** The application's own page in the system's settings. */
export const openSettings = (): Promise<void> => Linking.openSettings();

async function checkAndroid(permission: AndroidPermission): Promise<PermissionAnswer> {
  const isGranted = await PermissionsAndroid.check(PermissionsAndroid.PERMISSIONS[permission]);
  return isGranted ? GRANTED : DENIED;
}

async function requestAndroid(permission: AndroidPermission): Promise<PermissionAnswer> {
  const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS[permission]);
  if (answer === PermissionsAndroid.RESULTS.GRANTED) return GRANTED;
  return answer === PermissionsAndroid.RESULTS.NEVER_ASK_AGAIN ? BLOCKED : DENIED;
}

type Question = Record<'check' | 'request', () => Promise<PermissionResponse>>;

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
  const {granted, canAskAgain} = await question[how]();
  // A photo library of which only some pictures may be seen counts as granted: the picker shows those.
  if (granted) return GRANTED;
  return canAskAgain ? DENIED : BLOCKED;
}
