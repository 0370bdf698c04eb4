/** For questions that decide whether an order is sent, such as after one without an answer. The user hears nothing of them. */
import type {ErrorHandlers, RequestResult} from '@/foundation/http/client';
import {silently} from '@/foundation/http/silently';
import {dataOf} from './answer';

/** Refusals that say only how long it took and how often somebody has asked. */
const PASSING = [408, 429];

/** The answer, or nothing when none came. A lasting refusal is one, too: then this is `whenRefused`. */
export async function askQuietly<Data>(
  ask: (handlers: ErrorHandlers) => Promise<RequestResult<Data>>,
  whenRefused: Data,
): Promise<Data | undefined> {
  let isRefused = false;
  const errorHandler = (status: number) => {
    isRefused = status < 500 && !PASSING.includes(status);
    return true;
  };
  const answer = await ask({...silently, errorHandler});
  return isRefused ? whenRefused : dataOf(answer);
}
