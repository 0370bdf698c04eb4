/** How long a screen waits for what it can do without. The request goes on, and a late answer still counts. */
import {call, spawn, type SagaGenerator} from '@/store/effects/saga';

export const PATIENCE = 5000;

/** The value, or nothing when it takes longer. */
export function inGoodTime<Value>(value: Promise<Value>): Promise<Value | undefined> {
  const isLate = new Promise<undefined>(resolve => {
    const timer = setTimeout(() => resolve(undefined), PATIENCE);
    void value.finally(() => clearTimeout(timer));
  });
  return Promise.race([value, isLate]);
}

/** Runs steps that the flow around them can do without. It goes on when they fail, and after a while, as they do. */
export function* patiently(steps: () => SagaGenerator<unknown>): SagaGenerator<void> {
  const running = yield* spawn(function* () {
    try {
      yield* steps();
    } catch (failure) {
      console.warn('Something that can wait has failed.', failure);
    }
  });
  yield* call(inGoodTime, running.toPromise());
}
