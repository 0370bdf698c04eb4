import {fireEvent, render} from '@testing-library/react-native';
import {SubTouchableOpacity} from './SubTouchableOpacity';

test.each([
  ['a second press is dropped, a later one counts', [0, 600, 1200], [0, 1200]],
  ['exactly a second later is too early', [0, 1000], [0]],
  ['a dropped press does not begin a new second', [0, 999, 1001], [0, 1001]],
])('%s', (_, pressedAt, acceptedAt) => {
  jest.useFakeTimers();
  const start = Date.now();
  const accepted: number[] = [];
  const button = render(<SubTouchableOpacity onPress={() => accepted.push(Date.now() - start)} />).getByRole(
    'button',
  );

  for (const time of pressedAt) {
    jest.setSystemTime(start + time);
    fireEvent.press(button);
  }
  expect(accepted).toEqual(acceptedAt);
});

test('a double tap is one, also when its second half is heard of late', () => {
  jest.useFakeTimers();
  const onPress = jest.fn();
  const button = render(<SubTouchableOpacity onPress={onPress} />).getByRole('button');
  for (const timestamp of [5000, 5150, 6500]) {
    jest.advanceTimersByTime(2000);
    fireEvent.press(button, {nativeEvent: {timestamp}});
  }
  expect(onPress).toHaveBeenCalledTimes(2);
});

test.each([
  ['a button for another try', {isReadySoon: true}],
  ['a tick that is taken back', {isSteady: true}],
])('%s drops the second of two taps alone', (_, manner) => {
  const onPress = jest.fn();
  const button = render(<SubTouchableOpacity {...manner} onPress={onPress} />).getByRole('button');
  for (const timestamp of [5000, 5150, 5600]) fireEvent.press(button, {nativeEvent: {timestamp}});
  expect(onPress).toHaveBeenCalledTimes(2);
});
