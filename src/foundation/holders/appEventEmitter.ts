/** Notices between screens that do not know each other, such as "the plant list has changed". */
type Listener = (payload?: any) => void;

const listeners = new Map<string, Set<Listener>>();

export const appEventEmitter = {
  emit(name: string, payload?: unknown) {
    // A copy, because a one-time listener removes itself while it is told.
    for (const listener of [...(listeners.get(name) ?? [])]) listener(payload);
  },

  /** Returns the removal, so that a screen can hand it back when it unmounts. */
  addListener(name: string, listener: Listener) {
    const known = listeners.get(name) ?? new Set<Listener>();
    listeners.set(name, known.add(listener));
    return () => appEventEmitter.removeListener(name, listener);
  },

  once(name: string, listener: Listener) {
    const remove = appEventEmitter.addListener(name, payload => {
      remove();
      listener(payload);
    });
    return remove;
  },

  removeListener(name: string, listener: Listener) {
    listeners.get(name)?.delete(listener);
  },
};
