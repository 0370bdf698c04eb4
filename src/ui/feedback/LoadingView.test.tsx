/*
 * Drives the loading overlay through its ref, as other code does, and moves a fake clock between
 * the calls. The tests cover how long the overlay stays, when taps reach the screen below, and how
 * it shares the screen with toasts.
 */
import {act, fireEvent, render} from '@testing-library/react-native';
import {ActivityIndicator, StyleSheet} from 'react-native';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {showToast} from '@/foundation/feedback/toast';
import {mLoadingComponentRef} from '@/foundation/holders/loadingView';
import {put} from '@/foundation/http/client';
import {mockResponses} from '@/testing/testStore';
import {LoadingView} from './LoadingView';
import {ToastHost} from './ToastHost';

// The fake clock also moves `Date.now()`, from which `dismissLoading` works out the remaining
// time.
beforeEach(() => jest.useFakeTimers());

const pass = (time: number) => act(() => jest.advanceTimersByTime(time));

// Dismissed after 50 ms, the overlay has 200 - 50 = 150 ms left: it is there after 149 and gone
// after 150. After 300 ms nothing is left to wait for.
test.each([
  ['is still visible 199 ms after it appeared, even if it was dismissed earlier', 50, 149, true],
  ['disappears 200 ms after it appeared if it was dismissed earlier', 50, 150, false],
  ['disappears immediately if it is dismissed after 300 ms', 300, 0, false],
])('the loading overlay %s', (_, dismissedAfter, waited, isShown) => {
  const screen = render(<LoadingView />);
  act(() => mLoadingComponentRef.current?.showLoading());
  pass(dismissedAfter);
  // A repeated call must not restart the 200 ms, or the second case would fail.
  act(() => mLoadingComponentRef.current?.showLoading());
  act(() => mLoadingComponentRef.current?.dismissLoading());
  pass(waited);
  expect(screen.queryByRole('progressbar') !== null).toBe(isShown);
});

test('the loading overlay lets taps through while it fades out, but not in the first 300 ms', () => {
  const screen = render(<LoadingView />);
  // `toJSON` gives one layer, an array or null. Null counts as blocking, so the overlay must still
  // be drawn for this to be true.
  const letsTapsThrough = () =>
    [screen.toJSON()]
      .flat()
      .every(layer => layer && StyleSheet.flatten(layer.props.style).pointerEvents === 'none');
  const load = (time: number) => {
    act(() => mLoadingComponentRef.current?.showLoading());
    pass(time);
    expect(letsTapsThrough()).toBe(false);
    act(() => mLoadingComponentRef.current?.fadeLoading(800));
  };
  load(1000);
  expect(letsTapsThrough()).toBe(true);
  // The new call puts up a fresh shield, which outlasts the start of the fade: 50 + 250 = 300 ms.
  load(50);
  expect(letsTapsThrough()).toBe(false);
  pass(250);
  expect(letsTapsThrough()).toBe(true);
});

test('a touch on the loading overlay has no effect, even if the overlay disappears before the finger is lifted', () => {
  const screen = render(<LoadingView />);
  // Only host elements have a string as their type, so the `View` component around them is not
  // matched.
  const shield = () =>
    screen.UNSAFE_root.findAll(({type, props}) => typeof type === 'string' && props.onTouchStart)[0];
  act(() => mLoadingComponentRef.current?.showLoading());
  // After this time only the visible overlay keeps the shield up, and later only the touch does.
  pass(2000);
  fireEvent(shield()!, 'touchStart');
  act(() => mLoadingComponentRef.current?.dismissLoading());
  pass(2000);
  expect(screen.queryByRole('progressbar')).toBeNull();
  expect(shield()).toBeTruthy();
  fireEvent(shield()!, 'touchEnd');
  expect(shield()).toBeTruthy();
  // Longer than the 100 ms for which the shield waits for a late click.
  pass(300);
  expect(shield()).toBeUndefined();
});

test('the loading overlay hides its spinner while a toast is visible', () => {
  const screen = render(
    <>
      <LoadingView />
      <ToastHost />
    </>,
  );
  // Looks for the indicator itself, because the progress bar role remains while a toast hides it.
  const isSpinnerVisible = () => screen.UNSAFE_queryByType(ActivityIndicator) !== null;
  act(() => mLoadingComponentRef.current?.showLoading());
  expect(isSpinnerVisible()).toBe(true);
  act(() => void showToast('Wrong password'));
  expect(isSpinnerVisible()).toBe(false);
  pass(2500);
  expect(isSpinnerVisible()).toBe(true);
});

test('a second failed save shows its own error message, even while the loading overlay of the first one fades out', async () => {
  mockResponses({'/setting': 500});
  const screen = render(
    <>
      <LoadingView />
      <ToastHost />
    </>,
  );
  const save = async () => {
    LoadingManager.showLoading();
    await put('/setting');
    LoadingManager.dismissLoading();
  };
  await act(save);
  // The first message is still visible at this point, so two alerts prove that the second failure
  // added its own.
  pass(400);
  await act(save);
  expect(screen.getAllByRole('alert')).toHaveLength(2);
});
