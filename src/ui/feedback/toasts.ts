/** The toasts on the screen, for those who draw them and for those who make room for them. */
import {useSyncExternalStore} from 'react';
import {Animated} from 'react-native';
import type {ToastRequest} from '@/foundation/holders/toastHost';
import {glide} from '@/ui/motion';

export type Toast = ToastRequest & {
  id: number;
  opacity: Animated.Value;
  /** At the upper edge, because a dialog has come to where it was. */
  isAside?: boolean;
  leave: () => void;
};

const FADING_TIME = 220;

let shown: readonly Toast[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

const getShown = () => shown;

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

function change(toasts: readonly Toast[]) {
  shown = toasts;
  listeners.forEach(listener => listener());
}

export const useToasts = () => useSyncExternalStore(subscribe, getShown, getShown);

/** For a dialog that opens: what was said before must not cover it, and can still be read. */
export function moveToastsAside() {
  if (shown.some(({isAside}) => !isAside)) change(shown.map(toast => ({...toast, isAside: true})));
}

/** Goes when its time is up or when it is tapped, whichever comes first. */
export function addToast(request: ToastRequest) {
  const opacity = new Animated.Value(0);
  const remove = () => {
    change(shown.filter(({id}) => id !== toast.id));
    request.onHide?.();
  };
  const leave = () => {
    clearTimeout(timer);
    glide(opacity, 0);
    timer = setTimeout(remove, FADING_TIME);
  };
  const toast: Toast = {...request, id: ++lastId, opacity, leave};
  let timer = setTimeout(leave, request.duration);
  change([...shown, toast]);
}
