/**
 * Generic requests, which need no handler of their own. A screen dispatches a composed action type, such as
 * "EFFECT/SINGLE_REQUEST/COMMON_DATA/TIMEZONE_LIST", with parameters and callbacks. A table defines the service
 * function to call, and which part of its response is written to the store.
 */
import type {RefreshStateName} from '@/foundation/enums';
import type {RequestResult} from '@/foundation/http/client';
import type {TypedAction} from '@/store/action';
import type * as vocabulary from '@/store/actionTypes';
import {ACTION_TYPE, createUpdateReducerAction, SAGA_ACTION_TYPE} from '@/store/actionTypes';
import {all, call, put, type SagaGenerator, select} from '@/store/effects/saga';
import type {RootState} from '@/store/rootReducer';
import type {EffectRouter} from './registry';

/** `businessData` is written to the store. The `onRight` callback receives both fields. */
export type GenericResult = {businessData?: unknown; requestStatus?: RefreshStateName};

/** Defines a generic request. Its types are `any`, because each request has its own parameters and response. */
export type RequestConfig = {
  api: (param: any) => Promise<RequestResult>;
  /** Called for successful responses only. `state` is the state before `businessData` is written. */
  handleResponse: (status: true, data: any, param: any, state: RootState) => GenericResult | undefined;
};

/** The generic requests by their composed action type. */
export type RequestConfigTable = {[Type in SingleRequest['type']]?: RequestConfig};

export type LifecycleCallbacks<Result = any> = {
  onStart?: () => void;
  onRight?: (result: Result) => void;
  onWrong?: (refusal: Pick<RequestResult, 'status' | 'data'>) => void;
  onError?: (failure?: {exception: unknown}) => void;
  onFinish?: () => void;
};

type SinglePayload = {param?: unknown; lifecycleFunc?: LifecycleCallbacks<GenericResult>} | undefined;
type ParallelPayload =
  {actions?: SingleRequest[]; lifecycleFunc?: LifecycleCallbacks<{response: unknown[]}>} | undefined;

/** The composed action types of one kind: of a single request or of parallel requests. */
type RequestType<Kind extends string> = Extract<
  (typeof vocabulary)[keyof typeof vocabulary],
  `${typeof ACTION_TYPE.SAGA_ACTION}/${Kind}/${string}`
>;

export type SingleRequest = TypedAction<RequestType<typeof SAGA_ACTION_TYPE.SINGLE_REQUEST>, SinglePayload>;
export type ParallelRequest = TypedAction<
  RequestType<typeof SAGA_ACTION_TYPE.MUTIL_REQUEST>,
  ParallelPayload
>;

/** The actions that start generic requests, and those that write their results to the slices. */
export type GenericAction =
  SingleRequest | ParallelRequest | {type: ReturnType<typeof createUpdateReducerAction>; payload: unknown};

/** Logs an exception of a callback, so that it does not end parallel requests. */
function callSafely(callback: () => void) {
  try {
    callback();
  } catch (failure) {
    console.error('A callback of a request failed.', failure);
  }
}

/** Calls `onStart`, runs the request, calls `onError` if it throws, and always calls `onFinish` at the end. */
export function* runWithCallbacks<Result>(
  lifecycle: LifecycleCallbacks | undefined,
  request: () => SagaGenerator<Result>,
): SagaGenerator<Result | undefined> {
  try {
    lifecycle?.onStart?.();
    return yield* request();
  } catch (exception) {
    console.error('A request failed.', exception);
    callSafely(() => lifecycle?.onError?.({exception}));
    return undefined;
  } finally {
    callSafely(() => lifecycle?.onFinish?.());
  }
}

/** Creates the routers that the registry needs to handle the action types of generic requests. */
export function createGenericRequestRouters(requestConfigTable: RequestConfigTable): EffectRouter[] {
  function* requestSingle({type, payload}: SingleRequest) {
    const {param, lifecycleFunc} = payload ?? {};

    return yield* runWithCallbacks(lifecycleFunc, function* () {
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

  /** Sends all requests in the payload in parallel, and calls `onRight` when the last one has ended. */
  function* requestMutilInParallel({payload}: ParallelRequest) {
    const {actions, lifecycleFunc} = payload ?? {};

    return yield* runWithCallbacks(lifecycleFunc, function* () {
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
