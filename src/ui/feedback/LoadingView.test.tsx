import {act, fireEvent, render} from '@testing-library/react-native';
import {ActivityIndicator, StyleSheet} from 'react-native';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {showToast} from '@/foundation/feedback/toast';
import {mLoadingComponentRef} from '@/foundation/holders/loadingView';
import {put} from '@/foundation/http/client';
import {serve} from '@/testing/testStore';
import {LoadingView} from './LoadingView';
import {ToastHost} from './ToastHost';

beforeEach(() => jest.useFakeTimers());

const pass = (time: number) => act(() => jest.advanceTimersByTime(time));

test.each([
  ['stays for 200 ms when it is dismissed at once', 50, 149, true],
  ['and goes then', 50, 150, false],
  ['goes at once when it has been there for longer', 300, 0, false],
])('the veil %s', (_, dismissedAfter, waited, isShown) => {
  const screen = render(<LoadingView />);
  act(() => mLoadingComponentRef.current?.showLoading());
  pass(dismissedAfter);
  act(() => mLoadingComponentRef.current?.showLoading());
  act(() => mLoadingComponentRef.current?.dismissLoading());
  pass(waited);
  expect(screen.queryByRole('progressbar') !== null).toBe(isShown);
});

test('a veil that fades lets presses through, but not the second of two taps', () => {
  const screen = render(<LoadingView />);
  const isOpen = () =>
    [screen.toJSON()]
      .flat()
      .every(layer => layer && StyleSheet.flatten(layer.props.style).pointerEvents === 'none');
  const load = (time: number) => {
    act(() => mLoadingComponentRef.current?.showLoading());
    pass(time);
    expect(isOpen()).toBe(false);
    act(() => mLoadingComponentRef.current?.fadeLoading(800));
  };
  load(1000);
  expect(isOpen()).toBe(true);
  load(50);
  expect(isOpen()).toBe(false);
  pass(250);
  expect(isOpen()).toBe(true);
});

test('a finger that rests on the veil when the answer comes presses nothing of it', () => {
  const screen = render(<LoadingView />);
  const shield = () =>
    screen.UNSAFE_root.findAll(({type, props}) => typeof type === 'string' && props.onTouchStart)[0];
  act(() => mLoadingComponentRef.current?.showLoading());
  pass(2000);
  fireEvent(shield()!, 'touchStart');
  act(() => mLoadingComponentRef.current?.dismissLoading());
  pass(2000);
  expect(screen.queryByRole('progressbar')).toBeNull();
  expect(shield()).toBeTruthy();
  fireEvent(shield()!, 'touchEnd');
  expect(shield()).toBeTruthy();
  pass(300);
  expect(shield()).toBeUndefined();
});

test('no spinner turns under a toast', () => {
  const screen = render(
    <>
      <LoadingView />
      <ToastHost />
    </>,
  );
  const isTurning = () => screen.UNSAFE_queryByType(ActivityIndicator) !== null;
  act(() => mLoadingComponentRef.current?.showLoading());
  expect(isTurning()).toBe(true);
  act(() => void showToast('Wrong password'));
  expect(isTurning()).toBe(false);
  pass(2500);
  expect(isTurning()).toBe(true);
});

test('a save that fails again while the overlay of the first attempt fades shows a second message', async () => {
  serve({'/setting': 500});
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
  pass(400);
  await act(save);
  expect(screen.getAllByRole('alert')).toHaveLength(2);
});
