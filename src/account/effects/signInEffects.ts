/**
 * Signs in, and changes the view. The password is exchanged for a token for the personal view. To open an organisation,
 * or to change the view later, the current token is exchanged for a new one.
 */
import {completeSignIn} from '@/account/completeSignIn';
import {login4C, login4Switch} from '@/account/services/tokenService';
import {runOptionalSteps} from '@/common/effects/optionalData';
import {
  type LoadResult,
  requestSetIsReadPrivacyPolicy,
  requestUserInfo,
  requestUserOrgList,
} from '@/domain/parties/accountEffects';
import type {LoginUserInfo} from '@/domain/parties/services/accountService';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {Constant} from '@/foundation/config/constant';
import {AccountType, type AccountTypeItem} from '@/foundation/enums/accountType';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {showToast} from '@/foundation/feedback/toast';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import type {ErrorHandlers} from '@/foundation/http/client';
import {endSessionWith} from '@/foundation/http/endSessionWith';
import {ErrorCodeType} from '@/foundation/http/errorCodes';
import {withoutErrorMessages, withoutErrorMessagesExcept401} from '@/foundation/http/withoutErrorMessages';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByRoot} from '@/foundation/platform/navigation';
import {
  getHasAgreeProtocolWhenNotLogin,
  saveHasAgreeProtocolWhenNotLogin,
} from '@/foundation/storage/consent';
import {convertLoginTypeToApiKey, type LoginInfo} from '@/foundation/storage/loginInfo';
import {
  clearToken,
  clearTokens,
  createAppToken,
  saveToken,
  setTokenInMemory,
} from '@/foundation/storage/tokens';
import {sha256Hex} from '@/foundation/text/sha256Hex';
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
import {all, call, put, type SagaGenerator, surviveAccountChange, surviveSignOut} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import type {OrgListEntry} from '@/store/slices/mine';
import type {AwscInfo} from '@/ui/dialogs/awscTip';
import {handleSaveAccountType, loadAccountForView, secondAttemptOptions} from './accountSetupEffects';
import {
  clearPreviousAccount,
  openOrganisationView,
  openPersonalView,
  returnToSignInPage,
  withViewChangeOverlay,
} from './openView';

/**
 * Receives the errors of a sign-in in up to two calls. The first one contains the HTTP status and the error code, if the
 * screen has to show the message itself. The last one contains `false` and the body of the error response.
 */
export type SignInErrorCallback = (status: number | boolean, data?: any) => void;

type Credentials = Pick<LoginInfo, 'loginType' | 'password'> & {
  /** An e-mail address, a username, or a mobile number with its calling code, such as `4917012345`. */
  username: string;
  awscInfo?: AwscInfo;
};

type TokenRequestOptions = {
  record_flag?: number;
  isShowLoading?: boolean;
  /** True if the user is already signed in. The session then ends if the request fails. */
  isChange?: boolean;
  errorCallback?: SignInErrorCallback;
};

export type PersonalSignInRequest = Credentials & TokenRequestOptions;

export type OrgSwitchRequest = TokenRequestOptions & {
  /** 0 is the personal view. */
  org_id?: number | string;
  org?: OrgListEntry | null;
  /** The token of the current view, without the prefix "bearer". */
  access_token: string;
};

export type SignInRequest = Credentials & {
  phonePrefix: string;
  errorCallback?: SignInErrorCallback;
  /** Called if this build is only for members of an organisation, and the user is not a member. */
  noBusinessCallback?: () => void;
};

/** Requests a token for the personal view with the password. */
export function* requestPersonalToken(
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

  return yield* withLoadingOverlay(payload.isShowLoading, function* () {
    const handlers = createSignInErrorHandlers(errorCallback);
    const {status = false, data} = yield* call(() =>
      endSessionWith(() => login4Switch(request, {...handlers, isUserWaiting: true})),
    );
    if (status) {
      // While signing in, the token stays in memory. `completeSignIn` stores it when the home screen opens.
      yield* surviveAccountChange(() => (isChange ? saveToken(data!) : setTokenInMemory(data!)));
      yield* put({type: UPDATE_AUTH, payload: {accessToken: createAppToken(data!)}});
      if (isPersonal) yield* openPersonalView(handlers.errorHandler);
      else yield* openOrganisationView(org, handlers.errorHandler);
      if (isChange)
        yield* notifyViewChange(isPersonal ? AccountType.PERSONAL_USER : AccountType.BUSINESS_MEMBER);
    } else if (isChange) {
      yield* surviveSignOut(returnToSignInPage);
    }
    appEventEmitter.emit(REQUEST_LOGIN4_SWITCH, {status});
    return {status, data};
  });
}

/**
 * Creates error handlers that call `errorCallback` if the sign-in page has to show the error message itself. This is
 * the case for status 401, and for an account in the other data centre.
 */
export const createSignInErrorHandlers = (errorCallback?: SignInErrorCallback) => ({
  errorHandler: (status: number, code?: string) => {
    const hasMoved = status === 412 && code === ErrorCodeType.AUTH_USER_ALREADY_MIGRATED.key;
    if (hasMoved || status === 401) errorCallback?.(status, {code});
    return hasMoved && errorCallback !== undefined;
  },
});

/** Reports status 401 only once, although several parallel requests may receive it. */
function reportSessionEndOnce(errorCallback?: SignInErrorCallback): SignInErrorCallback {
  let wasReported = false;
  return (status, data) => {
    if (status !== 401 || !wasReported) errorCallback?.(status, data);
    wasReported ||= status === 401;
  };
}

/** Lets the open home screen reload, registers the phone again, and shows pending notices. */
export function* notifyViewChange({key}: AccountTypeItem) {
  appEventEmitter.emit(EVENT_ACCOUNT_CHANGED, {status: true, key});
  yield* put({type: UPDATE_PUSH_INFO, payload: withoutErrorMessages});
  yield* put({type: REQUEST_PUBLIC_SERVICES});
}

function* changeView(action: Action<OrgSwitchRequest>): SagaGenerator<void> {
  const {status} = yield* call(() => withViewChangeOverlay(() => requestLogin4Switch(action)));
  // If the organisation selected at sign-in cannot be opened, the home screen opens in the personal view. Load the rest
  // of the account for it.
  if (!status && !action.payload.isChange) yield* loadAccountForView(withoutErrorMessagesExcept401());
}

/** Signs in, and opens the home screen or the page on which the user selects one of several organisations. */
export function* requestLogin4CFlow({payload}: Action<SignInRequest>) {
  const errorCallback = reportSessionEndOnce(payload.errorCallback);
  LoadingManager.startShowLoading();
  try {
    yield* signIn({...payload, errorCallback});
  } catch (failure) {
    console.error('Signing in failed unexpectedly.', failure);
    errorCallback(false, null);
  } finally {
    LoadingManager.dismissLoading();
  }
}

function* signIn(request: SignInRequest) {
  const {username, password, loginType, phonePrefix, errorCallback, noBusinessCallback} = request;
  const {RECORD_FLAG_NOT, RECORD_FLAG_DEFAULT} = ApiConfig.OAUTH;
  const loginInfo = {account: username, password, loginType, phonePrefix};
  const handlers = createSignInErrorHandlers(errorCallback);

  const personal = yield* requestPersonalToken({...request, record_flag: RECORD_FLAG_NOT}, handlers);
  if (!personal.status) return errorCallback?.(false, personal.data);
  yield* surviveAccountChange(async () => {
    await clearTokens();
    setTokenInMemory(personal.data!);
  });
  yield* clearPreviousAccount();
  yield* handleSaveAccountType(AccountType.PERSONAL_USER);

  const {user, organisations} = yield* all({
    user: call(requestUserInfo, {
      type: REQUEST_USER_INFO,
      payload: withoutErrorMessagesExcept401(handlers.errorHandler),
    }),
    organisations: call(loadOrganisations, handlers),
    consent: call(runOptionalSteps, sendEarlierConsent),
  });
  if (!organisations) {
    yield* surviveSignOut(clearToken);
    return errorCallback?.(false);
  }

  const {access_token} = personal.data!;
  const [organisation, ...otherOrganisations] = getOrganisationsToOpen(organisations, user);
  if (otherOrganisations.length > 0) {
    return navigateByRoot('LoginChooseBusinessPage', {...loginInfo, access_token});
  }
  if (organisation) {
    const switchResult = yield* requestLogin4Switch({
      type: REQUEST_LOGIN4_SWITCH,
      payload: {
        org_id: organisation.org.id,
        org: organisation,
        access_token,
        record_flag: RECORD_FLAG_DEFAULT,
        errorCallback,
      },
    });
    if (!switchResult.status) {
      yield* surviveSignOut(clearToken);
      return errorCallback?.(false, switchResult.data);
    }
  } else if (Constant.ACCOUNT.IS_MUST_NEED_LOGIN_B) {
    yield* surviveSignOut(clearToken);
    showToast(i18nt('login_tips_4'));
    return noBusinessCallback?.();
  } else {
    yield* loadAccountForView(withoutErrorMessagesExcept401(handlers.errorHandler), user);
  }
  yield* call(completeSignIn, loginInfo);
}

/**
 * Loads the organisations of the user, with a second attempt after an error. If that fails as well, the list is empty,
 * so that the user can open at least the personal view. Returns undefined if the session has ended, or if this build
 * is only for members of an organisation.
 */
function* loadOrganisations(handlers: ErrorHandlers): SagaGenerator<OrgListEntry[] | undefined> {
  const requestList = (payload: ErrorHandlers) => requestUserOrgList({type: REQUEST_USER_ORGLIST, payload});
  let list = yield* requestList(withoutErrorMessagesExcept401(handlers.errorHandler));
  if (!list.status && list.httpStatus !== 401) {
    list = yield* requestList({...handlers, ...secondAttemptOptions});
  }
  if (list.status) return list.data;
  return list.httpStatus === 401 || Constant.ACCOUNT.IS_MUST_NEED_LOGIN_B ? undefined : [];
}

/**
 * Returns the organisations that can open after signing in. With one, its view opens. With several, the user selects
 * one. With none, the personal view opens.
 */
function getOrganisationsToOpen(list: OrgListEntry[], user: LoadResult<LoginUserInfo>): OrgListEntry[] {
  const {IS_NEED_LOGIN_B, IS_USE_LAST_LOGIN_IFNO} = Constant.ACCOUNT;
  if (!IS_NEED_LOGIN_B) return [];
  if (!IS_USE_LAST_LOGIN_IFNO) return list;

  const last = list.find(({org}) => user.status && org.id === user.data.lastLoginOrgId);
  return last ? [last] : [];
}

/**
 * Sends the consent to the service if the user has accepted the agreements before signing in. If that fails, the next
 * sign-in tries again.
 */
function* sendEarlierConsent() {
  if (!(yield* call(getHasAgreeProtocolWhenNotLogin))) return;
  const {status} = yield* requestSetIsReadPrivacyPolicy();
  if (status) yield* call(saveHasAgreeProtocolWhenNotLogin, false);
}

export const signInEffects = {
  [REQUEST_LOGIN4C_FLOW]: requestLogin4CFlow,
  [REQUEST_LOGIN4_SWITCH]: changeView,
};
