/** Who decides what the back button does: a dialog that is open, or else the screens that have asked for it. */
import {overlayHostRef} from '@/foundation/holders/overlayHost';

const listeners = new Set<() => boolean>();

/** The latest listener is asked first. One that answers true has done the work. Returns the removal. */
export function addBackListener(listener: () => boolean): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** False when nobody has taken the press. */
export const pressBack = (): boolean =>
  overlayHostRef.current?.pressBack() || [...listeners].reverse().some(listener => listener());
