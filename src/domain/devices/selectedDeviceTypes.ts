/** The device types that the user has selected for the device list and for the Italian grid self-check. */
import {DeviceType, getDefaultDeviceTypeList4Monitor} from '@/foundation/enums';
import {loadDataAsync, saveDataAsync, Storage} from '@/foundation/storage/storage';

/** Returns the keys of the selected device types. If none are stored, the default ones are stored and returned. */
export async function getShownDeviceTypeList4Monitor(): Promise<string[]> {
  const defaultKeys = getDefaultDeviceTypeList4Monitor();
  try {
    const stored = await loadDataAsync<string[]>(Storage.MONITOR_DEV_TYPE_LIST);
    if (Array.isArray(stored) && stored.length > 0) return stored;
    await saveShownDeviceTypeList4Monitor(defaultKeys);
  } catch (failure) {
    console.warn('The selected device types could not be loaded.', failure);
  }
  return defaultKeys;
}

export const saveShownDeviceTypeList4Monitor = (keys: string[]): Promise<void> =>
  saveDataAsync(Storage.MONITOR_DEV_TYPE_LIST, keys);

/** Returns the numbers of the selected device types, as texts. The default is the inverter. */
export async function getItalyCheckDeviceType(): Promise<string[]> {
  const stored = await loadDataAsync<string>(Storage.ITALY_CHECK_DEV_TYPE_LIST).catch(() => null);
  return String(stored || DeviceType.INVERTER.type).split(',');
}

export const saveItalyCheckDeviceType = (types: (number | string)[]): Promise<void> =>
  saveDataAsync(Storage.ITALY_CHECK_DEV_TYPE_LIST, types.join(','));
