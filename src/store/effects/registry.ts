/** The sum of the features' binding tables: which handler runs for a dispatched action. */
import type {Task} from 'redux-saga';
import {call, cancel, fork, setContext, take} from 'redux-saga/effects';
import type {EffectBinding, EffectBindings, EffectHandler} from './bindings';
import {watchAnswers, type AnyAction} from './watchAnswers';
import {openAccount, whileOpen} from './whileOpen';

/** Hands every action that it accepts to one handler; for types that are put together at run time. */
export type EffectRouter = {accepts: (type: string) => boolean; handler: EffectHandler};

/** Each type stands in one table only. */
export type Registry = {tables: readonly EffectBindings[]; routers?: readonly EffectRouter[]};

/** One handler at work for one action. */
export type Run = ReturnType<typeof watchAnswers> & {
  /** Missing until the handler waits for the first time. */
  task?: Task;
};

/**
 * An exception ends the run that threw it and nothing else: one that escaped would stop all bindings.
 * The screen that waits for the run's answer hears "failed", unless it has been answered already.
 */
function* guarded(handler: EffectHandler, run: Run, {after, onEnd}: {after?: Task; onEnd?: () => void} = {}) {
  try {
    yield setContext({run});
    // What was to follow in one account does not happen in the next.
    if (after) yield* whileOpen(openAccount, () => after.toPromise());
    // A task of its own, so that what it has forked ends and fails with it.
    yield call(handler, run.action);
  } catch (failure) {
    console.error(`The handler of "${run.action.type}" failed.`, failure);
    run.answerFailed();
  } finally {
    onEnd?.();
    run.end();
  }
}

/** Functions pass the store as well, and have no type. */
const isAction = ({type}: {type?: unknown}) => typeof type === 'string';

type Rule = {
  handler: EffectHandler;
  /** Runs of the same kind heed each other. */
  kind?: string;
  /** What becomes of a run when another one of its kind is at work: by default it does not start. */
  turn?: 'replaces' | 'waits';
};

function ruleOf(binding: EffectBinding, {type, payload, page}: AnyAction): Rule {
  // A page does not end what another one asks for.
  if (typeof binding === 'function') {
    return {handler: binding, kind: `${type} ${page?.id ?? ''}`, turn: 'replaces'};
  }
  if ('every' in binding) return {handler: binding.every};
  const kind = `${type} ${binding.subjectOf?.(payload) ?? ''}`;
  return 'inTurn' in binding
    ? {handler: binding.inTurn, kind, turn: 'waits'}
    : {handler: binding.leading, kind};
}

/** Starts a run for each action that the tables bind, and goes on at once. */
export const createRootEffects = ({tables, routers = []}: Registry) =>
  function* rootEffects(): Generator<any, void, any> {
    const bindings = new Map(tables.flatMap(Object.entries));
    /** The latest of each kind, until it ends. */
    const runs = new Map<string, Run>();

    const bindingOf = (type: string): EffectBinding | undefined => {
      const router = routers.find(({accepts}) => accepts(type));
      return bindings.get(type) ?? (router && {every: router.handler});
    };

    while (true) {
      const given: AnyAction = yield take(isAction);
      const binding = bindingOf(given.type);
      if (!binding) continue;

      const {handler, kind, turn} = ruleOf(binding, given);
      const run: Run = watchAnswers(given);
      if (kind === undefined) {
        yield fork(guarded, handler, run);
        continue;
      }
      const before = runs.get(kind);
      if (before && !turn) {
        run.end();
        continue;
      }
      runs.set(kind, run);
      // A page may ask anew while it is told the answer. That run is in the middle of a step, and ends by itself.
      if (before?.task && turn === 'replaces' && !before.isAnswering()) yield cancel(before.task);
      run.task = yield fork(guarded, handler, run, {
        after: turn === 'waits' ? before?.task : undefined,
        onEnd: () => void (runs.get(kind) === run && runs.delete(kind)),
      });
    }
  };
