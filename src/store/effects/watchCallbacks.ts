/** The page that dispatched an action. `onEnd` is called when the run of the handler has ended, whatever the result. */
export type RequestingPage = {id: string; onEnd: () => void};

export type AnyAction = {type: string; payload?: Record<string, unknown>; page?: RequestingPage};
type Callback = (...result: unknown[]) => unknown;

/** The fields of a payload in which screens pass a callback for the result. */
const callbackNames = ['goNextCallback', 'callback', 'callBack'];

/** Calls a callback of a screen, and logs its exception, so that it does not end the handler. */
function callSafely(type: string, callback: Callback, result: unknown[]) {
  try {
    callback(...result);
  } catch (failure) {
    console.error(`A screen's callback for "${type}" failed.`, failure);
  }
}

const isFunction = (value: unknown) => typeof value === 'function';

/** Converts the type and the payload to a text, to compare actions. All functions are treated as equal. */
const toText = ({type, payload}: AnyAction) =>
  JSON.stringify([type, payload], (_, value) => (isFunction(value) ? 'function' : value));

/**
 * Wraps the callbacks in the payload of an action, so that the registry knows whether the handler has called back.
 * Another action with the same payload can `join` until then, and receives the same results.
 */
export function watchCallbacks(action: AnyAction) {
  const {type, payload} = action;
  const joinedActions = [action];
  const names = callbackNames.filter(name => isFunction(payload?.[name]));
  let hasCalledBack = false;
  let runningCallbacks = 0;

  function callBack(name: string, ...result: unknown[]) {
    hasCalledBack = true;
    runningCallbacks++;
    joinedActions.forEach(joined => callSafely(type, joined.payload?.[name] as Callback, result));
    runningCallbacks--;
  }
  const callbacks = Object.fromEntries(names.map(name => [name, callBack.bind(null, name)]));

  return {
    /** The action for the handler. */
    action: names.length > 0 ? {...action, payload: {...payload, ...callbacks}} : action,
    isCallingBack: () => runningCallbacks > 0,
    /** Passes `false` to the callbacks, unless the handler has already called back. */
    callBackFailure() {
      if (!hasCalledBack) names.forEach(name => callBack(name, false));
    },
    notifyPages: () => joinedActions.forEach(({page}) => page && callSafely(type, page.onEnd, [])),
    /**
     * Passes the results to the callbacks of another action as well. Returns false if the handler has already called
     * back, or if the actions differ.
     */
    join(other: AnyAction): boolean {
      if (hasCalledBack || toText(other) !== toText(action)) return false;
      joinedActions.push(other);
      return true;
    },
  };
}
