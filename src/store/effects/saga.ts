/** What handlers yield. Actions and the state are those of this application, so the compiler knows them. */
import {cancel, put as putAny, select as selectAny, take as takeAny} from 'typed-redux-saga';
import type {AppAction, RootState} from '@/store/rootReducer';

export {all, call, cancel, delay, fork, race, spawn, type SagaGenerator} from 'typed-redux-saga';

export const put = (action: AppAction) => putAny(action);
export const select = <Result>(read: (state: RootState) => Result) => selectAny(read);
/** Ends the handler's own run, with whatever called it. What stands in `finally` is still done. */
export const cancelRun = () => cancel();
export const take = (type: AppAction['type']) => takeAny(type);
