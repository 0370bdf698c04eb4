/** Asks for a part of the overview. What does not come is kept in mind, so that the page can say so. */
import {UPDATE_OVERVIEW_DATA} from '@/store/actionTypes';
import {call, put, type SagaGenerator} from '@/store/effects/saga';

export function* askForOverview<Answer extends {status?: unknown}>(
  ask: () => Promise<Answer>,
): SagaGenerator<Answer> {
  const answer = yield* call(ask);
  if (!answer.status) yield* put({type: UPDATE_OVERVIEW_DATA, payload: {hasOverviewFailed: true}});
  return answer;
}
