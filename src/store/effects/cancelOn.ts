import type {SliceActionType} from '@/store/rootReducer';
import {call, race, type SagaGenerator, take} from './saga';

/**
 * Cancels a handler when an action of type `reset` is dispatched: `cancelOn('resetRegInfo', sendRegisterUser)`.
 * Otherwise a late response would fill in the cleared data again, or start the next step of a process that has ended.
 */
export const cancelOn = <HandledAction>(
  reset: SliceActionType,
  work: (action: HandledAction) => SagaGenerator<void>,
) =>
  function* (action: HandledAction): SagaGenerator<void> {
    yield* race([call(work, action), take(reset)]);
  };
