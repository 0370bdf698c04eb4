/** Runs the effect handlers that the tables of the features bind to dispatched actions. */
import type {Task} from 'redux-saga';
import {call, cancel, fork, setContext, take} from 'redux-saga/effects';
import {call as callTyped, getContext, type SagaGenerator} from 'typed-redux-saga';
import {cancelOnAccountChange} from './accountChange';
import type {EffectBinding, EffectBindings, EffectHandler} from './bindings';
import {type AnyAction, watchCallbacks} from './watchCallbacks';

/**
 * Binds a handler to all action types for which `accepts` returns true. Needed for action types that are composed at
 * run time.
 */
export type EffectRouter = {accepts: (type: string) => boolean; handler: EffectHandler};

/** All handlers of the application. No action type may be in two tables. */
export type EffectRegistry = {
  tables: readonly EffectBindings[];
  /** Those of the `tables` whose handlers concern the phone. A change of the account cancels all other handlers. */
  phoneTables?: readonly EffectBindings[];
  routers?: readonly EffectRouter[];
};

/** One execution of a handler for one action. */
type Run = ReturnType<typeof watchCallbacks> & {
  /** Undefined until the handler waits for the first time. */
  task?: Task;
};

type RunOptions = {
  isPhoneHandler: boolean;
  /** The task that has to end before the handler starts. */
  after?: Task;
  onEnd: () => void;
};

/**
 * Executes a run. An exception ends only this run: if it escaped, it would stop the handling of all actions. If the
 * handler has not called back before the exception, its callbacks receive `false`.
 */
function* execute(handler: EffectHandler, run: Run, {isPhoneHandler, after, onEnd}: RunOptions) {
  function* work() {
    if (after) yield* waitFor(after);
    // `call` creates a task of its own, so that sagas forked by the handler are cancelled, and fail, together with it.
    yield call(handler, run.action);
  }
  try {
    yield isPhoneHandler ? call(work) : call(cancelOnAccountChange, work);
  } catch (failure) {
    console.error(`The handler of "${run.action.type}" failed.`, failure);
    run.callBackFailure();
  } finally {
    onEnd();
    run.notifyPages();
  }
}

const waitFor = (task: Task) => callTyped(() => task.toPromise());

/** Returns false for thunks. They also pass the saga middleware, but have no type. */
const isAction = ({type}: {type?: unknown}) => typeof type === 'string';

type RunRule = {
  handler: EffectHandler;
  /** A new run cancels the previous one of its group, or waits for it. Parallel runs have unique groups. */
  group: string | symbol;
  /** True if a new run waits for the previous one. */
  isOneAtATime?: boolean;
};

const getGroup = (type: string, subject?: unknown) => `${type} ${String(subject ?? '')}`;

function getRunRule(binding: EffectBinding, {type, payload, page}: AnyAction): RunRule {
  // The group contains the page, so that a page does not cancel the requests of another one.
  if (typeof binding === 'function') return {handler: binding, group: getGroup(type, page?.id)};
  if ('inParallel' in binding) return {handler: binding.inParallel, group: Symbol()};
  try {
    const group = getGroup(type, binding.getSubject?.(payload));
    return {handler: binding.oneAtATime, group, isOneAtATime: true};
  } catch (failure) {
    // The payload lacks a field that `getSubject` reads. Thrown here, the exception would stop the handling of all
    // actions. Thrown by a handler, it ends only one run.
    const handler = () => {
      throw failure;
    };
    return {handler, group: Symbol()};
  }
}

/** The latest run of each group. A run is removed when it ends. */
type Runs = Map<RunRule['group'], Run>;

/**
 * Waits until all pending changes of an action type are saved, so that the next request returns them. `subject` is what
 * `getSubject` returns for these changes.
 */
export function* waitForPendingSave(type: string, subject?: unknown): SagaGenerator<void> {
  const runs = yield* getContext<Runs | undefined>('runs');
  const task = runs?.get(getGroup(type, subject))?.task;
  if (task) yield* waitFor(task);
}

/** Creates the root saga. It starts a run for each action that has a handler, without waiting for its end. */
export const createRootEffects = ({tables, phoneTables = [], routers = []}: EffectRegistry) =>
  function* rootEffects(): Generator<any, void, any> {
    const bindings = new Map(tables.flatMap(Object.entries));
    const phoneTypes = new Set(phoneTables.flatMap(Object.keys));
    const runs: Runs = new Map();
    yield setContext({runs});

    const findBinding = (type: string): EffectBinding | undefined => {
      const router = routers.find(({accepts}) => accepts(type));
      return bindings.get(type) ?? (router && {inParallel: router.handler});
    };

    while (true) {
      const action: AnyAction = yield take(isAction);
      const binding = findBinding(action.type);
      if (!binding) continue;

      const {handler, group, isOneAtATime} = getRunRule(binding, action);
      const previous = runs.get(group);
      if (isOneAtATime && previous?.join(action)) continue;

      const run: Run = watchCallbacks(action);
      runs.set(group, run);
      // A callback may dispatch the action of its own run again. A generator that is executing a callback cannot be
      // cancelled, so that run continues to its end.
      if (!isOneAtATime && previous?.task && !previous.isCallingBack()) yield cancel(previous.task);
      run.task = yield fork(execute, handler, run, {
        isPhoneHandler: phoneTypes.has(action.type),
        after: isOneAtATime ? previous?.task : undefined,
        onEnd() {
          if (runs.get(group) === run) runs.delete(group);
        },
      });
    }
  };
