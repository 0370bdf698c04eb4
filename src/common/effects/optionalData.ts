/** Limits how long the user waits for optional data. After the timeout, the request continues in the background. */
import {call, type SagaGenerator, spawn} from '@/store/effects/saga';

/** Milliseconds. */
export const OPTIONAL_DATA_TIMEOUT = 5000;

/** Resolves to undefined if the promise is still pending after the timeout. */
export function withTimeout<Value>(value: Promise<Value>): Promise<Value | undefined> {
  const timeout = new Promise<undefined>(resolve => {
    const timer = setTimeout(() => resolve(undefined), OPTIONAL_DATA_TIMEOUT);
    void value.finally(() => clearTimeout(timer));
  });
  return Promise.race([value, timeout]);
}

/** Runs optional steps of a saga. The saga continues when they have ended or failed, or after the timeout. */
export function* runOptionalSteps(steps: () => SagaGenerator<unknown>): SagaGenerator<void> {
  const task = yield* spawn(function* () {
    try {
      yield* steps();
    } catch (failure) {
      console.warn('An optional step failed.', failure);
    }
  });
  yield* call(withTimeout, task.toPromise());
}
