/** Binds effect handlers to action types. Each feature exports a table, and the registry combines them. */
import type {SagaGenerator} from './saga';

/**
 * A generator that handles one action. The type of the action is `any`, because each handler has its own payload type.
 *
 * The types of `put` are derived from the tables of handlers. If a handler uses `put` and is wrapped by `inParallel` or
 * `oneAtATime`, it therefore has to declare its return type. Otherwise, the types would be circular.
 */
export type EffectHandler = (action: any) => SagaGenerator<any>;

/**
 * A handler, and the rule for actions that are dispatched while it is running. Without a rule, a new action cancels the
 * previous run for the same type and page.
 */
export type EffectBinding =
  EffectHandler | {inParallel: EffectHandler} | {oneAtATime: EffectHandler; getSubject?: GetSubject};

/** Returns the ID of what an action changes, such as the plant to delete. */
type GetSubject = (payload: any) => unknown;

type GetSubjectFor<Handler extends EffectHandler> = (
  payload: NonNullable<Parameters<Handler>[0]['payload']>,
) => unknown;

export type EffectBindings = Record<string, EffectBinding>;

/** Lets all runs of a handler complete in parallel, such as one that loads pages for several lists. */
export const inParallel = <Handler extends EffectHandler>(handler: Handler) => ({inParallel: handler});

/**
 * For handlers that save a change. While a change is being saved, the same action with the same payload is not executed
 * again, but receives the result of that run; with another payload it waits until the run has ended. The payload
 * therefore has to contain everything that the user has entered. With `getSubject`, only changes of the same subject
 * wait for each other: `oneAtATime(deletePlant, ({plantId}) => plantId)`.
 */
export const oneAtATime = <Handler extends EffectHandler>(
  handler: Handler,
  getSubject?: GetSubjectFor<Handler>,
) => ({
  oneAtATime: handler,
  getSubject,
});

type HandlerOf<Binding> = Binding extends {inParallel: infer Handler} | {oneAtATime: infer Handler}
  ? Handler
  : Binding;

/** The payload type of each action type in a table. */
export type HandlerPayloads<Table> = {
  [Type in keyof Table]: HandlerOf<Table[Type]> extends (action: infer HandledAction) => any
    ? HandledAction extends {payload: infer Payload}
      ? Payload
      : HandledAction extends {payload?: infer Payload}
        ? Payload | undefined
        : undefined
    : never;
};

/** Turns a union of tables into one table with the entries of all of them. */
export type UnionToIntersection<Table> = (Table extends unknown ? (table: Table) => void : never) extends (
  table: infer Sum,
) => void
  ? Sum
  : never;
