/** Requests for the registration of users and organisations. */
import {
  requestVerificationCode,
  getUserInfo,
  getUserOrgList,
  type AccountCodeRequest,
} from '@/domain/parties/services/accountService';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {getBusinessTypeList} from '@/foundation/enums/business';
import {post, postForm, type ErrorHandlers} from '@/foundation/http/client';
import {expectToken} from '@/foundation/http/expectations';
import type {OrganizationName} from '@/store/slices/mine';

const {NGINX, OAUTH, SYSTEM} = ApiConfig;

export const requestRegisterVerCode = (request: Omit<AccountCodeRequest, 'captchaPurpose'>) =>
  requestVerificationCode({...request, captchaPurpose: OAUTH.CAPTCHA_PURPOSE_REG});

/** Requests a token with the verification code, because a new account has no password yet. */
export const requestToken = ({
  username,
  verCode,
  identityType,
}: {
  username: string;
  verCode: string;
  identityType: number;
}) =>
  postForm(
    `${NGINX.OAUTH2}/oauth/token`,
    {
      grant_type: OAUTH.GRANT_TYPE,
      username,
      password: verCode,
      client_id: OAUTH.CLIENT_ID,
      password_type: OAUTH.PASSWORD_TYPE_CAPTCHA,
      identity_type: identityType,
    },
    {isAuth: false, expect: expectToken},
  );

export const requestUserInfo = (handlers?: ErrorHandlers) => getUserInfo(handlers);

export const requestOrgList = (handlers?: ErrorHandlers) => getUserOrgList(handlers);

export type NewUser = {
  /** SHA-256 hash of the password. */
  credential: string;
  userInfo: {name: string; username: string; system: string; regArea: string} & (
    {email: string} | {phoneNumber: string; countryCode: string}
  );
};

export const sendUserInfo = (user: NewUser, handlers?: ErrorHandlers) =>
  post(`${NGINX.USER}/acc/register`, user, handlers);

export type NewOrganisation = {
  businessType?: number;
  areaId: number | string;
  timezone?: string;
  businessCategory: number;
  nameList: OrganizationName[];
};

export const registerOrg = (
  {
    businessType = getBusinessTypeList()[0]?.key,
    areaId,
    timezone,
    businessCategory,
    nameList,
  }: NewOrganisation,
  handlers?: ErrorHandlers,
) =>
  post(
    `${NGINX.USER}/acc/org/register`,
    {
      nameList,
      org: {
        type: businessType,
        areaId,
        timezone,
        category: businessCategory,
        system: SYSTEM.SYSTEM_NAME,
      },
    },
    handlers,
  );
