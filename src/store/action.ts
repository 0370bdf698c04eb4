/**
 * What screens, handlers and slices say to one another. Nobody lists the actions: what may be dispatched, and with
 * what, is read off the tables of the handlers and of the slices.
 */

/** Every action that a handler answers, with what it carries. The sum of all tables fills it. */
export interface EffectActions {}

/** What a handler is given. A payload that may be undefined may be left out. */
export type Action<Payload = undefined> = undefined extends Payload
  ? {type: string; payload?: Payload}
  : {type: string; payload: Payload};

/** The same as it is dispatched: with the one type that stands for it. */
export type ActionOf<Type, Payload> = undefined extends Payload
  ? {type: Type; payload?: Payload}
  : {type: Type; payload: Payload};
