import {act, fireEvent, render} from '@testing-library/react-native';
import {AccessibilityInfo} from 'react-native';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {ToastHost} from './ToastHost';

beforeEach(() => jest.useFakeTimers());

const pass = (time: number) => act(() => jest.advanceTimersByTime(time));
const show = (text: string, duration: number, onHide?: () => void) =>
  act(() => toastHostRef.current?.show({text, duration, backgroundColor: 'black', color: 'white', onHide}));

test('each toast goes at its own time', () => {
  const screen = render(<ToastHost />);
  show('long', 3000);
  show('short', 2000);
  expect(screen.getAllByRole('alert')).toHaveLength(2);
  pass(2500);
  expect(screen.queryByText('short')).toBeNull();
  expect(screen.getByText('long')).toBeTruthy();
  pass(1000);
  expect(screen.queryByText('long')).toBeNull();
});

test('a toast is heard, once, by those who do not see it', () => {
  render(<ToastHost />);
  show('saved', 2000);
  pass(5000);
  const heard = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mock.calls;
  expect(heard.filter(([text]) => text === 'saved')).toHaveLength(1);
});

test('a tapped toast goes before its time and tells so once', () => {
  const onHide = jest.fn();
  const screen = render(<ToastHost />);
  show('hello', 2000, onHide);
  fireEvent.press(screen.getByRole('alert'));
  pass(500);
  expect(screen.queryByText('hello')).toBeNull();
  pass(5000);
  expect(onHide).toHaveBeenCalledTimes(1);
});
