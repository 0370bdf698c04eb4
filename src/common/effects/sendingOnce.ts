/** For what the service must not do twice, although a phone on a roof loses answers. */
import {showToast} from '@/foundation/feedback/toast';
import type {ErrorHandler, ErrorHandlers, RequestResult} from '@/foundation/http/client';
import {parseErrorCode} from '@/foundation/http/errorCodes';
import {i18nt} from '@/foundation/i18n/i18n';
import {getWholeToken, getWholeTokenTemp} from '@/foundation/storage/tokens';
import {call, type SagaGenerator} from '@/store/effects/saga';

export type Outcome<Data> =
  | {status: true; data?: Data}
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

  return function* (order: Order, own: ErrorHandlers = {}): SagaGenerator<Outcome<Data>> {
    const signIn = (yield* call(getWholeToken)) ?? (yield* call(getWholeTokenTemp));
    const name = JSON.stringify([signIn, order]);
    const find = function* (): SagaGenerator<Outcome<Data> | undefined> {
      const found = yield* findOut(order);
      if (found === undefined || found === false) return undefined;
      doubtful.delete(name);
      return found === true ? {status: true} : {status: true, data: found};
    };
    const isRepeated = doubtful.has(name);
    const doneBefore = isRepeated ? yield* find() : undefined;
    if (doneBefore) return doneBefore;

    /** What has to be said, once it is certain that the order was not carried out. */
    let failure: string | undefined = i18nt('net_connect_failed_tips');
    const errorHandler: ErrorHandler = (status, code) => {
      if (status >= 500) failure = i18nt('servicesutils_5');
      // The service may have been at work when it was asked before, and refuses what is done by now.
      else failure = isRepeated && [400, 412].includes(status) ? parseErrorCode(code) : undefined;
      return failure !== undefined || own.errorHandler?.(status, code);
    };
    const {status, data} = yield* call(send, order, {...own, errorHandler, fetchErrorHandler: () => true});
    if (status) {
      doubtful.delete(name);
      return {status, data};
    }
    if (failure === undefined) return {status: false, data, mayBeDone: false};

    const done = yield* find();
    if (done) return done;
    doubtful.add(name);
    showToast(failure);
    return {status: false, data, mayBeDone: true};
  };
}
