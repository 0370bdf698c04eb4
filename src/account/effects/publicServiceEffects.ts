/** Selects the notice that the user sees after the start, such as an announcement, and loads what it needs. */
import {shouldPromptForArea} from '@/account/areaSelectors';
import {getAnnouncementTips, getDocList} from '@/account/services/appInfoService';
import {checkIsShowUpgradeDialogWithResponse} from '@/account/upgradeDialog';
import type {ResultCallback, WithCallback} from '@/common/effects/results';
import {checkAppVersionUpgrade, postAppVersionInfo} from '@/common/services/versionService';
import {requestIsReadPrivacyPolicy, requestSetIsReadPrivacyPolicy} from '@/domain/parties/accountEffects';
import {getPersonalInfo} from '@/domain/parties/services/accountService';
import {Constant} from '@/foundation/config/constant';
import type {ErrorHandlers} from '@/foundation/http/client';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {checkIsNeedAppUpgrade4Auto} from '@/foundation/platform/application';
import {getVersionNumber} from '@/foundation/platform/deviceInfo';
import {isNoticesIdInNativeSavedIds} from '@/foundation/storage/notices';
import {loadDataAsync, saveDataAsync, Storage} from '@/foundation/storage/storage';
import {getWholeToken} from '@/foundation/storage/tokens';
import type {Action} from '@/store/action';
import {
  REQUEST_ANNOUNCEMENT_TIPS,
  REQUEST_APP_UPGRADE,
  REQUEST_PUBLIC_SERVICES,
  REQUEST_READ_PRIVACY_AND_PUBLIC_SERVICES,
  REQUEST_WIFI_INSTRUCTIONS,
  UPDATE_COMMON,
  UPLOAD_APP_VERSION,
} from '@/store/actionTypes';
import {oneAtATime} from '@/store/effects/bindings';
import {call, put, type SagaGenerator, select} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import type {RootState} from '@/store/rootReducer';
import type {CommonState} from '@/store/slices/common';
import {requestDataCenterInfo} from './dataCenterEffects';

type Notice = Partial<
  Pick<
    CommonState,
    'canShowPrivacyPolicy' | 'canNoticeDialogShow' | 'canAppUpgradeDialogShow' | 'canShowSafetyRiskTips'
  >
>;

/**
 * For each notice, the changes to the store that show its dialog and hide others. `area` shows no dialog, because the
 * sign-in page opens the area page. The dialog of `safety` is only shown if the service requests it.
 */
const notices = {
  consent: {
    canShowPrivacyPolicy: true,
    canNoticeDialogShow: false,
    canAppUpgradeDialogShow: false,
    canShowSafetyRiskTips: false,
  },
  area: {canShowPrivacyPolicy: false, canNoticeDialogShow: false, canAppUpgradeDialogShow: false},
  announcement: {
    canShowPrivacyPolicy: false,
    canNoticeDialogShow: true,
    canAppUpgradeDialogShow: false,
    canShowSafetyRiskTips: false,
  },
  upgrade: {canShowPrivacyPolicy: false, canNoticeDialogShow: false, canAppUpgradeDialogShow: true},
  safety: {canShowPrivacyPolicy: false, canNoticeDialogShow: false, canAppUpgradeDialogShow: false},
} satisfies Record<string, Notice>;

/** Shows the first pending notice. When the user has closed it, this handler runs again and shows the next one. */
export function* requestPublicTip(
  {payload}: Action<{isNeedCheckArea?: boolean} | undefined> = {
    type: REQUEST_PUBLIC_SERVICES,
  },
): SagaGenerator<void> {
  try {
    const notice = yield* call(() => findNotice(payload?.isNeedCheckArea ?? true));
    if (notice) yield* put({type: UPDATE_COMMON, payload: notice});
  } catch (failure) {
    console.warn('The notices after the start could not be loaded.', failure);
  }
}

function* findNotice(isNeedCheckArea: boolean): SagaGenerator<Notice | undefined> {
  const isSignedIn = Boolean(yield* call(getWholeToken));

  if (isSignedIn && !usersWithConsent.has(yield* select(selectUserId))) {
    const consent = yield* requestIsReadPrivacyPolicy();
    if (consent.status && !consent.data) return notices.consent;
  }
  if (isNeedCheckArea) {
    yield* requestDataCenterInfo();
    // The data centre of a signed-in user is already known.
    if (!isSignedIn && (yield* select(shouldPromptForArea))) return notices.area;
  }

  const announcement = yield* requestAnnouncementTips({
    type: REQUEST_ANNOUNCEMENT_TIPS,
    payload: {isToken: isSignedIn},
  });
  const announcementId = announcement.status && announcement.data?.announcementId;
  if (announcementId && (yield* call(isNoticesIdInNativeSavedIds, announcementId))) {
    return notices.announcement;
  }

  yield* uploadAppVersionInfo();
  if (!isSignedIn) return undefined;

  if (yield* call(checkIsNeedAppUpgrade4Auto)) {
    const version = yield* check4AppVersionUpgrade();
    if (version.status && (yield* call(checkIsShowUpgradeDialogWithResponse, version.data))) {
      return notices.upgrade;
    }
  }
  return {...notices.safety, canShowSafetyRiskTips: yield* requestAccountSafetyRiskTips()};
}

const selectUserId = ({mine}: RootState) => mine.userInfo.id;

/**
 * IDs of the users who have accepted the agreements since the start. They are not prompted again, even if the service
 * could not store their consent.
 */
const usersWithConsent = new Set<unknown>();

/** Sends the consent of the user to the service. If that fails, the user is prompted again after the next start. */
export function* requestReadPrivacyAndPublicService({
  payload,
}: Action<{goNextCallback?: ResultCallback} | undefined>): SagaGenerator<void> {
  usersWithConsent.add(yield* select(selectUserId));
  try {
    yield* requestSetIsReadPrivacyPolicy();
  } finally {
    yield* put({type: UPDATE_COMMON, payload: {canShowPrivacyPolicy: false}});
  }
  payload?.goNextCallback?.(true);
  yield* put({type: REQUEST_PUBLIC_SERVICES});
}

export function* requestAnnouncementTips({
  payload = {},
}: Action<{isToken?: boolean; goNextCallback?: ResultCallback} | undefined>) {
  const {isToken, goNextCallback} = payload;
  const {status = false, data} = yield* call(getAnnouncementTips, {isToken, ...withoutErrorMessages});
  if (status) yield* put({type: UPDATE_COMMON, payload: {announcement: data || {}}});
  goNextCallback?.(status, data);
  return {status, data};
}

/** Registers the installed version with the service, once for each build. */
export function* uploadAppVersionInfo(
  {payload = {}}: Action<WithCallback | undefined> = {type: UPLOAD_APP_VERSION},
) {
  const build = getVersionNumber();
  const isRegistered = (yield* call(loadDataAsync, Storage.INNER_VERSION)) === build;

  const result = isRegistered
    ? {status: true, data: ''}
    : yield* withLoadingOverlay(payload.isShowLoading, function* () {
        const {status = false, data} = yield* call(postAppVersionInfo, withoutErrorMessages);
        if (status || data === 'APP_VERSION_HAS_EXIST') {
          yield* call(saveDataAsync, Storage.INNER_VERSION, build);
        }
        return {status, data};
      });
  payload.goNextCallback?.(result.status, result.data);
  return result;
}

export function* check4AppVersionUpgrade(
  {payload = {}}: Action<WithCallback | undefined> = {type: REQUEST_APP_UPGRADE},
) {
  const {status = false, data} = yield* withLoadingOverlay(payload.isShowLoading, () =>
    call(checkAppVersionUpgrade, withoutErrorMessages),
  );
  if (status) yield* put({type: UPDATE_COMMON, payload: {appNewVersion: data || {}}});
  payload.goNextCallback?.(status, data);
  return {status, data};
}

/** Returns whether the service recommends that the user changes the password. */
export function* requestAccountSafetyRiskTips() {
  const {status, data} = yield* call(getPersonalInfo, withoutErrorMessages);
  return status === true && data?.shouldUpdatePwd === true;
}

type DocumentRequest = ErrorHandlers & {
  scene?: string;
  platformCode?: string;
  channel?: string;
  version?: string;
  goNextCallback?: ResultCallback;
};

export function* requestDoc({payload = {}}: Action<DocumentRequest | undefined>) {
  const {goNextCallback, version = '', ...request} = payload;
  const {status = false, data} = yield* call(getDocList, {version, ...request});
  if (status && request.scene === Constant.ONLINE_DOC_SCENE.WIFI_CONFIG) {
    yield* put({type: UPDATE_COMMON, payload: {wifiConfigInstructions: data}});
  }
  goNextCallback?.(status, data);
  return {status, data};
}

export const publicServiceEffects = {
  [REQUEST_PUBLIC_SERVICES]: requestPublicTip,
  [REQUEST_READ_PRIVACY_AND_PUBLIC_SERVICES]: oneAtATime(requestReadPrivacyAndPublicService),
  [REQUEST_ANNOUNCEMENT_TIPS]: requestAnnouncementTips,
  [UPLOAD_APP_VERSION]: uploadAppVersionInfo,
  [REQUEST_APP_UPGRADE]: check4AppVersionUpgrade,
  [REQUEST_WIFI_INSTRUCTIONS]: requestDoc,
};
