import {applyMiddleware, combineReducers, legacy_createStore as createStore} from 'redux';
import createSagaMiddleware from 'redux-saga';
import {REQUEST_CURRENCY_LIST, REQUEST_PLANT_ADD, REQUEST_TIMEZONE_LIST} from '@/store/actionTypes';
import {rootReducer} from '@/store/rootReducer';
import {genericRequestRouters, type RequestConfigTable} from './genericRequests';
import {createRootEffects} from './registry';

const PARALLEL = 'EFFECT/MUTIL_REQUEST/COMMON_DATA/TIMEZONE_CURRENCY_LIST';

/** Writes down every callback, in the order of the calls. */
function diary() {
  const calls: unknown[][] = [];
  const note =
    (name: string) =>
    (...answer: unknown[]) =>
      void calls.push([name, ...answer]);
  return {
    calls,
    lifecycleFunc: {
      onStart: note('start'),
      onRight: note('right'),
      onWrong: note('wrong'),
      onError: note('error'),
      onFinish: note('finish'),
    },
  };
}

async function dispatch(table: RequestConfigTable, type: string, payload?: unknown) {
  const effects = createSagaMiddleware();
  const store = createStore(combineReducers(rootReducer), applyMiddleware(effects));
  effects.run(createRootEffects({tables: [], routers: genericRequestRouters(table)}));
  store.dispatch({type, payload} as never);
  await new Promise(resolve => setTimeout(resolve, 20));
  return store.getState() as any;
}

const zones = [{code: 'PRC', displayName: 'Beijing'}];
const currencies = [{code: 'EUR', displayName: 'Euro'}];
const answerAfter = (ms: number, data: unknown, status = true) =>
  jest.fn(() => new Promise<any>(resolve => setTimeout(() => resolve({status, data}), ms)));

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
});

test('a parallel request asks for everything at once and answers in the order of its actions', async () => {
  const {calls, lifecycleFunc} = diary();
  const table: RequestConfigTable = {
    [REQUEST_TIMEZONE_LIST]: {
      api: answerAfter(5, zones),
      handleResponse: (_, timezoneList) => ({businessData: {timezoneList}}),
    },
    [REQUEST_CURRENCY_LIST]: {
      api: answerAfter(0, currencies),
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
  expect(calls).toEqual([['start'], ['right', {response}], ['finish']]);
});

const failing = () => {
  throw new Error('broken');
};
const plant = {id: 1};
const succeeds = {
  api: answerAfter(0, plant),
  handleResponse: (_: true, businessData: unknown) => ({businessData, requestStatus: 'Idle'}) as const,
};

test.each<[string, RequestConfigTable, unknown[]]>([
  ['a success', {[REQUEST_PLANT_ADD]: succeeds}, ['right', {businessData: plant, requestStatus: 'Idle'}]],
  [
    'a refusal',
    {[REQUEST_PLANT_ADD]: {...succeeds, api: answerAfter(0, {code: 'NAME'}, false)}},
    ['wrong', {status: false, data: {code: 'NAME'}}],
  ],
  [
    'a lost network',
    {[REQUEST_PLANT_ADD]: {...succeeds, api: async () => ({error: {message: 'offline'}})}},
    ['wrong', {status: undefined, data: undefined}],
  ],
  [
    'an answer that cannot be read',
    {[REQUEST_PLANT_ADD]: {...succeeds, handleResponse: failing}},
    ['error', {exception: expect.any(Error)}],
  ],
  ['a type that no table knows', {}, ['error', {exception: expect.any(Error)}]],
])('%s is told between start and finish', async (_, table, told) => {
  const {calls, lifecycleFunc} = diary();
  await dispatch(table, REQUEST_PLANT_ADD, {param: {body: {}}, lifecycleFunc});
  expect(calls).toEqual([['start'], told, ['finish']]);
});

test('a parallel request without actions is an error', async () => {
  const {calls, lifecycleFunc} = diary();
  await dispatch({}, PARALLEL, {lifecycleFunc});
  expect(calls).toEqual([['start'], ['error'], ['finish']]);
});

test('a callback that fails does not end the requests beside it', async () => {
  const {calls, lifecycleFunc} = diary();
  await dispatch({[REQUEST_PLANT_ADD]: succeeds}, PARALLEL, {
    actions: [
      {type: 'EFFECT/SINGLE_REQUEST/PLANT_DETAIL/BASIC_INFO', payload: {lifecycleFunc: {onError: failing}}},
      {type: REQUEST_PLANT_ADD, payload: {lifecycleFunc: {onFinish: failing}}},
    ],
    lifecycleFunc,
  });
  expect(calls[1]).toEqual(['right', {response: [undefined, {status: true, data: plant}]}]);
});
