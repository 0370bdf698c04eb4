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

test('hides the loading overlay 800 ms after dismissLoading, and cancels its timeout', () => {
  LoadingManager.showLoading();
  LoadingManager.dismissLoading();
  expect([isShownAfter(799), isShownAfter(1)]).toEqual([true, false]);

  LoadingManager.startShowLoading();
  expect(isShownAfter(60_000)).toBe(true);
});

test('hides the loading overlay after about ten seconds if the caller never dismisses it', () => {
  LoadingManager.showLoading();
  expect([isShownAfter(10_799), isShownAfter(1)]).toEqual([true, false]);
});

test('hides the loading overlay immediately when the user goes back', () => {
  LoadingManager.showLoading();
  LoadingManager.dismissLoadingWhenBack();
  expect(isShown).toBe(false);
});
