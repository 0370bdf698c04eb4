/*
 * Checks the registry from outside, through dispatched actions and what the handlers leave behind
 * in mocks or string logs. A test starts a root saga on a store of its own, with small handlers
 * that pause on a zero timeout, and then waits for timers itself until the runs are over.
 * Dispatching is synchronous: a handler has run up to its first pause when `dispatch` returns, so
 * the order of the dispatches decides which run is cancelled, joined or made to wait. Where
 * failures are expected, `console.error` is replaced, either to keep the output quiet or to count
 * the reports.
 */
import {applyMiddleware, legacy_createStore as createStore} from 'redux';
import createSagaMiddleware from 'redux-saga';
import {call, cancel, fork} from 'redux-saga/effects';
import {clearToken, getWholeToken, saveToken} from '@/foundation/storage/tokens';
import {surviveAccountChange, spawn} from './accountChange';
import {inParallel, oneAtATime, type EffectHandler} from './bindings';
import {createRootEffects, waitForPendingSave, type EffectRegistry} from './registry';
import type {RequestingPage} from './watchCallbacks';

/**
 * Returns a shortened `dispatch`. The page goes beside the payload and not into it, because
 * `getRunRule` and `notifyPages` read it from the action itself.
 */
function startRegistry(registry: EffectRegistry) {
  const effects = createSagaMiddleware();
  const store = createStore(() => ({}), applyMiddleware(effects));
  // Has to come after `createStore`: the saga middleware refuses to run a saga before it is
  // attached to a store.
  effects.run(createRootEffects(registry));
  return (type: string, payload?: unknown, page?: RequestingPage) =>
    store.dispatch({type, payload, page} as never);
}

/**
 * Timers of equal delay fire in the order in which they were set, so a handler that paused before
 * this call goes on first. Runs that wait for each other need one round each.
 */
const waitForTimers = () => new Promise(resolve => setTimeout(resolve, 0));
/** Creates a handler that waits, and then passes its payload to `onEnd`. */
const createSlowHandler = (onEnd: (payload: unknown) => void): EffectHandler =>
  function* ({payload}) {
    // The point at which a run can be cancelled. A run that is cancelled here never reaches
    // `onEnd`, so a missing call proves the cancellation.
    yield call(waitForTimers);
    onEnd(payload);
  };

afterEach(() => jest.restoreAllMocks());

test('a handler that throws calls back with false, and does not stop other handlers', async () => {
  const report = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const onWorkEnd = jest.fn();
  const onResult = jest.fn();
  const dispatch = startRegistry({
    tables: [
      {
        BREAK: function* () {
          // Thrown before the first pause, so while the root saga is still forking the run. If
          // `execute` let it through, the root saga would end and `WORK` would not be taken.
          throw new Error('broken answer');
        },
        WORK: createSlowHandler(onWorkEnd),
      },
    ],
  });

  dispatch('BREAK', {goNextCallback: onResult});
  // Without a payload there is no callback to receive `false`, but the failure is still logged.
  // That makes two reports and a single `[false]`.
  dispatch('BREAK');
  dispatch('WORK', 1);
  await waitForTimers();
  await waitForTimers();

  expect(onResult.mock.calls).toEqual([[false]]);
  expect(onWorkEnd).toHaveBeenCalledWith(1);
  expect(report).toHaveBeenCalledTimes(2);
});

// The first payload has no `plant`, so reading `plant.id` throws inside `getRunRule`. The error is
// moved into a substitute handler, which makes it an ordinary failed run: the callback gets
// `false` and the page is notified.
test('an action whose payload lacks the field that identifies its subject fails, and later actions still run', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const saved = jest.fn();
  const onEnd = jest.fn();
  const goNextCallback = jest.fn();
  const dispatch = startRegistry({
    tables: [{SAVE: oneAtATime(createSlowHandler(saved), ({plant}) => plant.id)}],
  });

  dispatch('SAVE', {goNextCallback}, {id: 'page', onEnd});
  dispatch('SAVE', {plant: {id: 1}});
  await waitForTimers();
  await waitForTimers();

  expect(goNextCallback.mock.calls).toEqual([[false]]);
  expect(onEnd).toHaveBeenCalledTimes(1);
  expect(saved.mock.calls).toEqual([[{plant: {id: 1}}]]);
});

// The first run reports `true` during its dispatch, so the second, equal action can no longer join
// it and waits as a run of its own. The first then throws, but `execute` catches this and its task
// ends normally, which lets the second start. Neither adds a `false`, because both have already
// called back.
test('a handler that fails after it has reported success does not also report a failure, and can run again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const results: boolean[] = [];
  const dispatch = startRegistry({
    tables: [
      {
        SAVE: oneAtATime(function* ({payload}) {
          payload.goNextCallback(true);
          yield call(waitForTimers);
          throw new Error('The list could not be reloaded.');
        }),
      },
    ],
  });
  const save = () => dispatch('SAVE', {name: 'Home', goNextCallback: (ok: boolean) => results.push(ok)});

  save();
  save();
  for (let step = 0; step < 4; step++) await waitForTimers();
  expect(results).toEqual([true, true]);
});

// Both `LATEST` actions share one group, so 2 cancels 1 during its pause. Each `EACH` action gets
// a new symbol as its group and finds no predecessor.
test('a new action cancels the previous run of its handler, unless the handler runs in parallel', async () => {
  const latest = jest.fn();
  const all = jest.fn();
  const dispatch = startRegistry({
    tables: [{LATEST: createSlowHandler(latest), EACH: inParallel(createSlowHandler(all))}],
  });

  for (const value of [1, 2]) {
    dispatch('LATEST', value);
    dispatch('EACH', value);
  }
  await waitForTimers();
  await waitForTimers();

  expect(latest.mock.calls).toEqual([[2]]);
  expect(all.mock.calls).toEqual([[1], [2]]);
});

// The comparison is case-sensitive: `Effect/…` does not start with `EFFECT`, so no binding is
// found and the root saga goes on to the next action.
test('a router handles only the action types that it accepts', async () => {
  const routed = jest.fn();
  const dispatch = startRegistry({
    tables: [],
    routers: [{accepts: type => type.startsWith('EFFECT'), handler: createSlowHandler(routed)}],
  });

  dispatch('EFFECT/SINGLE_REQUEST/COMMON_DATA/TIMEZONE_LIST', 'zones');
  dispatch('Effect/SINGLE_REQUEST', 'other family');
  await waitForTimers();
  await waitForTimers();

  expect(routed.mock.calls).toEqual([['zones']]);
});

test("an exception in a screen's callback does not stop any handler", async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const finished = jest.fn();
  const dispatch = startRegistry({
    tables: [
      {
        ASK: function* ({payload}) {
          payload.goNextCallback(true);
          // Reached only because the wrapped callback returns normally after the screen's function
          // has thrown.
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

  // Here the callback throws while `execute` is already dealing with a failure. Nothing further
  // out would catch it, so `callSafely` has to.
  dispatch('BREAK', {goNextCallback: failing});
  dispatch('ASK', {goNextCallback: failing});
  dispatch('ASK', {goNextCallback: failing});
  await waitForTimers();
  expect(finished).toHaveBeenCalledTimes(2);
});

test('a page is notified when its request ends, even if the request was cancelled or had joined an identical one of another page', async () => {
  const work = createSlowHandler(() => undefined);
  const dispatch = startRegistry({tables: [{LATEST: work, SAVE: oneAtATime(work)}]});
  const ended: string[] = [];
  // `run` names the request in the log, while `id` is the page, which is part of the group for a
  // plain handler.
  const from = (id: string, run: string) => ({id, onEnd: () => ended.push(run)});

  dispatch('LATEST', 1, from('a', 'replaced'));
  dispatch('LATEST', 2, from('b', 'of another page'));
  dispatch('LATEST', 3, from('a', 'latest'));
  // Only the first request of page `a` has been replaced, as page `b` has a group of its own. No
  // timer has been awaited yet, so the notification belongs to the cancellation itself.
  expect(ended).toEqual(['replaced']);
  dispatch('SAVE', 1, from('a', 'first'));
  // Joins the first save although the page differs, because only type and payload are compared.
  // One run then notifies both pages, in the order in which they asked.
  dispatch('SAVE', 1, from('b', 'joined'));
  await waitForTimers();
  await waitForTimers();
  expect(ended.slice(1)).toEqual(['of another page', 'latest', 'first', 'joined']);
});

// The callback dispatches `ASK` while the run that calls it is still the latest of its group. That
// run is left to finish instead of being cancelled, since its generator is executing at that
// moment.
test.each([
  ['a result', [1, 2, 3]],
  ['a failure', [false, false, false]],
])('a callback that receives %s can dispatch the same action again', async (_, expected) => {
  const report = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const results: unknown[] = [];
  const dispatch = startRegistry({
    tables: [
      {
        ASK: function* ({payload}) {
          yield call(waitForTimers);
          // In the failure row each entry is false, so each attempt throws and its callback gets
          // `false` from `callBackFailure`. In the other row the attempt number itself is the
          // result.
          if (!expected[payload.attempt - 1]) throw new Error('No result.');
          payload.goNextCallback(payload.attempt);
        },
      },
    ],
  });
  const request = (attempt: number) =>
    dispatch('ASK', {
      attempt,
      goNextCallback(result: unknown) {
        results.push(result);
        if (attempt < 3) request(attempt + 1);
      },
    });

  request(1);
  for (let step = 0; step < 5; step++) await waitForTimers();
  expect(results).toEqual(expected);
  expect(report).toHaveBeenCalledTimes(expected.filter(result => !result).length);
});

// `GIVE_UP` cancels itself after one pause, while its fork needs two before it calls `late`. In
// `BREAK` the fork throws after one pause and takes the waiting handler down with it. `WORK` is
// dispatched afterwards to show that the root saga still takes actions.
test('a forked saga is cancelled together with its handler, and an exception in it ends only that handler', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const late = jest.fn();
  const onResult = jest.fn();
  function* workLonger() {
    yield call(waitForTimers);
    yield call(waitForTimers);
    late();
  }
  const dispatch = startRegistry({
    tables: [
      {
        GIVE_UP: function* () {
          yield fork(workLonger);
          yield call(waitForTimers);
          yield cancel();
        },
        BREAK: function* () {
          yield fork(function* () {
            yield call(waitForTimers);
            throw new Error('broken answer');
          });
          yield call(workLonger);
        },
        WORK: createSlowHandler(onResult),
      },
    ],
  });

  dispatch('GIVE_UP');
  dispatch('BREAK', {goNextCallback: onResult});
  for (let step = 0; step < 5; step++) await waitForTimers();
  dispatch('WORK', 1);
  for (let step = 0; step < 2; step++) await waitForTimers();
  expect(late).not.toHaveBeenCalled();
  expect(onResult.mock.calls).toEqual([[false], [1]]);
});

// For plant 1, the second press joins the first, `Barn` waits for that run, and the last `Home`
// waits for `Barn`. It cannot join the first `Home`, because only the latest run of a group is
// compared. Plant 2 is another group and begins at once. Five calls thus lead to four runs, yet
// each caller gets a result.
test('the same change is saved only once, and a different change of the same plant waits until it is saved', async () => {
  const steps: string[] = [];
  const results: string[] = [];
  const dispatch = startRegistry({
    tables: [
      {
        SAVE: oneAtATime(
          function* ({payload: {plantId, name, goNextCallback}}) {
            steps.push(`begins ${plantId} ${name}`);
            yield call(waitForTimers);
            steps.push(`ends ${plantId} ${name}`);
            goNextCallback(name);
          },
          ({plantId}) => plantId,
        ),
        READ: function* () {
          // Finds the latest run for plant 1, which is the last `Home`. As that one waits for its
          // predecessors, the read comes after all three saves.
          yield* waitForPendingSave('SAVE', 1);
          steps.push('reads 1');
        },
      },
    ],
  });
  const save = (plantId: number, name: string, caller: string) =>
    dispatch('SAVE', {
      plantId,
      name,
      goNextCallback: (result: string) => results.push(`${caller}: ${result}`),
    });

  save(1, 'Home', 'first press');
  save(1, 'Home', 'second press');
  save(1, 'Barn', 'correction');
  save(1, 'Home', 'back again');
  save(2, 'Home', 'other plant');
  dispatch('READ');
  for (let step = 0; step < 6; step++) await waitForTimers();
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
  expect(results).toEqual([
    'first press: Home',
    'second press: Home',
    'other plant: Home',
    'correction: Barn',
    'back again: Home',
  ]);
});

// The first `LOAD`, both saves and the spawned `NOTE` work are cancelled by the new token, so
// `saved` and `note` are missing. `LOCATE` is exempt through `phoneTables`.
test('signing in cancels running handlers, except for the one that signs in and those that concern the phone', async () => {
  const done: string[] = [];
  const ended = jest.fn();
  const work = (name: string): EffectHandler => createSlowHandler(() => done.push(name));
  const phone = {LOCATE: work('position')};
  const dispatch = startRegistry({
    tables: [
      phone,
      {
        LOAD: inParallel(work('list')),
        SAVE: oneAtATime(work('saved')),
        NOTE: function* () {
          yield* spawn(function* () {
            yield call(waitForTimers);
            done.push('note');
          });
        },
        ENTER: function* () {
          yield* surviveAccountChange(() => saveToken({access_token: 'next', token_type: 'bearer'}));
          // Dispatched after the token has been saved, so this load belongs to the new account. It
          // supplies the one `list` in the result.
          dispatch('LOAD');
          yield call(waitForTimers);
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
  // Lets pending promise callbacks run, but no timer. The first `LOAD` must therefore have ended
  // by cancellation and not by finishing its pause.
  await Promise.resolve();
  expect(ended).toHaveBeenCalledTimes(1);
  for (let step = 0; step < 6; step++) await waitForTimers();
  expect(done.sort()).toEqual(['home', 'list', 'position']);
});

test('a callback can sign the user out without causing an error in the handler that calls it', async () => {
  const report = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const dispatch = startRegistry({
    tables: [
      {
        ASK: function* ({payload}) {
          yield call(waitForTimers);
          payload.goNextCallback(true);
        },
      },
    ],
  });
  // Saved before `ASK` is dispatched, so that this change does not cancel the run under test.
  await saveToken({access_token: 'open', token_type: 'bearer'});
  // `void` drops the promise, so the callback returns without waiting for the sign-out.
  dispatch('ASK', {goNextCallback: () => void clearToken()});
  for (let step = 0; step < 3; step++) await waitForTimers();
  expect(await getWholeToken()).toBeNull();
  expect(report).not.toHaveBeenCalled();
});
