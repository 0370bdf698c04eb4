/** Returns the next state of a slice. `createInitial` returns the initial state. */
export type PayloadReducer<State, Payload> = (
  state: State,
  payload: Payload,
  createInitial: () => State,
) => State;

/** The type of the payload is `any`, because each action type has its own. */
type PayloadReducerTable<State> = Record<string, PayloadReducer<State, any>>;

/** The reducers that most slices need. */
type CommonReducers<State> = {
  /** Copies the fields of the payload into the state. Nested records are replaced, not merged. */
  merge: PayloadReducer<State, Partial<State> | undefined>;
  /** Copies the fields of the payload into the record in `field`. */
  mergeInto: <Field extends keyof State>(
    field: Field,
  ) => PayloadReducer<State, Partial<State[Field]> | undefined>;
  /** Sets `field` to the payload, or to `fallback` if the payload is missing or null. */
  set: <Field extends keyof State>(
    field: Field,
    fallback?: State[Field],
  ) => PayloadReducer<State, State[Field]>;
  /** Restores the initial state. */
  reset: PayloadReducer<State, unknown>;
};

/** `table` never has a value. The compiler derives `AppAction` from its type. */
export type SliceReducer<State, Table = unknown> = {
  (state: State | undefined, action: {type: string; payload?: unknown}): State;
  readonly table?: Table;
};

/** The type of the state is `any`, because these reducers work with every slice. */
const commonReducers: CommonReducers<any> = {
  merge: (state, payload) => ({...state, ...payload}),
  mergeInto: field => (state, payload) => ({...state, [field]: {...state[field], ...payload}}),
  set: (field, fallback) => (state, payload) => ({...state, [field]: payload ?? fallback ?? payload}),
  reset: (_state, _payload, createInitial) => createInitial(),
};

/**
 * Builds the reducer of a slice from a table with one reducer for each action type. Pass `initial` as a function if it
 * contains translated texts or dates, so that they are up to date when the slice is reset.
 */
export function createSlice<State extends object, Table extends PayloadReducerTable<State>>(
  initial: State | (() => State),
  defineTable: (reducers: CommonReducers<State>) => Table,
): SliceReducer<State, Table> {
  const createInitial = typeof initial === 'function' ? initial : () => initial;
  const reducers = new Map(Object.entries(defineTable(commonReducers)));

  return (state = createInitial(), {type, payload}) => {
    const reduce = reducers.get(type);
    return reduce ? reduce(state, payload, createInitial) : state;
  };
}

/**
 * Wraps a slice, so that it keeps the previous state object if an update does not change the content. Otherwise, each
 * reload would render screens again.
 */
export const ignoreEqualUpdates =
  <State, Table>(slice: SliceReducer<State, Table>): SliceReducer<State, Table> =>
  (state, action) => {
    const next = slice(state, action);
    return state && next !== state && JSON.stringify(next) === JSON.stringify(state) ? state : next;
  };
