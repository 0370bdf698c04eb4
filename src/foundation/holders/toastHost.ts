/** The mounted place where toasts appear, so that any code can show one. */
export type ToastRequest = {
  text: string;
  duration: number;
  backgroundColor: string;
  color: string;
  onHide?: () => void;
};
export type ToastHostHandle = {show(toast: ToastRequest): void};

export const toastHostRef: {current: ToastHostHandle | null} = {current: null};
