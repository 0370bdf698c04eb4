/** Runs work under the loading overlay and takes the overlay away however the work ends. */
import {LoadingManager} from '@/foundation/feedback/loadingManager';

export function* withLoading<Result>(
  isShowLoading: boolean | undefined,
  work: () => Generator<any, Result, any>,
): Generator<any, Result, any> {
  if (isShowLoading) LoadingManager.showLoading();
  try {
    return yield* work();
  } finally {
    if (isShowLoading) LoadingManager.dismissLoading();
  }
}
