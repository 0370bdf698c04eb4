/** The sum of the features' binding tables: which handler runs for a dispatched action. */
import {all, takeEvery, takeLatest, takeLeading} from 'redux-saga/effects';
import type {EffectBindings, EffectHandler} from './bindings';

/** Hands every action that it accepts to one handler; for types that are put together at run time. */
export type EffectRouter = {accepts: (type: string) => boolean; handler: EffectHandler};

type AnyAction = {type: string; payload?: Record<string, unknown>};
type Waiting = (...answer: unknown[]) => unknown;

/** The names under which screens leave the function that waits for the answer. */
const answerNames = ['goNextCallback', 'callback', 'callBack'];

/** The same action, with the waiting functions watched: `answerFailed` tells those that have heard nothing. */
function watchAnswers(action: AnyAction) {
  const {payload} = action;
  const silent = new Map<string, Waiting>();
  if (typeof payload !== 'object' || payload === null) return {action, answerFailed: () => {}};

  const watched = {...payload};
  for (const name of answerNames) {
    const waiting = payload[name] as Waiting | undefined;
    if (typeof waiting !== 'function') continue;
    silent.set(name, waiting);
    watched[name] = (...answer: unknown[]) => {
      silent.delete(name);
      return waiting(...answer);
    };
  }
  const answerFailed = () => silent.forEach(waiting => waiting(false));
  return {action: silent.size > 0 ? {...action, payload: watched} : action, answerFailed};
}

/**
 * An exception ends the run that threw it and nothing else: one that escaped would stop all bindings.
 * The screen that waits for the run's answer hears "failed", unless it has been answered already.
 */
function guard(handler: EffectHandler): EffectHandler {
  return function* guarded(given: AnyAction) {
    const {action, answerFailed} = watchAnswers(given);
    try {
      yield* handler(action);
    } catch (failure) {
      console.error(`The handler of "${action.type}" failed.`, failure);
      answerFailed();
    }
  };
}

export function createRootEffects(tables: readonly EffectBindings[], routers: readonly EffectRouter[] = []) {
  const bindings = tables.flatMap(Object.entries);
  const types = bindings.map(([type]) => type);
  const twice = types.find((type, index) => types.indexOf(type) !== index);
  if (twice) throw new Error(`"${twice}" is bound to two handlers.`);

  return function* rootEffects() {
    yield all([
      ...bindings.map(([type, binding]) => {
        if (typeof binding === 'function') return takeLatest(type, guard(binding));
        return 'every' in binding
          ? takeEvery(type, guard(binding.every))
          : takeLeading(type, guard(binding.leading));
      }),
      ...routers.map(({accepts, handler}) =>
        // Functions pass the store as well, and have no type.
        takeEvery(({type}: {type?: unknown}) => typeof type === 'string' && accepts(type), guard(handler)),
      ),
    ]);
  };
}
