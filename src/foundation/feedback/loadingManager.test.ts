/*
 * Runs the loading manager on fake timers against a stub overlay that just records whether it is
 * shown.
 */
import {mLoadingComponentRef} from '@/foundation/holders/loadingView';
import {LoadingManager} from './loadingManager';

let isShown: boolean;

beforeEach(() => {
  jest.useFakeTimers();
  isShown = false;
  mLoadingComponentRef.current = {
    showLoading: () => (isShown = true),
    fadeLoading: () => undefined,
    dismissLoading: () => (isShown = false),
    shownSince: () => undefined,
  };
});
afterEach(() => jest.useRealTimers());

const isShownAfter = (milliseconds: number) => {
  jest.advanceTimersByTime(milliseconds);
  return isShown;
};

test('the loading overlay disappears 800 ms after dismissLoading, and the timeout of showLoading does not hide the next overlay', () => {
  LoadingManager.showLoading();
  LoadingManager.dismissLoading();
  // The elements are evaluated in order and the clock adds up: 799 ms, then 800 ms.
  expect([isShownAfter(799), isShownAfter(1)]).toEqual([true, false]);

  // This overlay has no timeout of its own. A timer left over from `showLoading` would fire within
  // the 60 seconds and hide it.
  LoadingManager.startShowLoading();
  expect(isShownAfter(60_000)).toBe(true);
});

test('the loading overlay disappears after about ten seconds if the caller never dismisses it', () => {
  LoadingManager.showLoading();
  // The timeout of 10,000 ms starts the fade, which takes another 800 ms.
  expect([isShownAfter(10_799), isShownAfter(1)]).toEqual([true, false]);
});

test('the loading overlay disappears immediately when the user goes back', () => {
  LoadingManager.showLoading();
  LoadingManager.dismissLoadingWhenBack();
  expect(isShown).toBe(false);
});
