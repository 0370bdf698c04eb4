import type {ErrorHandlers, RequestResult} from '@/foundation/http/client';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {getData} from './results';

/** The HTTP statuses for a timeout and for too many requests. The same query can succeed later. */
const TEMPORARY_ERRORS = [408, 429];

/**
 * Sends a query without showing error messages, for example to find out whether an earlier request was executed.
 * Returns `resultIfRefused` if the service refuses the query, and undefined after any other failure, such as a lost
 * connection or a server error.
 */
export async function querySilently<Data>(
  sendQuery: (handlers: ErrorHandlers) => Promise<RequestResult<Data>>,
  resultIfRefused: Data,
): Promise<Data | undefined> {
  const result = await sendQuery(withoutErrorMessages);
  const {httpStatus} = result;
  const isRefused = httpStatus !== undefined && httpStatus < 500 && !TEMPORARY_ERRORS.includes(httpStatus);
  return isRefused ? resultIfRefused : getData(result);
}
