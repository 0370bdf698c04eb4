/*
 * Shows toasts through the host's ref and checks on a fake clock when they go, what is read aloud
 * and how often `onHide` runs.
 */
import {act, fireEvent, render} from '@testing-library/react-native';
import {AccessibilityInfo} from 'react-native';
import {toastHostRef} from '@/foundation/holders/toastHost';
import {ToastHost} from './ToastHost';

beforeEach(() => jest.useFakeTimers());

const pass = (time: number) => act(() => jest.advanceTimersByTime(time));
const show = (text: string, duration: number, onHide?: () => void) =>
  act(() => toastHostRef.current?.show({text, duration, backgroundColor: 'black', color: 'white', onHide}));

// Both start at 0, so at 2500 ms only the one of 2000 has ended, and at 3500 ms both have.
test('each toast disappears after its own duration', () => {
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

test('the screen reader reads each toast aloud once', () => {
  render(<ToastHost />);
  show('saved', 2000);
  // Goes past the end of the toast, so that an announcement on hiding would be counted too.
  pass(5000);
  const announcements = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mock.calls;
  expect(announcements.filter(([text]) => text === 'saved')).toHaveLength(1);
});

test('a tap on a toast closes it early, and onHide is called once', () => {
  const onHide = jest.fn();
  const screen = render(<ToastHost />);
  show('hello', 2000, onHide);
  fireEvent.press(screen.getByRole('alert'));
  // Well below 2000 ms, so only the tap can have closed it.
  pass(500);
  expect(screen.queryByText('hello')).toBeNull();
  // Passes the original end, where a timer left running would call `onHide` again.
  pass(5000);
  expect(onHide).toHaveBeenCalledTimes(1);
});
