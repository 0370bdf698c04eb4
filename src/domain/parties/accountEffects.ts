/**
 * Brings the account of the signed-in user into the store. Sign-in and start-up run these handlers as
 * steps of their own and go by what they return; screens get their answer through `goNextCallback`.
 */
import type {FromScreen, GoNext} from '@/common/effects/answer';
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
import {silently} from '@/foundation/http/silently';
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
import {withLoading} from '@/store/effects/loading';
import {call, put, select, type SagaGenerator} from '@/store/effects/saga';
import type {OrgListEntry, PreferenceInfo} from '@/store/slices/mine';
import {renameLogins} from './renameLogins';

/** What a step leaves its caller: the answer of the service, or the body of its refusal. */
export type StepResult<Data = any> = {status: true; data: Data} | {status: false; data?: any};

/**
 * Asks the service and keeps its answer. The flow around it goes on without one, so an answer that cannot be kept is a
 * failure like any other.
 */
function* answerOf<Data>(
  ask: () => Promise<RequestResult<Data>>,
  keep?: (data: Data) => SagaGenerator<void>,
): SagaGenerator<StepResult<Data>> {
  try {
    const result = yield* call(ask);
    if (!result.status) return {status: false, data: result.data};
    if (keep) yield* keep(result.data);
    return result;
  } catch (failure) {
    console.error('The account could not be loaded.', failure);
    return {status: false};
  }
}

export function* requestUserInfo({
  payload = {},
}: Action<(ErrorHandlers & {goNextCallback?: GoNext}) | undefined>): SagaGenerator<
  StepResult<LoginUserInfo>
> {
  const result = yield* answerOf(() => getUserInfo(payload), saveUserInfo);
  payload.goNextCallback?.(result.status, result.data);
  return result;
}

/** Leaves the answer as it is: callers see from its `orgUser` which kind of account it is. */
function* saveUserInfo({userInfo, orgUser, organization, roleName, groupName}: LoginUserInfo) {
  const {userInfo: known, organization: knownOrganisation} = yield* select(state => state.mine);
  const {id, nameList, areaInfo} = knownOrganisation;
  const mine = {
    userInfo: {...userInfo, roleId: orgUser?.roleId, roleName},
    orgUser: {...orgUser, roleName, groupName},
    organization: {
      // The pages of the organisation have found out more than comes here.
      ...(id === organization?.id && {nameList, areaInfo}),
      // In the personal view there is none, and the one before must not stay.
      ...organization,
    },
  };
  yield* put({type: UPDATE_MINE_INFO, payload: mine});
  yield* put({type: UPDATE_VIEW_PERMISSION_INFO, payload: {businessType: organization?.businessType}});
  yield* call(saveLoginBusinessInfo, {logo: organization?.logo});
  if (known.id === userInfo.id) yield* call(renameLogins, known, userInfo);
}

export function* requestUserOrgList({
  payload = {},
}: Action<(ErrorHandlers & {goNextCallback?: GoNext}) | undefined>): SagaGenerator<
  StepResult<OrgListEntry[]>
> {
  const result = yield* answerOf(
    () => getUserOrgList(payload),
    function* (orgList) {
      yield* put({type: UPDATE_ORG_LIST, payload: {orgList}});
    },
  );
  payload.goNextCallback?.(result.status);
  return result;
}

/** A member may have none yet, which the service also writes as a number below 0. */
export const isRole = (roleId?: RoleId): roleId is RoleId => Boolean(roleId) && !(Number(roleId) < 0);

export function* requestPermissionList({
  payload = {},
}: Action<(ErrorHandlers & {roleId?: RoleId}) | undefined>) {
  const {roleId, ...handlers} = payload;
  if (!isRole(roleId)) return {status: false as const, data: {}};
  return yield* answerOf(
    () => getRolePermissionList({roleId, ...handlers}),
    function* (permissions) {
      yield* put({type: UPDATE_PERMISSION_INFO, payload: permissions});
    },
  );
}

export function* requestPreferencesInfo({
  payload = {},
}: Action<(ErrorHandlers & {goNextCallback?: GoNext}) | undefined>): SagaGenerator<
  StepResult<PreferenceInfo>
> {
  const result = yield* answerOf(
    () => getUserPreferences(payload),
    function* (preferences) {
      yield* call(saveTempUnit2Local, preferences.tempUnit);
      yield* put({type: UPDATE_PREFERENCE_INFO, payload: preferences});
    },
  );
  payload.goNextCallback?.(result.status, result.data ?? {});
  return result;
}

/** Consent is due when the answer succeeds and is not true. */
export function* requestIsReadPrivacyPolicy() {
  return yield* answerOf(() => checkIsReadPrivacyPolicy(silently));
}

export function* requestSetIsReadPrivacyPolicy() {
  return yield* answerOf(() => readPrivacyPolicy());
}

/** Nobody waits for this, so it fails in silence. */
export function* updateUserLanguageInfo({payload = {}}: Action<FromScreen | undefined>) {
  const {status = false} = yield* withLoading(payload.isShowLoading, () =>
    call(updateUserLanguage, silently),
  );
  payload.goNextCallback?.(status);
  return {status};
}

export function* requestMultiDataCenterList({payload = {}}: Action<FromScreen | undefined>) {
  const result = yield* withLoading(payload.isShowLoading, () => call(getMultiDataCenterList));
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
