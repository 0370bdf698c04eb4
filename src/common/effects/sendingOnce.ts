/** For what the service must not do twice, although a phone on a roof loses answers. */
import {showToast} from '@/foundation/feedback/toast';
import type {ErrorHandler, ErrorHandlers, RequestResult} from '@/foundation/http/client';
import {parseErrorCode} from '@/foundation/http/errorCodes';
import {i18nt} from '@/foundation/i18n/i18n';
import {getWholeToken, getWholeTokenTemp} from '@/foundation/storage/tokens';
import {call, delay, race, type SagaGenerator} from '@/store/effects/saga';
import {REFUSED} from './bringUpToDate';

/** Nobody waits longer for one order, whatever is asked and sent for it. */
const LONGEST_WAIT = 40_000;

type Done<Data> = {status: true; data?: Data};
export type Outcome<Data> =
  | Done<Data>
  /** `mayBeDone`: no answer came, and it could not be found out. Whoever shows what it is about loads that anew. */
  | {status: false; data?: unknown; mayBeDone: boolean};

const explainNoAnswer = () => showToast(i18nt('net_connect_failed_tips'));

/**
 * Sends an order. When no answer comes, `findOut` asks the service by another request whether it was done: at once, and
 * again before the same order is sent a second time. It answers true or what the order would have brought, false when
 * it was not done, and nothing when that cannot be found out.
 *
 * Another order is a new one, and is sent. Only what creates something says by `subjectOf` what it is about: as long as
 * nobody knows whether that exists, nothing more is sent of it, also when the form says something else by now. `findOut`
 * then gets the order that went out and, as `next`, the one that is to follow, and brings what it finds up to date.
 */
export function sendingOnce<Order extends object, Data>(
  send: (order: Order, handlers: ErrorHandlers) => Promise<RequestResult<Data>>,
  findOut: (sent: Order, next?: Order) => SagaGenerator<Data | boolean | typeof REFUSED | undefined>,
  subjectOf?: (order: Order) => unknown,
) {
  /** The orders without an answer, each with the sign-in that gave it. */
  const doubtful = new Map<string, Order>();

  function* nameOf(order: Order): SagaGenerator<string> {
    const signIn = (yield* call(getWholeToken)) ?? (yield* call(getWholeTokenTemp));
    return JSON.stringify([signIn, subjectOf ? subjectOf(order) : order]);
  }

  function* find(name: string, sent: Order, next?: Order): SagaGenerator<Outcome<Data> | false | undefined> {
    const found = yield* findOut(sent, next);
    if (found === undefined) return undefined;
    if (found === false) return false;
    if (found === REFUSED) return {status: false, mayBeDone: true};
    doubtful.delete(name);
    return found === true ? {status: true} : {status: true, data: found};
  }

  function* findEarlier(order: Order): SagaGenerator<Done<Data> | undefined> {
    const name = yield* nameOf(order);
    const earlier = doubtful.get(name);
    const found = earlier && (yield* find(name, earlier, order));
    return found && found.status ? found : undefined;
  }

  function* attempt(order: Order, own: ErrorHandlers): SagaGenerator<Outcome<Data>> {
    const name = yield* nameOf(order);
    const earlier = doubtful.get(name);
    if (earlier) {
      const found = yield* find(name, earlier, order);
      if (found) return found;
      if (found === undefined && subjectOf) {
        explainNoAnswer();
        return {status: false, mayBeDone: true};
      }
    }

    /** Says why it failed, once it is certain that the order was not carried out. */
    let explain: (() => void) | undefined = explainNoAnswer;
    let isRefused = false;
    const errorHandler: ErrorHandler = (status, code) => {
      // The service may have been at work when it was asked before, and refuses what is done by now.
      isRefused = earlier !== undefined && [400, 412].includes(status);
      if (status >= 500) explain = () => showToast(i18nt('servicesutils_5'));
      else if (isRefused) {
        explain = () => own.errorHandler?.(status, code) === true || showToast(parseErrorCode(code));
      } else explain = undefined;
      return explain !== undefined || own.errorHandler?.(status, code);
    };
    doubtful.set(name, order);
    const {status, data} = yield* call(send, order, {...own, errorHandler, fetchErrorHandler: () => true});
    if (status) {
      doubtful.delete(name);
      return {status, data};
    }
    // A refusal is about this order alone. The one before may still be at work.
    if (isRefused || !explain) {
      if (earlier) doubtful.set(name, earlier);
      else doubtful.delete(name);
    }
    if (!explain) return {status: false, data, mayBeDone: false};

    const done = yield* isRefused ? find(name, earlier!, order) : find(name, order);
    if (done) return done;
    explain();
    return {status: false, data, mayBeDone: !isRefused};
  }

  function* sendOnce(order: Order, own: ErrorHandlers = {}): SagaGenerator<Outcome<Data>> {
    const {outcome} = yield* race({outcome: call(attempt, order, own), isLate: delay(LONGEST_WAIT)});
    if (outcome) return outcome;
    explainNoAnswer();
    return {status: false, mayBeDone: true};
  }

  return Object.assign(sendOnce, {
    /** What came of the same order, if it was sent without an answer: for those who would refuse to send it again. */
    findEarlier,
  });
}
