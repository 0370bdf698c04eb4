/*
 * Lists, adds, renames and removes the devices of a plant and configures its meters. Changes get
 * their plant from getPlantForDeviceChange, which receives one permission for all plants and one
 * for own plants; most reads use getVisiblePlant. The handlers write directly to the plant or
 * device they receive, so later requests see the change. A data logger comes first: adding it also
 * adds the devices found behind it, and meters among them count as unconfigured until they have a
 * config.
 */
import {PermissionType} from '@/foundation/enums/permission';
import {ApiError} from '../apiError';
import {describePlantDevice, findDeviceBySerialNumber, getPlantForDeviceChange} from '../deviceAccess';
import {parseJsonBody, createRouter, authenticate, type ServiceContext} from '../endpointHelpers';
import {getVisiblePlant} from '../plantAccess';
import {getLastReportTime} from '../plantFilter';
import {
  discoverDevices,
  getKindBySerialNumber,
  filterDevicesByKind,
  getDeviceWithChildren,
  type Device,
  type MeterConfig,
} from '../world/devices/devices';
import {getPlantLocation} from '../world/plants';

/** Changes to the devices of a plant: adding, renaming and removing them, and configuring meters. */
export const plantDeviceRoutes = createRouter();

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
  const plant = getPlantForDeviceChange(c, GLOBAL_PLANT_DEVICE_ADD, OWN_PLANT_DEVICE_ADD);
  const sn = c.req.param('sn');
  if (getKindBySerialNumber(sn) !== 'COLLECTOR') throw new ApiError('DEVICE_NOT_FOUND');
  const found = findDeviceBySerialNumber(c, sn);
  // Both values are false for a logger that no plant has, and they are never both true.
  return c.json({existed: found?.plant === plant, addedByOther: !!found && found.plant !== plant});
});

plantDeviceRoutes.get(`${systemPath}/gateway`, c => {
  authenticate(c);
  const plant = getVisiblePlant(c, c.req.param('id'));
  return c.json(
    filterDevicesByKind(plant.devices, 'COLLECTOR').map(device => describePlantDevice(c, {plant, device})),
  );
});

/** Adds data loggers with the devices that are connected to them. From then on, the plant reports values. */
plantDeviceRoutes.post(`${systemPath}/gateway`, async c => {
  const plant = getPlantForDeviceChange(c, GLOBAL_PLANT_DEVICE_ADD, OWN_PLANT_DEVICE_ADD);
  const loggers = await parseJsonBody<{sn?: string}[]>(c);
  if (!Array.isArray(loggers) || !loggers.length) throw new ApiError('PARAM_ERROR');
  const serialNumbers = loggers.map(({sn}) => String(sn ?? ''));
  // Checks all serial numbers before the first one is added, so a single bad one leaves the plant
  // unchanged.
  for (const sn of serialNumbers) {
    if (getKindBySerialNumber(sn) !== 'COLLECTOR') throw new ApiError('DEVICE_NOT_FOUND');
    if (findDeviceBySerialNumber(c, sn)) throw new ApiError('GATEWAY_EXISTED');
  }
  return c.json(
    serialNumbers.map(sn => {
      const {capacity} = getPlantLocation(plant);
      const site = {
        id: plant.id,
        capacity,
        grid: String(plant.station.gridInterconnectionType),
        since: getLastReportTime(c),
      };
      // Each round passes the list that already contains the devices of the previous loggers, so
      // the assignment below must happen before the next round.
      const found = discoverDevices(site, plant.devices, sn);
      plant.devices = [...plant.devices, ...found];
      // Takes the id from the first device found, so discoverDevices must put the logger itself
      // first.
      return {sn, id: found[0]?.id};
    }),
  );
});

/** Removes devices, and all devices that report through them. */
plantDeviceRoutes.delete(`${systemPath}/device`, async c => {
  const plant = getPlantForDeviceChange(c, GLOBAL_PLANT_DEVICE_DELETE, OWN_PLANT_DEVICE_DELETE);
  const ids = (await parseJsonBody<(number | string)[]>(c)).map(Number);
  // Ids that are not in this plant are ignored as long as at least one matches.
  const unbound = plant.devices.filter(({id}) => ids.includes(id));
  if (!unbound.length) throw new ApiError('NO_DEVICE_EXISTS');
  // A set, because a request may name both a logger and a device behind it: for logger 1 with
  // child 2, the ids [1, 2] yield the child twice but remove it once.
  const removed = new Set(unbound.flatMap(device => getDeviceWithChildren(plant.devices, device)));
  plant.devices = plant.devices.filter(device => !removed.has(device));
  return c.json(true);
});

/**
 * Returns the stored device itself, not a copy, so that callers can change it by assignment. The
 * search covers only the plant in the path; a device of another plant counts as not existing.
 */
function getDeviceToEdit(c: ServiceContext): Device {
  const plant = getPlantForDeviceChange(c, GLOBAL_PLANT_DEVICE_EDIT, OWN_PLANT_DEVICE_EDIT);
  const device = plant.devices.find(({id}) => id === Number(c.req.param('deviceId')));
  if (!device) throw new ApiError('NO_DEVICE_EXISTS');
  return device;
}

plantDeviceRoutes.post(`${systemPath}/device/:deviceId{\\d+}`, async c => {
  const device = getDeviceToEdit(c);
  device.name = String((await parseJsonBody<{name?: string}>(c)).name ?? '').trim();
  return c.json(true);
});

plantDeviceRoutes.get(`${systemPath}/meter/unconfigured`, c => {
  const plant = getVisiblePlant(c, c.req.param('id'));
  // A meter leaves this list as soon as a configuration is stored for it.
  const meters = filterDevicesByKind(plant.devices, 'METER').filter(({config}) => !config);
  return c.json(meters.map(device => describePlantDevice(c, {plant, device})));
});

/**
 * Finds a meter for reading, for which seeing the plant is enough. Changes use getDeviceToEdit
 * with its edit permissions instead. The id of a device of another kind is treated as unknown.
 */
const getMeter = (c: ServiceContext): Device => {
  const {devices} = getVisiblePlant(c, c.req.param('id') ?? '');
  const meter = filterDevicesByKind(devices, 'METER').find(({id}) => id === Number(c.req.param('deviceId')));
  if (!meter) throw new ApiError('NO_DEVICE_EXISTS');
  return meter;
};

/** Returns how a meter can be configured: below 10 kWp it has one current transformer, otherwise three or six. */
plantDeviceRoutes.get(`${systemPath}/meter/:deviceId{\\d+}/spec`, c => {
  // Only makes sure that the meter exists; the answer itself depends on the capacity of the plant.
  getMeter(c);
  const {capacity} = getPlantLocation(getVisiblePlant(c, c.req.param('id')));
  const isSmall = capacity < 10;
  // The limits belong to the larger class: 8 kWp gives CT1 with a single phase only, exactly 10
  // gives CT3, and exactly 60 gives CT6. From 10 kWp on, both types are offered, with three phases
  // as the default.
  return c.json({
    ctSpec: isSmall ? 'CT1' : capacity < 60 ? 'CT3' : 'CT6',
    meterType: isSmall ? ['SINGLE_PHASE'] : ['SINGLE_PHASE', 'THREE_PHASE'],
    defaultType: isSmall ? 'SINGLE_PHASE' : 'THREE_PHASE',
  });
});

// A meter without a configuration returns an empty object, so clients always receive an object.
plantDeviceRoutes.get(`${systemPath}/meter/:deviceId{\\d+}/config`, c => c.json(getMeter(c).config ?? {}));

plantDeviceRoutes.post(`${systemPath}/meter/:deviceId{\\d+}/config`, async c => {
  const device = getDeviceToEdit(c);
  const config = await parseJsonBody<MeterConfig>(c);
  // The type is tested before the assignment, so a refused request keeps the previous
  // configuration. An accepted one replaces it entirely and is not merged with it.
  if (config.type !== 'SINGLE_PHASE' && config.type !== 'THREE_PHASE') throw new ApiError('PARAM_ERROR');
  device.config = config;
  return c.json(true);
});
