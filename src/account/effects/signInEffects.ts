/**
 * Signing in. Every account first gets a token of its personal view; its organisations then decide which
 * view it enters. Entering an organisation, and every later change of view, trades the token for another.
 */
import {enterHome} from '@/account/enterHome';
import {login4C, login4Switch} from '@/account/services/tokenService';
import {patiently} from '@/common/effects/patience';
import {
  requestSetIsReadPrivacyPolicy,
  requestUserInfo,
  requestUserOrgList,
  type StepResult,
} from '@/domain/parties/accountEffects';
import type {LoginUserInfo} from '@/domain/parties/services/accountService';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {Constant} from '@/foundation/config/constant';
import {AccountType, type AccountTypeItem} from '@/foundation/enums/accountType';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {showToast} from '@/foundation/feedback/toast';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import type {ErrorHandler, ErrorHandlers} from '@/foundation/http/client';
import {endingSignIn} from '@/foundation/http/endingSignIn';
import {ErrorCodeType} from '@/foundation/http/errorCodes';
import {silently, unlessSignInEnded} from '@/foundation/http/silently';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByRoot} from '@/foundation/platform/navigation';
import {
  getHasAgreeProtocolWhenNotLogin,
  saveHasAgreeProtocolWhenNotLogin,
} from '@/foundation/storage/consent';
import {convertLoginTypeToApiKey, type LoginInfo} from '@/foundation/storage/loginInfo';
import {clearToken, clearTokens, createAppToken, holdToken, saveToken} from '@/foundation/storage/tokens';
import {sha256Hex} from '@/foundation/text/digest';
import type {Action} from '@/store/action';
import {
  EVENT_ACCOUNT_CHANGED,
  REQUEST_LOGIN4_SWITCH,
  REQUEST_LOGIN4C_FLOW,
  REQUEST_PUBLIC_SERVICES,
  REQUEST_USER_INFO,
  REQUEST_USER_ORGLIST,
  UPDATE_AUTH,
  UPDATE_PUSH_INFO,
} from '@/store/actionTypes';
import {withLoading} from '@/store/effects/loading';
import {all, call, closingAccount, openingAccount, put, type SagaGenerator} from '@/store/effects/saga';
import type {OrgListEntry} from '@/store/slices/mine';
import type {AwscInfo} from '@/ui/dialogs/awscTip';
import {fillView, handleSaveAccountType, secondTry} from './initEffects';
import {
  forgetAccountBefore,
  holdingUser,
  leaveForSignIn,
  openOrganisation,
  openPersonalView,
} from './openView';

/**
 * Called with false and the refusal whenever a sign-in fails. Before that it is called with the status of the
 * answer and the code, when the user has been told nothing of them yet.
 */
export type SignInErrorCallback = (status: number | boolean, data?: any) => void;

type Credentials = Pick<LoginInfo, 'loginType' | 'password'> & {
  /** As the service knows it: a mobile number follows its calling code. */
  username: string;
  awscInfo?: AwscInfo;
};

type TokenStep = {
  record_flag?: number;
  isShowLoading?: boolean;
  /** Somebody who is signed in changes the view: a refusal ends the sign-in. */
  isChange?: boolean;
  errorCallback?: SignInErrorCallback;
};

export type PersonalSignInRequest = Credentials & TokenStep;

export type OrgSwitchRequest = TokenStep & {
  /** 0 is the personal view. */
  org_id?: number | string;
  org?: OrgListEntry | null;
  /** The bare token of the present view. */
  access_token: string;
};

export type SignInRequest = Credentials & {
  phonePrefix: string;
  errorCallback?: SignInErrorCallback;
  /** Called where only members of an organisation may enter, and the account is in none. */
  noBusinessCallback?: () => void;
};

/** Trades the password for a token of the personal view. */
export function* askForPersonalToken(
  {username, password, loginType, record_flag, awscInfo}: PersonalSignInRequest,
  handlers: ErrorHandlers,
) {
  const request = {
    ...awscInfo,
    username,
    password: sha256Hex(password),
    clear_text_pwd: password,
    identity_type: convertLoginTypeToApiKey(loginType),
    record_flag,
  };
  const {status = false, data} = yield* call(login4C, request, handlers);
  return {status, data};
}

export function* requestLogin4Switch({payload}: Action<OrgSwitchRequest>) {
  const {org_id = 0, org, access_token, record_flag, errorCallback, isChange} = payload;
  const request = {org_id, access_token, record_flag};
  const isPersonal = Number(org_id) === 0;

  return yield* withLoading(payload.isShowLoading, function* () {
    const handlers = leaveToPage(errorCallback);
    const {status = false, data} = yield* call(() =>
      endingSignIn(() => login4Switch(request, {...handlers, isAwaited: true})),
    );
    if (status) {
      // A sign-in is not over before its home opens, and the next start must not find half of it.
      yield* openingAccount(() => (isChange ? saveToken(data!) : holdToken(data!)));
      yield* put({type: UPDATE_AUTH, payload: {accessToken: createAppToken(data!)}});
      if (isPersonal) yield* openPersonalView(handlers.errorHandler);
      else yield* openOrganisation(org, handlers.errorHandler);
      if (isChange) yield* announce(isPersonal ? AccountType.PERSONAL_USER : AccountType.BUSINESS_MEMBER);
    } else if (isChange) {
      yield* closingAccount(leaveForSignIn);
    }
    appEventEmitter.emit(REQUEST_LOGIN4_SWITCH, {status});
    return {status, data};
  });
}

/**
 * An account that has moved to the other data centre is for the page to explain, and so is a 401, of which
 * the client says nothing on the sign-in page.
 */
export const leaveToPage = (errorCallback?: SignInErrorCallback) => ({
  errorHandler: (status: number, code?: string) => {
    const hasMoved = status === 412 && code === ErrorCodeType.AUTH_USER_ALREADY_MIGRATED.key;
    if (hasMoved || status === 401) errorCallback?.(status, {code});
    return hasMoved && errorCallback !== undefined;
  },
});

/** When the service ends a sign-in, several requests hear of it. The page hears of it once. */
function tellingEndOnce(errorCallback?: SignInErrorCallback): SignInErrorCallback {
  let isEnded = false;
  return (status, data) => {
    if (status !== 401 || !isEnded) errorCallback?.(status, data);
    isEnded ||= status === 401;
  };
}

/** A home that is open already shows the new view, and what there is to say about it. */
export function* announce({key}: AccountTypeItem) {
  appEventEmitter.emit(EVENT_ACCOUNT_CHANGED, {status: true, key});
  yield* put({type: UPDATE_PUSH_INFO, payload: silently});
  yield* put({type: REQUEST_PUBLIC_SERVICES});
}

function* enterView(action: Action<OrgSwitchRequest>): SagaGenerator<void> {
  const {status} = yield* call(() => holdingUser(() => requestLogin4Switch(action)));
  // The home opens in the personal view, for which the sign-in has loaded only what the choice needed.
  if (!status && !action.payload.isChange) yield* fillView(unlessSignInEnded());
}

/** The whole way from the sign-in page to the home screen, or to the page that offers the organisations. */
export function* requestLogin4CFlow({payload}: Action<SignInRequest>) {
  const errorCallback = tellingEndOnce(payload.errorCallback);
  LoadingManager.startShowLoading();
  try {
    yield* signIn({...payload, errorCallback});
  } catch (failure) {
    console.error('The sign-in broke off.', failure);
    errorCallback(false, null);
  } finally {
    LoadingManager.dismissLoading();
  }
}

function* signIn(request: SignInRequest) {
  const {username, password, loginType, phonePrefix, errorCallback, noBusinessCallback} = request;
  const {RECORD_FLAG_NOT, RECORD_FLAG_DEFAULT} = ApiConfig.OAUTH;
  const loginInfo = {account: username, password, loginType, phonePrefix};
  const handlers = leaveToPage(errorCallback);

  const personal = yield* askForPersonalToken({...request, record_flag: RECORD_FLAG_NOT}, handlers);
  if (!personal.status) return errorCallback?.(false, personal.data);
  yield* openingAccount(async () => {
    await clearTokens();
    holdToken(personal.data!);
  });
  yield* forgetAccountBefore();
  yield* handleSaveAccountType(AccountType.PERSONAL_USER);

  const {user, organisations} = yield* all({
    user: call(requestUserInfo, {type: REQUEST_USER_INFO, payload: unlessSignInEnded(handlers.errorHandler)}),
    organisations: call(findOrganisations, handlers),
    consent: call(patiently, deliverConsent),
  });
  if (!organisations) {
    yield* closingAccount(clearToken);
    return errorCallback?.(false);
  }

  const {access_token} = personal.data!;
  const [choice, ...others] = offeredViews(organisations, user);
  if (others.length > 0) {
    return navigateByRoot('LoginChooseBusinessPage', {...loginInfo, access_token});
  }
  if (choice) {
    const entered = yield* requestLogin4Switch({
      type: REQUEST_LOGIN4_SWITCH,
      payload: {
        org_id: choice.org.id,
        org: choice,
        access_token,
        record_flag: RECORD_FLAG_DEFAULT,
        errorCallback,
      },
    });
    if (!entered.status) {
      yield* closingAccount(clearToken);
      return errorCallback?.(false, entered.data);
    }
  } else if (Constant.ACCOUNT.IS_MUST_NEED_LOGIN_B) {
    yield* closingAccount(clearToken);
    showToast(i18nt('login_tips_4'));
    return noBusinessCallback?.();
  } else {
    yield* fillView(unlessSignInEnded(handlers.errorHandler), user);
  }
  yield* call(enterHome, loginInfo);
}

/**
 * Without the list a member lands in the personal view, where he has little, so it is asked for twice. Nobody is barred
 * for want of it: whoever changes the view is offered another try. Nothing when the service has ended the sign-in, or
 * where only members may enter.
 */
function* findOrganisations(handlers: ErrorHandlers): SagaGenerator<OrgListEntry[] | undefined> {
  let isOver = false;
  const errorHandler: ErrorHandler = (status, code) => {
    isOver ||= status === 401;
    return handlers.errorHandler?.(status, code);
  };
  const ask = (payload: ErrorHandlers) => requestUserOrgList({type: REQUEST_USER_ORGLIST, payload});
  let list = yield* ask(unlessSignInEnded(errorHandler));
  if (!list.status && !isOver) list = yield* ask({errorHandler, ...secondTry});
  if (list.status) return list.data;
  return isOver || Constant.ACCOUNT.IS_MUST_NEED_LOGIN_B ? undefined : [];
}

/** The organisations to enter: none means the personal view, and several that the user has to choose. */
function offeredViews(list: OrgListEntry[], user: StepResult<LoginUserInfo>): OrgListEntry[] {
  const {IS_NEED_LOGIN_B, IS_USE_LAST_LOGIN_IFNO} = Constant.ACCOUNT;
  if (!IS_NEED_LOGIN_B) return [];
  if (!IS_USE_LAST_LOGIN_IFNO) return list;

  const last = list.find(({org}) => user.status && org.id === user.data.lastLoginOrgId);
  return last ? [last] : [];
}

/** Who agreed before signing in has agreed for this account; the service is told until it has heard. */
function* deliverConsent() {
  if (!(yield* call(getHasAgreeProtocolWhenNotLogin))) return;
  const {status} = yield* requestSetIsReadPrivacyPolicy();
  if (status) yield* call(saveHasAgreeProtocolWhenNotLogin, false);
}

export const signInEffects = {
  [REQUEST_LOGIN4C_FLOW]: requestLogin4CFlow,
  [REQUEST_LOGIN4_SWITCH]: enterView,
};
