/** Stores the data centre and the area of the user, and the environment that testers have selected. */
import {DataCenter, type DataCenterEntry} from '@/foundation/config/dataCenters';
import {ApiEnvConfig, type ApiListEntry} from '@/foundation/config/environments';
import {loadDataAsync, saveDataAsync, Storage} from './storage';

export type SubArea = {id: string; key: string; name: string; isSelected?: boolean};
/** `name` is a message key. Only the international area has children, one for each continent. */
export type UserArea = SubArea & {children?: SubArea[]};

export const getDefaultDataCenter = (): DataCenterEntry => ApiEnvConfig.DEFAULT_DATA_CENTER;
export const getDefaultDataCenterKey = (): string => getDefaultDataCenter().key;

export function getDefaultDataCenterSupportList(): string[] {
  const keys = ApiEnvConfig.DEFAULT_DATA_CENTER_TYPE_LIST;
  return keys.length > 0 ? [...keys] : [getDefaultDataCenterKey()];
}

export const checkIsInChinaByDataCenter = (key?: string | null): boolean => key === DataCenter.CHINA.key;

export const getLoginDataCenterKey = (): Promise<string> =>
  loadDataAsync(Storage.LOGIN_INFO_DATA_CENTER, getDefaultDataCenterKey()).catch(getDefaultDataCenterKey);

export const saveLoginDataCenterKey = (key: string): Promise<void> =>
  saveDataAsync(Storage.LOGIN_INFO_DATA_CENTER, key);

/** Returns an empty record if the user has not selected an area. */
export const getUserAreaInfo = (): Promise<Partial<UserArea>> =>
  loadDataAsync<Partial<UserArea>>(Storage.DATA_CENTER_USER_AREA, {}).catch(() => ({}));

export const saveUserAreaInfo = (area: Partial<UserArea>): Promise<void> =>
  saveDataAsync(Storage.DATA_CENTER_USER_AREA, area);

export const getDataCenterSupportList = (): Promise<string[]> =>
  loadDataAsync(Storage.DATA_CENTER_SUPPORT_LIST, getDefaultDataCenterSupportList()).catch(
    getDefaultDataCenterSupportList,
  );

export const saveDataCenterSupportList = (
  keys: string[] = getDefaultDataCenterSupportList(),
): Promise<void> => saveDataAsync(Storage.DATA_CENTER_SUPPORT_LIST, keys);

/** Returns the selected area in the format of the service: one key, or several as a list in JSON. */
export async function getSelectedAreaInfo(): Promise<string> {
  const {key, children} = await getUserAreaInfo();
  const keys = (children ?? []).map(child => child.key);
  if (keys.length > 1) return JSON.stringify(keys);
  return keys[0] ?? key ?? '';
}

export async function getCurrentApi(defaultKey?: string): Promise<string> {
  const selected = await loadDataAsync<string>(Storage.API);
  return selected ?? (defaultKey || ApiEnvConfig.API_DEFAULT_RELEASE);
}

export async function getCurrentApiEnv(): Promise<ApiListEntry | undefined> {
  const current = await getCurrentApi();
  return ApiEnvConfig.API_LIST.find(({key}) => key === current);
}
