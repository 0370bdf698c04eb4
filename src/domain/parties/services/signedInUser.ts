/** Requests that read and change the data of the signed-in user. */
import {ApiConfig} from '@/foundation/config/apiConfig';
import {type ErrorHandlers, get, post, postText, postWithParams} from '@/foundation/http/client';
import {expectBoolean, expectList, expectRecord} from '@/foundation/http/expectations';
import {path} from '@/foundation/http/path';
import {getLanguageCode4API} from '@/foundation/i18n/i18n';
import type {Organization, OrgListEntry, OrgUser, PreferenceInfo, UserInfo} from '@/store/slices/mine';
import {isiOS} from '@/theme/screen';

export type LoginUserInfo = {
  userInfo: UserInfo;
  /** Only set in an organisation view. Callers use it to distinguish a business account from a personal one. */
  orgUser?: OrgUser;
  organization?: Organization;
  roleName?: string;
  groupName?: string;
  isFirstLogin?: number;
  lastLoginOrgId?: number | string;
};

export type LocalizedRequest = ErrorHandlers & {language?: string};

/** Rejects a response without `userInfo`, which would otherwise replace the user in the store. */
function expectLoginUserInfo(response: unknown): LoginUserInfo {
  const account = expectRecord<LoginUserInfo>(response);
  return {...account, userInfo: expectRecord<UserInfo>(account.userInfo)};
}

const {USER} = ApiConfig.NGINX;
const {SYSTEM_NAME, CLIENT_TYPE, PLATFORM_CODE} = ApiConfig.SYSTEM;

export const getUserInfo = ({language = getLanguageCode4API(), ...handlers}: LocalizedRequest = {}) =>
  get(`${USER}/acc/org/login-user`, {language}, {...handlers, expect: expectLoginUserInfo});

/** Returns the user's data. `shouldUpdatePwd` is true if the service recommends a new password. */
export const getPersonalInfo = ({language = getLanguageCode4API(), ...handlers}: LocalizedRequest = {}) =>
  get(
    `${USER}/acc/my/info`,
    {language},
    {...handlers, expect: expectRecord<Partial<UserInfo> & {shouldUpdatePwd?: boolean}>},
  );

/** Skips organisations without an id, because their view cannot be opened. */
const expectOrganisations = (response: unknown) =>
  expectList<OrgListEntry>(response).filter(({org}: Partial<OrgListEntry>) => org?.id);

/** Returns the organisations whose view the user can open. */
export const getUserOrgList = ({language = getLanguageCode4API(), ...handlers}: LocalizedRequest = {}) =>
  get(`${USER}/acc/org/my`, {language}, {...handlers, expect: expectOrganisations});

/** The response is empty if the user has never changed a preference. */
const expectPreferences = (response: unknown) => expectRecord<PreferenceInfo>(response || {});

export const getUserPreferences = (handlers: ErrorHandlers = {}) =>
  get(`${USER}/acc/my/config`, undefined, {...handlers, expect: expectPreferences});

export const modifyUserPreferences = ({id, userId, tempUnit}: PreferenceInfo, handlers?: ErrorHandlers) =>
  post(`${USER}/acc/my/config`, {id, userId, tempUnit}, handlers);

export const modifyUserName = ({name}: {name: string}, handlers?: ErrorHandlers) =>
  post(`${USER}/acc/my/info`, {name}, handlers);

/** `orgPhoto` and `photo` are URLs of uploaded images. */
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

/**
 * Sets a new password if the user has forgotten the old one. `newPassword` is its SHA-256 digest, `captcha` the
 * verification code.
 */
export const resetPassword = (
  {
    newPassword,
    identifier,
    identityType,
    captcha,
  }: {
    newPassword: string;
    /** The e-mail address or phone number, with calling code, that received the code. */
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

/** Both passwords are SHA-256 digests. */
export const modifyUserPassword = (
  {oldPassword, newPassword}: {oldPassword: string; newPassword: string},
  handlers?: ErrorHandlers,
) => post(USER + path`/acc/my/password/${oldPassword}/${newPassword}`, {}, handlers);

/** Sets the language in which the service sends messages to the user. */
export const updateUserLanguage = ({language = getLanguageCode4API(), ...handlers}: LocalizedRequest = {}) =>
  post(USER + path`/acc/my/language/${language}`, {}, handlers);

/**
 * Registers this phone for push messages. `alias` identifies the user and the phone at the push service; Android and
 * iOS have separate fields for it.
 */
export const updateUserPushInfo = ({
  alias,
  appKey,
  ...handlers
}: ErrorHandlers & {alias: string; appKey: string}) => {
  const [androidRegId, iosRegId] = isiOS() ? [null, alias] : [alias, null];
  return post(`${USER}/acc/my/push-reg-info`, {androidRegId, iosRegId, appKey}, handlers);
};

/** Sends the personal data that the service stores about the user to the e-mail address. */
export const sendPersonalInfoEmail = ({userId, email}: {userId: number | string; email: string}) =>
  post(USER + path`/acc/info/${userId}/email/${email}/message`, {});

type ConsentScope = {system?: string; clientType?: string; businessType?: string};

/** Returns whether the user has accepted the current version of the privacy policy. */
export const checkIsReadPrivacyPolicy = ({
  system = SYSTEM_NAME,
  clientType = CLIENT_TYPE,
  businessType = PLATFORM_CODE,
  ...handlers
}: ErrorHandlers & ConsentScope = {}) =>
  get(
    `${USER}/acc/user/privacy-policy-read-status`,
    {system, clientType, businessType},
    {...handlers, expect: expectBoolean},
  );

export const readPrivacyPolicy = ({
  system = SYSTEM_NAME,
  clientType = CLIENT_TYPE,
  businessType = PLATFORM_CODE,
  readStatus = 1,
}: ConsentScope & {readStatus?: number} = {}) =>
  post(`${USER}/acc/user/privacy-policy-read-status/yes`, {system, clientType, businessType, readStatus});
