/** Runs work under the loading overlay and takes the overlay away however the work ends. */
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import type {SagaGenerator} from '@/store/effects/saga';

export function* withLoading<Result>(
  isShowLoading: boolean | undefined,
  work: () => SagaGenerator<Result>,
): SagaGenerator<Result> {
  if (isShowLoading) LoadingManager.showLoading();
  try {
    return yield* work();
  } finally {
    if (isShowLoading) LoadingManager.dismissLoading();
  }
}
