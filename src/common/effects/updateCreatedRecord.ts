import type {ErrorHandlers, RequestResult} from '@/foundation/http/client';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';

/**
 * The result of an update that the service has refused. The record exists, and the user has already seen the error
 * message.
 */
export const UPDATE_REFUSED = Symbol('refused');

/**
 * Updates a record that an earlier request has created without a response, because the user may have changed the form
 * since then. Returns undefined if the update gets no response or a server error.
 */
export async function updateCreatedRecord(
  sendUpdate: (handlers: ErrorHandlers) => Promise<RequestResult>,
): Promise<true | typeof UPDATE_REFUSED | undefined> {
  const errorHandler = (status: number) => status >= 500;
  const {status, httpStatus} = await sendUpdate({...withoutErrorMessages, errorHandler});
  if (status) return true;
  return httpStatus !== undefined && httpStatus < 500 ? UPDATE_REFUSED : undefined;
}
