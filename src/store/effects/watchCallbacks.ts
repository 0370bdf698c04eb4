/** The page that dispatched an action. `onEnd` is called when the run of the handler has ended, whatever the result. */
export type RequestingPage = {id: string; onEnd: () => void};

export type AnyAction = {type: string; payload?: Record<string, unknown>; page?: RequestingPage};
type Callback = (...result: unknown[]) => unknown;

/** The fields of a payload in which screens pass a callback for the result. */
const callbackNames = ['goNextCallback', 'callback', 'callBack'];

/** Calls a callback of a screen, and logs its exception, so that it does not end the handler. */
function callSafely(type: string, callback: Callback, result: unknown[]) {
  try {
    return callback(...result);
  } catch (failure) {
    console.error(`A screen's callback for "${type}" failed.`, failure);
    return undefined;
  }
}

const isFunction = (value: unknown) => typeof value === 'function';

/** The type and payload as text, to compare actions. Functions are all equal. */
const toText = ({type, payload}: AnyAction) =>
  JSON.stringify([type, payload], (_, value) => (isFunction(value) ? 'function' : value));

/**
 * Wraps the callbacks in the payload of an action, so that the registry knows which of them the handler has called.
 * Another action with the same payload can `join` until the first callback is called, and then receives the same
 * results.
 */
export function watchCallbacks(action: AnyAction) {
  const {type, payload} = action;
  const joinedActions = [action];
  const pendingCallbacks = new Set(callbackNames.filter(name => isFunction(payload?.[name])));
  const watchedPayload: Record<string, unknown> = {...payload};
  let hasCalledBack = false;
  let runningCallbacks = 0;

  const callAll = (name: string, result: unknown[]) =>
    joinedActions.map(({payload: {[name]: callback} = {}}) =>
      callSafely(type, callback as Callback, result),
    )[0];

  for (const name of pendingCallbacks) {
    watchedPayload[name] = (...result: unknown[]) => {
      pendingCallbacks.delete(name);
      hasCalledBack = true;
      runningCallbacks++;
      const returned = callAll(name, result);
      runningCallbacks--;
      return returned;
    };
  }
  return {
    /** The action for the handler. */
    action: pendingCallbacks.size > 0 ? {...action, payload: watchedPayload} : action,
    isCallingBack: () => runningCallbacks > 0,
    /** Passes `false` to the callbacks that have not been called yet. */
    callBackFailure: () => [...pendingCallbacks].forEach(name => (watchedPayload[name] as Callback)(false)),
    notifyPages: () => joinedActions.forEach(({page}) => page && callSafely(type, page.onEnd, [])),
    join(other: AnyAction): boolean {
      if (hasCalledBack || toText(other) !== toText(action)) return false;
      joinedActions.push(other);
      return true;
    },
  };
}
