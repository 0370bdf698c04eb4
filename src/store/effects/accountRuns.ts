/** What was begun for an account ends with it, so that nothing of one account is shown or done in the next. */
import type {Task} from 'redux-saga';
import {call, cps, race, setContext} from 'redux-saga/effects';
import {call as callTyped, getContext, spawn as spawnAny, type SagaGenerator} from 'typed-redux-saga';
import {onAccountChange} from '@/foundation/storage/tokens';

/** What a run outlives at the moment, together with all that its handler calls and forks. */
type Tie = {outlives?: 'end' | 'end and beginning'};

type EndOfAccount = {(error: null): void; cancel?: () => void};

function accountEnds(tie: Tie, end: EndOfAccount) {
  const stopListening = onAccountChange(isOpened => {
    const goesOn = isOpened ? tie.outlives === 'end and beginning' : tie.outlives;
    if (goesOn) return;
    stopListening();
    // The run may be in the middle of a step, such as telling a page that then signs out.
    void Promise.resolve().then(() => end(null));
  });
  end.cancel = stopListening;
}

/** Runs the work to its end or to that of the account, whichever comes first. */
export function* whileAccountLasts(work: () => Generator<any, any, any>): Generator<any, any, any> {
  const tie: Tie = {};
  yield setContext({tie});
  const [result] = yield race([call(work), cps(accountEnds, tie)]);
  return result;
}

const outliving = (outlives: Tie['outlives']) =>
  function* <Result>(work: () => Result | Promise<Result> | SagaGenerator<Result>): SagaGenerator<Result> {
    const tie: Tie = (yield* getContext<Tie | undefined>('tie')) ?? {};
    const before = tie.outlives;
    tie.outlives = outlives;
    try {
      return (yield* callTyped(work)) as Result;
    } finally {
      tie.outlives = before;
    }
  };

/** For whoever ends a sign-in: this goes on without it, unless somebody signs in meanwhile. */
export const closingAccount = outliving('end');
/** For whoever signs in or changes the view: this goes on in the account or view that it opens. */
export const openingAccount = outliving('end and beginning');

/** Starts a run of its own: it goes on when the one that has begun it ends. */
export function* spawn<Given extends unknown[]>(
  work: (...given: Given) => SagaGenerator<unknown>,
  ...given: Given
): SagaGenerator<Task> {
  const tie = yield* getContext<Tie | undefined>('tie');
  const begin = () => work(...given);
  return yield* tie ? spawnAny(whileAccountLasts, begin) : spawnAny(begin);
}
