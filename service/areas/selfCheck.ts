/** The self-check of the grid protection: who can do it, starting it, and what came of it. */
import {PermissionType} from '@/foundation/enums/permission';
import type {Found} from '../deviceAccess';
import {visiblePlants} from '../plantAccess';
import {reportedUntil} from '../plantFilter';
import {Refusal} from '../refusal';
import {bodyOf, inOrder, pageOf, routes, signedIn, type ServiceContext} from '../routes';
import {DeviceState, stateOf} from '../world/devices/states';
import {beginCheck, canCheckItself, CheckStatus, measurementsOf, statusOfCheck} from '../world/selfChecks';

export const selfCheckRoutes = routes();

const path = '/order-s/self/check';
const mostDevices = 10;
const Support = {unknown: 0, able: 1, not: 3, busy: 5} as const;

const now = (c: ServiceContext) => Math.floor(c.var.world.now() / 1000);

/** The devices that the caller sees, by their ids. */
const visibleDevices = (c: ServiceContext): Map<number, Found> =>
  new Map(
    visiblePlants(c, PermissionType.OWN_PLANT_DEVICE).flatMap(plant =>
      plant.devices.map(device => [device.id, {plant, device}]),
    ),
  );

function supportOf(c: ServiceContext, found: Found | undefined) {
  if (!found) return Support.unknown;
  const {plant, device} = found;
  const isOffline = stateOf(plant, device, reportedUntil(c)).state === DeviceState.offline;
  if (!canCheckItself(plant, device) || isOffline) return Support.not;
  const isBusy = c.var.world.selfChecks.some(
    check => check.deviceId === device.id && statusOfCheck(check, now(c)) === CheckStatus.running,
  );
  return isBusy ? Support.busy : Support.able;
}

async function askedDevices(c: ServiceContext) {
  const {deviceIds} = await bodyOf<{deviceIds?: (number | string)[]}>(c);
  if (!Array.isArray(deviceIds)) throw new Refusal('OR_PARAM_ERROR');
  return deviceIds;
}

selfCheckRoutes.post(`${path}/is-support`, async c => {
  signedIn(c);
  const ids = await askedDevices(c);
  const devices = visibleDevices(c);
  const data = ids.map(deviceId => ({deviceId, supportCheck: supportOf(c, devices.get(Number(deviceId)))}));
  return c.json({data});
});

const refusals: Record<number, string> = {
  [Support.unknown]: 'OR_DEVICE_NOT_EXIST',
  [Support.not]: 'OR_NOT_SUPPORT_SELF_CHECK',
  [Support.busy]: 'OR_DEVICE_IS_CHECKING_ERROR',
};

/** All of them begin, or none. */
selfCheckRoutes.post(`${path}/scan-batch`, async c => {
  signedIn(c, PermissionType.GLOBAL_DEVICE_CONTROL);
  const ids = await askedDevices(c);
  if (ids.length === 0) throw new Refusal('OR_PARAM_ERROR');
  if (ids.length > mostDevices) throw new Refusal('OR_DEVICE_SIZE_OVER_ERROR');
  const {world} = c.var;
  const devices = visibleDevices(c);
  const checks = ids.map(id => {
    const found = devices.get(Number(id));
    const support = supportOf(c, found);
    if (!found || support !== Support.able) throw new Refusal(refusals[support] ?? 'OR_SYSTEM_ERROR');
    return beginCheck(world.nextId(), found.plant, found.device, now(c));
  });
  world.selfChecks.push(...checks);
  return c.json(true);
});

const visibleChecks = (c: ServiceContext) => {
  signedIn(c);
  const devices = visibleDevices(c);
  return c.var.world.selfChecks.filter(({deviceId}) => devices.has(deviceId));
};

selfCheckRoutes.get(`${path}/get-records`, c => {
  const status = Number(c.req.query('checkStatus'));
  const found = visibleChecks(c).filter(check => !status || statusOfCheck(check, now(c)) === status);
  const {total, data} = pageOf(
    c,
    inOrder(c, found, ({startedAt}) => startedAt),
  );
  return c.json({
    total,
    data: data.map(check => ({
      id: check.id,
      deviceSn: check.deviceSn,
      checkStatus: statusOfCheck(check, now(c)),
      createTime: check.startedAt,
    })),
  });
});

selfCheckRoutes.post(`${path}/get-result`, async c => {
  const {resultId} = await bodyOf<{resultId?: number | string}>(c);
  const check = visibleChecks(c).find(({id}) => id === Number(resultId));
  if (!check || statusOfCheck(check, now(c)) !== CheckStatus.done) throw new Refusal('OR_PARAM_ERROR');
  return c.json({
    createTime: check.startedAt,
    deviceDataList: [{deviceSn: check.deviceSn, itemDataList: measurementsOf(check)}],
  });
});
