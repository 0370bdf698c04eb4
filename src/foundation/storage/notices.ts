/** Remembers which announcements of the service have been shown. */
import dayjs from 'dayjs';
import {getCurrentLanguageCode} from '@/foundation/i18n/i18n';
import {getLoginDataCenterKey} from './dataCenter';
import {loadDataAsync, saveDataAsync, Storage} from './storage';

export const getShownNoticeIds = () => loadDataAsync<string[]>(Storage.NOTICE_ID_TABLE, []);

/** Each announcement can be shown once a day for each language and data centre. */
async function createEntryForToday(id: number | string) {
  const today = dayjs().format('YYYYMD');
  return [id, getCurrentLanguageCode(), today, await getLoginDataCenterKey()].join('_');
}

export async function saveShownNoticesIds(id?: number | string | null): Promise<void> {
  if (!id) return;
  const entries = new Set([...(await getShownNoticeIds()), await createEntryForToday(id)]);
  await saveDataAsync(Storage.NOTICE_ID_TABLE, [...entries]);
}

/** Despite its name, returns true if the announcement has not been shown today. */
export const isNoticesIdInNativeSavedIds = async (id: number | string): Promise<boolean> =>
  !(await getShownNoticeIds()).includes(await createEntryForToday(id));
