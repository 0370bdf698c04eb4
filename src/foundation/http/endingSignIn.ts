/** While the service ends a sign-in it refuses what else is on its way with it, which is no news to the user. */
import {getWholeToken} from '@/foundation/storage/tokens';
import {giveUp} from './givenUp';

export async function endingSignIn<Answer extends {status?: boolean}>(
  ask: () => Promise<Answer>,
): Promise<Answer> {
  const token = await getWholeToken();
  const end = token ? giveUp(token) : undefined;
  const answer = await ask();
  end?.(answer.status === true);
  return answer;
}
