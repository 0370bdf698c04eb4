/**
 * Effect handlers that load the signed-in user's account into the store. The sign-in and start-up flows call them
 * directly and use their return values; screens get the result through `goNextCallback`.
 */
import type {WithCallback, ResultCallback} from '@/common/effects/results';
import {
  checkIsReadPrivacyPolicy,
  getMultiDataCenterList,
  getUserInfo,
  getUserOrgList,
  getUserPreferences,
  readPrivacyPolicy,
  updateUserLanguage,
  type LoginUserInfo,
} from '@/domain/parties/services/accountService';
import {getRolePermissionList, type RoleId} from '@/domain/parties/services/roleService';
import type {ErrorHandlers, RequestResult} from '@/foundation/http/client';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {saveLoginBusinessInfo} from '@/foundation/storage/loginInfo';
import {saveTempUnit2Local} from '@/foundation/units/temperature';
import type {Action} from '@/store/action';
import {
  REQUEST_IS_READ_PRIVACY_POLICY,
  REQUEST_MULTI_DATA_CENTER_LIST,
  REQUEST_PERMISSION_LIST,
  REQUEST_SET_READ_PRIVACY_POLICY,
  REQUEST_USER_INFO,
  REQUEST_USER_ORGLIST,
  REQUEST_USER_PREFERENCES_INFO,
  UPDATE_MINE_INFO,
  UPDATE_ORG_LIST,
  UPDATE_PERMISSION_INFO,
  UPDATE_PREFERENCE_INFO,
  UPDATE_USER_LANGUAGE,
  UPDATE_VIEW_PERMISSION_INFO,
} from '@/store/actionTypes';
import {call, put, select, type SagaGenerator} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import type {OrgListEntry, PreferenceInfo} from '@/store/slices/mine';
import {updateRememberedLogin} from './updateRememberedLogin';

/**
 * The result of a handler. After an error, it contains the HTTP status and the body of the response, if there was one.
 */
export type LoadResult<Data = any> =
  {status: true; data: Data} | {status: false; data?: any; httpStatus?: number};

/**
 * Sends a request and stores its data. An exception while storing counts as a failed request, so that the calling
 * flow can continue.
 */
function* requestAndStore<Data>(
  request: () => Promise<RequestResult<Data>>,
  store?: (data: Data) => SagaGenerator<void>,
): SagaGenerator<LoadResult<Data>> {
  try {
    const result = yield* call(request);
    if (!result.status) return {status: false, data: result.data, httpStatus: result.httpStatus};
    if (store) yield* store(result.data);
    return result;
  } catch (failure) {
    console.error('The account data could not be loaded or stored.', failure);
    return {status: false};
  }
}

export function* requestUserInfo({
  payload = {},
}: Action<(ErrorHandlers & {goNextCallback?: ResultCallback}) | undefined>): SagaGenerator<
  LoadResult<LoginUserInfo>
> {
  const result = yield* requestAndStore(() => getUserInfo(payload), saveUserInfo);
  payload.goNextCallback?.(result.status, result.data);
  return result;
}

/**
 * Stores the signed-in user and the organisation. The response must stay unchanged, because callers check its `orgUser`
 * to distinguish a business account from a personal one.
 */
function* saveUserInfo({userInfo, orgUser, organization, roleName, groupName}: LoginUserInfo) {
  const {userInfo: previousUser, organization: previousOrganisation} = yield* select(state => state.mine);
  const {id, nameList, areaInfo} = previousOrganisation;
  const mine = {
    userInfo: {...userInfo, roleId: orgUser?.roleId, roleName},
    orgUser: {...orgUser, roleName, groupName},
    organization: {
      // These two fields are loaded by the organisation's own pages. This response does not contain them.
      ...(id === organization?.id && {nameList, areaInfo}),
      // Undefined in the personal view, which removes the previous organisation from the store.
      ...organization,
    },
  };
  yield* put({type: UPDATE_MINE_INFO, payload: mine});
  yield* put({type: UPDATE_VIEW_PERMISSION_INFO, payload: {businessType: organization?.businessType}});
  yield* call(saveLoginBusinessInfo, {logo: organization?.logo});
  if (previousUser.id === userInfo.id) yield* call(updateRememberedLogin, previousUser, userInfo);
}

export function* requestUserOrgList({
  payload = {},
}: Action<(ErrorHandlers & {goNextCallback?: ResultCallback}) | undefined>): SagaGenerator<
  LoadResult<OrgListEntry[]>
> {
  const result = yield* requestAndStore(
    () => getUserOrgList(payload),
    function* (orgList) {
      yield* put({type: UPDATE_ORG_LIST, payload: {orgList}});
    },
  );
  payload.goNextCallback?.(result.status);
  return result;
}

/** A member without a role has an empty, zero or negative role id. */
export const isValidRoleId = (roleId?: RoleId): roleId is RoleId => Boolean(roleId) && !(Number(roleId) < 0);

export function* requestPermissionList({
  payload = {},
}: Action<(ErrorHandlers & {roleId?: RoleId}) | undefined>) {
  const {roleId, ...handlers} = payload;
  if (!isValidRoleId(roleId)) return {status: false as const, data: {}};
  return yield* requestAndStore(
    () => getRolePermissionList({roleId, ...handlers}),
    function* (permissions) {
      yield* put({type: UPDATE_PERMISSION_INFO, payload: permissions});
    },
  );
}

export function* requestPreferencesInfo({
  payload = {},
}: Action<(ErrorHandlers & {goNextCallback?: ResultCallback}) | undefined>): SagaGenerator<
  LoadResult<PreferenceInfo>
> {
  const result = yield* requestAndStore(
    () => getUserPreferences(payload),
    function* (preferences) {
      yield* call(saveTempUnit2Local, preferences.tempUnit);
      yield* put({type: UPDATE_PREFERENCE_INFO, payload: preferences});
    },
  );
  payload.goNextCallback?.(result.status, result.data ?? {});
  return result;
}

/** The user has to accept the privacy policy if the request succeeds and `data` is false. */
export function* requestIsReadPrivacyPolicy() {
  return yield* requestAndStore(() => checkIsReadPrivacyPolicy(withoutErrorMessages));
}

export function* requestSetIsReadPrivacyPolicy() {
  return yield* requestAndStore(() => readPrivacyPolicy());
}

/** Sends the app's language to the service. This happens automatically, so a failure shows no error message. */
export function* updateUserLanguageInfo({payload = {}}: Action<WithCallback | undefined>) {
  const {status = false} = yield* withLoadingOverlay(payload.isShowLoading, () =>
    call(updateUserLanguage, withoutErrorMessages),
  );
  payload.goNextCallback?.(status);
  return {status};
}

export function* requestMultiDataCenterList({payload = {}}: Action<WithCallback | undefined>) {
  const result = yield* withLoadingOverlay(payload.isShowLoading, () => call(getMultiDataCenterList));
  if (result.status) payload.goNextCallback?.(true, result.data);
  else payload.goNextCallback?.(false);
  return result;
}

export const accountEffects = {
  [REQUEST_USER_INFO]: requestUserInfo,
  [REQUEST_USER_ORGLIST]: requestUserOrgList,
  [REQUEST_PERMISSION_LIST]: requestPermissionList,
  [REQUEST_USER_PREFERENCES_INFO]: requestPreferencesInfo,
  [REQUEST_IS_READ_PRIVACY_POLICY]: requestIsReadPrivacyPolicy,
  [REQUEST_SET_READ_PRIVACY_POLICY]: requestSetIsReadPrivacyPolicy,
  [UPDATE_USER_LANGUAGE]: updateUserLanguageInfo,
  [REQUEST_MULTI_DATA_CENTER_LIST]: requestMultiDataCenterList,
};
