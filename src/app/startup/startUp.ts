import {initializeAfterConsent} from '@/account/initializeAfterConsent';
import {Constant} from '@/foundation';
import {type AccountTypeItem, checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {getCurrentLanguage} from '@/foundation/i18n/i18n';
import {checkIsNeedShowProtocol4Local, saveHasInitThirdSDK} from '@/foundation/storage/consent';
import {
  getDataCenterSupportList,
  getLoginDataCenterKey,
  getUserAreaInfo,
} from '@/foundation/storage/dataCenter';
import {getAccountType, getLoginBusinessInfo} from '@/foundation/storage/loginInfo';
import {clearTokens, discardUnstoredToken, getWholeToken} from '@/foundation/storage/tokens';
import {
  EFFECT_UPDATE_DATA_CENTER,
  REQUEST_DATA_CENTER_INFO,
  REQUEST_INIT_INFO_B,
  REQUEST_INIT_INFO_C,
  UPDATE_AUTH,
  UPDATE_COMMON,
} from '@/store/actionTypes';
import type {AppDispatch} from '@/store/rootReducer';

export type StartUpResult = {
  /** Resolves when the stored session has been loaded, before the service has checked it. */
  restored: Promise<{logo?: string}>;
  /** The page to open. A business account first sees a countdown on the launch image, which it can skip. */
  nextPage: Promise<'home' | 'homeAfterCountdown' | 'signIn'>;
};

let pendingStart: StartUpResult | undefined;

/**
 * Begins to restore the session. Called before the first render, because the requests take longer than everything else.
 */
export function beginStartUp(dispatch: AppDispatch) {
  pendingStart = startUp(dispatch);
}

/**
 * Returns the result of the start that `beginStartUp` has begun. If the start-up page is mounted again later, begins
 * another start.
 */
export function continueStartUp(dispatch: AppDispatch): StartUpResult {
  const start = pendingStart ?? startUp(dispatch);
  pendingStart = undefined;
  return start;
}

/** Requests the available data centres, and then restores the session, even if the request has failed. */
function startUp(dispatch: AppDispatch): StartUpResult {
  discardUnstoredToken();
  const session = requestDataCenters(dispatch)
    .catch(() => restoreDataCenter(dispatch))
    .then(() => restoreSession(dispatch))
    .catch((failure: unknown): StoredSession => {
      console.warn('The stored session could not be restored.', failure);
      return {};
    });
  return {
    restored: session.then(({logo}) => ({logo})),
    nextPage: session.then(({accountType}) => (accountType ? findNextPage(dispatch, accountType) : 'signIn')),
  };
}

const requestDataCenters = (dispatch: AppDispatch) =>
  new Promise<void>(resolve => {
    dispatch({type: REQUEST_DATA_CENTER_INFO, payload: {goNextCallback: () => resolve()}});
  });

async function restoreDataCenter(dispatch: AppDispatch) {
  const [key, userArea, supportKeyList] = await Promise.all([
    getLoginDataCenterKey(),
    getUserAreaInfo(),
    getDataCenterSupportList(),
  ]);
  dispatch({type: EFFECT_UPDATE_DATA_CENTER, payload: {key, userArea, supportKeyList}});
}

/** The account type is missing if there is no token. */
type StoredSession = {accountType?: AccountTypeItem; logo?: string};

async function restoreSession(dispatch: AppDispatch): Promise<StoredSession> {
  await saveHasInitThirdSDK(false);
  dispatch({type: UPDATE_COMMON, payload: {language: getCurrentLanguage()}});

  const accountType = await getAccountType();
  const isBusiness = checkAccountIsBusiness(accountType);
  const logo = isBusiness ? (await getLoginBusinessInfo())?.logo : undefined;
  if (!isBusiness && Constant.ACCOUNT.IS_MUST_NEED_LOGIN_B) await clearTokens();

  const accessToken = await getWholeToken();
  dispatch({type: UPDATE_AUTH, payload: {accessToken}});
  if (!(await checkIsNeedShowProtocol4Local())) await initializeAfterConsent(dispatch);
  return {accountType: accessToken ? accountType : undefined, logo};
}

async function findNextPage(dispatch: AppDispatch, accountType: AccountTypeItem): StartUpResult['nextPage'] {
  if (!(await loadSignedInAccount(dispatch, accountType))) return 'signIn';
  const hasCountdown = Constant.IS_NEED_LAUNCH_COUNTDOWN && checkAccountIsBusiness(accountType);
  return hasCountdown ? 'homeAfterCountdown' : 'home';
}

/**
 * Loads the signed-in account, in the personal or organisation view that was used last. Returns false if the user has
 * to sign in. After a failure, tries once more, unless the service has ended the session.
 */
export async function loadSignedInAccount(
  dispatch: AppDispatch,
  accountType: AccountTypeItem,
): Promise<boolean> {
  let hasSessionEnded = false;
  const load = () =>
    new Promise<boolean>(resolve =>
      dispatch({
        type: checkAccountIsBusiness(accountType) ? REQUEST_INIT_INFO_B : REQUEST_INIT_INFO_C,
        payload: {
          ...withoutErrorMessages,
          errorHandler(status) {
            hasSessionEnded ||= status === 401;
            return true;
          },
          goNextCallback: resolve,
        },
      }),
    );

  const isLoaded = (await load()) || (!hasSessionEnded && (await load()));
  // Otherwise, the requests of the login page would contain the invalid token, and the service would refuse them.
  if (!isLoaded && hasSessionEnded) await clearTokens();
  return isLoaded;
}
