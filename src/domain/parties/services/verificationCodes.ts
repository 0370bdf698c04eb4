/** Requests that send a verification code to an e-mail address or phone number. */
import {buildVerificationParams} from '@/common/verification/buildVerificationParams';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {type ErrorHandlers, postWithParams} from '@/foundation/http/client';
import {path} from '@/foundation/http/path';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {AwscInfo} from '@/ui/dialogs/awscTip';

type CodeRequest = ErrorHandlers & {
  /** The purpose of the code, such as `ApiConfig.OAUTH.CAPTCHA_PURPOSE_REG` for a registration. */
  captchaPurpose: string;
  type?: string;
  language?: string;
  system?: string;
  awscInfo?: AwscInfo | null;
};

const {USER} = ApiConfig.NGINX;
const {CAPTCHA_TYPE_PHONE, CAPTCHA_TYPE_EMAIL} = ApiConfig.OAUTH;

function getVerificationType(awscInfo?: AwscInfo | null) {
  if (awscInfo?.awscToken) return 'ali';
  return awscInfo?.googleResponse ? 'google' : undefined;
}

const requestCode = (
  address: string,
  {
    type,
    captchaPurpose,
    language = getLanguageCode4API(),
    system = ApiConfig.SYSTEM.SYSTEM_NAME,
    awscInfo,
    ...handlers
  }: CodeRequest,
) =>
  postWithParams(
    USER + address,
    {language, type, captchaPurpose, system, verificationType: getVerificationType(awscInfo)},
    buildVerificationParams(awscInfo ?? undefined),
    {...handlers, isAuth: false, isUserWaiting: true},
  );

/** `phone` is the calling code followed by the number, digits only. */
export const getPhoneCaptcha = ({
  phone,
  type = CAPTCHA_TYPE_PHONE,
  ...request
}: CodeRequest & {phone: string}) =>
  requestCode(path`/acc/user/phone-number/${phone}/captcha`, {type, ...request});

export const getEmailCaptcha = ({
  email,
  type = CAPTCHA_TYPE_EMAIL,
  ...request
}: CodeRequest & {email: string}) => requestCode(path`/acc/user/email/${email}/captcha`, {type, ...request});

export type AccountCodeRequest = CodeRequest & {
  isEmail: boolean;
  /** The e-mail address, or the calling code followed by the phone number. */
  account: string;
};

export const requestVerificationCode = ({isEmail, account, ...request}: AccountCodeRequest) =>
  isEmail ? getEmailCaptcha({email: account, ...request}) : getPhoneCaptcha({phone: account, ...request});
