/** Work that is over as soon as somebody leaves what it is for: `until('resetRegInfo', sendRegisterUser)`. */
import type {SliceActionType} from '@/store/rootReducer';
import {call, race, take, type SagaGenerator} from './saga';

/** `left` is the action that empties the place: a late answer would fill it again, or begin something new there. */
export const until = <Taken>(left: SliceActionType, work: (action: Taken) => SagaGenerator<void>) =>
  function* (action: Taken): SagaGenerator<void> {
    yield* race([call(work, action), take(left)]);
  };
