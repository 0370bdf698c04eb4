/**
 * The devices whose upgrades were started on this phone, each until the user has seen how its upgrade ended. A device
 * stands here once for each start.
 */
import {loadDataAsync, saveDataAsync, Storage} from '@/foundation/storage/storage';
import type {DeviceId} from '@/store/records/deviceRecord';

const KEY = Storage.FIRMWARE_UPDATE_DIVICEID_LIST;

async function awaited(): Promise<DeviceId[]> {
  const stored = await loadDataAsync<DeviceId[]>(KEY).catch(() => null);
  return Array.isArray(stored) ? stored : [];
}

const isFor = (deviceId: DeviceId) => (id: DeviceId) => String(id) === String(deviceId);

export const isUpgradeAwaited = async (deviceId: DeviceId) => (await awaited()).some(isFor(deviceId));

/** Upgrades go on, whether or not this can be kept. */
const keep = (ids: DeviceId[]) =>
  saveDataAsync(KEY, ids).catch(failure =>
    console.warn('Which upgrades are awaited could not be kept.', failure),
  );

export const awaitUpgrade = async (deviceId: DeviceId) => keep([...(await awaited()), deviceId]);

/** For a start that may stand here already. */
export async function awaitUpgradeOnce(deviceId: DeviceId) {
  const ids = await awaited();
  if (!ids.some(isFor(deviceId))) await keep([...ids, deviceId]);
}

/** Answers whether another start of the same device is still awaited. */
export async function acknowledgeUpgrade(deviceId: DeviceId) {
  const ids = await awaited();
  const first = ids.findIndex(isFor(deviceId));
  const left = ids.filter((_, place) => place !== first);
  await keep(left);
  return left.some(isFor(deviceId));
}
