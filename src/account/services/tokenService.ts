/** Requests for tokens: with a password, with a verification code, and for another view of the account. */
import {buildVerificationParams} from '@/common/verification/buildVerificationParams';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {globalStoreRef} from '@/foundation/holders/globalStore';
import {type ErrorHandlers, postForm} from '@/foundation/http/client';
import {expectToken} from '@/foundation/http/expectations';
import type {AccessTokenResponse} from '@/foundation/storage/tokens';
import type {AwscInfo} from '@/ui/dialogs/awscTip';

export type TokenResponse = AccessTokenResponse;

type Grant = {
  grant_type?: string;
  client_id?: string;
  /** 1 if the service has to store the opened view as the last one of the account, otherwise 0. */
  record_flag?: number;
  system?: string;
};

type Identity = {
  /** An e-mail address, a username, or a mobile number with its calling code, such as `447700900001`. */
  username: string;
  identity_type: number;
};

const {OAUTH, SYSTEM, NGINX} = ApiConfig;

/** `isAuth` is false, so that the request does not contain the token of the current session. */
const requestToken = (form: Record<string, unknown>, handlers?: ErrorHandlers) =>
  postForm(`${NGINX.OAUTH2}/oauth/token`, form, {...handlers, isAuth: false, expect: expectToken});

export const login4C = (
  {
    grant_type = OAUTH.GRANT_TYPE,
    username,
    password,
    clear_text_pwd,
    client_id = OAUTH.CLIENT_ID,
    identity_type,
    record_flag = OAUTH.RECORD_FLAG_DEFAULT,
    system = SYSTEM.SYSTEM_NAME,
    ...awscInfo
  }: Grant &
    Identity &
    AwscInfo & {
      /** SHA-256 hash. The service also requires the password itself, as `clear_text_pwd`. */
      password: string;
      clear_text_pwd: string;
    },
  handlers?: ErrorHandlers,
) => {
  const dataCenter = globalStoreRef.current?.getState().dataCenter;
  const form = {
    grant_type,
    username,
    password,
    clear_text_pwd,
    client_id,
    identity_type,
    record_flag,
    system,
    businessArea: dataCenter?.key,
    businessSubArea: (dataCenter?.userArea?.children ?? []).map(({key}) => key).join(','),
    ...buildVerificationParams(awscInfo),
  };
  return requestToken(form, handlers);
};

export const login4Captcha = (
  {
    grant_type = OAUTH.GRANT_TYPE,
    username,
    password,
    client_id = OAUTH.CLIENT_ID,
    identity_type,
    password_type = OAUTH.PASSWORD_TYPE_CAPTCHA,
    record_flag = OAUTH.RECORD_FLAG_NOT,
    system = SYSTEM.SYSTEM_NAME,
  }: Grant &
    Identity & {
      /** The verification code. */
      password: string;
      password_type?: string;
    },
  handlers?: ErrorHandlers,
) =>
  requestToken(
    {grant_type, username, password, client_id, identity_type, password_type, record_flag, system},
    handlers,
  );

export const login4Switch = (
  {
    grant_type = OAUTH.GRANT_TYPE_ORG,
    client_id = OAUTH.CLIENT_ID,
    org_id,
    access_token,
    record_flag = OAUTH.RECORD_FLAG_DEFAULT,
    system = SYSTEM.SYSTEM_NAME,
  }: Grant & {
    /** 0 is the personal view. */
    org_id: number | string;
    /** The token of the current view, without the prefix "bearer". */
    access_token: string;
  },
  handlers?: ErrorHandlers,
) => requestToken({grant_type, client_id, org_id, access_token, record_flag, system}, handlers);
