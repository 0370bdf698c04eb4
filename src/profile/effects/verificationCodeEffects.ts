/**
 * Effect handlers that send a verification code to the signed-in user, to confirm a new e-mail address or mobile number
 * or to delete the account.
 */
import {type CodeCallback, createCodeErrorHandler} from '@/common/verification/codeCallback';
import {getEmailCaptcha, getPhoneCaptcha} from '@/domain/parties/services/accountService';
import type {ErrorHandler, RequestResult} from '@/foundation/http/client';
import {REQUEST_SEND_EMAIL_VERIFY_CODE, REQUEST_SEND_PHONE_VERIFY_CODE} from '@/store/actionTypes';
import {call} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import type {AwscInfo} from '@/ui/dialogs/awscTip';

export type VerificationCodeRequest = {
  captchaPurpose: string;
  /** The result of the slider or reCAPTCHA, which the service requires after too many requests. */
  awscInfo?: AwscInfo;
  goNextCallback?: CodeCallback;
  isShowLoading?: boolean;
};

const createCodeHandler = <Request extends VerificationCodeRequest>(
  send: (request: Request & {errorHandler: ErrorHandler}) => Promise<RequestResult>,
) =>
  function* ({payload}: {payload: Request}) {
    const {goNextCallback, isShowLoading} = payload;
    const result = yield* withLoadingOverlay(isShowLoading, () =>
      call(send, {...payload, errorHandler: createCodeErrorHandler(goNextCallback)}),
    );
    if (result.status) goNextCallback?.(true, result.data);
    else goNextCallback?.(false, '');
  };

export const requestSendEmailVerifyCode = createCodeHandler<VerificationCodeRequest & {email: string}>(
  getEmailCaptcha,
);
/** `phone` is the calling code followed by the number, digits only. */
export const requestSendPhoneVerifyCode = createCodeHandler<VerificationCodeRequest & {phone: string}>(
  getPhoneCaptcha,
);

export const verificationCodeEffects = {
  [REQUEST_SEND_EMAIL_VERIFY_CODE]: requestSendEmailVerifyCode,
  [REQUEST_SEND_PHONE_VERIFY_CODE]: requestSendPhoneVerifyCode,
};
