/** The mounted loading veil. The root navigator mounts it; `LoadingManager` drives it. */
export type LoadingViewHandle = {
  showLoading(): void;
  /** The answer is there: the veil fades until it is dismissed after so many milliseconds. */
  fadeLoading(time: number): void;
  dismissLoading(): void;
  /** When the present veil came up; it tells one veil from the next. */
  shownSince(): number | undefined;
};

export const mLoadingComponentRef: {current: LoadingViewHandle | null} = {current: null};
