import {PermissionsAndroid} from 'react-native';
import {checkWithSystem, requestFromSystem} from './permissionService';

jest.mock('@/theme/screen', () => ({...jest.requireActual('@/theme/screen'), isiOS: () => false}));

const EXACT = PermissionsAndroid.PERMISSIONS.ACCESS_FINE_LOCATION;
const APPROXIMATE = PermissionsAndroid.PERMISSIONS.ACCESS_COARSE_LOCATION;

test.each([
  ['exact', 'granted', 'granted', 'granted'],
  ['approximate', 'denied', 'granted', 'limited'],
  ['refused', 'denied', 'denied', 'denied'],
  ['refused for good', 'never_ask_again', 'never_ask_again', 'blocked'],
] as const)(
  'Android is asked for both positions at once; the answer is %s',
  async (_, exact, approximate, answer) => {
    // Since Android 12 the system passes over a question for the exact position alone.
    jest
      .spyOn(PermissionsAndroid, 'requestMultiple')
      .mockImplementation(
        async names =>
          (names.includes(APPROXIMATE)
            ? {[EXACT]: exact, [APPROXIMATE]: approximate}
            : {[EXACT]: 'denied'}) as never,
      );
    const given = {[EXACT]: exact, [APPROXIMATE]: approximate} as Record<string, string>;
    jest.spyOn(PermissionsAndroid, 'check').mockImplementation(async name => given[name] === 'granted');

    expect(await requestFromSystem('ACCESS_FINE_LOCATION')).toBe(answer);
    // Later on the system only says what is given.
    expect(await checkWithSystem('ACCESS_FINE_LOCATION')).toBe(answer === 'blocked' ? 'denied' : answer);
  },
);
