/** The sum of the features' binding tables: which handler runs for a dispatched action. */
import type {Task} from 'redux-saga';
import {cancel, fork, take} from 'redux-saga/effects';
import type {EffectBindings, EffectHandler} from './bindings';
import {watchAnswers, type AnyAction} from './watchAnswers';

/** Hands every action that it accepts to one handler; for types that are put together at run time. */
export type EffectRouter = {accepts: (type: string) => boolean; handler: EffectHandler};

/** Each type stands in one table only. */
export type Registry = {tables: readonly EffectBindings[]; routers?: readonly EffectRouter[]};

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

/** Functions pass the store as well, and have no type. */
const isAction = ({type}: {type?: unknown}) => typeof type === 'string';

/** Starts a run for each action that the tables bind, and goes on at once. */
export const createRootEffects = ({tables, routers = []}: Registry) =>
  function* rootEffects(): Generator<any, void, any> {
    const bindings = new Map(tables.flatMap(Object.entries));
    const runs = new Map<string, Task>();

    while (true) {
      const action: AnyAction = yield take(isAction);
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
  };
