/** Verification codes for people who are signed in: to confirm a new address, or to cancel the account. */
import {offerSlider, type CodeAnswer} from '@/common/verification/codeAnswer';
import {getEmailCaptcha, getPhoneCaptcha} from '@/domain/parties/services/accountService';
import type {ErrorHandler, RequestResult} from '@/foundation/http/client';
import {REQUEST_SEND_EMAIL_VERIFY_CODE, REQUEST_SEND_PHONE_VERIFY_CODE} from '@/store/actionTypes';
import {withLoading} from '@/store/effects/loading';
import {call} from '@/store/effects/saga';
import type {AwscInfo} from '@/ui/dialogs/awscTip';

export type CodeRequest = {
  captchaPurpose: string;
  /** From the slide verification, once the service has asked for it. */
  awscInfo?: AwscInfo;
  goNextCallback?: CodeAnswer;
  isShowLoading?: boolean;
};

const sendingCode = <Request extends CodeRequest>(
  send: (request: Request & {errorHandler: ErrorHandler}) => Promise<RequestResult>,
) =>
  function* ({payload}: {payload: Request}) {
    const {goNextCallback, isShowLoading} = payload;
    const result = yield* withLoading(isShowLoading, () =>
      call(send, {...payload, errorHandler: offerSlider(goNextCallback)}),
    );
    if (result.status) goNextCallback?.(true, result.data);
    else goNextCallback?.(false, '');
  };

export const requestSendEmailVerifyCode = sendingCode<CodeRequest & {email: string}>(getEmailCaptcha);
/** `phone` is the calling code followed by the number, digits only. */
export const requestSendPhoneVerifyCode = sendingCode<CodeRequest & {phone: string}>(getPhoneCaptcha);

export const verificationCodeEffects = {
  [REQUEST_SEND_EMAIL_VERIFY_CODE]: requestSendEmailVerifyCode,
  [REQUEST_SEND_PHONE_VERIFY_CODE]: requestSendPhoneVerifyCode,
};
