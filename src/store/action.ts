/**
 * The payload type of each action type that has an effect handler. `rootEffects.ts` adds the entries by declaration
 * merging.
 */
export interface EffectActions {}

/** An action as its handler receives it. `payload` is optional if its type includes `undefined`. */
export type Action<Payload = undefined> = undefined extends Payload
  ? {type: string; payload?: Payload}
  : {type: string; payload: Payload};

/** An action as it is dispatched: `type` is a string literal, so that the compiler can check the payload. */
export type TypedAction<Type, Payload> = undefined extends Payload
  ? {type: Type; payload?: Payload}
  : {type: Type; payload: Payload};
