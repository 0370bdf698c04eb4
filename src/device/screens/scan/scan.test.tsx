import {act, render, screen, waitFor} from '@testing-library/react-native';
import {CameraView} from 'expo-camera';
import {Provider} from 'react-redux';
import {checkPermission} from '@/common/phone/permissions';
import {startStore} from '@/testing/testStore';
import {InputSnPage} from './InputSnPage';
import {Scanner} from './Scanner';
import {ScanPage} from './ScanPage';
import {isHeardRecently} from './useScanPurpose';

jest.mock('expo-camera', () => ({CameraView: jest.fn(() => null)}));
jest.mock('@/common/phone/permissions');
jest.mock('@/common/navigation/HeaderBar', () => ({HeaderBar: () => null}));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

const now = Date.UTC(2027, 0, 1);
test.each([
  ['seconds', now / 1000 - 60, true],
  ['milliseconds', now - 60_000, true],
  ['too long ago', now / 1000 - 901, false],
  ['never', 0, false],
  ['unknown', undefined, false],
])('heard recently: %s', (_, lastDate, isRecent) => expect(isHeardRecently(lastDate, now)).toBe(isRecent));

test('a label is read once, and again when it has been away', () => {
  jest.useFakeTimers();
  const read: string[] = [];
  let goOn = () => {};
  render(
    <Scanner
      isLit={false}
      onNoCamera={() => {}}
      onRead={(text, next) => {
        read.push(text);
        goOn = next;
      }}
    />,
  );
  const {onBarcodeScanned} = jest.mocked(CameraView as unknown as jest.Mock).mock.calls[0][0];
  const see = (data: string, times = 1) => {
    for (let time = 0; time < times; time++) {
      onBarcodeScanned({data});
      act(() => jest.advanceTimersByTime(300));
    }
  };
  see('A', 5);
  see('B');
  expect(read).toEqual(['A']);
  goOn();
  see('A', 12);
  expect(read).toEqual(['A']);
  see('B');
  expect(read).toEqual(['A', 'B']);
  goOn();
  act(() => jest.advanceTimersByTime(3000));
  see('B');
  expect(read).toEqual(['A', 'B', 'B']);
});

test.each([
  ['refused', false, 'get the camera permissions', 'Align barcode'],
  ['allowed', true, 'Align barcode', 'get the camera permissions'],
])('a camera that is %s', async (_, status, said, unsaid) => {
  const camera = jest.mocked(CameraView as unknown as jest.Mock).mockClear();
  jest.mocked(checkPermission).mockResolvedValue({status, result: status ? 'granted' : 'blocked'});
  render(
    <Provider store={startStore()}>
      <ScanPage navigation={{} as never} route={{} as never} />
    </Provider>,
  );
  await screen.findByText(new RegExp(said));
  expect(screen.queryByText(new RegExp(unsaid))).toBeNull();
  await waitFor(() => expect(camera.mock.calls.length > 0).toBe(status));
});

test.each([
  ['refused', false],
  ['allowed', true],
])('beside the field for a number there is a light only with the camera: %s', async (_, status) => {
  jest.mocked(checkPermission).mockResolvedValue({status, result: status ? 'granted' : 'blocked'});
  const setOptions = jest.fn();
  const navigation = {setOptions, addListener: () => () => undefined};
  render(
    <Provider store={startStore()}>
      <InputSnPage navigation={navigation as never} route={{} as never} />
    </Provider>,
  );
  await act(async () => undefined);
  render(setOptions.mock.lastCall[0].headerRight());
  expect(!!screen.queryByRole('button', {name: 'Turn on flashlight'})).toBe(status);
});
