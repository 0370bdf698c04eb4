export type ToastRequest = {
  text: string;
  /** Milliseconds. */
  duration: number;
  backgroundColor: string;
  color: string;
  onHide?: () => void;
};
export type ToastHostHandle = {show(toast: ToastRequest): void};

/** Shows toasts above all screens. Set by `ToastHost`. Other code calls `showToast`. */
export const toastHostRef: {current: ToastHostHandle | null} = {current: null};
