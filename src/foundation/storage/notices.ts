/** What the user has agreed to, has been shown and has looked at last. */
import dayjs from 'dayjs';
import {Constant} from '../config/constant';
import {globalStore} from '../holders/globalStore';
import {getCurrentLanguageCode} from '../i18n/i18n';
import {getLoginDataCenterKey} from './dataCenter';
import {loadDataAsync, saveDataAsync, Storage} from './storage';

/** By language code: who changes the language has to read the agreement again. */
type Agreements = Partial<Record<string, boolean>>;

const loadAgreements = () => loadDataAsync<Agreements>(Storage.HAS_AGREE_PROTOCAL_WHEN_NOTLOGIN, {});

export async function saveHasAgreeProtocolWhenNotLogin(hasAgreed: boolean): Promise<void> {
  const agreements = {...(await loadAgreements()), [getCurrentLanguageCode()]: hasAgreed};
  await saveDataAsync(Storage.HAS_AGREE_PROTOCAL_WHEN_NOTLOGIN, agreements);
}

/** Nothing when the user was never asked in this language. */
export const getHasAgreeProtocolWhenNotLogin = async (): Promise<boolean | undefined> =>
  (await loadAgreements())[getCurrentLanguageCode()];

export const checkIsNeedShowProtocol4Local = () => loadDataAsync(Storage.IS_NEED_SHOW_PROTOCOL, true);

export const saveIsNeedShowProtocol4Local = (isNeeded = false) =>
  saveDataAsync(Storage.IS_NEED_SHOW_PROTOCOL, isNeeded);

export const getShownNoticeIds = () => loadDataAsync<string[]>(Storage.NOTICE_ID_TABLE, []);

/** An announcement counts once a day, in each language and data centre. */
async function entryOfToday(id: number | string) {
  const today = dayjs().format('YYYYMD');
  return [id, getCurrentLanguageCode(), today, await getLoginDataCenterKey()].join('_');
}

export async function saveShownNoticesIds(id?: number | string | null): Promise<void> {
  if (!id) return;
  const entries = new Set([...(await getShownNoticeIds()), await entryOfToday(id)]);
  await saveDataAsync(Storage.NOTICE_ID_TABLE, [...entries]);
}

/** Despite its name: true while the announcement may still be shown today. */
export const isNoticesIdInNativeSavedIds = async (id: number | string): Promise<boolean> =>
  !(await getShownNoticeIds()).includes(await entryOfToday(id));

export const checkHasInitThirdSDK = () => loadDataAsync(Storage.HAS_INIT_THIRD_SDK, false);
export const saveHasInitThirdSDK = (hasInit: boolean) => saveDataAsync(Storage.HAS_INIT_THIRD_SDK, hasInit);

const signedInUser = () => globalStore?.getState().mine.userInfo;
const lastViewedPlantKey = () => `${Storage.LAST_VIEW_PLANT_ID}${signedInUser()?.id ?? ''}`;

export const getLastViewPlantId = (): Promise<number | string> =>
  loadDataAsync<number | string>(lastViewedPlantKey(), '').catch(() => '');

export const saveLastViewPlantId = (plantId: number | string) => saveDataAsync(lastViewedPlantKey(), plantId);

/** Whether this is the demonstration account, which may look at everything and change nothing. */
export function checkIsDemoModel(): boolean {
  const {EMAIL} = Constant.DEMO_ACCOUNT;
  return EMAIL !== '' && signedInUser()?.email === EMAIL;
}
