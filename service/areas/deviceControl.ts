import {readFileSync} from 'node:fs';
import {join} from 'node:path';
import {PermissionType} from '@/foundation/enums/permission';
import {ApiError} from '../apiError';
import {findDevice} from '../deviceAccess';
import {authenticate, createRouter, parseJsonBody, type ServiceContext} from '../endpointHelpers';
import {getLastReportTime} from '../plantFilter';
import {DeviceState, getDeviceState} from '../world/devices/states';

/** Remote control of inverters: a web page, and the endpoints to which the page sends commands. */
export const deviceControlRoutes = createRouter();

/**
 * The address of this page contains a token. The headers keep the address out of caches, and out of the `Referer`
 * header of other requests.
 */
deviceControlRoutes.get('/application/deviceControl', c => {
  c.header('referrer-policy', 'no-referrer');
  c.header('cache-control', 'no-store');
  return c.html(readFileSync(join(__dirname, '../pages/deviceControl.html'), 'utf8'));
});

const workModes = ['selfUse', 'feedIn', 'backup'];

function getControllableDevice(c: ServiceContext) {
  authenticate(c, PermissionType.GLOBAL_DEVICE_CONTROL);
  const {plant, device} = findDevice(c, c.req.param('id'));
  if (device.kind !== 'INVERTER' || !device.since) throw new ApiError('DEVICE_TYPE_NOT_MATCH');
  return {
    plant,
    device,
    isOnline: getDeviceState(plant, device, getLastReportTime(c)).state !== DeviceState.offline,
  };
}

const commandPath = '/order-s/order/action/control/:id{\\d+}';

deviceControlRoutes.get(commandPath, c => {
  const {device, isOnline} = getControllableDevice(c);
  const {sn, name, workMode = workModes[0], restartedAt = null} = device;
  return c.json({sn, name, isOnline, workMode, restartedAt});
});

/** Changes the work mode of an inverter or restarts it. The inverter has to be online. */
deviceControlRoutes.post(commandPath, async c => {
  const {device, isOnline} = getControllableDevice(c);
  const {workMode, restart} = await parseJsonBody<{workMode?: string; restart?: boolean}>(c);
  if (workMode !== undefined && !workModes.includes(workMode)) throw new ApiError('PARAM_ERROR');
  if (!isOnline) throw new ApiError('DEVICE_IS_NOT_EVER_ONLINE_OR_NOT_UNDER_THIS_STATION');
  if (workMode) device.workMode = workMode;
  if (restart) device.restartedAt = Math.floor(c.var.world.now() / 1000);
  return c.json(true);
});
