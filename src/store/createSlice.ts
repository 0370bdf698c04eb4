/** Builds the reducer of one slice from a table that says how the slice answers each action type. */

/** Gives the next record; `fresh` gives the initial one. */
export type Answer<State, Payload> = (state: State, payload: Payload, fresh: () => State) => State;

/** `any`, because each action type fixes the payload of its own answer. */
type AnswerTable<State> = Record<string, Answer<State, any>>;

/** The usual answers. */
type CommonAnswers<State> = {
  /** Adds or replaces the fields of the payload, one level deep. */
  merge: Answer<State, Partial<State> | undefined>;
  /** Does the same to the record that one field holds. */
  mergeInto: <Field extends keyof State>(field: Field) => Answer<State, Partial<State[Field]> | undefined>;
  /** Replaces one field by the payload, or by `missing` when there is none. */
  set: <Field extends keyof State>(field: Field, missing?: State[Field]) => Answer<State, State[Field]>;
  /** Returns the slice to its initial record. */
  reset: Answer<State, unknown>;
};

/** The table is there for the compiler alone: it tells which actions the slice answers. */
export type SliceReducer<State, Table = unknown> = {
  (state: State | undefined, action: {type: string; payload?: unknown}): State;
  readonly answers?: Table;
};

/** `any`, because the answers are the same whatever a slice holds. */
const commonAnswers: CommonAnswers<any> = {
  merge: (state, payload) => ({...state, ...payload}),
  mergeInto: field => (state, payload) => ({...state, [field]: {...state[field], ...payload}}),
  set: (field, missing) => (state, payload) => ({...state, [field]: payload ?? missing ?? payload}),
  reset: (_state, _payload, fresh) => fresh(),
};

/**
 * `initial` is a record that serves for the whole run, or a builder where the record holds
 * translated texts or dates: those must be of the moment when the store is created or the slice reset.
 */
export function createSlice<State extends object, Table extends AnswerTable<State>>(
  initial: State | (() => State),
  describe: (answers: CommonAnswers<State>) => Table,
): SliceReducer<State, Table> {
  const fresh = typeof initial === 'function' ? initial : () => initial;
  const answerOf = new Map(Object.entries(describe(commonAnswers)));

  return (state = fresh(), {type, payload}) => {
    const answer = answerOf.get(type);
    return answer ? answer(state, payload, fresh) : state;
  };
}

/** For a slice that many pages ask for anew: an answer that says nothing new draws nothing again. */
export const unlessSame =
  <State, Table>(slice: SliceReducer<State, Table>): SliceReducer<State, Table> =>
  (state, action) => {
    const next = slice(state, action);
    return state && next !== state && JSON.stringify(next) === JSON.stringify(state) ? state : next;
  };
