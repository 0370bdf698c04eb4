/** Passes each press of the back button to the topmost dialog, or, if none is open, to the listeners of the screens. */
import {overlayHostRef} from '@/foundation/holders/overlayHost';

const listeners = new Set<() => boolean>();

/**
 * Adds a listener for the back button. The latest listener is called first. If it returns true, the others are not
 * called. Returns a function that removes the listener.
 */
export function addBackButtonListener(listener: () => boolean): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Returns false if no dialog is open and no listener has handled the press. */
export const handleBackPress = (): boolean =>
  overlayHostRef.current?.pressBack() || [...listeners].reverse().some(listener => listener());
