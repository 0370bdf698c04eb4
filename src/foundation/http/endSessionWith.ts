import {getWholeToken} from '@/foundation/storage/tokens';
import {trackRemoval} from './pendingRemovals';

/**
 * Sends a request that ends the session, such as signing out. Other pending requests may then receive a response with
 * status 401, which is ignored. `hasSessionEnded` checks the result. By default, the session has ended if the request
 * has succeeded.
 */
export async function endSessionWith<Result extends {status?: boolean}>(
  send: () => Promise<Result>,
  hasSessionEnded = ({status}: Result) => status === true,
): Promise<Result> {
  const token = await getWholeToken();
  const finish = token ? trackRemoval(token) : undefined;
  const result = await send();
  finish?.(hasSessionEnded(result));
  return result;
}
