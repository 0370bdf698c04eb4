/** What happens between the launch picture and the first screen that can be used. */
import {startAfterConsent} from '@/account/startAfterConsent';
import {Constant} from '@/foundation';
import {checkAccountIsBusiness, type AccountTypeItem} from '@/foundation/enums/accountType';
import {silently} from '@/foundation/http/silently';
import {getCurrentLanguage} from '@/foundation/i18n/i18n';
import {checkIsNeedShowProtocol4Local, saveHasInitThirdSDK} from '@/foundation/storage/consent';
import {
  getDataCenterSupportList,
  getLoginDataCenterKey,
  getUserAreaInfo,
} from '@/foundation/storage/dataCenter';
import {getAccountType, getLoginBusinessInfo} from '@/foundation/storage/loginInfo';
import {clearTokens, getWholeToken, letGoOfToken} from '@/foundation/storage/tokens';
import {
  EFFECT_UPDATE_DATA_CENTER,
  REQUEST_DATA_CENTER_INFO,
  REQUEST_INIT_INFO_B,
  REQUEST_INIT_INFO_C,
  UPDATE_AUTH,
  UPDATE_COMMON,
} from '@/store/actionTypes';
import type {AppDispatch} from '@/store/rootReducer';

export type Start = {
  /** Ends when the stored sign-in is known again, before the service has said whether it still holds. */
  restored: Promise<{logo?: string}>;
  /** A business account first sees the launch picture for a moment that can be skipped. */
  way: Promise<'home' | 'homeAfterMoment' | 'signIn'>;
};

let begun: Start | undefined;

/** Called before anything is drawn, because the requests take longer than all the rest. */
export function beginStart(dispatch: AppDispatch) {
  begun = startUp(dispatch);
}

/** For the start-up page, which goes on from what has begun. */
export function takeStart(dispatch: AppDispatch): Start {
  const start = begun ?? startUp(dispatch);
  begun = undefined;
  return start;
}

/** Asks which data centres this build may use, then restores the sign-in whatever the answer. */
function startUp(dispatch: AppDispatch): Start {
  letGoOfToken();
  const signIn = askForDataCenters(dispatch)
    .catch(() => restoreDataCenter(dispatch))
    .then(() => restoreSignIn(dispatch))
    .catch((failure: unknown): StoredSignIn => {
      console.warn('The stored sign-in could not be restored.', failure);
      return {};
    });
  return {
    restored: signIn.then(({logo}) => ({logo})),
    way: signIn.then(({accountType}) => (accountType ? findWay(dispatch, accountType) : 'signIn')),
  };
}

const askForDataCenters = (dispatch: AppDispatch) =>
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

/** The type of the account is there only with a token. */
type StoredSignIn = {accountType?: AccountTypeItem; logo?: string};

async function restoreSignIn(dispatch: AppDispatch): Promise<StoredSignIn> {
  await saveHasInitThirdSDK(false);
  dispatch({type: UPDATE_COMMON, payload: {language: getCurrentLanguage()}});

  const accountType = await getAccountType();
  const isBusiness = checkAccountIsBusiness(accountType);
  const logo = isBusiness ? (await getLoginBusinessInfo())?.logo : undefined;
  if (!isBusiness && Constant.ACCOUNT.IS_MUST_NEED_LOGIN_B) await clearTokens();

  const accessToken = await getWholeToken();
  dispatch({type: UPDATE_AUTH, payload: {accessToken}});
  if (!(await checkIsNeedShowProtocol4Local())) await startAfterConsent(dispatch);
  return {accountType: accessToken ? accountType : undefined, logo};
}

async function findWay(dispatch: AppDispatch, accountType: AccountTypeItem): Start['way'] {
  if (!(await requestInitialInfo(dispatch, accountType))) return 'signIn';
  const hasMoment = Constant.IS_NEED_LAUNCH_COUNTDOWN && checkAccountIsBusiness(accountType);
  return hasMoment ? 'homeAfterMoment' : 'home';
}

/**
 * Loads the signed-in account anew, in the view that it was last used in. One failure is no reason to ask for the
 * password, unless the service has ended the sign-in.
 */
export async function requestInitialInfo(
  dispatch: AppDispatch,
  accountType: AccountTypeItem,
): Promise<boolean> {
  let isOver = false;
  const load = () =>
    new Promise<boolean>(resolve =>
      dispatch({
        type: checkAccountIsBusiness(accountType) ? REQUEST_INIT_INFO_B : REQUEST_INIT_INFO_C,
        payload: {
          ...silently,
          errorHandler(status) {
            isOver ||= status === 401;
            return true;
          },
          goNextCallback: resolve,
        },
      }),
    );

  const isLoaded = (await load()) || (!isOver && (await load()));
  // The sign-in page would still ask the service with it, and be refused.
  if (!isLoaded && isOver) await clearTokens();
  return isLoaded;
}
