import {applyMiddleware, legacy_createStore as createStore} from 'redux';
import createSagaMiddleware from 'redux-saga';
import {call, fork} from 'redux-saga/effects';
import {saveToken} from '@/foundation/storage/tokens';
import {every, inTurn, leading, type EffectHandler} from './bindings';
import {createRootEffects, type Registry} from './registry';
import {cancelRun} from './saga';
import type {AskingPage} from './watchAnswers';

function startWith(registry: Registry) {
  const effects = createSagaMiddleware();
  const store = createStore(() => ({}), applyMiddleware(effects));
  effects.run(createRootEffects(registry));
  return (type: string, payload?: unknown, page?: AskingPage) =>
    store.dispatch({type, payload, page} as never);
}

const settle = () => new Promise(resolve => setTimeout(resolve, 0));
const later = (answer: (value: unknown) => void): EffectHandler =>
  function* ({payload}) {
    yield call(settle);
    answer(payload);
  };

afterEach(() => jest.restoreAllMocks());

test('a handler that throws ends alone, answers its screen and leaves all other bindings alive', async () => {
  const report = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const answered = jest.fn();
  const waiting = jest.fn();
  const dispatch = startWith({
    tables: [
      {
        BREAK: function* () {
          throw new Error('broken answer');
        },
        WORK: later(answered),
      },
    ],
  });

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
  const dispatch = startWith({
    tables: [{LATEST: later(latest), EACH: every(later(all)), FIRST: leading(later(first))}],
  });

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
  const dispatch = startWith({
    tables: [],
    routers: [{accepts: type => type.startsWith('EFFECT'), handler: later(routed)}],
  });

  dispatch('EFFECT/SINGLE_REQUEST/COMMON_DATA/TIMEZONE_LIST', 'zones');
  dispatch('Effect/SINGLE_REQUEST', 'other family');
  await settle();
  await settle();

  expect(routed.mock.calls).toEqual([['zones']]);
});

test('a screen that fails over its answer stops neither the handler nor any other', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const finished = jest.fn();
  const dispatch = startWith({
    tables: [
      {
        ASK: function* ({payload}) {
          payload.goNextCallback(true);
          finished();
        },
        BREAK: function* () {
          throw new Error('broken answer');
        },
      },
    ],
  });
  const failing = () => {
    throw new Error('broken screen');
  };

  dispatch('BREAK', {goNextCallback: failing});
  dispatch('ASK', {goNextCallback: failing});
  dispatch('ASK', {goNextCallback: failing});
  await settle();
  expect(finished).toHaveBeenCalledTimes(2);
});

test('a page hears that its run has ended, also when it was replaced or never started', async () => {
  const work = later(() => undefined);
  const dispatch = startWith({tables: [{LATEST: work, FIRST: leading(work)}]});
  const ended: string[] = [];
  const from = (id: string, run: string) => ({id, onEnd: () => ended.push(run)});

  dispatch('LATEST', 1, from('a', 'replaced'));
  dispatch('LATEST', 2, from('b', 'of another page'));
  dispatch('LATEST', 3, from('a', 'latest'));
  expect(ended).toEqual(['replaced']);
  dispatch('FIRST', 1, from('a', 'first'));
  dispatch('FIRST', 2, from('b', 'dropped'));
  expect(ended).toEqual(['replaced', 'dropped']);
  await settle();
  await settle();
  expect(ended.slice(2)).toEqual(['of another page', 'latest', 'first']);
});

test('who asks anew while he is told the answer gets both, and everything goes on', async () => {
  const report = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const answers: number[] = [];
  const dispatch = startWith({
    tables: [
      {
        ASK: function* ({payload}) {
          yield call(settle);
          payload.goNextCallback(payload.turn);
        },
      },
    ],
  });
  const ask = (turn: number) =>
    dispatch('ASK', {
      turn,
      goNextCallback(answer: number) {
        answers.push(answer);
        if (turn < 3) ask(turn + 1);
      },
    });

  ask(1);
  for (let step = 0; step < 5; step++) await settle();
  expect(answers).toEqual([1, 2, 3]);
  expect(report).not.toHaveBeenCalled();
});

test("what a run has forked ends with it, and its failure is the run's alone", async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const late = jest.fn();
  const waiting = jest.fn();
  function* goOn() {
    yield call(settle);
    yield call(settle);
    late();
  }
  const dispatch = startWith({
    tables: [
      {
        GIVE_UP: function* () {
          yield fork(goOn);
          yield call(function* () {
            yield call(settle);
            yield* cancelRun();
          });
        },
        BREAK: function* () {
          yield fork(function* () {
            yield call(settle);
            throw new Error('broken answer');
          });
          yield call(goOn);
        },
        WORK: later(waiting),
      },
    ],
  });

  dispatch('GIVE_UP');
  dispatch('BREAK', {goNextCallback: waiting});
  for (let step = 0; step < 5; step++) await settle();
  dispatch('WORK', 1);
  for (let step = 0; step < 2; step++) await settle();
  expect(late).not.toHaveBeenCalled();
  expect(waiting.mock.calls).toEqual([[false], [1]]);
});

test('a second press counts when it is about another thing, and whole records are saved one after the other', async () => {
  const deleted = jest.fn();
  const steps: string[] = [];
  const dispatch = startWith({
    tables: [
      {
        DELETE: leading(later(deleted), ({plantId}) => plantId),
        SAVE: inTurn(function* ({payload}) {
          steps.push(`reads for ${payload}`);
          yield call(settle);
          steps.push(`saves ${payload}`);
        }),
      },
    ],
  });

  for (const plantId of [1, 1, 2]) dispatch('DELETE', {plantId});
  for (const change of ['name', 'address', 'logo']) dispatch('SAVE', change);
  for (let step = 0; step < 5; step++) await settle();
  expect(deleted.mock.calls).toEqual([[{plantId: 1}], [{plantId: 2}]]);
  expect(steps).toEqual([
    'reads for name',
    'saves name',
    'reads for address',
    'saves address',
    'reads for logo',
    'saves logo',
  ]);
});

test('what waits for its turn does not happen in the next account', async () => {
  const saved = jest.fn();
  const dispatch = startWith({tables: [{SAVE: inTurn(later(saved))}]});

  dispatch('SAVE', 'first');
  dispatch('SAVE', 'second');
  await saveToken({access_token: 'next', token_type: 'bearer'});
  for (let step = 0; step < 5; step++) await settle();
  expect(saved.mock.calls).toEqual([['first']]);
});
