import {act, fireEvent, render} from '@testing-library/react-native';
import {createRef} from 'react';
import {CountDownButton, type CountDownButtonHandle} from './CountDownButton';

beforeEach(() => jest.useFakeTimers());

const pass = (time: number) => act(() => jest.advanceTimersByTime(time));
const secondsLeft = (seconds: number) => `${seconds} left`;

test('counts to the nearest second, ends half a second early and can be pressed again', () => {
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
  pass(100);
  expect(screen.getByText('3 left')).toBeTruthy();
  fireEvent.press(screen.getByRole('button'));
  expect(pressAction).not.toHaveBeenCalled();

  pass(1400);
  expect(screen.getByText('1 left')).toBeTruthy();
  expect(end).not.toHaveBeenCalled();

  pass(1000);
  expect(screen.getByText('Over')).toBeTruthy();
  pass(5000);
  expect(end).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByRole('button'));
  expect(pressAction).toHaveBeenCalledTimes(1);
});

test.each([
  ['is taken up by the next button', undefined, '6 left'],
  ['is forgotten with a button that is not reusable', false, 'Send'],
])('a recorded countdown %s', (_, reusable, expected) => {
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
  pass(1000);
  first.unmount();
  pass(3000);
  expect(render(button).getByText(expected)).toBeTruthy();
});

test('a clock that is set back makes nobody wait longer than the whole countdown', () => {
  const ref = createRef<CountDownButtonHandle>();
  const button = <CountDownButton ref={ref} id="clock" changeWithCount={secondsLeft} />;
  const first = render(button);
  act(() => ref.current?.startCountDown());
  pass(4000);
  jest.setSystemTime(Date.now() - 3_600_000);
  pass(100);
  expect(first.getByText('10 left')).toBeTruthy();
  first.unmount();

  jest.setSystemTime(Date.now() - 3_600_000);
  const second = render(button);
  expect(second.getByText('10 left')).toBeTruthy();
  pass(4000);
  expect(second.getByText('6 left')).toBeTruthy();
});
