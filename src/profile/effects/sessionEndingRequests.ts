/** Requests that end the session: signing out, changing the password and deleting the account. */
import {getData} from '@/common/effects/results';
import type {ErrorHandler, ErrorHandlers, RequestResult} from '@/foundation/http/client';
import {endSessionWith} from '@/foundation/http/endSessionWith';
import {showReLoginAlertDialog} from '@/foundation/http/reLogin';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {clearLoginPassword} from '@/foundation/storage/loginInfo';
import {getWholeToken} from '@/foundation/storage/tokens';
import {call, type SagaGenerator} from '@/store/effects/saga';

/** The HTTP status of all responses after the session has ended. */
export const SESSION_ENDED_STATUS = 401;

/**
 * Opens the sign-in page after status 401, with the message "Please log in again". The default message says that the
 * account has changed, which is wrong if an earlier request of the user has ended the session.
 */
export const handleExpiredSession: ErrorHandler = status => {
  if (status === SESSION_ENDED_STATUS) void showReLoginAlertDialog('relogin_tips_1');
  return status === SESSION_ENDED_STATUS;
};

/**
 * Wraps a service function that ends the session. If there is no response, the service may have changed the password or
 * deleted the account. The stored password is then deleted, so that the sign-in page does not fill it in.
 */
export const createSessionEndingRequest =
  <Params, Data>(send: (params: Params, handlers: ErrorHandlers) => Promise<RequestResult<Data>>) =>
  (params: Params, {errorHandler, ...handlers}: ErrorHandlers) =>
    endSessionWith(async () => {
      const token = await getWholeToken();
      const result = await send(params, {
        ...handlers,
        errorHandler: (status, code) =>
          errorHandler?.(status, code) === true || handleExpiredSession(status, code),
      });
      const isRefused = result.httpStatus !== undefined && result.httpStatus < 500;
      // Another user may have signed in since the request was sent. Keep the stored password of that user.
      const isOtherSession = ![token, null].includes(await getWholeToken());
      if (!result.status && !isRefused && !isOtherSession) await clearLoginPassword();
      return result;
    });

/**
 * Sends a request to find out whether the session has ended. Shows no messages. If a sign-out, a password change or the
 * deletion of the account got no response, status 401 immediately afterwards means that the service has executed it.
 * Later, the session may have ended for another reason.
 */
export function* checkSessionWith<Data>(
  request: (handlers: ErrorHandlers) => Promise<RequestResult<Data>>,
): SagaGenerator<{hasSessionEnded: boolean; data?: Data}> {
  const hasSessionEnded = ({httpStatus}: RequestResult) => httpStatus === SESSION_ENDED_STATUS;
  const result = yield* call(() => endSessionWith(() => request(withoutErrorMessages), hasSessionEnded));
  return {hasSessionEnded: hasSessionEnded(result), data: getData(result)};
}
