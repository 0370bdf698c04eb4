type Listener = (payload?: any) => void;

const listeners = new Map<string, Set<Listener>>();

/**
 * Passes events between screens and effect handlers that do not import each other, such as "the account has changed".
 */
export const appEventEmitter = {
  emit(name: string, payload?: unknown) {
    // Iterate over a copy, because a one-time listener removes itself from the set when it is called.
    for (const listener of [...(listeners.get(name) ?? [])]) listener(payload);
  },

  /** Returns a function that removes the listener, so that an effect can return it as its cleanup. */
  addListener(name: string, listener: Listener) {
    const registered = listeners.get(name) ?? new Set<Listener>();
    listeners.set(name, registered.add(listener));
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
