import {applyMiddleware, combineReducers, compose, legacy_createStore as createStore} from 'redux';
import createSagaMiddleware from 'redux-saga';
import {thunk} from 'redux-thunk';
import {publishStore} from '@/foundation/holders/globalStore';
import {rootReducer, type AppStore} from '@/store/rootReducer';
import {actionLogger} from './actionLogger';
import {rootEffects} from './rootEffects';

/**
 * Connects the store to the Redux DevTools of the browser. Only in development, because the extension can read secrets
 * in the state.
 */
const composeEnhancers: typeof compose =
  (__DEV__ && (globalThis as any).__REDUX_DEVTOOLS_EXTENSION_COMPOSE__) || compose;

/** Creates the store with its slices, effect handlers, thunks and the log of actions. */
export function createAppStore(): AppStore {
  const effects = createSagaMiddleware({
    onError: (failure, {sagaStack}) => console.error('An effect handler failed.', failure, sagaStack),
  });
  const enhancer = composeEnhancers(applyMiddleware(effects, thunk, actionLogger));
  const store = createStore(combineReducers(rootReducer), enhancer) as AppStore;
  publishStore(store);
  effects.run(rootEffects);
  return store;
}
