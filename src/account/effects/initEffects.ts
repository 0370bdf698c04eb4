/**
 * What follows every new token: the account and its rights come into the store, and the phone is registered
 * for its messages. Sign-in runs these handlers as steps of its own, so none of them fails by exception.
 */
import {REQUEST_MISSING_ACCOUNT} from '@/account/accountActions';
import type {FromScreen} from '@/common/effects/answer';
import {
  isRole,
  requestPermissionList,
  requestPreferencesInfo,
  requestUserInfo,
  requestUserOrgList,
  updateUserLanguageInfo,
  type StepResult,
} from '@/domain/parties/accountEffects';
import {updateUserPushInfo, type LoginUserInfo} from '@/domain/parties/services/accountService';
import {Constant} from '@/foundation/config/constant';
import {AccountType, type AccountTypeItem} from '@/foundation/enums/accountType';
import type {ErrorHandlers} from '@/foundation/http/client';
import {silently, unlessSignInEnded} from '@/foundation/http/silently';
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
import {saving} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import {all, call, put, select, spawn, type SagaGenerator} from '@/store/effects/saga';
import type {RootState} from '@/store/rootReducer';
import type {OrgUser} from '@/store/slices/mine';

export type InitRequest = Action<(ErrorHandlers & FromScreen) | undefined>;
type Answer = [ok: boolean, data: unknown];
type Work = (handlers: ErrorHandlers) => SagaGenerator<Answer>;

/** Returns whether the work has succeeded. */
export function* answering({payload = {}}: InitRequest, work: Work): SagaGenerator<boolean> {
  const {goNextCallback, isShowLoading, ...handlers} = payload;
  const answer = yield* withLoading(isShowLoading, function* (): SagaGenerator<Answer> {
    try {
      return yield* work(handlers);
    } catch (failure) {
      console.error('The signed-in account could not be set up.', failure);
      return [false, {}];
    }
  });
  goNextCallback?.(...answer);
  return answer[0];
}

/** The next start opens the same view; rights and tabs follow at once. */
export function* handleSaveAccountType(accountType: AccountTypeItem) {
  yield* call(saveAccountType, {accountType});
  yield* put({type: UPDATE_ACCOUNT_TYPE, payload: accountType});
}

export const loadUser = (payload: ErrorHandlers) => requestUserInfo({type: REQUEST_USER_INFO, payload});

/** No view needs them to open. */
function* loadTheRest(payload: ErrorHandlers) {
  yield* all([
    call(requestUserOrgList, {type: REQUEST_USER_ORGLIST, payload}),
    call(requestPreferencesInfo, {type: REQUEST_USER_PREFERENCES_INFO, payload}),
  ]);
}

export function* loadPermissions({roleId}: OrgUser, handlers: ErrorHandlers) {
  const request = {type: REQUEST_PERMISSION_LIST, payload: {roleId, ...handlers}};
  const {status, data} = yield* requestPermissionList(request);
  return [status, data] satisfies Answer;
}

/**
 * Opens the view that fits the account. The service has the last word: with a membership in its answer the account is a
 * member's, whatever the token was to open.
 */
function* settleView(user: StepResult<LoginUserInfo>, handlers: ErrorHandlers): SagaGenerator<Answer> {
  const orgUser = user.status ? user.data.orgUser : undefined;
  yield* handleSaveAccountType(orgUser ? AccountType.BUSINESS_MEMBER : AccountType.PERSONAL_USER);
  const answer: Answer = orgUser ? yield* loadPermissions(orgUser, handlers) : [user.status, user.data ?? {}];
  if (answer[0] || isWithoutRole(user)) yield* endMissing();
  return answer;
}

/** The account is there. A home that opened without it had nobody to register the phone for. */
function* endMissing() {
  const wasMissing = yield* select(state => state.mine.isMissing);
  yield* put({type: UPDATE_MINE_INFO, payload: {isMissing: false}});
  if (wasMissing) yield* put({type: UPDATE_PUSH_INFO, payload: silently});
}

/** Such a member may do nothing, and there is nothing more to load. */
function isWithoutRole(user: StepResult<LoginUserInfo>): boolean {
  const orgUser = user.status && user.data.orgUser;
  return orgUser ? !isRole(orgUser.roleId) : false;
}

/** For a token of one view. Without the user nothing else of an organisation is worth asking for. */
const opening = (isBusiness: boolean) =>
  function* (action: InitRequest): SagaGenerator<boolean> {
    return yield* answering(action, function* (handlers) {
      const user = yield* loadUser(handlers);
      if (isBusiness && !user.status) return [false, {}];
      yield* spawn(loadTheRest, handlers);
      return yield* settleView(user, handlers);
    });
  };
export const requestLoginCSuccess = opening(false);
export const requestLoginBSuccess = opening(true);

/** In milliseconds: whoever signs in has waited for a first try already. */
export const secondTry = {timeout: 10_000};

/**
 * Fills a view that has just been opened. A sign-in hands on what it knows of the account, and the organisations are
 * those of the view before. Without the account the view is empty and allows nothing: then the home says so.
 */
export function* fillView(handlers: ErrorHandlers, known?: StepResult<LoginUserInfo>) {
  const user = known?.status ? known : yield* loadUser({...handlers, ...(known && secondTry)});
  const [isFilled] = user.status ? yield* settleView(user, handlers) : [false];
  if (!isFilled && !isWithoutRole(user)) yield* put({type: UPDATE_MINE_INFO, payload: {isMissing: true}});
  yield* put({type: REQUEST_USER_PREFERENCES_INFO, payload: unlessSignInEnded()});
}

/** What could not be had when the view was opened. */
export function* loadMissingAccount({payload = {}}: Action<FromScreen | undefined>): SagaGenerator<void> {
  const isBusiness = yield* select(state => state.permissionInfo.isBusiness);
  const load = isBusiness ? requestLoginBSuccess : requestLoginCSuccess;
  const isThere = yield* load({type: REQUEST_MISSING_ACCOUNT, payload: unlessSignInEnded()});
  payload.goNextCallback?.(isThere);
}

/** Tells the service in which language, and to which phone, it writes to the user. */
export function* updatePushInfo(action: InitRequest) {
  yield* answering(action, function* (handlers) {
    yield* updateUserLanguageInfo({type: UPDATE_USER_LANGUAGE});

    const appKey = Constant.JPUSH.APP_KEY;
    const userId = yield* select((state: RootState) => state.mine.userInfo?.id);
    if (appKey && userId) {
      const alias = yield* call(pushAliasOf, userId);
      // Not waited for: a push service out of reach must not hold up a sign-in.
      void NativePushModule.setAlias(alias, Storage.ALIAS_SEQUENCE);
      yield* call(updateUserPushInfo, {alias, appKey, ...handlers});
    }
    return [true, {}];
  });
}

/** The name under which the push service knows this user on this phone; it lasts until sign-out. */
async function pushAliasOf(userId: number | string): Promise<string> {
  const key = `${Storage.PUSH_ALIAS_PREFIX}${userId}`;
  const known = await loadDataAsync<string>(key);
  if (known) return known;
  const alias = `${userId}_${Date.now()}`;
  await saveDataAsync(key, alias);
  return alias;
}

export const initEffects = {
  [REQUEST_INIT_INFO_C]: requestLoginCSuccess,
  [REQUEST_INIT_INFO_B]: requestLoginBSuccess,
  [REQUEST_MISSING_ACCOUNT]: saving(loadMissingAccount),
  [UPDATE_PUSH_INFO]: updatePushInfo,
};
