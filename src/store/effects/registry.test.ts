import {applyMiddleware, legacy_createStore as createStore} from 'redux';
import createSagaMiddleware from 'redux-saga';
import {call} from 'redux-saga/effects';
import {every, leading, type EffectHandler} from './bindings';
import {createRootEffects} from './registry';

function startWith(...registry: Parameters<typeof createRootEffects>) {
  const effects = createSagaMiddleware();
  const store = createStore(() => ({}), applyMiddleware(effects));
  effects.run(createRootEffects(...registry));
  return (type: string, payload?: unknown) => store.dispatch({type, payload} as never);
}

const settle = () => new Promise(resolve => setTimeout(resolve, 0));
const later = (answer: (value: unknown) => void): EffectHandler =>
  function* ({payload}) {
    yield call(settle);
    answer(payload);
  };

test('a handler that throws ends alone, answers its screen and leaves all other bindings alive', async () => {
  const report = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const answered = jest.fn();
  const waiting = jest.fn();
  const dispatch = startWith([
    {
      BREAK: function* () {
        throw new Error('broken answer');
      },
      WORK: later(answered),
    },
  ]);

  dispatch('BREAK', {goNextCallback: waiting});
  dispatch('BREAK');
  dispatch('WORK', 1);
  await settle();
  await settle();

  expect(waiting.mock.calls).toEqual([[false]]);
  expect(answered).toHaveBeenCalledWith(1);
  expect(report).toHaveBeenCalledTimes(2);
});

test('a new action replaces the running one of its type, unless every run or the first one counts', async () => {
  const latest = jest.fn();
  const all = jest.fn();
  const first = jest.fn();
  const dispatch = startWith([
    {LATEST: later(latest), EACH: every(later(all)), FIRST: leading(later(first))},
  ]);

  for (const value of [1, 2]) {
    dispatch('LATEST', value);
    dispatch('EACH', value);
    dispatch('FIRST', value);
  }
  await settle();
  await settle();

  expect(latest.mock.calls).toEqual([[2]]);
  expect(all.mock.calls).toEqual([[1], [2]]);
  expect(first.mock.calls).toEqual([[1]]);
});

test('a router takes the types it accepts', async () => {
  const routed = jest.fn();
  const dispatch = startWith([], [{accepts: type => type.startsWith('EFFECT'), handler: later(routed)}]);

  dispatch('EFFECT/SINGLE_REQUEST/COMMON_DATA/TIMEZONE_LIST', 'zones');
  dispatch('Effect/SINGLE_REQUEST', 'other family');
  await settle();
  await settle();

  expect(routed.mock.calls).toEqual([['zones']]);
});

test('two handlers for one type are refused at start', () => {
  const handler = later(() => undefined);
  expect(() => createRootEffects([{SAME: handler}, {SAME: handler}])).toThrow('two handlers');
});
