/** The sum of the features' binding tables: which handler runs for a dispatched action. */
import type {Task} from 'redux-saga';
import {call, cancel, fork, setContext, take} from 'redux-saga/effects';
import {call as callTyped, getContext, type SagaGenerator} from 'typed-redux-saga';
import {whileAccountLasts} from './accountRuns';
import type {EffectBinding, EffectBindings, EffectHandler} from './bindings';
import {watchAnswers, type AnyAction} from './watchAnswers';

/** Hands every action that it accepts to one handler; for types that are put together at run time. */
export type EffectRouter = {accepts: (type: string) => boolean; handler: EffectHandler};

/** Each type stands in one table only. */
export type Registry = {
  tables: readonly EffectBindings[];
  /** Those of them that concern the phone. Whatever else is begun for an account ends with it. */
  phoneTables?: readonly EffectBindings[];
  routers?: readonly EffectRouter[];
};

/** One handler at work for one action. */
type Run = ReturnType<typeof watchAnswers> & {
  /** Missing until the handler waits for the first time. */
  task?: Task;
};

type Conditions = {isOfPhone: boolean; after?: Task; onEnd?: () => void};

/**
 * An exception ends the run that threw it and nothing else: one that escaped would stop all bindings.
 * The screen that waits for the run's answer hears "failed", unless it has been answered already.
 */
function* guarded(handler: EffectHandler, run: Run, {isOfPhone, after, onEnd}: Conditions) {
  function* work() {
    if (after) yield* ended(after);
    // A task of its own, so that what it has forked ends and fails with it.
    yield call(handler, run.action);
  }
  try {
    yield isOfPhone ? call(work) : call(whileAccountLasts, work);
  } catch (failure) {
    console.error(`The handler of "${run.action.type}" failed.`, failure);
    run.answerFailed();
  } finally {
    onEnd?.();
    run.end();
  }
}

const ended = (task: Task) => callTyped(() => task.toPromise());

/** Functions pass the store as well, and have no type. */
const isAction = ({type}: {type?: unknown}) => typeof type === 'string';

type Rule = {
  handler: EffectHandler;
  /** Runs of the same kind heed each other. */
  kind?: string;
  /** What becomes of a run when another one of its kind is at work. */
  turn?: 'replaces' | 'waits';
};

const kindOf = (type: string, subject?: unknown) => `${type} ${String(subject ?? '')}`;

function ruleOf(binding: EffectBinding, {type, payload, page}: AnyAction): Rule {
  // A page does not end what another one asks for.
  if (typeof binding === 'function') {
    return {handler: binding, kind: kindOf(type, page?.id), turn: 'replaces'};
  }
  if ('every' in binding) return {handler: binding.every};
  try {
    return {handler: binding.saving, kind: kindOf(type, binding.subjectOf?.(payload)), turn: 'waits'};
  } catch (failure) {
    // The payload lacks a field. Thrown here, the exception would end the root task; in a run, only that run fails.
    return {
      handler: () => {
        throw failure;
      },
    };
  }
}

/** The latest run of each kind, until it ends. */
type Runs = Map<string, Run>;

/**
 * Waits for the changes of this type that are under way, so that what is read next is as they leave it. `subject` is
 * what the binding of the type says.
 */
export function* whenSaved(type: string, subject?: unknown): SagaGenerator<void> {
  const runs = yield* getContext<Runs | undefined>('runs');
  const task = runs?.get(kindOf(type, subject))?.task;
  if (task) yield* ended(task);
}

/** Starts a run for each action that the tables bind, and goes on at once. */
export const createRootEffects = ({tables, phoneTables = [], routers = []}: Registry) =>
  function* rootEffects(): Generator<any, void, any> {
    const bindings = new Map(tables.flatMap(Object.entries));
    const phoneTypes = new Set(phoneTables.flatMap(Object.keys));
    const runs: Runs = new Map();
    yield setContext({runs});

    const bindingOf = (type: string): EffectBinding | undefined => {
      const router = routers.find(({accepts}) => accepts(type));
      return bindings.get(type) ?? (router && {every: router.handler});
    };

    while (true) {
      const given: AnyAction = yield take(isAction);
      const binding = bindingOf(given.type);
      if (!binding) continue;

      const isOfPhone = phoneTypes.has(given.type);
      const {handler, kind, turn} = ruleOf(binding, given);
      const before = kind === undefined ? undefined : runs.get(kind);
      if (turn === 'waits' && before?.join(given)) continue;

      const run: Run = watchAnswers(given);
      if (kind === undefined) {
        yield fork(guarded, handler, run, {isOfPhone});
        continue;
      }
      runs.set(kind, run);
      // A page may ask anew while it is told the answer. That run is in the middle of a step, and ends by itself.
      if (before?.task && turn === 'replaces' && !before.isAnswering()) yield cancel(before.task);
      run.task = yield fork(guarded, handler, run, {
        isOfPhone,
        after: turn === 'waits' ? before?.task : undefined,
        onEnd: () => void (runs.get(kind) === run && runs.delete(kind)),
      });
    }
  };
