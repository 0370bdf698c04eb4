/**
 * Cancels running handlers when the user signs out, signs in or changes the view. Otherwise data of one account could
 * be shown, or changed, in the next one.
 */
import type {Task} from 'redux-saga';
import {call, cps, race, setContext} from 'redux-saga/effects';
import {call as callTyped, getContext, type SagaGenerator, spawn as spawnAny} from 'typed-redux-saga';
import {onAccountChange} from '@/foundation/storage/tokens';

/**
 * What a run, which is one execution of a handler, survives at the moment: nothing, the end of the session, or also the
 * beginning of the next one. Shared with all sagas that the handler calls and forks.
 */
type Survival = {outlives?: 'end' | 'end and beginning'};

/** The callback of `cps`. Redux-saga calls `cancel` when the other branch of the race is complete. */
type CpsCallback = {(error: null): void; cancel?: () => void};

function waitForAccountChange(survival: Survival, callback: CpsCallback) {
  const stopListening = onAccountChange(isOpened => {
    const survives = isOpened ? survival.outlives === 'end and beginning' : survival.outlives;
    if (survives) return;
    stopListening();
    // The sign-out may come from a callback that this run is executing, and a running generator cannot be cancelled.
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

/** Runs `work`, which signs the user out, without cancelling the run. It is still cancelled if a user signs in. */
export const surviveSignOut = surviving('end');
/** Runs `work`, which signs in or changes the view, without cancelling the run. */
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
