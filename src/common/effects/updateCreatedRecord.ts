import type {ErrorHandlers, RequestResult} from '@/foundation/http/client';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';

/** The record exists, but the service has refused to update it, and the user has seen the error message. */
export const UPDATE_REFUSED = Symbol('refused');

/**
 * Updates a record that was created by an earlier request without a response, because the user may have changed the
 * form since then. Returns undefined if this request gets no response either, or a server error.
 */
export async function updateCreatedRecord(
  sendUpdate: (handlers: ErrorHandlers) => Promise<RequestResult>,
): Promise<true | typeof UPDATE_REFUSED | undefined> {
  const errorHandler = (status: number) => status >= 500;
  const {status, httpStatus} = await sendUpdate({...withoutErrorMessages, errorHandler});
  if (status) return true;
  return httpStatus !== undefined && httpStatus < 500 ? UPDATE_REFUSED : undefined;
}
