/**
 * The firmware upgrades that were started on this phone and whose results the user has not seen yet. They are stored as
 * a list of device IDs, which contains a device once for each of its upgrades.
 */
import {loadDataAsync, saveDataAsync, Storage} from '@/foundation/storage/storage';
import type {DeviceId} from '@/store/records/deviceRecord';

const KEY = Storage.FIRMWARE_UPDATE_DIVICEID_LIST;

async function loadTrackedIds(): Promise<DeviceId[]> {
  const stored = await loadDataAsync<DeviceId[]>(KEY).catch(() => null);
  return Array.isArray(stored) ? stored : [];
}

const isSameDevice = (deviceId: DeviceId) => (id: DeviceId) => String(id) === String(deviceId);

export const isUpgradeTracked = async (deviceId: DeviceId) =>
  (await loadTrackedIds()).some(isSameDevice(deviceId));

/** Never fails, because the upgrade continues even if the list cannot be saved. */
const saveTrackedIds = (ids: DeviceId[]) =>
  saveDataAsync(KEY, ids).catch(failure =>
    console.warn('The list of started firmware upgrades could not be saved.', failure),
  );

export const trackUpgrade = async (deviceId: DeviceId) =>
  saveTrackedIds([...(await loadTrackedIds()), deviceId]);

/** Tracks an upgrade, unless one of the same device is already tracked. */
export async function ensureUpgradeTracked(deviceId: DeviceId) {
  const ids = await loadTrackedIds();
  if (!ids.some(isSameDevice(deviceId))) await saveTrackedIds([...ids, deviceId]);
}

/** Stops tracking one upgrade of the device. Returns whether another one of the same device is still tracked. */
export async function acknowledgeUpgrade(deviceId: DeviceId) {
  const ids = await loadTrackedIds();
  const first = ids.findIndex(isSameDevice(deviceId));
  const remaining = ids.filter((_, index) => index !== first);
  await saveTrackedIds(remaining);
  return remaining.some(isSameDevice(deviceId));
}
