/** The toasts on the screen, for those who draw them and for those who make room for them. */
import {useSyncExternalStore} from 'react';
import {Animated} from 'react-native';
import type {ToastRequest} from '@/foundation/holders/toastHost';
import {glide} from '@/ui/motion';

export type Toast = ToastRequest & {id: number; opacity: Animated.Value; leave: () => void};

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

/** Goes when its time is up or when it is tapped, whichever comes first. */
export function addToast(request: ToastRequest) {
  const opacity = new Animated.Value(0);
  const remove = () => {
    change(shown.filter(other => other !== toast));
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
