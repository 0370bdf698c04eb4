/** For pages that read from the store whether something is being loaded for them. */
import {RefreshStateType, type RefreshStateName} from '@/foundation/enums';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {UPDATE_UI_STATUS, type RefreshPathPrefix} from '@/store/actionTypes';
import type {AppAction} from '@/store/rootReducer';
import {put, type SagaGenerator} from './saga';

/** Names the page, if one is waiting. */
export type ForPage = {refreshStatusReducerPath?: RefreshPathPrefix};

export function* showPageStatus(
  page: RefreshPathPrefix | undefined,
  payload: RefreshStateName,
): SagaGenerator<void> {
  // Too many pages and states for the compiler to try every pair.
  if (page) yield* put({type: `${page}${UPDATE_UI_STATUS}`, payload} as AppAction);
}

/** Shows the page as busy while the work goes on. An event of that name then tells everybody what came of it. */
export function* withPageStatus<Outcome>(
  {
    event,
    page,
    status = RefreshStateType.HeaderRefreshing,
  }: {event: string; page?: RefreshPathPrefix; status?: RefreshStateName},
  work: () => SagaGenerator<Outcome>,
): SagaGenerator<Outcome | undefined> {
  try {
    yield* showPageStatus(page, status);
    const outcome = yield* work();
    appEventEmitter.emit(event, outcome);
    return outcome;
  } catch (exception) {
    console.error(`"${event}" failed.`, exception);
    appEventEmitter.emit(event, {exception});
    return undefined;
  } finally {
    yield* showPageStatus(page, RefreshStateType.Idle);
  }
}
