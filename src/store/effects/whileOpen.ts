/**
 * Guards the store against late answers. What is asked for a plant, a device or an account may arrive when another
 * one is open already, and must leave no trace there.
 */
import {latestSignIn, signInNumber} from '@/foundation/storage/tokens';
import type {RootState} from '@/store/rootReducer';
import {call, cancelRun, select, type SagaGenerator} from './saga';

/** Finds out what is open at the moment. */
type Subject = () => SagaGenerator<unknown>;

const inStore =
  (read: (state: RootState) => unknown): Subject =>
  () =>
    select(state => String(read(state) ?? ''));

/** The sign-in, which changes with the account and with the view. */
export const openAccount: Subject = () => call(signInNumber);
/** The same, but one that has ended is still the latest, until somebody signs in. */
export const latestAccount: Subject = () => call(latestSignIn);
export const openPlant = inStore(({plantDetail}) => plantDetail.plantId);

/**
 * Runs `ask` and hands its answer on while the same is open as before. Else the whole run ends here: nobody
 * waits for it any more, so it writes and answers nothing.
 */
export function* whileOpen<Answer>(
  subject: Subject,
  ask: () => Promise<Answer> | SagaGenerator<Answer>,
): SagaGenerator<Answer> {
  const before = yield* subject();
  const answer = (yield* call(ask)) as Answer;
  if ((yield* subject()) !== before) yield* cancelRun();
  return answer;
}
