/*
 * Tells which devices can run a self-check, starts checks and returns their results. Starting adds
 * entries to `world.selfChecks`, which the other endpoints read. No status is stored here: each
 * request derives it from the check and the current time, so a check moves on without any further
 * call. Access follows from the devices that the caller can see, both when starting checks and
 * when reading them.
 */
import {PermissionType} from '@/foundation/enums/permission';
import {ApiError} from '../apiError';
import type {DeviceWithPlant} from '../deviceAccess';
import {
  authenticate,
  createRouter,
  getRequestedPage,
  parseJsonBody,
  type ServiceContext,
  sortRows,
} from '../endpointHelpers';
import {getVisiblePlants} from '../plantAccess';
import {getLastReportTime} from '../plantFilter';
import {DeviceState, getDeviceState} from '../world/devices/states';
import {
  getSelfCheckMeasurements,
  getSelfCheckStatus,
  SelfCheckStatus,
  startSelfCheck,
  supportsSelfCheck,
} from '../world/selfChecks';

/** Self-checks of the inverters' grid protection: which devices support them, starting them, and their results. */
export const selfCheckRoutes = createRouter();

const path = '/order-s/self/check';
const maxDevices = 10;
/**
 * These numbers are sent to clients as `supportCheck`, so changing one changes the answers of the
 * endpoint.
 */
const Support = {unknown: 0, supported: 1, unsupported: 3, busy: 5} as const;

/**
 * Rounds down to whole seconds, so 12,999 becomes 12. Starting a check and asking for its status
 * must both use this unit.
 */
const getCurrentSeconds = (c: ServiceContext) => Math.floor(c.var.world.now() / 1000);

/** Returns all devices that the caller may see, by their ids. */
const getVisibleDevices = (c: ServiceContext): Map<number, DeviceWithPlant> =>
  new Map(
    getVisiblePlants(c, PermissionType.OWN_PLANT_DEVICE).flatMap(plant =>
      plant.devices.map(device => [device.id, {plant, device}]),
    ),
  );

/**
 * The order of the tests decides the answer. A device that the caller cannot see is `unknown`,
 * just like one that does not exist. An offline device counts as `unsupported`, even while one of
 * its checks is still running, and only the remaining devices can be `busy`.
 */
function getSupport(c: ServiceContext, found: DeviceWithPlant | undefined) {
  if (!found) return Support.unknown;
  const {plant, device} = found;
  const isOffline = getDeviceState(plant, device, getLastReportTime(c)).state === DeviceState.offline;
  if (!supportsSelfCheck(plant, device) || isOffline) return Support.unsupported;
  const isBusy = c.var.world.selfChecks.some(
    check =>
      check.deviceId === device.id &&
      getSelfCheckStatus(check, getCurrentSeconds(c)) === SelfCheckStatus.running,
  );
  return isBusy ? Support.busy : Support.supported;
}

/**
 * An empty list passes here. The endpoint that starts checks rejects it itself, while the support
 * query answers it with an empty list.
 */
async function readDeviceIds(c: ServiceContext) {
  const {deviceIds} = await parseJsonBody<{deviceIds?: (number | string)[]}>(c);
  if (!Array.isArray(deviceIds)) throw new ApiError('OR_PARAM_ERROR');
  return deviceIds;
}

selfCheckRoutes.post(`${path}/is-support`, async c => {
  authenticate(c);
  const ids = await readDeviceIds(c);
  const devices = getVisibleDevices(c);
  // The id is returned as it was sent, so "7" stays a string, although the lookup uses the number
  // 7. Answers keep the order of the request.
  const data = ids.map(deviceId => ({deviceId, supportCheck: getSupport(c, devices.get(Number(deviceId)))}));
  return c.json({data});
});

const errorCodes: Record<number, string> = {
  [Support.unknown]: 'OR_DEVICE_NOT_EXIST',
  [Support.unsupported]: 'OR_NOT_SUPPORT_SELF_CHECK',
  [Support.busy]: 'OR_DEVICE_IS_CHECKING_ERROR',
};

/** Starts self-checks on several devices. If one of them cannot start, none does. */
selfCheckRoutes.post(`${path}/scan-batch`, async c => {
  authenticate(c, PermissionType.GLOBAL_DEVICE_CONTROL);
  const ids = await readDeviceIds(c);
  if (ids.length === 0) throw new ApiError('OR_PARAM_ERROR');
  if (ids.length > maxDevices) throw new ApiError('OR_DEVICE_SIZE_OVER_ERROR');
  const {world} = c.var;
  const devices = getVisibleDevices(c);
  // The new checks are only collected here. An error for any device leaves the loop before
  // anything is added to the world.
  const checks = ids.map(id => {
    const found = devices.get(Number(id));
    const support = getSupport(c, found);
    // A missing device already counts as `unknown`. Testing `found` as well tells TypeScript that
    // it is defined below.
    if (!found || support !== Support.supported) throw new ApiError(errorCodes[support] ?? 'OR_SYSTEM_ERROR');
    return startSelfCheck(world.nextId(), found.plant, found.device, getCurrentSeconds(c));
  });
  world.selfChecks.push(...checks);
  return c.json(true);
});

/**
 * Visibility is worked out anew for each request, so the checks of a device disappear for a caller
 * who can no longer see it.
 */
const getVisibleChecks = (c: ServiceContext) => {
  authenticate(c);
  const devices = getVisibleDevices(c);
  return c.var.world.selfChecks.filter(({deviceId}) => devices.has(deviceId));
};

selfCheckRoutes.get(`${path}/get-records`, c => {
  // A missing parameter becomes NaN and an empty one 0. Both are falsy and switch the filter off
  // below.
  const status = Number(c.req.query('checkStatus'));
  const found = getVisibleChecks(c).filter(
    check => !status || getSelfCheckStatus(check, getCurrentSeconds(c)) === status,
  );
  const {total, data} = getRequestedPage(
    c,
    sortRows(c, found, ({startedAt}) => startedAt),
  );
  return c.json({
    total,
    data: data.map(check => ({
      id: check.id,
      deviceSn: check.deviceSn,
      checkStatus: getSelfCheckStatus(check, getCurrentSeconds(c)),
      createTime: check.startedAt,
    })),
  });
});

selfCheckRoutes.post(`${path}/get-result`, async c => {
  const {resultId} = await parseJsonBody<{resultId?: number | string}>(c);
  // A check that does not exist, one on a device hidden from the caller and one that is not done
  // all lead to the same error.
  const check = getVisibleChecks(c).find(({id}) => id === Number(resultId));
  if (!check || getSelfCheckStatus(check, getCurrentSeconds(c)) !== SelfCheckStatus.done)
    throw new ApiError('OR_PARAM_ERROR');
  return c.json({
    createTime: check.startedAt,
    deviceDataList: [{deviceSn: check.deviceSn, itemDataList: getSelfCheckMeasurements(check)}],
  });
});
