/** Makes the handler of what a screen asks for and waits for: one request, and its answer for the screen alone. */
import type {RequestResult} from '@/foundation/http/client';
import {withLoading} from '@/store/effects/loading';
import {call, type SagaGenerator} from '@/store/effects/saga';
import type {FromScreen} from './answer';
import type {Outcome} from './sendingOnce';

/** One service function, or several steps that answer like one. */
type Ask<Request, Data> = (request: Request) => Promise<RequestResult<Data>> | SagaGenerator<Outcome<Data>>;

/** Asks the service under the loading veil and tells the screen. What is not whole is not sent. */
export const operation = <Request extends object, Data>(
  ask: Ask<Request, Data>,
  isWhole: (request: Request) => unknown = () => true,
) =>
  function* ({payload}: {type: string; payload: Request & FromScreen<Data>}) {
    if (!isWhole(payload)) return;
    const {goNextCallback, isShowLoading = true} = payload;
    const {status = false, data} = yield* withLoading(isShowLoading, () =>
      call(ask as (request: Request) => Promise<RequestResult<Data>>, payload),
    );
    goNextCallback?.(status, status ? data : undefined);
  };

/** The same for pages that show by themselves that they load: the veil comes only when asked for. */
export const question = <Request extends object, Data>(ask: Ask<Request, Data>) => {
  const load = operation(ask);
  return ({type, payload}: {type: string; payload: Request & FromScreen<Data>}) =>
    load({type, payload: {isShowLoading: false, ...payload}});
};
