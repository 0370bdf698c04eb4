/** Lists of devices: those of one kind in all plants, and those of one plant. */
import {PermissionType} from '@/foundation/enums/permission';
import {describeDevice, describePlantDevice, type Found} from '../deviceAccess';
import {visiblePlant, visiblePlants} from '../plantAccess';
import {reportedUntil} from '../plantFilter';
import {Refusal} from '../refusal';
import {bodyOf, matches, pageOf, routes, signedIn, type ServiceContext} from '../routes';
import {deviceKinds, ofKind, productIds, type DeviceKind} from '../world/devices/devices';
import {stateOf} from '../world/devices/states';
import type {Plant} from '../world/plants';

export const deviceListRoutes = routes();

const {GLOBAL_DEVICE, GLOBAL_PLANT_DEVICE, OWN_PLANT_DEVICE} = PermissionType;

function bySerialNumber(c: ServiceContext, found: Found[]): Found[] {
  const sign = c.req.query('order.direction') === 'ASC' ? 1 : -1;
  return found.sort((one, other) => sign * one.device.sn.localeCompare(other.device.sn));
}

deviceListRoutes.get('/maintain-s/operating/system/device/:kind/list', c => {
  signedIn(c, GLOBAL_DEVICE);
  const found = visiblePlants(c, OWN_PLANT_DEVICE).flatMap(plant =>
    ofKind(plant.devices, c.req.param('kind') as DeviceKind)
      .filter(({sn, name}) => matches(c.req.query('sn'), sn, name))
      .map(device => ({plant, device})),
  );
  const {total, data} = pageOf(c, bySerialNumber(c, found));
  return c.json({total, data: data.map(one => describeDevice(c, one))});
});

const plantWithDevices = (c: ServiceContext): Plant => {
  signedIn(c, GLOBAL_PLANT_DEVICE);
  return visiblePlant(c, c.req.param('id') ?? '', OWN_PLANT_DEVICE);
};

/** The devices of a plant in the state that the query names, if any. */
function devicesInState(c: ServiceContext, plant: Plant, kind: string | undefined): Found[] {
  const state = c.req.query('deviceStatus') ?? c.req.query('deviceState');
  const now = reportedUntil(c);
  return plant.devices
    .filter(
      device =>
        (!kind || device.kind === kind) &&
        (!state || stateOf(plant, device, now).state === Number(state)) &&
        matches(c.req.query('sn'), device.sn, device.name),
    )
    .map(device => ({plant, device}));
}

deviceListRoutes.get('/maintain-s/fast/device/:id{\\d+}/device-types', c => {
  const {devices} = plantWithDevices(c);
  return c.json(deviceKinds.filter(kind => ofKind(devices, kind).length > 0));
});

deviceListRoutes.get('/maintain-s/fast/device/:id{\\d+}/device-list', c =>
  c.json(
    devicesInState(c, plantWithDevices(c), c.req.query('deviceType')).map(found =>
      describePlantDevice(c, found),
    ),
  ),
);

/** Paged lists: one for any kind, and one for each of three. */
for (const [path, kind] of [
  ['common', undefined],
  ['inverter', 'INVERTER'],
  ['meter', 'METER'],
  ['collector', 'COLLECTOR'],
] as const) {
  deviceListRoutes.get(`/maintain-s/operating/station/:id{\\d+}/${path}`, c => {
    const found = devicesInState(c, plantWithDevices(c), kind ?? c.req.query('deviceType'));
    const {total, data} = pageOf(c, bySerialNumber(c, found));
    return c.json({total, data: data.map(found => describePlantDevice(c, found))});
  });
}

/** Which models can be controlled from afar. */
deviceListRoutes.post('/order-s/order/manager/check-product-support', async c => {
  signedIn(c);
  const ids = await bodyOf<(number | string)[]>(c);
  if (!Array.isArray(ids)) throw new Refusal('PARAM_ERROR');
  return c.json(Object.fromEntries(ids.map(id => [id, Number(id) === productIds.INVERTER ? '1' : '0'])));
});
