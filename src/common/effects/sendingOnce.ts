/** For what the service must not do twice, although a phone on a roof loses answers. */
import {showToast} from '@/foundation/feedback/toast';
import type {ErrorHandler, ErrorHandlers, RequestResult} from '@/foundation/http/client';
import {parseErrorCode} from '@/foundation/http/errorCodes';
import {i18nt} from '@/foundation/i18n/i18n';
import {getWholeToken, getWholeTokenTemp} from '@/foundation/storage/tokens';
import {call, type SagaGenerator} from '@/store/effects/saga';

type Done<Data> = {status: true; data?: Data};
export type Outcome<Data> =
  | Done<Data>
  /** `mayBeDone`: no answer came, and it could not be found out. Whoever shows what it is about loads that anew. */
  | {status: false; data?: unknown; mayBeDone: boolean};

/**
 * Sends an order. When no answer comes, `findOut` asks the service by another request whether it was done: at once, and
 * again before the same order is sent a second time. It answers true or what the order would have brought, and nothing
 * when that cannot be found out.
 */
export function sendingOnce<Order extends object, Data>(
  send: (order: Order, handlers: ErrorHandlers) => Promise<RequestResult<Data>>,
  findOut: (order: Order) => SagaGenerator<Data | boolean | undefined>,
) {
  /** The orders without an answer, each with the sign-in that gave it. */
  const doubtful = new Set<string>();

  function* nameOf(order: Order): SagaGenerator<string> {
    const signIn = (yield* call(getWholeToken)) ?? (yield* call(getWholeTokenTemp));
    return JSON.stringify([signIn, order]);
  }
  function* find(order: Order, name: string): SagaGenerator<Done<Data> | undefined> {
    const found = yield* findOut(order);
    if (found === undefined || found === false) return undefined;
    doubtful.delete(name);
    return found === true ? {status: true} : {status: true, data: found};
  }
  function* findEarlier(order: Order): SagaGenerator<Done<Data> | undefined> {
    const name = yield* nameOf(order);
    return doubtful.has(name) ? yield* find(order, name) : undefined;
  }

  function* sendOnce(order: Order, own: ErrorHandlers = {}): SagaGenerator<Outcome<Data>> {
    const name = yield* nameOf(order);
    const isRepeated = doubtful.has(name);
    const earlier = isRepeated ? yield* find(order, name) : undefined;
    if (earlier) return earlier;

    /** Says why it failed, once it is certain that the order was not carried out. */
    let explain: (() => void) | undefined = () => showToast(i18nt('net_connect_failed_tips'));
    let isRefused = false;
    const errorHandler: ErrorHandler = (status, code) => {
      // The service may have been at work when it was asked before, and refuses what is done by now.
      isRefused = isRepeated && [400, 412].includes(status);
      if (status >= 500) explain = () => showToast(i18nt('servicesutils_5'));
      else if (isRefused) {
        explain = () => own.errorHandler?.(status, code) === true || showToast(parseErrorCode(code));
      } else explain = undefined;
      return explain !== undefined || own.errorHandler?.(status, code);
    };
    const {status, data} = yield* call(send, order, {...own, errorHandler, fetchErrorHandler: () => true});
    if (status) {
      doubtful.delete(name);
      return {status, data};
    }
    if (!explain) return {status: false, data, mayBeDone: false};

    const done = yield* find(order, name);
    if (done) return done;
    doubtful.add(name);
    explain();
    return {status: false, data, mayBeDone: !isRefused};
  }

  return Object.assign(sendOnce, {
    /** What came of the same order, if it was sent without an answer: for those who would refuse to send it again. */
    findEarlier,
  });
}
