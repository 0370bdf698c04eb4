/** The sum of the features' binding tables: which handler runs for a dispatched action. */
import {all, takeEvery, takeLatest, takeLeading} from 'redux-saga/effects';
import type {Action} from '@/store/action';
import type {EffectBindings, EffectHandler} from './bindings';

/** Hands every action that it accepts to one handler; for types that are put together at run time. */
export type EffectRouter = {accepts: (type: string) => boolean; handler: EffectHandler};

/**
 * An exception ends the run that threw it and nothing else: one that escaped would stop all bindings.
 * The screen that waits for the run's answer hears "failed", unless it has been answered already.
 */
function guard(handler: EffectHandler): EffectHandler {
  return function* guarded(action: Action) {
    const waiting = action.payload?.goNextCallback;
    let isAnswered = typeof waiting !== 'function';
    const observed = isAnswered
      ? action
      : {
          ...action,
          payload: {
            ...action.payload,
            goNextCallback: (...answer: unknown[]) => {
              isAnswered = true;
              return waiting(...answer);
            },
          },
        };
    try {
      yield* handler(observed);
    } catch (failure) {
      console.error(`The handler of "${action.type}" failed.`, failure);
      if (!isAnswered) waiting(false);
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
