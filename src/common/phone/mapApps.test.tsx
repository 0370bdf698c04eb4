/*
 * Follows a request for directions from `startNavigateByLocal` to the call of the native module,
 * on the Android branch. The permission check, the native calls and the dispatch are replaced,
 * while the menu is really rendered in `OverlayHost` and pressed. The tests then look at the
 * arguments of `startNavigate` and at the toasts.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {NativeNavigateModule} from '@/foundation/platform/nativeModules';
import {OverlayHost} from '@/ui/dialogs/OverlayHost';
import {startNavigateByLocal} from './mapApps';
import {checkAndRequestPermissionForLocation} from './permissions';

jest.mock('@/theme/screen', () => ({...jest.requireActual('@/theme/screen'), isiOS: () => false}));
jest.mock('./permissions');

const isLocationOn = jest.spyOn(NativeNavigateModule, 'checkIsSupportLocation');
const installed = jest.spyOn(NativeNavigateModule, 'getNavigationList');
const start = jest.spyOn(NativeNavigateModule, 'startNavigate');
const show = jest.fn();

const here = {latitude: 48.1, longitude: 11.5, address: 'Here'};
/** Requests directions to a plant. `applications` are the keys of the installed map applications. */
async function startNavigation(applications: number[], position: object | undefined = here) {
  installed.mockResolvedValue(applications);
  // Answers the location request at once in place of the store. Success is reported only for
  // `here` itself, so `{}` arrives as a failure without coordinates.
  const dispatch = jest.fn(({payload}) => payload.goNextCallback(position === here, position));
  // Latitude 0 must count as a position, and a number and a text must both reach the native module
  // as text.
  await act(() => startNavigateByLocal(dispatch as never, {lat: 0, lon: '9.4', address: 'Plant'}));
}

beforeEach(() => {
  jest.clearAllMocks();
  toastHostRef.current = {show};
  isLocationOn.mockResolvedValue(true);
  start.mockResolvedValue(undefined);
  jest.mocked(checkAndRequestPermissionForLocation).mockResolvedValue(true);
  render(<OverlayHost>{null}</OverlayHost>);
});

test('directions open immediately if only one map application is installed', async () => {
  await startNavigation([3]);
  // The user's own position comes before the plant in this call.
  expect(start.mock.calls).toEqual([[3, 'Here', '48.1', '11.5', 'Plant', '0', '9.4']]);
});

test('directions open in the map application that the user selects, but not after a press on "Cancel"', async () => {
  await startNavigation([3, 4, 2]);
  // Key 4 is installed but not in the selectable list, so the buttons are Amap, Google and Cancel.
  expect(screen.getAllByRole('button')).toHaveLength(3);
  fireEvent.press(screen.getByText('Cancel'));
  expect(screen.queryByText('Amap')).toBeNull();
  expect(start).not.toHaveBeenCalled();

  await startNavigation([3, 4, 2]);
  fireEvent.press(screen.getByText('Amap'));
  // 2 is the key of Amap, not its index in the menu, which is 0.
  expect(start.mock.lastCall?.[0]).toBe(2);
});

test('a message appears if there is no map application, no position or no location service for directions', async () => {
  const toasts = () => show.mock.calls.map(([{text}]) => text);
  await startNavigation([]);
  await startNavigation([3], {});
  isLocationOn.mockResolvedValue(false);
  // The earlier runs have already called the permission check. Without clearing it, the test could
  // not show that a disabled location service ends the run before that check.
  jest.mocked(checkAndRequestPermissionForLocation).mockClear();
  await startNavigation([3]);

  expect(toasts()).toEqual([
    expect.stringContaining('No suitable navigation software'),
    'Location failed',
    expect.stringContaining('Location service is currently disabled'),
  ]);
  expect(checkAndRequestPermissionForLocation).not.toHaveBeenCalled();
  expect(start).not.toHaveBeenCalled();
});
