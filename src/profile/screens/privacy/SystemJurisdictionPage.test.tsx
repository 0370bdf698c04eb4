/*
 * Tests which permissions the page lists on different systems, and that the list is refreshed when
 * the application resumes. The platform checks and permission queries are replaced by mocks, while
 * the page and its hook run for real. Each test fills `granted` first and then calls `open`,
 * because the page queries the permissions as soon as it is mounted.
 */
import {act, render, screen} from '@testing-library/react-native';
import {PermissionsAndroid} from 'react-native';
import * as deviceInfo from '@/foundation/platform/deviceInfo';
import {nativeEvents} from '@/foundation/platform/nativeModules';
import * as theme from '@/theme/screen';
import {SystemJurisdictionPage} from './SystemJurisdictionPage';

// Just `isiOS` is replaced; the real sizes and fonts stay, because the page's styles need them
// while loading.
jest.mock('@/theme/screen', () => ({...jest.requireActual('@/theme/screen'), isiOS: jest.fn()}));
jest.mock('expo-location', () => ({getForegroundPermissionsAsync: async () => ({granted: true})}));
// The camera is refused here, which is why the iPhone case expects no camera although `granted`
// holds everything: that variable affects Android alone.
jest.mock('expo-image-picker', () => ({
  getCameraPermissionsAsync: async () => ({granted: false}),
  // Reading gives limited access and adding gives full access, so the iPhone case lists "Write
  // storage space" but not "Read storage space".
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
 * The result follows the order of `titles`, not the order on the screen, so the expected lists
 * must keep that order too.
 */
const getListedTitles = () => titles.filter(title => screen.queryByText(title));

let granted: string[];
/** `system` is the API level of Android, such as 33 for Android 13. */
async function open(system: number | 'ios') {
  // `Number('ios')` is NaN, and NaN fails both comparisons below, so an iPhone counts as neither
  // Android 12 nor 13.
  jest.mocked(theme.isiOS).mockReturnValue(system === 'ios');
  jest.spyOn(deviceInfo, 'checkIsAndroid12').mockReturnValue(Number(system) >= 31);
  jest.spyOn(deviceInfo, 'checkIsAndroid13').mockReturnValue(Number(system) >= 33);
  // The mock reads `granted` at each call, so a test can change the answer after the page is open.
  jest
    .spyOn(PermissionsAndroid, 'check')
    .mockImplementation(async name => granted.includes('everything') || granted.includes(name));
  render(<SystemJurisdictionPage {...({navigation: {}} as any)} />);
  // The empty `act` lets the pending permission promises settle, so the list is on the screen
  // before a test looks at it.
  await act(async () => {});
}

test.each([
  [
    'an iPhone, without the photo library if the user has only allowed some photos',
    'ios',
    ['Location', 'Write storage space'],
  ],
  ['Android 11', 30, ['Location', 'Camera', 'Read storage space', 'Write storage space', 'Telephone']],
  ['Android 13', 33, ['Location', 'Camera', 'Telephone', 'Bluetooth', 'Nearby devices']],
] as const)('lists the granted permissions on %s', async (_, system, expected) => {
  granted = ['everything'];
  await open(system);
  expect(getListedTitles()).toEqual(expected);
});

test('returning from the system settings shows a permission that the user has just granted', async () => {
  // Holds the page's own listener once it has subscribed, so the test can play the part of the
  // native side.
  let resumeApp = (_: {lifecycle: 'onHostResume'}) => {};
  jest.spyOn(nativeEvents, 'addListener').mockImplementation((_name, listener) => {
    resumeApp = listener as typeof resumeApp;
    return () => {};
  });
  granted = [];
  await open(33);
  expect(
    screen.getByText('There is no system permission to allow Vantrelo to access at present.'),
  ).toBeTruthy();

  // The new grant must be in place before the event, because the listener starts the query at
  // once.
  granted = [PermissionsAndroid.PERMISSIONS.CAMERA];
  await act(async () => resumeApp({lifecycle: 'onHostResume'}));
  expect(getListedTitles()).toEqual(['Camera']);
});
