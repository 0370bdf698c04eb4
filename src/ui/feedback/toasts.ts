/**
 * The toasts on the screen. A dialog lies above everything else and therefore brings a place of its own for
 * them: the newest place draws them all, and when it goes, the one below goes on with whatever is still shown.
 */
import {Animated} from 'react-native';
import {toastHostRef, type ToastRequest} from '@/foundation/holders/toastHost';
import {glide} from '@/ui/motion';

export type Toast = ToastRequest & {id: number; opacity: Animated.Value; leave: () => void};

type Shown = {toasts: readonly Toast[]; places: readonly symbol[]};

const FADING_TIME = 220;

let shown: Shown = {toasts: [], places: []};
let lastId = 0;
const listeners = new Set<() => void>();

export const getShown = () => shown;

export function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

function change(next: Partial<Shown>) {
  shown = {...shown, ...next};
  listeners.forEach(listener => listener());
}

/** Goes when its time is up or when it is tapped, whichever comes first. */
function show(request: ToastRequest) {
  const opacity = new Animated.Value(0);
  const remove = () => {
    change({toasts: shown.toasts.filter(other => other !== toast)});
    request.onHide?.();
  };
  const leave = () => {
    clearTimeout(timer);
    glide(opacity, 0);
    timer = setTimeout(remove, FADING_TIME);
  };
  const toast: Toast = {...request, id: ++lastId, opacity, leave};
  let timer = setTimeout(leave, request.duration);
  change({toasts: [...shown.toasts, toast]});
}

/** Returns the removal of the place. */
export function addPlace(place: symbol) {
  toastHostRef.current ??= {show};
  change({places: [...shown.places, place]});
  return () => change({places: shown.places.filter(other => other !== place)});
}
