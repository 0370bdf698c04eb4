/** Requests for deleting the user's account. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {type ErrorHandlers, get, postWithParams, put} from '@/foundation/http/client';
import {expectBoolean, expectRecord} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';

type UserId = number | string;

/** Whether the account can be deleted, and what prevents it. The misspelt field names come from the service. */
export type LogoutConditionResult = {
  pass: boolean;
  /** Organisations that the user administers and that still have plants, devices, or departments and members. */
  exisitStationOrgList?: unknown[];
  exisitDeviceOrgList?: unknown[];
  exisitGroupAndUserOrgList?: unknown[];
  /** True if the user owns plants. */
  exisitUserStationRel?: boolean;
};

export type Cancellation = {
  userId: UserId;
  /** The e-mail address or phone number, with calling code, that received the verification code. */
  identifier: string;
  /** One of `ApiConfig.CANCEL_IDENTITY_TYPE`. */
  identityType: number;
  captcha: string;
  language?: string;
};

const {USER} = ApiConfig.NGINX;

export const logoutConditionCheck = ({
  userId,
  language = getLanguageCode4API(),
}: {
  userId: UserId;
  language?: string;
}) => get(USER + path`/cancel/check/${userId}`, {language}, {expect: expectRecord<LogoutConditionResult>});

/** Checks the user's password. `password` is its SHA-256 digest. */
export const passwordCheck = ({password, ...handlers}: ErrorHandlers & {password: string}) =>
  put(USER + path`/acc/password/check/${password}`, {}, {...handlers, expect: expectBoolean});

export const logoutAccount = (
  {captcha, identifier, identityType, userId, language = getLanguageCode4API()}: Cancellation,
  handlers?: ErrorHandlers,
) =>
  postWithParams(
    USER + path`/cancel/${userId}`,
    undefined,
    {captcha, identifier, identityType, userId, language},
    {...handlers, expect: expectRecord<{cancelSuccess?: boolean}>},
  );
