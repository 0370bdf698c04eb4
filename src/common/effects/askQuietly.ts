/** For questions that decide whether an order is sent, such as after one without an answer. The user hears nothing of them. */
import type {ErrorHandlers, RequestResult} from '@/foundation/http/client';
import {silently} from '@/foundation/http/silently';
import {dataOf} from './answer';

/** The answer, or nothing when none came. A refusal is one, too, for it would come again: then this is `whenRefused`. */
export async function askQuietly<Data>(
  ask: (handlers: ErrorHandlers) => Promise<RequestResult<Data>>,
  whenRefused: Data,
): Promise<Data | undefined> {
  let isRefused = false;
  const errorHandler = (status: number) => {
    isRefused = status < 500;
    return true;
  };
  const answer = await ask({...silently, errorHandler});
  return isRefused ? whenRefused : dataOf(answer);
}
