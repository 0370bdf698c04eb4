import {showToast} from '@/foundation/feedback/toast';
import type {ErrorHandler, ErrorHandlers, RequestResult} from '@/foundation/http/client';
import {parseErrorCode} from '@/foundation/http/errorCodes';
import {i18nt} from '@/foundation/i18n/i18n';
import {getWholeToken, getWholeTokenTemp} from '@/foundation/storage/tokens';
import {call, delay, race, type SagaGenerator} from '@/store/effects/saga';
import {UPDATE_REFUSED} from './updateCreatedRecord';

/** Milliseconds for one call, including the queries that check whether a command was executed. */
const TOTAL_TIMEOUT = 40_000;

type Success<Data> = {status: true; data?: Data; httpStatus?: undefined};
export type CommandResult<Data> =
  | Success<Data>
  /**
   * `httpStatus` is only defined if the service has refused the command. `mayHaveSucceeded` is true if the service may
   * have executed the command, or an earlier attempt. The caller then has to reload its data.
   */
  | {status: false; data?: unknown; httpStatus?: number; mayHaveSucceeded: boolean};

/** Returns true for the HTTP statuses with which the service refuses a command that it has already executed. */
const isDuplicateError = (status: number) => [400, 412].includes(status);

const showConnectionError = () => showToast(i18nt('net_connect_failed_tips'));

/**
 * Creates a function that sends a command, such as "add this device", and prevents a retry from executing it twice. If
 * the command gets no response, `checkExecution` finds out whether the service has executed it: immediately, and again
 * before the next attempt. It returns:
 *
 * - if the command was executed: the data that the response would have contained, or true if there are none
 * - if the command was not executed: false
 * - if that is unknown: undefined
 * - if the command has created a record, and the service refuses to update it for a retry: `UPDATE_REFUSED`
 *
 * Commands that create a record also need `getSubject`. It returns what identifies the record, such as the key of the
 * form, because the user may change the form before a retry. No second record is created while it is unknown whether
 * the first one exists. `checkExecution` receives the changed command as `next`, and has to update the existing record
 * with it.
 */
export function makeIdempotent<Command extends object, Data>(
  send: (command: Command, handlers: ErrorHandlers) => Promise<RequestResult<Data>>,
  checkExecution: (
    sent: Command,
    next?: Command,
  ) => SagaGenerator<Data | boolean | typeof UPDATE_REFUSED | undefined>,
  getSubject?: (command: Command) => unknown,
) {
  /** Commands that may have been executed although they got no response. The keys come from `createKey`. */
  const unconfirmedCommands = new Map<string, Command>();

  function* createKey(command: Command): SagaGenerator<string> {
    const token = (yield* call(getWholeToken)) ?? (yield* call(getWholeTokenTemp));
    return JSON.stringify([token, getSubject ? getSubject(command) : command]);
  }

  function* checkSentCommand(
    key: string,
    sent: Command,
    next?: Command,
  ): SagaGenerator<CommandResult<Data> | false | undefined> {
    const found = yield* checkExecution(sent, next);
    if (found === undefined) return undefined;
    if (found === false) return false;
    if (found === UPDATE_REFUSED) return {status: false, mayHaveSucceeded: true};
    unconfirmedCommands.delete(key);
    return found === true ? {status: true} : {status: true, data: found};
  }

  function* findEarlierResult(command: Command): SagaGenerator<Success<Data> | undefined> {
    const key = yield* createKey(command);
    const earlier = unconfirmedCommands.get(key);
    const found = earlier && (yield* checkSentCommand(key, earlier, command));
    return found && found.status ? found : undefined;
  }

  function* sendAndCheck(command: Command, handlers: ErrorHandlers): SagaGenerator<CommandResult<Data>> {
    const key = yield* createKey(command);
    const earlier = unconfirmedCommands.get(key);
    if (earlier) {
      const found = yield* checkSentCommand(key, earlier, command);
      if (found) return found;
      if (found === undefined && getSubject) {
        showConnectionError();
        return {status: false, mayHaveSucceeded: true};
      }
    }

    unconfirmedCommands.set(key, command);
    // Server errors and possible duplicates show no message yet, because the command may have been executed.
    const errorHandler: ErrorHandler = (status, code) =>
      status >= 500 || (earlier && isDuplicateError(status)) || handlers.errorHandler?.(status, code);
    const {status, data, httpStatus} = yield* call(send, command, {
      ...handlers,
      errorHandler,
      fetchErrorHandler: () => true,
    });

    if (status) {
      unconfirmedCommands.delete(key);
      return {status, data};
    }

    if (httpStatus === undefined || httpStatus >= 500) {
      const result = yield* checkSentCommand(key, command);
      if (result) return result;
      if (httpStatus === undefined) showConnectionError();
      else showToast(i18nt('servicesutils_5'));
      return {status: false, data, mayHaveSucceeded: true};
    }

    // The service has refused only this attempt. The earlier one may still be executed.
    if (earlier) unconfirmedCommands.set(key, earlier);
    else unconfirmedCommands.delete(key);
    if (!earlier || !isDuplicateError(httpStatus)) {
      return {status: false, data, httpStatus, mayHaveSucceeded: false};
    }

    // The earlier command may have been executed after the first check.
    const result = yield* checkSentCommand(key, earlier, command);
    if (result) return result;
    const isHandled = handlers.errorHandler?.(httpStatus, data?.code) === true;
    if (!isHandled) showToast(parseErrorCode(data?.code));
    return {status: false, data, httpStatus, mayHaveSucceeded: result === undefined};
  }

  function* sendOnce(command: Command, handlers: ErrorHandlers = {}): SagaGenerator<CommandResult<Data>> {
    const {outcome} = yield* race({
      outcome: call(sendAndCheck, command, handlers),
      timeout: delay(TOTAL_TIMEOUT),
    });
    if (outcome) return outcome;
    showConnectionError();
    return {status: false, mayHaveSucceeded: true};
  }

  return Object.assign(sendOnce, {
    /**
     * Returns the result of an earlier attempt that was executed although it got no response. Call this before you
     * refuse a command as a duplicate, because the duplicate may come from that attempt.
     */
    findEarlierResult,
  });
}
