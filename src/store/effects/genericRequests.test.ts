/*
 * Runs generic requests through a store with the saga middleware, and replaces the service
 * functions with fakes. Each test passes its own request table and dispatches an action whose
 * payload carries recording callbacks. It then compares the recorded calls, and in one case also
 * the state, with the expected ones.
 */
import {applyMiddleware, combineReducers, legacy_createStore as createStore} from 'redux';
import createSagaMiddleware from 'redux-saga';
import {REQUEST_CURRENCY_LIST, REQUEST_PLANT_ADD, REQUEST_TIMEZONE_LIST} from '@/store/actionTypes';
import {rootReducer} from '@/store/rootReducer';
import {createGenericRequestRouters, type RequestConfigTable} from './genericRequests';
import {createRootEffects} from './registry';

/**
 * The table needs no entry for this type: the router recognises its kind, and the requests come
 * from `actions` in the payload.
 */
const PARALLEL = 'EFFECT/MUTIL_REQUEST/COMMON_DATA/TIMEZONE_CURRENCY_LIST';

/** Creates lifecycle callbacks that record their calls in order. */
function recordCallbacks() {
  // Each entry is the name followed by the arguments: `onFinish()` is recorded as ['finish'], and
  // `onRight(result)` as ['right', result].
  const calls: unknown[][] = [];
  const record =
    (name: string) =>
    (...values: unknown[]) =>
      void calls.push([name, ...values]);
  return {
    calls,
    lifecycleFunc: {
      onStart: record('start'),
      onRight: record('right'),
      onWrong: record('wrong'),
      onError: record('error'),
      onFinish: record('finish'),
    },
  };
}

async function dispatch(table: RequestConfigTable, type: string, payload?: unknown) {
  const effects = createSagaMiddleware();
  const store = createStore(combineReducers(rootReducer), applyMiddleware(effects));
  effects.run(createRootEffects({tables: [], routers: createGenericRequestRouters(table)}));
  store.dispatch({type, payload} as never);
  // Has to be longer than the slowest fake response, which takes 5 ms, because the state is read
  // after this wait even if a request is still running.
  await new Promise(resolve => setTimeout(resolve, 20));
  return store.getState() as any;
}

const zones = [{code: 'PRC', displayName: 'Beijing'}];
const currencies = [{code: 'EUR', displayName: 'Euro'}];
const respondAfter = (ms: number, data: unknown, status = true) =>
  jest.fn(() => new Promise<any>(resolve => setTimeout(() => resolve({status, data}), ms)));

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
});

test('a parallel request sends all requests at the same time, and returns the responses in the order of its actions', async () => {
  const {calls, lifecycleFunc} = recordCallbacks();
  // The first request takes 5 ms and the second 0 ms, so responses collected in order of arrival
  // would be reversed.
  const table: RequestConfigTable = {
    [REQUEST_TIMEZONE_LIST]: {
      api: respondAfter(5, zones),
      handleResponse: (_, timezoneList) => ({businessData: {timezoneList}}),
    },
    [REQUEST_CURRENCY_LIST]: {
      api: respondAfter(0, currencies),
      handleResponse: (_, currencyList) => ({businessData: {currencyList}}),
    },
  };
  const {common} = await dispatch(table, PARALLEL, {
    actions: [{type: REQUEST_TIMEZONE_LIST}, {type: REQUEST_CURRENCY_LIST, payload: {param: {lan: 'en'}}}],
    lifecycleFunc,
  });

  expect(table[REQUEST_CURRENCY_LIST]!.api).toHaveBeenCalledWith({lan: 'en'});
  expect(common).toMatchObject({timezoneList: zones, currencyList: currencies});
  const response = [
    {status: true, data: zones},
    {status: true, data: currencies},
  ];
  // The two inner requests have no callbacks of their own, so these calls belong to the parallel
  // request alone.
  expect(calls).toEqual([['start'], ['right', {response}], ['finish']]);
});

const throwError = () => {
  throw new Error('broken');
};
const plant = {id: 1};
const succeeds = {
  api: respondAfter(0, plant),
  handleResponse: (_: true, businessData: unknown) => ({businessData, requestStatus: 'Idle'}) as const,
};

// Each row has a title, a table and the one call expected between start and finish. Without a
// connection the result contains only `error`, so `status` is undefined and the request is handled
// like a refused one.
test.each<[string, RequestConfigTable, unknown[]]>([
  [
    'a successful request calls onRight',
    {[REQUEST_PLANT_ADD]: succeeds},
    ['right', {businessData: plant, requestStatus: 'Idle'}],
  ],
  [
    'a request that the service refuses calls onWrong',
    {[REQUEST_PLANT_ADD]: {...succeeds, api: respondAfter(0, {code: 'NAME'}, false)}},
    ['wrong', {status: false, data: {code: 'NAME'}}],
  ],
  [
    'a request without a network connection calls onWrong',
    {[REQUEST_PLANT_ADD]: {...succeeds, api: async () => ({error: {message: 'offline'}})}},
    ['wrong', {status: undefined, data: undefined}],
  ],
  [
    'a request whose response cannot be processed calls onError',
    {[REQUEST_PLANT_ADD]: {...succeeds, handleResponse: throwError}},
    ['error', {exception: expect.any(Error)}],
  ],
  ['a request without an entry in the table calls onError', {}, ['error', {exception: expect.any(Error)}]],
])('%s, after onStart and before onFinish', async (_, table, expectedCall) => {
  const {calls, lifecycleFunc} = recordCallbacks();
  await dispatch(table, REQUEST_PLANT_ADD, {param: {body: {}}, lifecycleFunc});
  expect(calls).toEqual([['start'], expectedCall, ['finish']]);
});

test('a parallel request without a list of actions calls onError', async () => {
  const {calls, lifecycleFunc} = recordCallbacks();
  await dispatch({}, PARALLEL, {lifecycleFunc});
  // `onError` is called directly here, not because of an exception, so it receives no argument.
  expect(calls).toEqual([['start'], ['error'], ['finish']]);
});

test('an exception in the callback of one request does not end the other parallel requests', async () => {
  const {calls, lifecycleFunc} = recordCallbacks();
  await dispatch({[REQUEST_PLANT_ADD]: succeeds}, PARALLEL, {
    actions: [
      {
        type: 'EFFECT/SINGLE_REQUEST/PLANT_DETAIL/BASIC_INFO',
        payload: {lifecycleFunc: {onError: throwError}},
      },
      {type: REQUEST_PLANT_ADD, payload: {lifecycleFunc: {onFinish: throwError}}},
    ],
    lifecycleFunc,
  });
  // The first request has no table entry, so it throws, and its `onError` throws too; its response
  // is therefore undefined. The second keeps its result although `onFinish` throws. If either
  // exception escaped, `all` would fail and `onRight` would not be called.
  expect(calls[1]).toEqual(['right', {response: [undefined, {status: true, data: plant}]}]);
});
