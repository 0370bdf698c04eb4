/** Builds the reducer of one slice from a table that says how the slice answers each action type. */
import type {AppAction} from './action';

/**
 * Gives the next record; `fresh` gives the initial one. `any`, because each action type fixes the
 * payload of its own answer.
 */
export type Answer<State> = (state: State, payload: any, fresh: () => State) => State;
export type SliceReducer<State> = (state: State | undefined, action: AppAction) => State;

/** Adds or replaces the fields of the payload, one level deep. */
export const merge = <State>(state: State, payload?: Partial<State>): State => ({...state, ...payload});

/** Does the same to the record that one field holds. */
export const mergeInto =
  <State, Field extends keyof State = keyof State>(field: Field): Answer<State> =>
  (state, payload?: Partial<State[Field]>) => ({...state, [field]: {...state[field], ...payload}});

/** Replaces one field by the payload, or by `missing` when there is none. */
export const set =
  <State, Field extends keyof State = keyof State>(field: Field, missing?: State[Field]): Answer<State> =>
  (state, payload) => ({...state, [field]: payload ?? missing ?? payload});

/** Returns the slice to its initial record. */
export const reset = <State>(_state: State, _payload: unknown, fresh: () => State): State => fresh();

/**
 * `initial` is a record that serves for the whole run, or a builder where the record holds
 * translated texts or dates: those must be of the moment when the store is created or the slice reset.
 */
export function createSlice<State extends object>(
  initial: State | (() => State),
  answers: Record<string, Answer<NoInfer<State>>>,
): SliceReducer<State> {
  const fresh = typeof initial === 'function' ? initial : () => initial;
  const answerOf = new Map(Object.entries(answers));

  return (state = fresh(), {type, payload}) => {
    const answer = answerOf.get(type);
    return answer ? answer(state, payload, fresh) : state;
  };
}
