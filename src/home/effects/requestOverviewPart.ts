import {UPDATE_OVERVIEW_DATA} from '@/store/actionTypes';
import {call, put, type SagaGenerator} from '@/store/effects/saga';

/** Sends a request for a part of the overview. If it fails, the page shows that some data could not be loaded. */
export function* requestOverviewPart<Result extends {status?: unknown}>(
  request: () => Promise<Result>,
): SagaGenerator<Result> {
  const result = yield* call(request);
  if (!result.status) yield* put({type: UPDATE_OVERVIEW_DATA, payload: {hasOverviewFailed: true}});
  return result;
}
