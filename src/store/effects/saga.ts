/** The effects of redux-saga with the types of this application's actions and state. */
import {put as putAny, select as selectAny, take as takeAny} from 'typed-redux-saga';
import type {AppAction, RootState} from '@/store/rootReducer';

export {all, call, cancel, delay, fork, race, type SagaGenerator} from 'typed-redux-saga';
export {surviveSignOut, surviveAccountChange, spawn} from './accountChange';

export const put = (action: AppAction) => putAny(action);
export const select = <Result>(read: (state: RootState) => Result) => selectAny(read);
export const take = (type: AppAction['type']) => takeAny(type);
