import {getWholeToken} from '@/foundation/storage/tokens';
import {giveUp} from './givenUp';

/**
 * Sends a request that ends the session, such as signing out. Other pending requests may then get a response with
 * status 401, which is ignored.
 */
export async function endingSignIn<Result extends {status?: boolean}>(
  send: () => Promise<Result>,
): Promise<Result> {
  const token = await getWholeToken();
  const finish = token ? giveUp(token) : undefined;
  const result = await send();
  finish?.(result.status === true);
  return result;
}
