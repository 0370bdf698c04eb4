export type LoadingViewHandle = {
  showLoading(): void;
  /** Fades the overlay out over `time` milliseconds. The screen below accepts taps immediately. */
  fadeLoading(time: number): void;
  dismissLoading(): void;
  /**
   * The time at which the loading overlay appeared, in epoch milliseconds. Undefined while it is hidden or fades out.
   * Requests with the same value belong to the same overlay.
   */
  shownSince(): number | undefined;
};

/** The loading overlay above all screens. Set by `LoadingView`, and called through `LoadingManager`. */
export const mLoadingComponentRef: {current: LoadingViewHandle | null} = {current: null};
