import {useEffect, useId, useRef} from 'react';
import type {EffectActions} from './action';
import type {RequestingPage} from './effects/watchCallbacks';
import {useAppDispatch} from './hooks';

/** The fields of a payload in which handlers expect the callback `(ok, data)`. */
type CallbackName = 'goNextCallback' | 'callback';
type PayloadOf<Type extends keyof EffectActions> = NonNullable<EffectActions[Type]>;
type CallbackOf<Type extends keyof EffectActions> = NonNullable<
  PayloadOf<Type>[keyof PayloadOf<Type> & CallbackName]
>;

/** The action types whose handlers call back with `(ok, data)`. */
export type QueryType = {
  [Type in keyof EffectActions]: ((ok: boolean) => void) extends CallbackOf<Type> ? Type : never;
}[keyof EffectActions];

/** The payload of an action without its callback, which `useRequest` adds. */
export type QueryParams<Type extends QueryType> = Omit<PayloadOf<Type>, CallbackName>;
/** The data that the handler of an action passes to the callback. */
export type QueryData<Type extends QueryType> =
  CallbackOf<Type> extends (ok: any, data?: infer Data, ...rest: any[]) => unknown ? Data : never;

/**
 * Returns a function that dispatches an action and passes the result of its handler to `onEnd`. `onEnd` is called
 * exactly once, with `false` if the handler ends without a result, and never after the component has unmounted.
 */
export function useRequest() {
  const dispatch = useAppDispatch();
  const id = useId();
  const isUnmounted = useRef(false);
  useEffect(() => {
    isUnmounted.current = false;
    return () => {
      isUnmounted.current = true;
    };
  }, []);

  return <Type extends QueryType>(
    type: Type,
    params: QueryParams<Type>,
    /** Some handlers pass further values, such as the HTTP status of a refused request. */
    onEnd: (ok: boolean, data?: QueryData<Type>, ...more: any[]) => void,
  ) => {
    let isPending = true;
    const endOnce: typeof onEnd = (...result) => {
      if (isPending && !isUnmounted.current) onEnd(...result);
      isPending = false;
    };
    const page: RequestingPage = {id, onEnd: () => endOnce(false)};
    const payload = {...params, goNextCallback: endOnce, callback: endOnce};
    dispatch({type, payload, page} as never);
  };
}
