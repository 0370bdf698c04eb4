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

const shownAfter = (milliseconds: number) => {
  jest.advanceTimersByTime(milliseconds);
  return isShown;
};

test('the veil goes a moment after the request, and its timer with it', () => {
  LoadingManager.showLoading();
  LoadingManager.dismissLoading();
  expect([shownAfter(799), shownAfter(1)]).toEqual([true, false]);

  LoadingManager.startShowLoading();
  expect(shownAfter(60_000)).toBe(true);
});

test('a forgotten veil goes by itself', () => {
  LoadingManager.showLoading();
  expect([shownAfter(10_799), shownAfter(1)]).toEqual([true, false]);
});

test('going back takes the veil away at once', () => {
  LoadingManager.showLoading();
  LoadingManager.dismissLoadingWhenBack();
  expect(isShown).toBe(false);
});
