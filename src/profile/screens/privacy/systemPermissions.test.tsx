/*
 * Checks the list of granted permissions on an iPhone, Android 11 and Android 13, and its refresh
 * after a visit to the settings. `open` sets the platform, renders the page and waits for the
 * first query. The variable `granted` is shared between the tests and the Android mock, so each
 * test must assign it before opening the page.
 */
import {act, render, screen} from '@testing-library/react-native';
import {PermissionsAndroid} from 'react-native';
import * as deviceInfo from '@/foundation/platform/deviceInfo';
import {nativeEvents} from '@/foundation/platform/nativeModules';
import * as theme from '@/theme/screen';
import {SystemJurisdictionPage} from './SystemJurisdictionPage';

// Replaced by a bare mock so that `open` can choose the platform for each case.
jest.mock('@/theme/screen', () => ({...jest.requireActual('@/theme/screen'), isiOS: jest.fn()}));
// Location on iOS is granted in all cases, which puts "Location" first in the iPhone result.
jest.mock('expo-location', () => ({getForegroundPermissionsAsync: async () => ({granted: true})}));
jest.mock('expo-image-picker', () => ({
  getCameraPermissionsAsync: async () => ({granted: false}),
  // The argument tells adding from reading: `true` yields "all", `false` yields "limited", and a
  // limited library is not listed.
  getMediaLibraryPermissionsAsync: async (isWriteOnly: boolean) => ({
    granted: true,
    accessPrivileges: isWriteOnly ? 'all' : 'limited',
  }),
}));

const titles = [
  'Location',
  'Camera',
  'Read storage space',
  'Write storage space',
  'Telephone',
  'Bluetooth',
  'Nearby devices',
];
/**
 * `queryByText` returns null for a missing title instead of throwing, so absent rows are simply
 * filtered out.
 */
const listed = () => titles.filter(title => screen.queryByText(title));

let granted: string[];
/** `system` is the level of Android. */
async function open(system: number | 'ios') {
  jest.mocked(theme.isiOS).mockReturnValue(system === 'ios');
  // Level 30 makes both checks false, and 33 makes both true. That is why "Bluetooth" appears for
  // Android 13 but not for Android 11.
  jest.spyOn(deviceInfo, 'checkIsAndroid12').mockReturnValue(Number(system) >= 31);
  jest.spyOn(deviceInfo, 'checkIsAndroid13').mockReturnValue(Number(system) >= 33);
  jest
    .spyOn(PermissionsAndroid, 'check')
    .mockImplementation(async name => granted.includes('everything') || granted.includes(name));
  render(<SystemJurisdictionPage {...({navigation: {}} as any)} />);
  // Without this wait the page would still be in its loading state, and the lists would come out
  // empty.
  await act(async () => {});
}

test.each([
  [
    'an iPhone, without a photo library of which only a part may be seen',
    'ios',
    ['Location', 'Write storage space'],
  ],
  ['Android 11', 30, ['Location', 'Camera', 'Read storage space', 'Write storage space', 'Telephone']],
  ['Android 13', 33, ['Location', 'Camera', 'Telephone', 'Bluetooth', 'Nearby devices']],
] as const)('what is granted is listed on %s', async (_, system, expected) => {
  // Granting everything shows what the page leaves out by itself: on Android 13 the two storage
  // rows are missing all the same.
  granted = ['everything'];
  await open(system);
  expect(listed()).toEqual(expected);
});

test('a permission granted in the settings is there when the user comes back', async () => {
  // A placeholder until the page subscribes; the mock below then swaps in the real listener.
  let comeBack = (_: {lifecycle: 'onHostResume'}) => {};
  jest.spyOn(nativeEvents, 'addListener').mockImplementation((_name, listener) => {
    comeBack = listener as typeof comeBack;
    // The hook returns this function as its effect's cleanup, so the mock has to supply one.
    return () => {};
  });
  granted = [];
  await open(33);
  expect(
    screen.getByText('There is no system permission to allow Vantrelo to access at present.'),
  ).toBeTruthy();

  granted = [PermissionsAndroid.PERMISSIONS.CAMERA];
  // `act` waits for the reload that the event starts, so the check after it sees the new row.
  await act(async () => comeBack({lifecycle: 'onHostResume'}));
  expect(listed()).toEqual(['Camera']);
});
