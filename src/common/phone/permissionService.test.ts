/*
 * Runs the Android branch of the permission service with replaced system calls. Each row gives the
 * answers for the exact and the approximate position, from which one status is derived, first by a
 * request and then by a check without a prompt.
 */
import {PermissionsAndroid} from 'react-native';
import {checkSystemPermission, requestSystemPermission} from './permissionService';

jest.mock('@/theme/screen', () => ({...jest.requireActual('@/theme/screen'), isiOS: () => false}));

const EXACT = PermissionsAndroid.PERMISSIONS.ACCESS_FINE_LOCATION;
const APPROXIMATE = PermissionsAndroid.PERMISSIONS.ACCESS_COARSE_LOCATION;

// In the limited row, the exact position is denied but the approximate one is granted, so both
// functions return `limited` instead of `denied`.
test.each([
  ['granted for the exact position', 'granted', 'granted', 'granted'],
  ['limited for the approximate position', 'denied', 'granted', 'limited'],
  ['denied after a refusal', 'denied', 'denied', 'denied'],
  ['blocked after a permanent refusal', 'never_ask_again', 'never_ask_again', 'blocked'],
] as const)(
  'the status of the position permission on Android is %s',
  async (_, exact, approximate, status) => {
    // Since Android 12, the system ignores a request for only the exact position.
    jest
      .spyOn(PermissionsAndroid, 'requestMultiple')
      .mockImplementation(
        async names =>
          (names.includes(APPROXIMATE)
            ? {[EXACT]: exact, [APPROXIMATE]: approximate}
            : {[EXACT]: 'denied'}) as never,
      );
    const statuses = {[EXACT]: exact, [APPROXIMATE]: approximate} as Record<string, string>;
    // The system's check answers only true or false, so `denied` and `never_ask_again` look the
    // same to it.
    jest.spyOn(PermissionsAndroid, 'check').mockImplementation(async name => statuses[name] === 'granted');

    expect(await requestSystemPermission('ACCESS_FINE_LOCATION')).toBe(status);
    // Without a request, the system does not report that a refusal is permanent.
    expect(await checkSystemPermission('ACCESS_FINE_LOCATION')).toBe(
      status === 'blocked' ? 'denied' : status,
    );
  },
);
