/** Creates a store with effect handlers, and mocks the responses of the service. */
import {applyMiddleware, combineReducers, legacy_createStore as createStore, type Store} from 'redux';
import createSagaMiddleware from 'redux-saga';
import {thunk} from 'redux-thunk';
import type {EffectBindings} from '@/store/effects/bindings';
import {createRootEffects} from '@/store/effects/registry';
import {rootReducer, type RootState} from '@/store/rootReducer';

/** `dispatch` accepts any action, so that tests can dispatch invalid ones. */
type TestStore = Omit<Store<RootState>, 'dispatch'> & {dispatch: any};

export function createTestStore(...tables: EffectBindings[]) {
  const effects = createSagaMiddleware();
  const store = createStore(combineReducers(rootReducer), applyMiddleware(effects, thunk)) as TestStore;
  effects.run(createRootEffects({tables}));

  /** Dispatches an action, and resolves to the arguments with which its handler calls `callback`. */
  const dispatchAndWait = (type: string, payload: object = {}, callback = 'goNextCallback') =>
    new Promise<unknown[]>(resolve => {
      store.dispatch({type, payload: {...payload, [callback]: (...result: unknown[]) => resolve(result)}});
    });
  return {...store, dispatchAndWait};
}

/**
 * Mocks the responses of the service. The keys of `responses` are parts of addresses, and the first one that the
 * address of a request contains is used. The values are the JSON body, or a number for an error with that HTTP status.
 * Other requests fail with a network error. Returns the list of the requests, which grows with each of them.
 */
export function mockResponses(responses: Record<string, unknown>) {
  const requests: {address: string; options: RequestInit}[] = [];
  globalThis.fetch = (async (address: string, options: RequestInit) => {
    requests.push({address, options});
    const key = Object.keys(responses).find(part => address.includes(part));
    if (key === undefined) throw new TypeError('Network request failed');
    const response = responses[key];
    const isError = typeof response === 'number';
    return {
      status: isError ? response : 200,
      headers: new Map([['content-type', 'application/json']]),
      text: async () => JSON.stringify(isError ? {code: 'REFUSED'} : response),
    };
  }) as never;
  return requests;
}

/** Waits for 20 ms. In this time, handlers receive all mocked responses, and continue. */
export const waitForPromises = () => new Promise(resolve => setTimeout(resolve, 20));
