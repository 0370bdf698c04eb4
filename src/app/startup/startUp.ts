/** What happens between the launch picture and the first screen that can be used. */
import {startAfterConsent} from '@/account/startAfterConsent';
import {Constant} from '@/foundation';
import {checkAccountIsBusiness, type AccountTypeItem} from '@/foundation/enums/accountType';
import {silently} from '@/foundation/http/silently';
import {getAppLanguage, getCurrentLanguage} from '@/foundation/i18n/i18n';
import {checkIsNeedShowProtocol4Local, saveHasInitThirdSDK} from '@/foundation/storage/consent';
import {
  getDataCenterSupportList,
  getLoginDataCenterKey,
  getUserAreaInfo,
} from '@/foundation/storage/dataCenter';
import {getAccountType, getLoginBusinessInfo} from '@/foundation/storage/loginInfo';
import {clearTokens, getWholeToken} from '@/foundation/storage/tokens';
import {
  EFFECT_UPDATE_DATA_CENTER,
  REQUEST_DATA_CENTER_INFO,
  REQUEST_INIT_INFO_B,
  REQUEST_INIT_INFO_C,
  UPDATE_AUTH,
  UPDATE_COMMON,
} from '@/store/actionTypes';
import type {AppDispatch} from '@/store/rootReducer';

/** Where the user goes from here; the start-up page says how. */
export type StartUpRoads = {
  goHome: () => void;
  goToSignIn: () => void;
  /** A business account first sees the launch picture for a moment that can be skipped. */
  countDown: () => void;
  showLogo: (address: string) => void;
};

/**
 * Asks which data centres this build may use, then restores the sign-in whatever the answer. Ends when the
 * stored sign-in is known again, before the service has said whether it still holds.
 */
export async function startUp(dispatch: AppDispatch, roads: StartUpRoads): Promise<void> {
  try {
    await askForDataCenters(dispatch).catch(() => restoreDataCenter(dispatch));
    await restoreSignIn(dispatch, roads);
  } catch (failure) {
    console.warn('The stored sign-in could not be restored.', failure);
    roads.goToSignIn();
  }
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

async function restoreSignIn(dispatch: AppDispatch, roads: StartUpRoads) {
  await saveHasInitThirdSDK(false);
  const language = (await getAppLanguage()) || getCurrentLanguage() || Constant.DEFAULT_LANGUAGE;
  dispatch({type: UPDATE_COMMON, payload: {language}});

  const accountType = await getAccountType();
  const isBusiness = checkAccountIsBusiness(accountType);
  if (isBusiness) {
    const business = await getLoginBusinessInfo();
    if (business?.logo) roads.showLogo(business.logo);
  } else if (Constant.ACCOUNT.IS_MUST_NEED_LOGIN_B) {
    await clearTokens();
  }

  const accessToken = await getWholeToken();
  dispatch({type: UPDATE_AUTH, payload: {accessToken}});
  if (!(await checkIsNeedShowProtocol4Local())) await startAfterConsent(dispatch);

  if (!accessToken) return roads.goToSignIn();
  requestInitialInfo(dispatch, accountType, ok => {
    if (!ok) roads.goToSignIn();
    else if (Constant.IS_NEED_LAUNCH_COUNTDOWN && isBusiness) roads.countDown();
    else roads.goHome();
  });
}

/** Loads the signed-in account anew, in the view that it was last used in. */
export function requestInitialInfo(
  dispatch: AppDispatch,
  accountType: AccountTypeItem,
  goNextCallback: (ok: boolean) => void,
) {
  dispatch({
    type: checkAccountIsBusiness(accountType) ? REQUEST_INIT_INFO_B : REQUEST_INIT_INFO_C,
    payload: {goNextCallback, ...silently},
  });
}
