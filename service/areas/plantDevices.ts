import {PermissionType} from '@/foundation/enums/permission';
import {describePlantDevice, findBySerialNumber, plantToEquip} from '../deviceAccess';
import {visiblePlant} from '../plantAccess';
import {reportedUntil} from '../plantFilter';
import {Refusal} from '../refusal';
import {bodyOf, routes, signedIn, type ServiceContext} from '../routes';
import {
  discover,
  kindOfSerialNumber,
  ofKind,
  withBranch,
  type Device,
  type MeterConfig,
} from '../world/devices/devices';
import {placeOf} from '../world/plants';

/** Changes to the devices of a plant: adding, renaming and removing them, and configuring meters. */
export const plantDeviceRoutes = routes();

const {
  GLOBAL_PLANT_DEVICE_ADD,
  GLOBAL_PLANT_DEVICE_EDIT,
  GLOBAL_PLANT_DEVICE_DELETE,
  OWN_PLANT_DEVICE_ADD,
  OWN_PLANT_DEVICE_EDIT,
  OWN_PLANT_DEVICE_DELETE,
} = PermissionType;

const systemPath = '/maintain-s/power/system/:id{\\d+}';

plantDeviceRoutes.get('/maintain-s/operating/station/:id{\\d+}/device/gateway/:sn', c => {
  const plant = plantToEquip(c, GLOBAL_PLANT_DEVICE_ADD, OWN_PLANT_DEVICE_ADD);
  const sn = c.req.param('sn');
  if (kindOfSerialNumber(sn) !== 'COLLECTOR') throw new Refusal('DEVICE_NOT_FOUND');
  const found = findBySerialNumber(c, sn);
  return c.json({existed: found?.plant === plant, addedByOther: !!found && found.plant !== plant});
});

plantDeviceRoutes.get(`${systemPath}/gateway`, c => {
  signedIn(c);
  const plant = visiblePlant(c, c.req.param('id'));
  return c.json(ofKind(plant.devices, 'COLLECTOR').map(device => describePlantDevice(c, {plant, device})));
});

/** Adds data loggers with the devices that are connected to them. From then on, the plant reports values. */
plantDeviceRoutes.post(`${systemPath}/gateway`, async c => {
  const plant = plantToEquip(c, GLOBAL_PLANT_DEVICE_ADD, OWN_PLANT_DEVICE_ADD);
  const loggers = await bodyOf<{sn?: string}[]>(c);
  if (!Array.isArray(loggers) || !loggers.length) throw new Refusal('PARAM_ERROR');
  const serialNumbers = loggers.map(({sn}) => String(sn ?? ''));
  for (const sn of serialNumbers) {
    if (kindOfSerialNumber(sn) !== 'COLLECTOR') throw new Refusal('DEVICE_NOT_FOUND');
    if (findBySerialNumber(c, sn)) throw new Refusal('GATEWAY_EXISTED');
  }
  return c.json(
    serialNumbers.map(sn => {
      const {capacity} = placeOf(plant);
      const site = {
        id: plant.id,
        capacity,
        grid: String(plant.station.gridInterconnectionType),
        since: reportedUntil(c),
      };
      const found = discover(site, plant.devices, sn);
      plant.devices = [...plant.devices, ...found];
      return {sn, id: found[0]?.id};
    }),
  );
});

/** Removes devices, and all devices that report through them. */
plantDeviceRoutes.delete(`${systemPath}/device`, async c => {
  const plant = plantToEquip(c, GLOBAL_PLANT_DEVICE_DELETE, OWN_PLANT_DEVICE_DELETE);
  const ids = (await bodyOf<(number | string)[]>(c)).map(Number);
  const unbound = plant.devices.filter(({id}) => ids.includes(id));
  if (!unbound.length) throw new Refusal('NO_DEVICE_EXISTS');
  const removed = new Set(unbound.flatMap(device => withBranch(plant.devices, device)));
  plant.devices = plant.devices.filter(device => !removed.has(device));
  return c.json(true);
});

function getDeviceToEdit(c: ServiceContext): Device {
  const plant = plantToEquip(c, GLOBAL_PLANT_DEVICE_EDIT, OWN_PLANT_DEVICE_EDIT);
  const device = plant.devices.find(({id}) => id === Number(c.req.param('deviceId')));
  if (!device) throw new Refusal('NO_DEVICE_EXISTS');
  return device;
}

plantDeviceRoutes.post(`${systemPath}/device/:deviceId{\\d+}`, async c => {
  const device = getDeviceToEdit(c);
  device.name = String((await bodyOf<{name?: string}>(c)).name ?? '').trim();
  return c.json(true);
});

plantDeviceRoutes.get(`${systemPath}/meter/unconfigured`, c => {
  const plant = visiblePlant(c, c.req.param('id'));
  const meters = ofKind(plant.devices, 'METER').filter(({config}) => !config);
  return c.json(meters.map(device => describePlantDevice(c, {plant, device})));
});

const getMeter = (c: ServiceContext): Device => {
  const {devices} = visiblePlant(c, c.req.param('id') ?? '');
  const meter = ofKind(devices, 'METER').find(({id}) => id === Number(c.req.param('deviceId')));
  if (!meter) throw new Refusal('NO_DEVICE_EXISTS');
  return meter;
};

/** Returns how a meter can be configured: below 10 kWp it has one current transformer, otherwise three or six. */
plantDeviceRoutes.get(`${systemPath}/meter/:deviceId{\\d+}/spec`, c => {
  getMeter(c);
  const {capacity} = placeOf(visiblePlant(c, c.req.param('id')));
  const isSmall = capacity < 10;
  return c.json({
    ctSpec: isSmall ? 'CT1' : capacity < 60 ? 'CT3' : 'CT6',
    meterType: isSmall ? ['SINGLE_PHASE'] : ['SINGLE_PHASE', 'THREE_PHASE'],
    defaultType: isSmall ? 'SINGLE_PHASE' : 'THREE_PHASE',
  });
});

plantDeviceRoutes.get(`${systemPath}/meter/:deviceId{\\d+}/config`, c => c.json(getMeter(c).config ?? {}));

plantDeviceRoutes.post(`${systemPath}/meter/:deviceId{\\d+}/config`, async c => {
  const device = getDeviceToEdit(c);
  const config = await bodyOf<MeterConfig>(c);
  if (config.type !== 'SINGLE_PHASE' && config.type !== 'THREE_PHASE') throw new Refusal('PARAM_ERROR');
  device.config = config;
  return c.json(true);
});
