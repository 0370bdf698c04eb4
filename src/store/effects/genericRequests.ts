/**
 * Requests that need no handler of their own. A screen dispatches a composed type with its parameters
 * and callbacks; a table says which service to ask and what of the answer goes into the store.
 */
import {all, call, put, select, type SagaGenerator} from 'typed-redux-saga';
import type {Action} from '@/store/action';
import {ACTION_TYPE, createUpdateReducerAction, SAGA_ACTION_TYPE} from '@/store/actionTypes';
import type {RootState} from '@/store/rootReducer';
import type {RefreshStateName} from '@/foundation/enums';
import type {RequestResult} from '@/foundation/http/client';
import type {EffectRouter} from './registry';

/** `businessData` goes into the store and, with the loading state, to the screen that asked. */
export type GenericAnswer = {businessData?: unknown; requestStatus?: RefreshStateName};

/** `any`, because each entry fixes its own parameters and answer. */
export type RequestConfig = {
  api: (param: any) => Promise<RequestResult>;
  /** Sees successful answers only; `state` is the store just before. */
  handleResponse: (status: true, data: any, param: any, state: RootState) => GenericAnswer | undefined;
};

/** By composed type. A feature exports such a table, and the registry adds them up. */
export type RequestConfigTable = Record<string, RequestConfig>;

export type LifecycleFunc<Result = any> = {
  onStart?: () => void;
  onRight?: (result: Result) => void;
  onWrong?: (refusal: Pick<RequestResult, 'status' | 'data'>) => void;
  onError?: (failure?: {exception: unknown}) => void;
  onFinish?: () => void;
};

export type SingleRequest = Action<
  {param?: unknown; lifecycleFunc?: LifecycleFunc<GenericAnswer>} | undefined
>;
export type ParallelRequest = Action<
  {actions?: SingleRequest[]; lifecycleFunc?: LifecycleFunc<{response: unknown[]}>} | undefined
>;

/** A callback that fails while a request ends must not end the requests beside it. */
function tell(callback: () => void) {
  try {
    callback();
  } catch (failure) {
    console.error('A callback of a request failed.', failure);
  }
}

/** `onStart` comes first and `onFinish` last, whatever happens in between. */
function* withLifecycle<Result>(
  lifecycle: LifecycleFunc | undefined,
  run: () => SagaGenerator<Result>,
): SagaGenerator<Result | undefined> {
  try {
    lifecycle?.onStart?.();
    return yield* run();
  } catch (exception) {
    console.error('A request failed.', exception);
    tell(() => lifecycle?.onError?.({exception}));
    return undefined;
  } finally {
    tell(() => lifecycle?.onFinish?.());
  }
}

/** The handlers of all composed types, for the registry. */
export function genericRequestRouters(requestConfigTable: RequestConfigTable): EffectRouter[] {
  function* requestSingle({type, payload}: SingleRequest) {
    const {param, lifecycleFunc} = payload ?? {};

    return yield* withLifecycle(lifecycleFunc, function* () {
      const config = requestConfigTable[type];
      if (!config) throw new Error(`No service is configured for "${type}".`);

      const {status, data} = yield* call(config.api, param);
      if (status) {
        const state = yield* select((current: RootState) => current);
        const {businessData, requestStatus} = config.handleResponse(status, data, param, state) ?? {};
        if (businessData !== undefined) {
          yield* put({type: createUpdateReducerAction(type), payload: businessData});
        }
        lifecycleFunc?.onRight?.({businessData, requestStatus});
      } else {
        lifecycleFunc?.onWrong?.({status, data});
      }
      return {status, data};
    });
  }

  /** Runs the requests that the action carries side by side and answers when all have ended. */
  function* requestMutilInParallel({payload}: ParallelRequest) {
    const {actions, lifecycleFunc} = payload ?? {};

    return yield* withLifecycle(lifecycleFunc, function* () {
      if (!Array.isArray(actions)) {
        lifecycleFunc?.onError?.();
        return undefined;
      }
      const response = yield* all(actions.map(action => call(requestSingle, action)));
      lifecycleFunc?.onRight?.({response});
      return response;
    });
  }

  const isOfKind = (kind: string) => (type: string) =>
    type.startsWith(ACTION_TYPE.SAGA_ACTION) && type.includes(kind);

  return [
    {accepts: isOfKind(SAGA_ACTION_TYPE.SINGLE_REQUEST), handler: requestSingle},
    {accepts: isOfKind(SAGA_ACTION_TYPE.MUTIL_REQUEST), handler: requestMutilInParallel},
  ];
}
