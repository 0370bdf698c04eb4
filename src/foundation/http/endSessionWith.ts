import {getWholeToken} from '@/foundation/storage/tokens';
import {startRemoval} from './pendingRemovals';

/**
 * Sends a request that ends the session, such as signing out. Other pending requests may then get a response with
 * status 401, which is ignored. By default, the session has ended if the request was successful.
 */
export async function endSessionWith<Result extends {status?: boolean}>(
  send: () => Promise<Result>,
  hasSessionEnded = ({status}: Result) => status === true,
): Promise<Result> {
  const token = await getWholeToken();
  const finish = token ? startRemoval(token) : undefined;
  const result = await send();
  finish?.(hasSessionEnded(result));
  return result;
}
