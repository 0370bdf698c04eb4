/**
 * Requests that need no handler of their own. A screen dispatches a composed type with its parameters
 * and callbacks; a table says which service to ask and what of the answer goes into the store.
 */
import type {RefreshStateName} from '@/foundation/enums';
import type {RequestResult} from '@/foundation/http/client';
import type {ActionOf} from '@/store/action';
import type * as vocabulary from '@/store/actionTypes';
import {ACTION_TYPE, createUpdateReducerAction, SAGA_ACTION_TYPE} from '@/store/actionTypes';
import {all, call, put, select, type SagaGenerator} from '@/store/effects/saga';
import type {RootState} from '@/store/rootReducer';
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
export type RequestConfigTable = {[Type in SingleRequest['type']]?: RequestConfig};

export type LifecycleFunc<Result = any> = {
  onStart?: () => void;
  onRight?: (result: Result) => void;
  onWrong?: (refusal: Pick<RequestResult, 'status' | 'data'>) => void;
  onError?: (failure?: {exception: unknown}) => void;
  onFinish?: () => void;
};

type SinglePayload = {param?: unknown; lifecycleFunc?: LifecycleFunc<GenericAnswer>} | undefined;
type ParallelPayload =
  {actions?: SingleRequest[]; lifecycleFunc?: LifecycleFunc<{response: unknown[]}>} | undefined;

/** The composed types of the vocabulary that are of one kind. */
type RequestType<Kind extends string> = Extract<
  (typeof vocabulary)[keyof typeof vocabulary],
  `${typeof ACTION_TYPE.SAGA_ACTION}/${Kind}/${string}`
>;

export type SingleRequest = ActionOf<RequestType<typeof SAGA_ACTION_TYPE.SINGLE_REQUEST>, SinglePayload>;
export type ParallelRequest = ActionOf<RequestType<typeof SAGA_ACTION_TYPE.MUTIL_REQUEST>, ParallelPayload>;

/** The requests, and the actions that carry their results to the slices. */
export type GenericAction =
  SingleRequest | ParallelRequest | {type: ReturnType<typeof createUpdateReducerAction>; payload: unknown};

/** A callback that fails while a request ends must not end the requests beside it. */
function tell(callback: () => void) {
  try {
    callback();
  } catch (failure) {
    console.error('A callback of a request failed.', failure);
  }
}

/** `onStart` comes first and `onFinish` last, whatever happens in between. */
export function* withLifecycle<Result>(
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
        const state = yield* select(current => current);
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
