/** Which announcements of the service have been shown. */
import dayjs from 'dayjs';
import {getCurrentLanguageCode} from '@/foundation/i18n/i18n';
import {getLoginDataCenterKey} from './dataCenter';
import {loadDataAsync, saveDataAsync, Storage} from './storage';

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
