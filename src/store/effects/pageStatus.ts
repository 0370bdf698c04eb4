/** Sets the loading states of pages in the `uiModule` slice. */
import {RefreshStateType, type RefreshStateName} from '@/foundation/enums';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {UPDATE_UI_STATUS, type RefreshPathPrefix} from '@/store/actionTypes';
import type {AppAction} from '@/store/rootReducer';
import {put, type SagaGenerator} from './saga';

/** For payloads of actions that change the loading state of a page. If the field is missing, no state changes. */
export type PageStatusPayload = {refreshStatusReducerPath?: RefreshPathPrefix};

export function* setPageStatus(
  page: RefreshPathPrefix | undefined,
  payload: RefreshStateName,
): SagaGenerator<void> {
  // The cast is needed because there are too many combinations of page and state for the compiler to check.
  if (page) yield* put({type: `${page}${UPDATE_UI_STATUS}`, payload} as AppAction);
}

/** Shows a page as loading while `work` runs, and then emits `event` with the result, or with `{exception}`. */
export function* withPageStatus<Result>(
  {
    event,
    page,
    status = RefreshStateType.HeaderRefreshing,
  }: {event: string; page?: RefreshPathPrefix; status?: RefreshStateName},
  work: () => SagaGenerator<Result>,
): SagaGenerator<Result | undefined> {
  try {
    yield* setPageStatus(page, status);
    const result = yield* work();
    appEventEmitter.emit(event, result);
    return result;
  } catch (exception) {
    console.error(`"${event}" failed.`, exception);
    appEventEmitter.emit(event, {exception});
    return undefined;
  } finally {
    yield* setPageStatus(page, RefreshStateType.Idle);
  }
}
