/** Shows and hides the one loading veil above every screen. */
import {mLoadingComponentRef} from '@/foundation/holders/loadingView';

/** The veil goes by itself when nobody takes it away. */
const LONGEST = 10_000;
/** Requests that follow one another would make the veil flicker without this delay. */
const HIDE_DELAY = 800;

// Of the latest `showLoading` only: the timer of an earlier one still fires.
let automaticDismissal: ReturnType<typeof setTimeout> | undefined;

function hide() {
  mLoadingComponentRef.current?.dismissLoading();
  clearTimeout(automaticDismissal);
}

export const LoadingManager = {
  showLoading(timeout = LONGEST) {
    const veil = mLoadingComponentRef.current;
    // Nothing is drawn yet, so nothing has to go.
    if (!veil) return;
    veil.showLoading();
    automaticDismissal = setTimeout(LoadingManager.dismissLoading, timeout);
  },

  /** For work that may take longer; somebody has to dismiss the veil. */
  startShowLoading() {
    mLoadingComponentRef.current?.showLoading();
  },

  dismissLoading() {
    const veil = mLoadingComponentRef.current;
    if (!veil) return;
    veil.fadeLoading(HIDE_DELAY);
    setTimeout(hide, HIDE_DELAY);
  },

  dismissLoadingNow() {
    hide();
  },

  dismissLoadingWhenBack() {
    hide();
  },
};
