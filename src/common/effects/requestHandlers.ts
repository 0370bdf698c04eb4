/** Creates handlers that send a request and pass the result to the screen, without storing it in the state. */
import type {RequestResult} from '@/foundation/http/client';
import {call, type SagaGenerator} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import type {CommandResult} from './makeIdempotent';
import type {WithCallback} from './results';

/** A service function, or a saga that sends several requests and returns one result. */
type SendRequest<Request, Data> = (
  request: Request,
) => Promise<RequestResult<Data>> | SagaGenerator<CommandResult<Data>>;

/**
 * Creates a handler that sends a request, and shows the loading overlay by default. The handler does nothing if
 * `isComplete` returns false for the payload.
 */
export const createRequestHandler = <Request extends object, Data>(
  sendRequest: SendRequest<Request, Data>,
  isComplete: (request: Request) => unknown = () => true,
) =>
  function* ({payload}: {type: string; payload: Request & WithCallback<Data>}) {
    if (!isComplete(payload)) return;
    const {goNextCallback, isShowLoading = true} = payload;
    const {status = false, data} = yield* withLoadingOverlay(isShowLoading, () =>
      call(sendRequest as (request: Request) => Promise<RequestResult<Data>>, payload),
    );
    goNextCallback?.(status, status ? data : undefined);
  };

/** Like `createRequestHandler`, but shows no loading overlay by default, for screens with their own spinner. */
export const createQueryHandler = <Request extends object, Data>(sendRequest: SendRequest<Request, Data>) => {
  const handle = createRequestHandler(sendRequest);
  return ({type, payload}: {type: string; payload: Request & WithCallback<Data>}) =>
    handle({type, payload: {isShowLoading: false, ...payload}});
};
