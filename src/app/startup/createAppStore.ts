/** Puts the one store together: slices, effect handlers, thunks and the action log. */
import {applyMiddleware, combineReducers, compose, legacy_createStore as createStore} from 'redux';
import createSagaMiddleware from 'redux-saga';
import {thunk} from 'redux-thunk';
import {publishStore} from '@/foundation/holders/globalStore';
import {rootReducer, type AppStore} from '@/store/rootReducer';
import {actionLogger} from './actionLogger';
import {rootEffects} from './rootEffects';

/** A browser extension may offer to inspect the store. It sees secrets, so only while developing. */
const composeStages: typeof compose =
  (__DEV__ && (globalThis as any).__REDUX_DEVTOOLS_EXTENSION_COMPOSE__) || compose;

export function createAppStore(): AppStore {
  const effects = createSagaMiddleware({
    onError: (failure, {sagaStack}) => console.error('An effect handler failed.', failure, sagaStack),
  });
  const stages = composeStages(applyMiddleware(effects, thunk, actionLogger));
  const store = createStore(combineReducers(rootReducer), stages) as AppStore;
  publishStore(store);
  effects.run(rootEffects);
  return store;
}
