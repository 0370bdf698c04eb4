/** How a feature says which handler runs for which action type. The registry adds up these tables. */
import type {SagaGenerator} from './saga';

/**
 * Handlers are generators; `any` because each fixes the payload of its own action. One that uses `put` and is marked by
 * a function below names its return type: what may be put is read off these tables.
 */
export type EffectHandler = (action: any) => SagaGenerator<any>;

/** A plain handler takes the latest action of its type and cancels the run before. */
export type EffectBinding =
  EffectHandler | {every: EffectHandler} | {saving: EffectHandler; subjectOf?: SubjectOf};

/** Says what a run is about, such as the plant that it deletes. */
type SubjectOf = (payload: any) => unknown;

type SubjectFor<Handler extends EffectHandler> = (
  payload: NonNullable<Parameters<Handler>[0]['payload']>,
) => unknown;

export type EffectBindings = Record<string, EffectBinding>;

/** Marks a handler whose runs all complete side by side, such as one that loads pages for several lists. */
export const every = <Handler extends EffectHandler>(handler: Handler) => ({every: handler});

/**
 * Marks a handler that changes something. Who asks for the very change that is under way hears what comes of that one;
 * another change waits for its turn. Payloads that read alike are the same change, so whatever people have typed for it
 * stands there. With `subjectOf` only those about the same thing heed each other:
 * `saving(deletePlant, ({plantId}) => plantId)`.
 */
export const saving = <Handler extends EffectHandler>(handler: Handler, subjectOf?: SubjectFor<Handler>) => ({
  saving: handler,
  subjectOf,
});

type HandlerOf<Binding> = Binding extends {every: infer Handler} | {saving: infer Handler}
  ? Handler
  : Binding;

/** What each action of a table carries, for `EffectActions`. */
export type PayloadsOf<Table> = {
  [Type in keyof Table]: HandlerOf<Table[Type]> extends (action: infer Taken) => any
    ? Taken extends {payload: infer Payload}
      ? Payload
      : Taken extends {payload?: infer Payload}
        ? Payload | undefined
        : undefined
    : never;
};

/** One table with the entries of all that a union names. */
export type AllOf<Table> = (Table extends unknown ? (table: Table) => void : never) extends (
  table: infer Sum,
) => void
  ? Sum
  : never;
