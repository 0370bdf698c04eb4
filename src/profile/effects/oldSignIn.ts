/** A sign-out, another password and the end of the account end the sign-in that orders them. */
import {dataOf} from '@/common/effects/answer';
import type {ErrorHandler, ErrorHandlers, RequestResult} from '@/foundation/http/client';
import {endingSignIn} from '@/foundation/http/endingSignIn';
import {showReLoginAlertDialog} from '@/foundation/http/reLogin';
import {silently} from '@/foundation/http/silently';
import {clearLoginPassword} from '@/foundation/storage/loginInfo';
import {getWholeToken} from '@/foundation/storage/tokens';
import {call, type SagaGenerator} from '@/store/effects/saga';

/** What the service answers to a sign-in that it no longer knows. */
export const UNKNOWN = 401;

/** Who gives such an order hears that his sign-in has ended, but no reason: an earlier try without an answer may be one. */
export const explainEnd: ErrorHandler = status => {
  if (status === UNKNOWN) void showReLoginAlertDialog('relogin_tips_1');
  return status === UNKNOWN;
};

/**
 * Makes the sending of such an order. When no answer comes, the next sign-in may need another password, or none may be
 * left to sign in to, so the sign-in page offers none.
 */
export const endingOrder =
  <Order, Data>(send: (order: Order, handlers: ErrorHandlers) => Promise<RequestResult<Data>>) =>
  (order: Order, {errorHandler, ...handlers}: ErrorHandlers) =>
    endingSignIn(async () => {
      const signIn = await getWholeToken();
      let isRefused = false;
      const answer = await send(order, {
        ...handlers,
        errorHandler: (status, code) => {
          isRefused = status < 500;
          return errorHandler?.(status, code) === true || explainEnd(status, code);
        },
      });
      // Somebody else may have signed in meanwhile, and keeps his.
      const isLate = ![signIn, null].includes(await getWholeToken());
      if (!answer.status && !isRefused && !isLate) await clearLoginPassword();
      return answer;
    });

/**
 * Asks with a sign-in that may be over by now: when the answer to such an order is lost, that is how it shows at once.
 * Later something else may have ended it. What follows is left to the caller.
 */
export function* askWithOldSignIn<Data>(
  ask: (handlers: ErrorHandlers) => Promise<RequestResult<Data>>,
): SagaGenerator<{isOver: boolean; data?: Data}> {
  const {status: isOver, data} = yield* call(() =>
    endingSignIn(async () => {
      let isUnknown = false;
      const errorHandler = (status: number) => {
        isUnknown ||= status === UNKNOWN;
        return true;
      };
      const answer = await ask({...silently, errorHandler});
      // An answer says that it lasts.
      return {status: isUnknown, data: dataOf(answer)};
    }),
  );
  return {isOver, data};
}
