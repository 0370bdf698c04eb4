/** For what an order without an answer has created: it gets what the form says by now. */
import type {ErrorHandlers, RequestResult} from '@/foundation/http/client';
import {silently} from '@/foundation/http/silently';

/** It exists, but stays as it was, and the user has heard why. */
export const REFUSED = Symbol('refused');

/** Sends the change. Nothing when no answer came. */
export async function bringUpToDate(
  change: (handlers: ErrorHandlers) => Promise<RequestResult>,
): Promise<true | typeof REFUSED | undefined> {
  let isRefused = false;
  const errorHandler = (status: number) => {
    isRefused = status < 500;
    return !isRefused;
  };
  const {status} = await change({...silently, errorHandler});
  return status || (isRefused ? REFUSED : undefined);
}
