/** The toasts that are currently visible. */
import {useSyncExternalStore} from 'react';
import {Animated} from 'react-native';
import type {ToastRequest} from '@/foundation/holders/toastHost';
import {animateTo} from '@/ui/motion';

export type Toast = ToastRequest & {
  id: number;
  opacity: Animated.Value;
  /** True if the toast has moved to the top of the screen, because a dialog has opened in the middle. */
  isAtTop?: boolean;
  dismiss: () => void;
};

/** Milliseconds. */
const FADE_OUT_TIME = 220;

let visibleToasts: readonly Toast[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

const getVisibleToasts = () => visibleToasts;

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

function setVisibleToasts(toasts: readonly Toast[]) {
  visibleToasts = toasts;
  listeners.forEach(listener => listener());
}

export const useToasts = () => useSyncExternalStore(subscribe, getVisibleToasts, getVisibleToasts);

/** Called when a dialog opens, so that the visible toasts do not cover it. */
export function moveToastsToTop() {
  if (visibleToasts.some(({isAtTop}) => !isAtTop))
    setVisibleToasts(visibleToasts.map(toast => ({...toast, isAtTop: true})));
}

/** The toast disappears after its duration, or earlier if the user taps it. */
export function addToast(request: ToastRequest) {
  const opacity = new Animated.Value(0);
  const remove = () => {
    setVisibleToasts(visibleToasts.filter(({id}) => id !== toast.id));
    request.onHide?.();
  };
  const dismiss = () => {
    clearTimeout(timer);
    animateTo(opacity, 0);
    timer = setTimeout(remove, FADE_OUT_TIME);
  };
  const toast: Toast = {...request, id: ++lastId, opacity, dismiss};
  let timer = setTimeout(dismiss, request.duration);
  setVisibleToasts([...visibleToasts, toast]);
}
