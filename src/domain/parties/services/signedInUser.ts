/** What the service knows about the person who is signed in, and what that person may change. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {get, post, postText, postWithParams, type ErrorHandlers} from '@/foundation/http/client';
import {flag, listOf, recordOf} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {Organization, OrgListEntry, OrgUser, PreferenceInfo, UserInfo} from '@/store/slices/mine';
import {isiOS} from '@/theme/screen';

export type LoginUserInfo = {
  userInfo: UserInfo;
  /** Only a member who acts for an organisation has this record: its presence makes the account a business one. */
  orgUser?: OrgUser;
  organization?: Organization;
  roleName?: string;
  groupName?: string;
  isFirstLogin?: number;
  lastLoginOrgId?: number | string;
};

export type InLanguage = ErrorHandlers & {language?: string};

/** An answer that names nobody must not take the place of who is signed in. */
function loginUserInfo(answer: unknown): LoginUserInfo {
  const account = recordOf<LoginUserInfo>(answer);
  return {...account, userInfo: recordOf<UserInfo>(account.userInfo)};
}

const {USER} = ApiConfig.NGINX;
const {SYSTEM_NAME, CLIENT_TYPE, PLATFORM_CODE} = ApiConfig.SYSTEM;

export const getUserInfo = ({language = getLanguageCode4API(), ...handlers}: InLanguage = {}) =>
  get(`${USER}/acc/org/login-user`, {language}, {...handlers, expect: loginUserInfo});

/** Tells besides whether the service wants the user to choose a new password. */
export const getPersonalInfo = ({language = getLanguageCode4API(), ...handlers}: InLanguage = {}) =>
  get(
    `${USER}/acc/my/info`,
    {language},
    {...handlers, expect: recordOf<Partial<UserInfo> & {shouldUpdatePwd?: boolean}>},
  );

/** One that nobody could enter must not bar the way to the others. */
const organisations = (answer: unknown) =>
  listOf<OrgListEntry>(answer).filter(({org}: Partial<OrgListEntry>) => org?.id);

/** The organisations that the user may act for. */
export const getUserOrgList = ({language = getLanguageCode4API(), ...handlers}: InLanguage = {}) =>
  get(`${USER}/acc/org/my`, {language}, {...handlers, expect: organisations});

/** The answer is empty for who has never changed any. */
const preferences = (answer: unknown) => recordOf<PreferenceInfo>(answer || {});

export const getUserPreferences = (handlers: ErrorHandlers = {}) =>
  get(`${USER}/acc/my/config`, undefined, {...handlers, expect: preferences});

export const modifyUserPreferences = ({id, userId, tempUnit}: PreferenceInfo, handlers?: ErrorHandlers) =>
  post(`${USER}/acc/my/config`, {id, userId, tempUnit}, handlers);

export const modifyUserName = ({name}: {name: string}, handlers?: ErrorHandlers) =>
  post(`${USER}/acc/my/info`, {name}, handlers);

/** Both are addresses of pictures that have been uploaded. */
export const modifyUserLogo = (
  {orgPhoto, photo}: {orgPhoto: string; photo: string},
  handlers?: ErrorHandlers,
) => post(`${USER}/acc/my/info`, {orgPhoto, photo}, handlers);

export const modifyUserUsername = ({username}: {username: string}, handlers?: ErrorHandlers) =>
  postText(`${USER}/acc/my/username`, username, handlers);

export const modifyUserEmail = (
  {email, captcha}: {email: string; captcha: string},
  handlers?: ErrorHandlers,
) => postWithParams(USER + path`/acc/my/email/${email}`, {captcha}, {}, handlers);

export const modifyUserPhone = (
  {countryCode, phone, captcha}: {countryCode: string; phone: string; captcha: string},
  handlers?: ErrorHandlers,
) => postWithParams(USER + path`/acc/my/phone-number/${countryCode}/${phone}`, {captcha}, {}, handlers);

/** Recovery: a verification code stands in for the old password. The new one goes as its digest. */
export const resetPassword = (
  {
    newPassword,
    identifier,
    identityType,
    captcha,
  }: {
    newPassword: string;
    /** The e-mail address, or the calling code and the number. */
    identifier: string;
    identityType: number;
    captcha: string;
  },
  handlers?: ErrorHandlers,
) =>
  postWithParams(
    USER + path`/acc/my/password/${newPassword}`,
    {identifier, identityType, captcha},
    {},
    handlers,
  );

/** Both passwords go as their digests. */
export const modifyUserPassword = (
  {oldPassword, newPassword}: {oldPassword: string; newPassword: string},
  handlers?: ErrorHandlers,
) => post(USER + path`/acc/my/password/${oldPassword}/${newPassword}`, {}, handlers);

/** The language in which the service writes to the user. */
export const updateUserLanguage = ({language = getLanguageCode4API(), ...handlers}: InLanguage = {}) =>
  post(USER + path`/acc/my/language/${language}`, {}, handlers);

/** Where push messages for the user go: the alias of this phone, in the field of its system. */
export const updateUserPushInfo = ({
  alias,
  appKey,
  ...handlers
}: ErrorHandlers & {alias: string; appKey: string}) => {
  const [androidRegId, iosRegId] = isiOS() ? [null, alias] : [alias, null];
  return post(`${USER}/acc/my/push-reg-info`, {androidRegId, iosRegId, appKey}, handlers);
};

/** Mails the user a copy of what the service stores about them. */
export const sendPersonalInfoEmail = ({userId, email}: {userId: number | string; email: string}) =>
  post(USER + path`/acc/info/${userId}/email/${email}/message`, {});

type ConsentScope = {system?: string; clientType?: string; businessType?: string};

/** Whether the user has accepted the privacy policy as it now stands. */
export const checkIsReadPrivacyPolicy = ({
  system = SYSTEM_NAME,
  clientType = CLIENT_TYPE,
  businessType = PLATFORM_CODE,
  ...handlers
}: ErrorHandlers & ConsentScope = {}) =>
  get(
    `${USER}/acc/user/privacy-policy-read-status`,
    {system, clientType, businessType},
    {...handlers, expect: flag},
  );

export const readPrivacyPolicy = ({
  system = SYSTEM_NAME,
  clientType = CLIENT_TYPE,
  businessType = PLATFORM_CODE,
  readStatus = 1,
}: ConsentScope & {readStatus?: number} = {}) =>
  post(`${USER}/acc/user/privacy-policy-read-status/yes`, {system, clientType, businessType, readStatus});
