import {mLoadingComponentRef} from '@/foundation/holders/loadingView';

/** Milliseconds. */
const DEFAULT_TIMEOUT = 10_000;
/** Milliseconds. Without this delay, the overlay would flicker between consecutive requests. */
const HIDE_DELAY = 800;

// The timeout of the latest `showLoading`. The timers of earlier calls are not cancelled, so they dismiss the overlay
// as well.
let dismissTimer: ReturnType<typeof setTimeout> | undefined;

function hide() {
  mLoadingComponentRef.current?.dismissLoading();
  clearTimeout(dismissTimer);
}

/** Shows and hides the loading overlay above all screens. */
export const LoadingManager = {
  /** Shows the overlay. It disappears after the timeout, even if the caller does not dismiss it. */
  showLoading(timeout = DEFAULT_TIMEOUT) {
    const loadingView = mLoadingComponentRef.current;
    if (!loadingView) return;
    loadingView.showLoading();
    dismissTimer = setTimeout(LoadingManager.dismissLoading, timeout);
  },

  /** Shows the overlay without a timeout. It stays until the caller dismisses it. */
  startShowLoading() {
    mLoadingComponentRef.current?.showLoading();
  },

  dismissLoading() {
    const loadingView = mLoadingComponentRef.current;
    if (!loadingView) return;
    loadingView.fadeLoading(HIDE_DELAY);
    setTimeout(hide, HIDE_DELAY);
  },

  dismissLoadingNow() {
    hide();
  },

  dismissLoadingWhenBack() {
    hide();
  },
};
