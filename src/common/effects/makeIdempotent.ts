import {showToast} from '@/foundation/feedback/toast';
import type {ErrorHandler, ErrorHandlers, RequestResult} from '@/foundation/http/client';
import {parseErrorCode} from '@/foundation/http/errorCodes';
import {i18nt} from '@/foundation/i18n/i18n';
import {getWholeToken, getWholeTokenTemp} from '@/foundation/storage/tokens';
import {call, delay, race, type SagaGenerator} from '@/store/effects/saga';
import {UPDATE_REFUSED} from './updateCreatedRecord';

/** Milliseconds for one call, including the queries that check whether a command was executed. */
const TOTAL_TIMEOUT = 40_000;

type Success<Data> = {status: true; data?: Data};
export type CommandResult<Data> =
  | Success<Data>
  /** `mayHaveSucceeded` is true if the service may have executed the command. The caller then reloads its data. */
  | {status: false; data?: unknown; mayHaveSucceeded: boolean};

const showConnectionError = () => showToast(i18nt('net_connect_failed_tips'));

/**
 * Creates a function that sends a command, such as "add this device", and prevents a retry from executing it twice. If
 * there is no response, `checkExecution` queries the service to find out whether the command was executed: immediately,
 * and again before the same command is sent the next time. It returns the missing data of the response, or true if
 * there are none. It returns false if the command was not executed, and undefined if that is unknown.
 *
 * Commands that create a record also need `getSubject`, which returns what identifies the record, such as the key of
 * the form. While it is unknown whether the record exists, no second one is created, even if the user has changed the
 * form since then. `checkExecution` receives the new command as `next`, and updates the record if it finds it.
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

    /** Called if the check finds that the command was not executed. Undefined if the error is already handled. */
    let showError: (() => void) | undefined = showConnectionError;
    let mayBeDuplicate = false;
    const errorHandler: ErrorHandler = (status, code) => {
      // The earlier command may have been executed after the check, so that the service refuses this one as a
      // duplicate.
      mayBeDuplicate = earlier !== undefined && [400, 412].includes(status);
      if (status >= 500) showError = () => showToast(i18nt('servicesutils_5'));
      else if (mayBeDuplicate) {
        showError = () => handlers.errorHandler?.(status, code) === true || showToast(parseErrorCode(code));
      } else showError = undefined;
      return showError !== undefined || handlers.errorHandler?.(status, code);
    };
    unconfirmedCommands.set(key, command);
    const {status, data} = yield* call(send, command, {
      ...handlers,
      errorHandler,
      fetchErrorHandler: () => true,
    });
    if (status) {
      unconfirmedCommands.delete(key);
      return {status, data};
    }
    // The service has refused only this command. The earlier one may still be executed.
    if (mayBeDuplicate || !showError) {
      if (earlier) unconfirmedCommands.set(key, earlier);
      else unconfirmedCommands.delete(key);
    }
    if (!showError) return {status: false, data, mayHaveSucceeded: false};

    const result = yield* mayBeDuplicate
      ? checkSentCommand(key, earlier!, command)
      : checkSentCommand(key, command);
    if (result) return result;
    showError();
    return {status: false, data, mayHaveSucceeded: !mayBeDuplicate};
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
     * Returns the result of an earlier call with the same command, if it got no response but was executed. Call this
     * before you refuse a command because its result exists already.
     */
    findEarlierResult,
  });
}
