/*
 * Presses a button at chosen times and checks which presses reach `onPress`. The first test sets
 * the clock and sends no timestamp, while the other two put the time of the touch into the event.
 */
import {fireEvent, render} from '@testing-library/react-native';
import {SubTouchableOpacity} from './SubTouchableOpacity';

test.each([
  ['ignores a press 600 ms after the last one, and accepts one 1200 ms after it', [0, 600, 1200], [0, 1200]],
  ['ignores a press exactly a second after the last one', [0, 1000], [0]],
  [
    'accepts a press 1001 ms after the last accepted one, even if it ignored one in between',
    [0, 999, 1001],
    [0, 1001],
  ],
])('a button %s', (_, pressedAt, acceptedAt) => {
  jest.useFakeTimers();
  const start = Date.now();
  const accepted: number[] = [];
  const button = render(<SubTouchableOpacity onPress={() => accepted.push(Date.now() - start)} />).getByRole(
    'button',
  );

  // The wait counts from the last accepted press. With 0, 999 and 1001, the press at 999 is
  // ignored and does not restart it, so 1001 passes although only 2 ms have gone by.
  for (const time of pressedAt) {
    jest.setSystemTime(start + time);
    fireEvent.press(button);
  }
  expect(accepted).toEqual(acceptedAt);
});

test('a button ignores the second tap of a double tap even if its event is handled two seconds later', () => {
  jest.useFakeTimers();
  const onPress = jest.fn();
  const button = render(<SubTouchableOpacity onPress={onPress} />).getByRole('button');
  // The clock moves two seconds before each press, so by the clock all three would count. By their
  // timestamps the second comes 150 ms after the first and is ignored, and the third comes 1500 ms
  // after it.
  for (const timestamp of [5000, 5150, 6500]) {
    jest.advanceTimersByTime(2000);
    fireEvent.press(button, {nativeEvent: {timestamp}});
  }
  expect(onPress).toHaveBeenCalledTimes(2);
});

test.each([
  ['with `acceptsQuickRetry`', {acceptsQuickRetry: true}],
  ['with `acceptsRapidPresses`', {acceptsRapidPresses: true}],
])(
  'a button %s ignores the second tap of a double tap, but accepts a press 600 ms after the first',
  (_, options) => {
    const onPress = jest.fn();
    const button = render(<SubTouchableOpacity {...options} onPress={onPress} />).getByRole('button');
    for (const timestamp of [5000, 5150, 5600]) fireEvent.press(button, {nativeEvent: {timestamp}});
    expect(onPress).toHaveBeenCalledTimes(2);
  },
);
