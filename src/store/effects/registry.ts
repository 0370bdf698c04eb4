/** The sum of the features' binding tables: which handler runs for a dispatched action. */
import {buffers, type Task} from 'redux-saga';
import {actionChannel, call, cancel, delay, fork, take} from 'redux-saga/effects';
import type {EffectBindings, EffectHandler} from './bindings';
import {watchAnswers, type AnyAction} from './watchAnswers';

/** Hands every action that it accepts to one handler; for types that are put together at run time. */
export type EffectRouter = {accepts: (type: string) => boolean; handler: EffectHandler};

/** Each type stands in one table only. */
export type Registry = {tables: readonly EffectBindings[]; routers?: readonly EffectRouter[]};

const TRY_AGAIN_AFTER = 3000;

/**
 * An exception ends the run that threw it and nothing else: one that escaped would stop all bindings.
 * The screen that waits for the run's answer hears "failed", unless it has been answered already.
 */
function* guarded(handler: EffectHandler, given: AnyAction) {
  const {action, answerFailed, end} = watchAnswers(given);
  try {
    yield* handler(action);
  } catch (failure) {
    console.error(`The handler of "${action.type}" failed.`, failure);
    answerFailed();
  } finally {
    end();
  }
}

/** Starts a run for each action that the tables bind, and goes on at once. */
function* serve({tables, routers = []}: Registry, source: any): Generator<any, void, any> {
  const bindings = new Map(tables.flatMap(Object.entries));
  const runs = new Map<string, Task>();

  while (true) {
    const action: AnyAction = yield take(source);
    const binding = bindings.get(action.type);
    if (!binding) {
      const router = routers.find(({accepts}) => accepts(action.type));
      if (router) yield fork(guarded, router.handler, action);
    } else if (typeof binding === 'function') {
      // A page does not end what another one asks for.
      const key = `${action.type} ${action.page?.id ?? ''}`;
      const before = runs.get(key);
      if (before?.isRunning()) yield cancel(before);
      runs.set(key, yield fork(guarded, binding, action));
    } else if ('every' in binding) {
      yield fork(guarded, binding.every, action);
    } else if (runs.get(action.type)?.isRunning()) {
      watchAnswers(action).end();
    } else {
      runs.set(action.type, yield fork(guarded, binding.leading, action));
    }
  }
}

/** Functions pass the store as well, and have no type. */
const isAction = ({type}: {type?: unknown}) => typeof type === 'string';

/** What is dispatched before the further handlers are there waits for them. */
export function createRootEffects(first: Registry, fetchFurther?: () => Promise<Registry>) {
  return function* rootEffects(): Generator<any, void, any> {
    yield fork(serve, first, isAction);
    if (!fetchFurther) return;

    const known = new Set(first.tables.flatMap(Object.keys));
    const waiting = yield actionChannel(
      (action: AnyAction) => isAction(action) && !known.has(action.type),
      buffers.expanding<AnyAction>(),
    );
    const further: Registry = yield call(untilThere, fetchFurther);
    yield fork(serve, further, waiting);
  };
}

function* untilThere<Value>(fetch: () => Promise<Value>): Generator<any, Value, any> {
  while (true) {
    try {
      return yield call(fetch);
    } catch (failure) {
      console.warn('The handlers could not be fetched; trying again.', failure);
      yield delay(TRY_AGAIN_AFTER);
    }
  }
}
