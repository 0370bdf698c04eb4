/*
 * Checks the age limit for a logger's last data, the suppression of repeated codes, and what two
 * pages show with and without the camera permission. The camera is a mock that draws nothing: its
 * recorded calls show whether it was mounted and give access to the callback that a real camera
 * would call. The page tests set the answer of `checkPermission` before they render.
 */
import {act, render, screen, waitFor} from '@testing-library/react-native';
import {CameraView} from 'expo-camera';
import {Provider} from 'react-redux';
import {checkPermission} from '@/common/phone/permissions';
import {createTestStore} from '@/testing/testStore';
import {BarcodeScanner} from './BarcodeScanner';
import {InputSnPage} from './InputSnPage';
import {ScanPage} from './ScanPage';
import {hasSentDataRecently} from './useScanAction';

jest.mock('expo-camera', () => ({CameraView: jest.fn(() => null)}));
jest.mock('@/common/phone/permissions');
jest.mock('@/common/navigation/HeaderBar', () => ({HeaderBar: () => null}));
// The real `useIsFocused` needs a surrounding navigator, which these tests do not render. The rest
// of the module stays real.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

/**
 * The fixed time is passed as the second argument, so the results do not depend on the clock. In
 * seconds it is 1,798,761,600, which is below the limit of 100,000,000,000 and is therefore
 * multiplied by 1000. An age of 901 seconds gives 901,000 ms, just over the 900,000 allowed.
 */
const now = Date.UTC(2027, 0, 1);
test.each([
  ['treats data from a minute ago as recent if its time is in seconds', now / 1000 - 60, true],
  ['treats data from a minute ago as recent if its time is in milliseconds', now - 60_000, true],
  ['does not treat data from more than 15 minutes ago as recent', now / 1000 - 901, false],
  ['does not treat data with the time 0 as recent', 0, false],
  ['does not treat data without a time as recent', undefined, false],
])('%s', (_, lastDate, isRecent) => expect(hasSentDataRecently(lastDate, now)).toBe(isRecent));

test('the scanner reads a code only once while the camera sees it, and again after it was out of view', () => {
  jest.useFakeTimers();
  const read: string[] = [];
  let resume = () => {};
  render(
    <BarcodeScanner
      isTorchOn={false}
      onNoCamera={() => {}}
      onRead={(text, next) => {
        read.push(text);
        resume = next;
      }}
    />,
  );
  // These are the props of the first render, since no earlier test here mounts the camera. The
  // test keeps calling this first callback, so it has to go on working later.
  const {onBarcodeScanned} = jest.mocked(CameraView as unknown as jest.Mock).mock.calls[0][0];
  // Imitates a camera that reports the same code every 300 ms for as long as it sees it.
  const showCode = (data: string, times = 1) => {
    for (let time = 0; time < times; time++) {
      onBarcodeScanned({data});
      act(() => jest.advanceTimersByTime(300));
    }
  };
  // B is ignored because the scanner still waits for `resume` after A.
  showCode('A', 5);
  showCode('B');
  expect(read).toEqual(['A']);
  resume();
  // Twelve reports last 3600 ms. A is never out of view in that time, so it stays ignored even
  // after the pause has ended, which the accepted B then proves.
  showCode('A', 12);
  expect(read).toEqual(['A']);
  showCode('B');
  expect(read).toEqual(['A', 'B']);
  resume();
  // Three seconds without a report count as an absence, so the same B is read again.
  act(() => jest.advanceTimersByTime(3000));
  showCode('B');
  expect(read).toEqual(['A', 'B', 'B']);
});

test.each([
  ['a hint about the missing camera permission', false, 'get the camera permissions', 'Align barcode'],
  ['the camera image if the permission is granted', true, 'Align barcode', 'get the camera permissions'],
])('the scan page shows %s', async (_, status, visibleText, hiddenText) => {
  // Without clearing, the calls from the scanner test would make the case without permission fail.
  const camera = jest.mocked(CameraView as unknown as jest.Mock).mockClear();
  jest.mocked(checkPermission).mockResolvedValue({status, result: status ? 'granted' : 'blocked'});
  render(
    <Provider store={createTestStore()}>
      <ScanPage navigation={{} as never} route={{} as never} />
    </Provider>,
  );
  await screen.findByText(new RegExp(visibleText));
  expect(screen.queryByText(new RegExp(hiddenText))).toBeNull();
  // The normal hint is already there before the permission is known, so finding it does not prove
  // that the camera is mounted; this has to be awaited separately.
  await waitFor(() => expect(camera.mock.calls.length > 0).toBe(status));
});

test.each([
  ['no torch button without the camera permission', false],
  ['a torch button if the camera permission is granted', true],
])('the page for typing a serial number has %s', async (_, status) => {
  jest.mocked(checkPermission).mockResolvedValue({status, result: status ? 'granted' : 'blocked'});
  const setOptions = jest.fn();
  const navigation = {setOptions, addListener: () => () => undefined};
  render(
    <Provider store={createTestStore()}>
      <InputSnPage navigation={navigation as never} route={{} as never} />
    </Provider>,
  );
  // Lets the promise of the permission check settle, so that the last `setOptions` call reflects
  // its answer.
  await act(async () => undefined);
  // The page hands its button to the navigator through `setOptions`, so the test renders that
  // header element itself.
  render(setOptions.mock.lastCall[0].headerRight());
  expect(!!screen.queryByRole('button', {name: 'Turn on flashlight'})).toBe(status);
});
