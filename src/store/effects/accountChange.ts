/**
 * Cancels running handlers when the user signs out, signs in or changes the view. Otherwise data of one account could
 * be shown, or changed, in the next one.
 */
import type {Task} from 'redux-saga';
import {call, cps, race, setContext} from 'redux-saga/effects';
import {call as callTyped, getContext, type SagaGenerator, spawn as spawnAny} from 'typed-redux-saga';
import {onAccountChange} from '@/foundation/storage/tokens';

/**
 * The changes of the account that do not cancel a run (one execution of a handler): `end` is signing out, `beginning`
 * is signing in or changing the view. Undefined if each of them cancels it. A run shares this object with all sagas
 * that it calls and forks.
 */
type Survival = {outlives?: 'end' | 'end and beginning'};

/** The callback of `cps`. Redux-saga calls `cancel` when the other branch of the race is complete. */
type CpsCallback = {(error: null): void; cancel?: () => void};

function waitForAccountChange(survival: Survival, callback: CpsCallback) {
  const stopListening = onAccountChange(isOpened => {
    const survives = isOpened ? survival.outlives === 'end and beginning' : survival.outlives;
    if (survives) return;
    stopListening();
    // A callback that this run is executing may have signed the user out. A generator cannot be cancelled while it is
    // executing, so this waits until the callback has ended.
    void Promise.resolve().then(() => callback(null));
  });
  callback.cancel = stopListening;
}

/** Runs `work`, and cancels it when the account or the view changes. */
export function* cancelOnAccountChange(work: () => Generator<any, any, any>): Generator<any, any, any> {
  const survival: Survival = {};
  yield setContext({survival});
  const [result] = yield race([call(work), cps(waitForAccountChange, survival)]);
  return result;
}

const surviving = (outlives: Survival['outlives']) =>
  function* <Result>(work: () => Result | Promise<Result> | SagaGenerator<Result>): SagaGenerator<Result> {
    const survival: Survival = (yield* getContext<Survival | undefined>('survival')) ?? {};
    const before = survival.outlives;
    survival.outlives = outlives;
    try {
      return (yield* callTyped(work)) as Result;
    } finally {
      survival.outlives = before;
    }
  };

/**
 * Runs `work`, which signs the user out, without cancelling the current run. If a user signs in later, the run is
 * cancelled.
 */
export const surviveSignOut = surviving('end');
/** Runs `work`, which signs in or changes the view, without cancelling the current run. */
export const surviveAccountChange = surviving('end and beginning');

/**
 * Starts a saga that continues after the current run has ended. When the account or the view changes, it is cancelled,
 * unless the run is that of a phone handler (`phoneTables` in `registry.ts`).
 */
export function* spawn<Given extends unknown[]>(
  work: (...given: Given) => SagaGenerator<unknown>,
  ...given: Given
): SagaGenerator<Task> {
  const survival = yield* getContext<Survival | undefined>('survival');
  const begin = () => work(...given);
  return yield* survival ? spawnAny(cancelOnAccountChange, begin) : spawnAny(begin);
}
