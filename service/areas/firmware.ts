/*
 * Tells clients which devices can be upgraded, lists releases, starts upgrades and reports on
 * them. Handlers that take a device go through getDeviceToUpgrade, which checks the permission
 * before the lookup. Releases and started upgrades are shared state in c.var.world.firmware: the
 * send handler appends to the upgrades, and the last upgrade and the log are read through
 * getUpgrades. An upgrade keeps its begin, timeout and outcome from the start, and describeUpgrade
 * works out status and progress from it for the current time.
 */
import {PermissionType} from '@/foundation/enums/permission';
import {ApiError} from '../apiError';
import {findDevice, type DeviceWithPlant} from '../deviceAccess';
import {
  parseJsonBody,
  sortRows,
  matchesKeyword,
  getRequestedPage,
  paginate,
  createRouter,
  authenticate,
  type ServiceContext,
} from '../endpointHelpers';
import {deviceKinds, productIds} from '../world/devices/devices';
import {
  isUpgradeFinished,
  determineUpgradeOutcome,
  getUpgradeProgress,
  getUpgrades,
  getFirmwareVersion,
  type Upgrade,
} from '../world/devices/firmware';
import {getPlantLocation} from '../world/plants';

/** Firmware upgrades: which devices support them, the available packages, and the upgrade log. */
export const firmwareRoutes = createRouter();

/** Returns a device whose firmware the caller may upgrade, or throws. */
function getDeviceToUpgrade(c: ServiceContext, id: number | string | undefined): DeviceWithPlant {
  authenticate(c, PermissionType.GLOBAL_DEVICE_UPDATE);
  return findDevice(c, id);
}

/**
 * Returns whether a device can be upgraded. 1: yes, 2: never activated, 5: not supported, 6: no firmware available.
 */
function getUpgradeSupport({device}: DeviceWithPlant): number {
  // Activation is tested before the kind, so a meter that was never activated gives 2 and not 5.
  // Of these codes, the send handler accepts only 1.
  if (!device.since) return 2;
  return {INVERTER: 1, COLLECTOR: 1, METER: 5, BATTERY: 6}[device.kind];
}

firmwareRoutes.post('/order-s/order/action/upgrade/check-auth', async c => {
  const {deviceIds = []} = await parseJsonBody<{deviceIds?: (number | string)[]}>(c);
  // Each id is checked on its own, but an error for one of them fails the whole request. Without
  // deviceIds the result is an empty object.
  return c.json({
    data: Object.fromEntries(deviceIds.map(id => [id, getUpgradeSupport(getDeviceToUpgrade(c, id))])),
  });
});

/** Returns the firmware versions of all components of a device. The JSON is sent as plain text. */
firmwareRoutes.get('/order-s/order/action/device/:id{\\d+}/version', c => {
  const {device} = getDeviceToUpgrade(c, c.req.param('id'));
  const main = {name: 'ARM', version: getFirmwareVersion(c.var.world.firmware, device, c.var.world.now())};
  const others = [
    {name: 'DSP', version: '2.11'},
    {name: 'Safety', version: '1.05'},
    {name: 'LCD', version: ''},
  ];
  // Inverters list four components, other kinds just the first. Only the version of that one
  // depends on the device and the time.
  return c.text(JSON.stringify(device.kind === 'INVERTER' ? [main, ...others] : [main]));
});

/** The default timeout of an upgrade in minutes. */
firmwareRoutes.get('/order-s/order/action/default/timeout/upgrade/:id{\\d+}', c =>
  c.json(getDeviceToUpgrade(c, c.req.param('id')).device.kind === 'INVERTER' ? 30 : 15),
);

/**
 * The send handler uses this mode by default and refuses any other.
 */
const REMOTE = 'UPGRADE_MODE_REMOTE';

/** Lists the ways to upgrade a device. Users can choose between a remote and an on-site upgrade only for inverters. */
firmwareRoutes.get('/product-s/upgrade-mode/list', c => {
  const {kind} = getDeviceToUpgrade(c, c.req.query('deviceId')).device;
  // Mode ids are the product id times ten plus the position, so a product id of 7 would give 70
  // and 71. They stay distinct between products as long as there are at most ten modes.
  return c.json({
    upgradeModesStatus: true,
    upgradeModeEnable: kind === 'INVERTER',
    upgradeModes: [REMOTE, 'UPGRADE_MODE_LOCAL'].map((code, index) => ({
      id: productIds[kind] * 10 + index,
      code,
      modeStatus: true,
    })),
  });
});

type PackageQuery = {productKey?: number | string; name?: string};

firmwareRoutes.post('/order-s/order/firmware/v2/ref-list', async c => {
  authenticate(c, PermissionType.GLOBAL_DEVICE_UPDATE);
  const {productKey, name} = await parseJsonBody<PackageQuery>(c);
  const kind = deviceKinds.find(one => productIds[one] === Number(productKey));
  // The filter creates a new array, so sorting it cannot change the order of the shared releases.
  // An unknown product key gives an empty list.
  const found = kind ? c.var.world.firmware.releases[kind].filter(one => matchesKeyword(name, one.name)) : [];
  const {total, data} = getRequestedPage(
    c,
    sortRows(c, found, ({date}) => date),
  );
  return c.json({
    total,
    data: data.map(({id, name, description, date}) => ({
      id,
      name,
      versionDescribe: description,
      lastModifiedDate: date,
    })),
  });
});

/**
 * Returns the names of up to five accounts that belong to the plant's owner. The upgrade log shows them as the users
 * who started past upgrades.
 */
function getOperatorNames(c: ServiceContext, {plant: {owner}}: DeviceWithPlant): string[] {
  const {accounts, memberships} = c.var.world;
  const ids =
    owner.kind === 'user'
      ? [owner.id]
      : memberships.filter(one => one.organisationId === owner.id).map(one => one.accountId);
  // An id without an account keeps its place with an empty name. An organisation without members
  // gives an empty list.
  return ids.slice(0, 5).map(id => accounts.find(one => one.id === id)?.name ?? '');
}

const getUpgradeHistory = (c: ServiceContext, found: DeviceWithPlant) =>
  getUpgrades(c.var.world.firmware, found.device, getOperatorNames(c, found));

function describeUpgrade(c: ServiceContext, {plant, device}: DeviceWithPlant, upgrade: Upgrade) {
  const {release, begin, timeout, operator} = upgrade;
  // Without the default, an undefined error would disappear from the JSON; with it, clients get
  // null.
  const {status, progress, error = null, lastReportTime} = getUpgradeProgress(upgrade, c.var.world.now());
  return {
    deviceId: device.id,
    deviceSn: device.sn,
    status,
    currentProgress: progress,
    supportProgressDisplay: 1,
    error,
    extend: JSON.stringify({firmwareName: release.name}),
    firmwareName: release.name,
    versionKeyName: `ARM ${release.version}`,
    orderTimeout: timeout / 1000,
    createTime: begin,
    updateTime: lastReportTime,
    deviceTimezone: getPlantLocation(plant).zone,
    createByName: operator,
  };
}

/** The last upgrade of a device. The response is empty if the device has never been upgraded. */
firmwareRoutes.get('/order-s/order/action/last', c => {
  const found = getDeviceToUpgrade(c, c.req.query('deviceId'));
  // This relies on getUpgrades returning the newest upgrade first.
  const [last] = getUpgradeHistory(c, found);
  return last ? c.json(describeUpgrade(c, found, last)) : c.body('', 200, {'content-length': '0'});
});

type UpgradeLogQuery = {deviceId?: number | string; status?: string; page?: number; size?: number};

firmwareRoutes.post('/order-s/order/action/upgradeRecords', async c => {
  const {deviceId, status, page, size} = await parseJsonBody<UpgradeLogQuery>(c);
  const found = getDeviceToUpgrade(c, deviceId);
  // The status exists only once an upgrade has been described, so the filter comes after that
  // step. It comes before paging, so that pages are cut from matching records alone. The text '0'
  // is truthy and therefore still filters.
  const records = getUpgradeHistory(c, found)
    .map(upgrade => describeUpgrade(c, found, upgrade))
    .filter(record => !status || record.status === Number(status));
  return c.json(paginate(records, page, size));
});

type UpgradeCommand = {
  deviceId?: number | string;
  firmwareId?: number;
  upgradeModeCode?: string;
  /** Seconds. */
  orderTimeout?: string;
};

firmwareRoutes.post('/order-s/order/action/upgrade/send', async c => {
  const {
    deviceId,
    firmwareId,
    upgradeModeCode = REMOTE,
    orderTimeout,
  } = await parseJsonBody<UpgradeCommand>(c);
  const found = getDeviceToUpgrade(c, deviceId);
  const {plant, device} = found;
  const {releases, upgrades} = c.var.world.firmware;
  // Only releases for this kind of device are searched, so the id of a release for another kind is
  // refused. The comparison is strict, so firmwareId must be a number, not text.
  const release = releases[device.kind].find(({id}) => id === firmwareId);
  // Converts seconds to milliseconds, so '1800' becomes 1800000; describeUpgrade divides again.
  // Missing or non-numeric input gives NaN, which the check below refuses just like 0.
  const timeout = Number(orderTimeout) * 1000;
  const now = c.var.world.now();
  // The order of the checks decides which error a client sees when several apply. All of them come
  // before the push, so a refused command leaves the upgrades unchanged.
  if (getUpgradeSupport(found) !== 1) throw new ApiError('OR_CONTROL_OR_UPGRADE_NOT_SUPPORT_ERROR');
  if (!release) throw new ApiError('OR_FIRMWARE_NOT_VALID');
  if (!timeout) throw new ApiError('OR_PARAM_ERROR');
  if (upgradeModeCode !== REMOTE) throw new ApiError('OR_INVERTER_UPGRADE_MODE_NOT_SUPPORT');
  // Finished upgrades stay in the list and do not block a new one. Whether one is finished follows
  // from the current time, so nothing has to remove or mark it.
  if (upgrades.some(one => one.deviceId === device.id && !isUpgradeFinished(one, now))) {
    throw new ApiError('OR_THERE_ARE_ORDER_BEING_SENT');
  }
  // The permission was already checked by getDeviceToUpgrade; this call supplies the account whose
  // name the log shows.
  const operator = authenticate(c).account.name;
  // The outcome is fixed now and stored, using the same moment as begin, so later requests work
  // from one settled result.
  upgrades.push({
    deviceId: device.id,
    release,
    begin: now,
    timeout,
    operator,
    outcome: determineUpgradeOutcome(plant, device, now),
  });
  return c.json(true);
});
