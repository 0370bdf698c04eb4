import {PermissionType} from '@/foundation/enums/permission';
import {ApiError} from '../apiError';
import {describeDevice, describePlantDevice, type DeviceWithPlant} from '../deviceAccess';
import {
  parseJsonBody,
  matchesKeyword,
  getRequestedPage,
  createRouter,
  authenticate,
  type ServiceContext,
} from '../endpointHelpers';
import {getVisiblePlant, getVisiblePlants} from '../plantAccess';
import {getLastReportTime} from '../plantFilter';
import {deviceKinds, filterDevicesByKind, productIds, type DeviceKind} from '../world/devices/devices';
import {getDeviceState} from '../world/devices/states';
import type {Plant} from '../world/plants';

/** Lists of devices: all devices of one kind, or the devices of one plant. */
export const deviceListRoutes = createRouter();

const {GLOBAL_DEVICE, GLOBAL_PLANT_DEVICE, OWN_PLANT_DEVICE} = PermissionType;

function sortBySerialNumber(c: ServiceContext, found: DeviceWithPlant[]): DeviceWithPlant[] {
  const sign = c.req.query('order.direction') === 'ASC' ? 1 : -1;
  return found.sort((one, other) => sign * one.device.sn.localeCompare(other.device.sn));
}

deviceListRoutes.get('/maintain-s/operating/system/device/:kind/list', c => {
  authenticate(c, GLOBAL_DEVICE);
  const found = getVisiblePlants(c, OWN_PLANT_DEVICE).flatMap(plant =>
    filterDevicesByKind(plant.devices, c.req.param('kind') as DeviceKind)
      .filter(({sn, name}) => matchesKeyword(c.req.query('sn'), sn, name))
      .map(device => ({plant, device})),
  );
  const {total, data} = getRequestedPage(c, sortBySerialNumber(c, found));
  return c.json({total, data: data.map(one => describeDevice(c, one))});
});

const getPlantForDeviceList = (c: ServiceContext): Plant => {
  authenticate(c, GLOBAL_PLANT_DEVICE);
  return getVisiblePlant(c, c.req.param('id') ?? '', OWN_PLANT_DEVICE);
};

/** Returns the devices of a plant, filtered by kind and by the state and serial number in the query, if given. */
function findDevicesOfPlant(c: ServiceContext, plant: Plant, kind: string | undefined): DeviceWithPlant[] {
  const state = c.req.query('deviceStatus') ?? c.req.query('deviceState');
  const now = getLastReportTime(c);
  return plant.devices
    .filter(
      device =>
        (!kind || device.kind === kind) &&
        (!state || getDeviceState(plant, device, now).state === Number(state)) &&
        matchesKeyword(c.req.query('sn'), device.sn, device.name),
    )
    .map(device => ({plant, device}));
}

deviceListRoutes.get('/maintain-s/fast/device/:id{\\d+}/device-types', c => {
  const {devices} = getPlantForDeviceList(c);
  return c.json(deviceKinds.filter(kind => filterDevicesByKind(devices, kind).length > 0));
});

deviceListRoutes.get('/maintain-s/fast/device/:id{\\d+}/device-list', c =>
  c.json(
    findDevicesOfPlant(c, getPlantForDeviceList(c), c.req.query('deviceType')).map(found =>
      describePlantDevice(c, found),
    ),
  ),
);

/**
 * Paged lists of the devices of a plant. `common` contains all devices, or only those of the kind in the query. The
 * other lists contain one kind each.
 */
for (const [path, kind] of [
  ['common', undefined],
  ['inverter', 'INVERTER'],
  ['meter', 'METER'],
  ['collector', 'COLLECTOR'],
] as const) {
  deviceListRoutes.get(`/maintain-s/operating/station/:id{\\d+}/${path}`, c => {
    const found = findDevicesOfPlant(c, getPlantForDeviceList(c), kind ?? c.req.query('deviceType'));
    const {total, data} = getRequestedPage(c, sortBySerialNumber(c, found));
    return c.json({total, data: data.map(found => describePlantDevice(c, found))});
  });
}

/** Returns for each product id whether its devices support remote control (`'1'`) or not (`'0'`). */
deviceListRoutes.post('/order-s/order/manager/check-product-support', async c => {
  authenticate(c);
  const ids = await parseJsonBody<(number | string)[]>(c);
  if (!Array.isArray(ids)) throw new ApiError('PARAM_ERROR');
  return c.json(Object.fromEntries(ids.map(id => [id, Number(id) === productIds.INVERTER ? '1' : '0'])));
});
