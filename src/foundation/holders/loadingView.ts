/** The mounted loading veil. The root navigator mounts it; `LoadingManager` drives it. */
export type LoadingViewHandle = {showLoading(): void; dismissLoading(): void; isShown(): boolean};

export const mLoadingComponentRef: {current: LoadingViewHandle | null} = {current: null};
