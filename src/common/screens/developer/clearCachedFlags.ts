import {removeDataAsync, Storage} from '@/foundation/storage/storage';

const FLAGS = [
  Storage.ALERT_LIST_TIPS,
  Storage.PLANT_DATA_SPEED_TIPS,
  Storage.MONITOR_DEV_TYPE_LIST,
  Storage.IS_NEED_SHOW_PROTOCOL,
  Storage.NOVICE_GUIDE_HOME_SHOWED,
  Storage.NOVICE_GUIDE_POWER_STATION_SHOWED,
  Storage.IS_NEW_FEATURES_SHOWED,
  Storage.NOTICE_ID_TABLE,
  Storage.LOGIN_INFO_DATA_CENTER,
];

/**
 * Deletes what the application has stored about notices, agreements and the data centre, so that it shows all notices
 * and prompts again.
 */
export async function clearCachedFlags(): Promise<void> {
  for (const flag of FLAGS) await removeDataAsync(flag);
}
