/** What handlers yield. Actions and the state are those of this application, so the compiler knows them. */
import {cancel, getContext, put as putAny, select as selectAny, take as takeAny} from 'typed-redux-saga';
import type {AppAction, RootState} from '@/store/rootReducer';
import type {Run} from './registry';

export {all, call, cancel, delay, fork, race, spawn, type SagaGenerator} from 'typed-redux-saga';

export const put = (action: AppAction) => putAny(action);
export const select = <Result>(read: (state: RootState) => Result) => selectAny(read);
/** Ends the handler's own run, with all that it has forked. What stands in `finally` is still done. */
export function* cancelRun() {
  const run = yield* getContext<Run | undefined>('run');
  if (run?.task) yield* cancel(run.task);
  // Whoever comes here works apart from it.
  yield* cancel();
}
export const take = (type: AppAction['type']) => takeAny(type);
