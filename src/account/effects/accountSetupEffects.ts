/**
 * Sets up the account after each new token: loads the user and the permissions, and registers the phone for push
 * notifications. The sign-in flow calls these handlers directly, so they return false instead of throwing an error.
 */
import {REQUEST_MISSING_ACCOUNT} from '@/account/accountActions';
import type {WithCallback} from '@/common/effects/results';
import {
  isValidRoleId,
  requestPermissionList,
  requestPreferencesInfo,
  requestUserInfo,
  requestUserOrgList,
  updateUserLanguageInfo,
  type LoadResult,
} from '@/domain/parties/accountEffects';
import {updateUserPushInfo, type LoginUserInfo} from '@/domain/parties/services/accountService';
import {Constant} from '@/foundation/config/constant';
import {AccountType, type AccountTypeItem} from '@/foundation/enums/accountType';
import type {ErrorHandlers} from '@/foundation/http/client';
import {withoutErrorMessages, withoutErrorMessagesExcept401} from '@/foundation/http/withoutErrorMessages';
import {NativePushModule} from '@/foundation/platform/nativeModules';
import {saveAccountType} from '@/foundation/storage/loginInfo';
import {loadDataAsync, saveDataAsync, Storage} from '@/foundation/storage/storage';
import type {Action} from '@/store/action';
import {
  REQUEST_INIT_INFO_B,
  REQUEST_INIT_INFO_C,
  REQUEST_PERMISSION_LIST,
  REQUEST_USER_INFO,
  REQUEST_USER_ORGLIST,
  REQUEST_USER_PREFERENCES_INFO,
  UPDATE_ACCOUNT_TYPE,
  UPDATE_MINE_INFO,
  UPDATE_PUSH_INFO,
  UPDATE_USER_LANGUAGE,
} from '@/store/actionTypes';
import {oneAtATime} from '@/store/effects/bindings';
import {all, call, put, select, spawn, type SagaGenerator} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import type {RootState} from '@/store/rootReducer';
import type {OrgUser} from '@/store/slices/mine';

export type AccountSetupAction = Action<(ErrorHandlers & WithCallback) | undefined>;
type SetupResult = [ok: boolean, data: unknown];
type SetupSteps = (handlers: ErrorHandlers) => SagaGenerator<SetupResult>;

/** Runs `steps`, passes the result to `goNextCallback`, and returns whether they have succeeded. */
export function* runAccountSetup(
  {payload = {}}: AccountSetupAction,
  steps: SetupSteps,
): SagaGenerator<boolean> {
  const {goNextCallback, isShowLoading, ...handlers} = payload;
  const result = yield* withLoadingOverlay(isShowLoading, function* (): SagaGenerator<SetupResult> {
    try {
      return yield* steps(handlers);
    } catch (failure) {
      console.error('The account could not be set up.', failure);
      return [false, {}];
    }
  });
  goNextCallback?.(...result);
  return result[0];
}

/** Stores the type of the current view for the next start. It also determines the permissions and the tabs. */
export function* handleSaveAccountType(accountType: AccountTypeItem) {
  yield* call(saveAccountType, {accountType});
  yield* put({type: UPDATE_ACCOUNT_TYPE, payload: accountType});
}

export const loadUser = (payload: ErrorHandlers) => requestUserInfo({type: REQUEST_USER_INFO, payload});

/** Loads the organisations and the preferences of the user. Views can open without them. */
function* loadOptionalData(payload: ErrorHandlers) {
  yield* all([
    call(requestUserOrgList, {type: REQUEST_USER_ORGLIST, payload}),
    call(requestPreferencesInfo, {type: REQUEST_USER_PREFERENCES_INFO, payload}),
  ]);
}

export function* loadPermissions({roleId}: OrgUser, handlers: ErrorHandlers) {
  const request = {type: REQUEST_PERMISSION_LIST, payload: {roleId, ...handlers}};
  const {status, data} = yield* requestPermissionList(request);
  return [status, data] satisfies SetupResult;
}

/**
 * Opens the organisation view if the response contains a membership (`orgUser`), otherwise the personal view. This may
 * differ from the view for which the token was requested.
 */
function* openMatchingView(
  user: LoadResult<LoginUserInfo>,
  handlers: ErrorHandlers,
): SagaGenerator<SetupResult> {
  const orgUser = user.status ? user.data.orgUser : undefined;
  yield* handleSaveAccountType(orgUser ? AccountType.BUSINESS_MEMBER : AccountType.PERSONAL_USER);
  const result: SetupResult = orgUser
    ? yield* loadPermissions(orgUser, handlers)
    : [user.status, user.data ?? {}];
  if (result[0] || hasNoRole(user)) yield* markAccountAsLoaded();
  return result;
}

/**
 * Lets the home screen show its tabs instead of an error. If the account was missing before, the phone can only now be
 * registered for push notifications, because this requires the ID of the user.
 */
function* markAccountAsLoaded() {
  const wasMissing = yield* select(state => state.mine.isMissing);
  yield* put({type: UPDATE_MINE_INFO, payload: {isMissing: false}});
  if (wasMissing) yield* put({type: UPDATE_PUSH_INFO, payload: withoutErrorMessages});
}

/** Members without a role have no permissions, so there is nothing more to load. */
function hasNoRole(user: LoadResult<LoginUserInfo>): boolean {
  const orgUser = user.status && user.data.orgUser;
  return orgUser ? !isValidRoleId(orgUser.roleId) : false;
}

/** Creates the handler for a new token of an organisation view, or of the personal view. */
const createSetupHandler = (isBusiness: boolean) =>
  function* (action: AccountSetupAction): SagaGenerator<boolean> {
    return yield* runAccountSetup(action, function* (handlers) {
      const user = yield* loadUser(handlers);
      if (isBusiness && !user.status) return [false, {}];
      yield* spawn(loadOptionalData, handlers);
      return yield* openMatchingView(user, handlers);
    });
  };
export const requestLoginCSuccess = createSetupHandler(false);
export const requestLoginBSuccess = createSetupHandler(true);

/** Request options. The timeout (milliseconds) is short, because the user has already waited for the first attempt. */
export const secondAttemptOptions = {timeout: 10_000};

/**
 * Loads the account for a view that has just been opened. If that fails, the home screen shows an error (`isMissing`).
 * `previousResult` is the user that the sign-in flow has already loaded, or its failed attempt to do so.
 */
export function* loadAccountForView(handlers: ErrorHandlers, previousResult?: LoadResult<LoginUserInfo>) {
  const user = previousResult?.status
    ? previousResult
    : yield* loadUser({...handlers, ...(previousResult && secondAttemptOptions)});
  const [isLoaded] = user.status ? yield* openMatchingView(user, handlers) : [false];
  if (!isLoaded && !hasNoRole(user)) yield* put({type: UPDATE_MINE_INFO, payload: {isMissing: true}});
  yield* put({type: REQUEST_USER_PREFERENCES_INFO, payload: withoutErrorMessagesExcept401()});
}

/** Loads the account again if it could not be loaded when the view was opened. */
export function* loadMissingAccount({payload = {}}: Action<WithCallback | undefined>): SagaGenerator<void> {
  const isBusiness = yield* select(state => state.permissionInfo.isBusiness);
  const load = isBusiness ? requestLoginBSuccess : requestLoginCSuccess;
  const isLoaded = yield* load({type: REQUEST_MISSING_ACCOUNT, payload: withoutErrorMessagesExcept401()});
  payload.goNextCallback?.(isLoaded);
}

/** Registers the phone for push notifications, and sends the language of the user to the service. */
export function* updatePushInfo(action: AccountSetupAction) {
  yield* runAccountSetup(action, function* (handlers) {
    yield* updateUserLanguageInfo({type: UPDATE_USER_LANGUAGE});

    const appKey = Constant.JPUSH.APP_KEY;
    const userId = yield* select((state: RootState) => state.mine.userInfo?.id);
    if (appKey && userId) {
      const alias = yield* call(getPushAlias, userId);
      // Not awaited, because the push service may be unavailable, which must not delay the sign-in.
      void NativePushModule.setAlias(alias, Storage.ALIAS_SEQUENCE);
      yield* call(updateUserPushInfo, {alias, appKey, ...handlers});
    }
    return [true, {}];
  });
}

/** Returns the name that identifies this user and phone to the push service. It is kept until the user signs out. */
async function getPushAlias(userId: number | string): Promise<string> {
  const key = `${Storage.PUSH_ALIAS_PREFIX}${userId}`;
  const storedAlias = await loadDataAsync<string>(key);
  if (storedAlias) return storedAlias;
  const alias = `${userId}_${Date.now()}`;
  await saveDataAsync(key, alias);
  return alias;
}

export const accountSetupEffects = {
  [REQUEST_INIT_INFO_C]: requestLoginCSuccess,
  [REQUEST_INIT_INFO_B]: requestLoginBSuccess,
  [REQUEST_MISSING_ACCOUNT]: oneAtATime(loadMissingAccount),
  [UPDATE_PUSH_INFO]: updatePushInfo,
};
