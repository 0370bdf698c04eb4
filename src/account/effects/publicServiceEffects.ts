/** The notices of the start: which one the user sees first, and the requests behind them. */
import {isAreaDue} from '@/account/area';
import {getAnnouncementTips, getDocList} from '@/account/services/appInfoService';
import {checkIsShowUpgradeDialogWithResponse} from '@/account/upgrade';
import type {FromScreen, GoNext} from '@/common/effects/answer';
import {checkAppVersionUpgrade, postAppVersionInfo} from '@/common/services/versionService';
import {requestIsReadPrivacyPolicy, requestSetIsReadPrivacyPolicy} from '@/domain/parties/accountEffects';
import {getPersonalInfo} from '@/domain/parties/services/accountService';
import {Constant} from '@/foundation/config/constant';
import type {ErrorHandlers} from '@/foundation/http/client';
import {silently} from '@/foundation/http/silently';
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
import {saving} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import {call, put, select, type SagaGenerator} from '@/store/effects/saga';
import type {RootState} from '@/store/rootReducer';
import type {CommonState} from '@/store/slices/common';
import {requestDataCenterInfo} from './dataCenterEffects';

type Notice = Partial<
  Pick<
    CommonState,
    'canShowPrivacyPolicy' | 'canNoticeDialogShow' | 'canAppUpgradeDialogShow' | 'canShowSafetyRiskTips'
  >
>;

/** Each notice raises its own flag, if it is a dialog, and lowers those that must not stand beside it. */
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

/** Raises at most one notice. Closing it runs this again, so that the next in line follows. */
export function* requestPublicTip(
  {payload}: Action<{isNeedCheckArea?: boolean} | undefined> = {
    type: REQUEST_PUBLIC_SERVICES,
  },
): SagaGenerator<void> {
  try {
    const notice = yield* call(() => findNotice(payload?.isNeedCheckArea ?? true));
    if (notice) yield* put({type: UPDATE_COMMON, payload: notice});
  } catch (failure) {
    console.warn('The notices of the start are left out.', failure);
  }
}

function* findNotice(isNeedCheckArea: boolean): SagaGenerator<Notice | undefined> {
  const isSignedIn = Boolean(yield* call(getWholeToken));

  if (isSignedIn && !agreedAccounts.has(yield* select(signedInAccount))) {
    const consent = yield* requestIsReadPrivacyPolicy();
    if (consent.status && !consent.data) return notices.consent;
  }
  if (isNeedCheckArea) {
    yield* requestDataCenterInfo();
    // Who is signed in is not asked: his account has been found.
    if (!isSignedIn && (yield* select(isAreaDue))) return notices.area;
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

const signedInAccount = ({mine}: RootState) => mine.userInfo.id;

/** Who has agreed since the start is asked no more, also when the service has not heard of it. */
const agreedAccounts = new Set<unknown>();

/** The user has agreed. Should the service not hear of it, the question comes again at the next start. */
export function* requestReadPrivacyAndPublicService({
  payload,
}: Action<{goNextCallback?: GoNext} | undefined>): SagaGenerator<void> {
  agreedAccounts.add(yield* select(signedInAccount));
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
}: Action<{isToken?: boolean; goNextCallback?: GoNext} | undefined>) {
  const {isToken, goNextCallback} = payload;
  const {status = false, data} = yield* call(getAnnouncementTips, {isToken, ...silently});
  if (status) yield* put({type: UPDATE_COMMON, payload: {announcement: data || {}}});
  goNextCallback?.(status, data);
  return {status, data};
}

/** Once for each build on each phone. */
export function* uploadAppVersionInfo(
  {payload = {}}: Action<FromScreen | undefined> = {type: UPLOAD_APP_VERSION},
) {
  const build = getVersionNumber();
  const isRegistered = (yield* call(loadDataAsync, Storage.INNER_VERSION)) === build;

  const result = isRegistered
    ? {status: true, data: ''}
    : yield* withLoading(payload.isShowLoading, function* () {
        const {status = false, data} = yield* call(postAppVersionInfo, silently);
        if (status || data === 'APP_VERSION_HAS_EXIST') {
          yield* call(saveDataAsync, Storage.INNER_VERSION, build);
        }
        return {status, data};
      });
  payload.goNextCallback?.(result.status, result.data);
  return result;
}

export function* check4AppVersionUpgrade(
  {payload = {}}: Action<FromScreen | undefined> = {type: REQUEST_APP_UPGRADE},
) {
  const {status = false, data} = yield* withLoading(payload.isShowLoading, () =>
    call(checkAppVersionUpgrade, silently),
  );
  if (status) yield* put({type: UPDATE_COMMON, payload: {appNewVersion: data || {}}});
  payload.goNextCallback?.(status, data);
  return {status, data};
}

/** Whether the service wants the user to choose a new password. */
export function* requestAccountSafetyRiskTips() {
  const {status, data} = yield* call(getPersonalInfo, silently);
  return status === true && data?.shouldUpdatePwd === true;
}

type DocumentRequest = ErrorHandlers & {
  scene?: string;
  platformCode?: string;
  channel?: string;
  version?: string;
  goNextCallback?: GoNext;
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
  [REQUEST_READ_PRIVACY_AND_PUBLIC_SERVICES]: saving(requestReadPrivacyAndPublicService),
  [REQUEST_ANNOUNCEMENT_TIPS]: requestAnnouncementTips,
  [UPLOAD_APP_VERSION]: uploadAppVersionInfo,
  [REQUEST_APP_UPGRADE]: check4AppVersionUpgrade,
  [REQUEST_WIFI_INSTRUCTIONS]: requestDoc,
};
