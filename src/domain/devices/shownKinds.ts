/** The kinds of devices that the user has chosen for the device list and for the Italian grid self-check. */
import {DeviceType, getDefaultDeviceTypeList4Monitor} from '@/foundation/enums';
import {loadDataAsync, saveDataAsync, Storage} from '@/foundation/storage/storage';

/** Keys of kinds, never none. The usual ones are chosen until the user chooses others. */
export async function getShownDeviceTypeList4Monitor(): Promise<string[]> {
  const usual = getDefaultDeviceTypeList4Monitor();
  try {
    const stored = await loadDataAsync<string[]>(Storage.MONITOR_DEV_TYPE_LIST);
    if (Array.isArray(stored) && stored.length > 0) return stored;
    await saveShownDeviceTypeList4Monitor(usual);
  } catch (failure) {
    console.warn('The chosen kinds of devices could not be read.', failure);
  }
  return usual;
}

export const saveShownDeviceTypeList4Monitor = (keys: string[]): Promise<void> =>
  saveDataAsync(Storage.MONITOR_DEV_TYPE_LIST, keys);

/** Numbers of kinds, as text. */
export async function getItalyCheckDeviceType(): Promise<string[]> {
  const stored = await loadDataAsync<string>(Storage.ITALY_CHECK_DEV_TYPE_LIST).catch(() => null);
  return String(stored || DeviceType.INVERTER.type).split(',');
}

export const saveItalyCheckDeviceType = (types: (number | string)[]): Promise<void> =>
  saveDataAsync(Storage.ITALY_CHECK_DEV_TYPE_LIST, types.join(','));
