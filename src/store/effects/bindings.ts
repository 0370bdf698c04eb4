/** How a feature says which handler runs for which action type. The registry adds up these tables. */
import type {SagaGenerator} from 'typed-redux-saga';

/** Handlers are generators; `any` because each fixes the payload of its own action. */
export type EffectHandler = (action: any) => SagaGenerator<any>;

/** A plain handler takes the latest action of its type and cancels the run before. */
export type EffectBinding = EffectHandler | {every: EffectHandler} | {leading: EffectHandler};
export type EffectBindings = Record<string, EffectBinding>;

/** Marks a handler whose runs all complete side by side. */
export const every = (handler: EffectHandler): EffectBinding => ({every: handler});

/** Marks a handler that takes no further action before it has ended, because the service must not do it twice. */
export const leading = (handler: EffectHandler): EffectBinding => ({leading: handler});
