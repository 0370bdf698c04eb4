/** Creates handlers that send a request and pass the result to the screen, without storing it in the state. */
import type {RequestResult} from '@/foundation/http/client';
import {withLoading} from '@/store/effects/loading';
import {call, type SagaGenerator} from '@/store/effects/saga';
import type {FromScreen} from './answer';
import type {Outcome} from './sendingOnce';

/** A service function, or a saga that sends several requests and returns one result. */
type SendRequest<Request, Data> = (
  request: Request,
) => Promise<RequestResult<Data>> | SagaGenerator<Outcome<Data>>;

/**
 * Creates a handler that shows the loading overlay by default. It does nothing if `isComplete` returns false for the
 * payload.
 */
export const operation = <Request extends object, Data>(
  sendRequest: SendRequest<Request, Data>,
  isComplete: (request: Request) => unknown = () => true,
) =>
  function* ({payload}: {type: string; payload: Request & FromScreen<Data>}) {
    if (!isComplete(payload)) return;
    const {goNextCallback, isShowLoading = true} = payload;
    const {status = false, data} = yield* withLoading(isShowLoading, () =>
      call(sendRequest as (request: Request) => Promise<RequestResult<Data>>, payload),
    );
    goNextCallback?.(status, status ? data : undefined);
  };

/** Like `createRequestHandler`, but shows no loading overlay by default, for screens with their own spinner. */
export const question = <Request extends object, Data>(sendRequest: SendRequest<Request, Data>) => {
  const handle = operation(sendRequest);
  return ({type, payload}: {type: string; payload: Request & FromScreen<Data>}) =>
    handle({type, payload: {isShowLoading: false, ...payload}});
};
