import {LoadingManager} from '@/foundation/feedback/loadingManager';
import type {SagaGenerator} from '@/store/effects/saga';

/** Shows the loading overlay while `work` runs, if `isShowLoading` is true. */
export function* withLoadingOverlay<Result>(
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
