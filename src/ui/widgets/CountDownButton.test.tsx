/*
 * Drives countdown buttons with fake timers, which also move `Date.now()`, and checks the text,
 * the presses and the `end` callback. Saved countdowns are kept in a map at module level that
 * outlasts a test, so the tests that save one use ids of their own.
 */
import {act, fireEvent, render} from '@testing-library/react-native';
import {createRef} from 'react';
import {CountDownButton, type CountDownButtonHandle} from './CountDownButton';

beforeEach(() => jest.useFakeTimers());

const advance = (time: number) => act(() => jest.advanceTimersByTime(time));
const secondsLeft = (seconds: number) => `${seconds} left`;

test('the countdown of a button shows rounded seconds, and ends half a second early', () => {
  const end = jest.fn();
  const pressAction = jest.fn();
  const screen = render(
    <CountDownButton
      id="launch"
      startLaunch
      count={3}
      endText="Over"
      changeWithCount={secondsLeft}
      pressAction={pressAction}
      end={end}
    />,
  );
  advance(100);
  expect(screen.getByText('3 left')).toBeTruthy();
  fireEvent.press(screen.getByRole('button'));
  expect(pressAction).not.toHaveBeenCalled();

  // At 1500 ms, 1.5 rounds to 2, so 3 - 2 = 1 is left. At 2500 ms, 2.5 rounds to 3 and the
  // countdown is over.
  advance(1400);
  expect(screen.getByText('1 left')).toBeTruthy();
  expect(end).not.toHaveBeenCalled();

  advance(1000);
  expect(screen.getByText('Over')).toBeTruthy();
  advance(5000);
  expect(end).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByRole('button'));
  expect(pressAction).toHaveBeenCalledTimes(1);
});

test.each([
  ['continues in the next button with the same id', undefined, '6 left'],
  ['is deleted when a button with `reusable={false}` is unmounted', false, 'Send'],
])('a saved countdown %s', (_, reusable, expected) => {
  const ref = createRef<CountDownButtonHandle>();
  const button = (
    <CountDownButton
      ref={ref}
      id={`code ${reusable}`}
      beginText="Send"
      changeWithCount={secondsLeft}
      reusable={reusable}
    />
  );
  const first = render(button);
  act(() => ref.current?.startCountDown());
  advance(1000);
  first.unmount();
  // No interval runs during these 3 seconds, but the saved start time still counts them: 10 - (1 +
  // 3) = 6.
  advance(3000);
  expect(render(button).getByText(expected)).toBeTruthy();
});

test('the countdown of a button begins again if the clock of the phone is set back', () => {
  const ref = createRef<CountDownButtonHandle>();
  const button = <CountDownButton ref={ref} id="clock" changeWithCount={secondsLeft} />;
  const first = render(button);
  act(() => ref.current?.startCountDown());
  advance(4000);
  // Moves only the clock. The next tick finds the start time in the future and resets it to now.
  jest.setSystemTime(Date.now() - 3_600_000);
  advance(100);
  expect(first.getByText('10 left')).toBeTruthy();
  first.unmount();

  // No interval is running this time, so the reset happens when the second button looks up the
  // saved countdown.
  jest.setSystemTime(Date.now() - 3_600_000);
  const second = render(button);
  expect(second.getByText('10 left')).toBeTruthy();
  advance(4000);
  expect(second.getByText('6 left')).toBeTruthy();
});
