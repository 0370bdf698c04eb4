/** A store with some effect handlers, and a service that answers from a table. */
import {applyMiddleware, combineReducers, legacy_createStore as createStore, type Store} from 'redux';
import createSagaMiddleware from 'redux-saga';
import {thunk} from 'redux-thunk';
import type {EffectBindings} from '@/store/effects/bindings';
import {createRootEffects} from '@/store/effects/registry';
import {rootReducer, type RootState} from '@/store/rootReducer';

/** Tests also say what no screen would. */
type TestStore = Omit<Store<RootState>, 'dispatch'> & {dispatch: any};

export function startStore(...tables: EffectBindings[]) {
  const effects = createSagaMiddleware();
  const store = createStore(combineReducers(rootReducer), applyMiddleware(effects, thunk)) as TestStore;
  effects.run(createRootEffects({tables}));

  /** Dispatches an action and waits for the answer that its handler gives. */
  const ask = (type: string, payload: object = {}, callback = 'goNextCallback') =>
    new Promise<unknown[]>(resolve => {
      store.dispatch({type, payload: {...payload, [callback]: (...answer: unknown[]) => resolve(answer)}});
    });
  return {...store, ask};
}

/**
 * Answers each request by the first entry whose text is part of its address: a body, or a number for a
 * refusal with that status. Whatever is not listed is a lost network. Returns the requests as they come.
 */
export function serve(answers: Record<string, unknown>) {
  const requests: {address: string; options: RequestInit}[] = [];
  globalThis.fetch = (async (address: string, options: RequestInit) => {
    requests.push({address, options});
    const known = Object.keys(answers).find(part => address.includes(part));
    if (known === undefined) throw new TypeError('Network request failed');
    const answer = answers[known];
    const isRefusal = typeof answer === 'number';
    return {
      status: isRefusal ? answer : 200,
      headers: new Map([['content-type', 'application/json']]),
      text: async () => JSON.stringify(isRefusal ? {code: 'REFUSED'} : answer),
    };
  }) as never;
  return requests;
}

/** Long enough for every request above to be answered. */
export const settle = () => new Promise(resolve => setTimeout(resolve, 20));
