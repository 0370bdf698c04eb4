import {applyMiddleware, legacy_createStore as createStore} from 'redux';
import createSagaMiddleware from 'redux-saga';
import {call, cancel, fork} from 'redux-saga/effects';
import {clearToken, getWholeToken, saveToken} from '@/foundation/storage/tokens';
import {openingAccount, spawn} from './accountRuns';
import {every, saving, type EffectHandler} from './bindings';
import {createRootEffects, whenSaved, type Registry} from './registry';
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

test('an action whose payload lacks the field that identifies its subject fails, and later actions still run', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const saved = jest.fn();
  const onEnd = jest.fn();
  const goNextCallback = jest.fn();
  const dispatch = startWith({tables: [{SAVE: saving(later(saved), ({plant}) => plant.id)}]});

  dispatch('SAVE', {goNextCallback}, {id: 'page', onEnd});
  dispatch('SAVE', {plant: {id: 1}});
  await settle();
  await settle();

  expect(goNextCallback.mock.calls).toEqual([[false]]);
  expect(onEnd).toHaveBeenCalledTimes(1);
  expect(saved.mock.calls).toEqual([[{plant: {id: 1}}]]);
});

test('a new action replaces the running one of its type, unless every run counts', async () => {
  const latest = jest.fn();
  const all = jest.fn();
  const dispatch = startWith({tables: [{LATEST: later(latest), EACH: every(later(all))}]});

  for (const value of [1, 2]) {
    dispatch('LATEST', value);
    dispatch('EACH', value);
  }
  await settle();
  await settle();

  expect(latest.mock.calls).toEqual([[2]]);
  expect(all.mock.calls).toEqual([[1], [2]]);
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

test('a page hears that its run has ended, also when it was replaced or is the run of another page', async () => {
  const work = later(() => undefined);
  const dispatch = startWith({tables: [{LATEST: work, SAVE: saving(work)}]});
  const ended: string[] = [];
  const from = (id: string, run: string) => ({id, onEnd: () => ended.push(run)});

  dispatch('LATEST', 1, from('a', 'replaced'));
  dispatch('LATEST', 2, from('b', 'of another page'));
  dispatch('LATEST', 3, from('a', 'latest'));
  expect(ended).toEqual(['replaced']);
  dispatch('SAVE', 1, from('a', 'first'));
  dispatch('SAVE', 1, from('b', 'joined'));
  await settle();
  await settle();
  expect(ended.slice(1)).toEqual(['of another page', 'latest', 'first', 'joined']);
});

test.each([
  ['the answer', [1, 2, 3]],
  ['that there is none', [false, false, false]],
])('who asks anew while he is told %s gets both, and everything goes on', async (_, expected) => {
  const report = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const answers: unknown[] = [];
  const dispatch = startWith({
    tables: [
      {
        ASK: function* ({payload}) {
          yield call(settle);
          if (!expected[payload.turn - 1]) throw new Error('No answer.');
          payload.goNextCallback(payload.turn);
        },
      },
    ],
  });
  const ask = (turn: number) =>
    dispatch('ASK', {
      turn,
      goNextCallback(answer: unknown) {
        answers.push(answer);
        if (turn < 3) ask(turn + 1);
      },
    });

  ask(1);
  for (let step = 0; step < 5; step++) await settle();
  expect(answers).toEqual(expected);
  expect(report).toHaveBeenCalledTimes(expected.filter(answer => !answer).length);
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
          yield call(settle);
          yield cancel();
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

test('a change is made once for all who ask for it; another one about the same waits for its turn', async () => {
  const steps: string[] = [];
  const heard: string[] = [];
  const dispatch = startWith({
    tables: [
      {
        SAVE: saving(
          function* ({payload: {plantId, name, goNextCallback}}) {
            steps.push(`begins ${plantId} ${name}`);
            yield call(settle);
            steps.push(`ends ${plantId} ${name}`);
            goNextCallback(name);
          },
          ({plantId}) => plantId,
        ),
        READ: function* () {
          yield* whenSaved('SAVE', 1);
          steps.push('reads 1');
        },
      },
    ],
  });
  const save = (plantId: number, name: string, who: string) =>
    dispatch('SAVE', {plantId, name, goNextCallback: (answer: string) => heard.push(`${who}: ${answer}`)});

  save(1, 'Home', 'first press');
  save(1, 'Home', 'second press');
  save(1, 'Barn', 'correction');
  save(1, 'Home', 'back again');
  save(2, 'Home', 'other plant');
  dispatch('READ');
  for (let step = 0; step < 6; step++) await settle();
  expect(steps).toEqual([
    'begins 1 Home',
    'begins 2 Home',
    'ends 1 Home',
    'begins 1 Barn',
    'ends 2 Home',
    'ends 1 Barn',
    'begins 1 Home',
    'ends 1 Home',
    'reads 1',
  ]);
  expect(heard).toEqual([
    'first press: Home',
    'second press: Home',
    'other plant: Home',
    'correction: Barn',
    'back again: Home',
  ]);
});

test('what was begun for an account ends with it, but not who opens the next one, nor what concerns the phone', async () => {
  const done: string[] = [];
  const ended = jest.fn();
  const work = (name: string): EffectHandler => later(() => done.push(name));
  const phone = {LOCATE: work('position')};
  const dispatch = startWith({
    tables: [
      phone,
      {
        LOAD: every(work('list')),
        SAVE: saving(work('saved')),
        NOTE: function* () {
          yield* spawn(function* () {
            yield call(settle);
            done.push('note');
          });
        },
        ENTER: function* () {
          yield* openingAccount(() => saveToken({access_token: 'next', token_type: 'bearer'}));
          dispatch('LOAD');
          yield call(settle);
          done.push('home');
        },
      },
    ],
    phoneTables: [phone],
  });

  dispatch('LOAD', undefined, {id: 'a', onEnd: ended});
  dispatch('SAVE', 1);
  dispatch('SAVE', 2);
  dispatch('LOCATE');
  dispatch('NOTE');
  dispatch('ENTER');
  await Promise.resolve();
  expect(ended).toHaveBeenCalledTimes(1);
  for (let step = 0; step < 6; step++) await settle();
  expect(done.sort()).toEqual(['home', 'list', 'position']);
});

test('a page may end the sign-in while it is told an answer', async () => {
  const report = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const dispatch = startWith({
    tables: [
      {
        ASK: function* ({payload}) {
          yield call(settle);
          payload.goNextCallback(true);
        },
      },
    ],
  });
  await saveToken({access_token: 'open', token_type: 'bearer'});
  dispatch('ASK', {goNextCallback: () => void clearToken()});
  for (let step = 0; step < 3; step++) await settle();
  expect(await getWholeToken()).toBeNull();
  expect(report).not.toHaveBeenCalled();
});
