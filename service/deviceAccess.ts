/** Devices as callers reach them, and as lists show them. */
import {PermissionType, type PermissionCode} from '@/foundation/enums/permission';
import {describeAccess, visiblePlant} from './plantAccess';
import {reportedUntil} from './plantFilter';
import {Refusal} from './refusal';
import {signedIn, type ServiceContext} from './routes';
import {plantIdOf, productIds, type Device} from './world/devices/devices';
import {signalOf} from './world/devices/readings';
import {DeviceState, stateOf} from './world/devices/states';
import {currentPeriods} from './world/energy/periods';
import {kilowattHours, momentSeconds} from './world/energy/flows';
import {productionMeter} from './world/energy/production';
import {asWritten} from './world/numbers';
import {placeOf, type Plant} from './world/plants';

export type Found = {plant: Plant; device: Device};

/** A device of a plant that the caller sees. */
export function findDevice(c: ServiceContext, id: number | string | undefined): Found {
  const deviceId = Number(id);
  const {plants} = c.var.world;
  const device = plants.find(one => one.id === plantIdOf(deviceId))?.devices.find(one => one.id === deviceId);
  if (!device) throw new Refusal('NO_DEVICE_EXISTS', 412);
  return {plant: visiblePlant(c, plantIdOf(deviceId), PermissionType.OWN_PLANT_DEVICE), device};
}

/** Wherever it is: whether a serial number is taken matters to everybody. */
export function findBySerialNumber(c: ServiceContext, sn: string): Found | undefined {
  for (const plant of c.var.world.plants) {
    const device = plant.devices.find(one => one.sn === sn);
    if (device) return {plant, device};
  }
  return undefined;
}

/** A plant whose devices the caller may change in the way that the two rights name. */
export function plantToEquip(c: ServiceContext, right: PermissionCode, grantedRight: PermissionCode): Plant {
  signedIn(c, right);
  return visiblePlant(c, c.req.param('id') ?? '', grantedRight);
}

/** Each plant is one power system, with a number of its own. */
const systemIdOf = ({id}: Plant) => 7_000_000 + id;

/** What an inverter gives now, in W, and what it has made today, in kWh, as far as it has reported. */
function outputOf(plant: Plant, device: Device, now: number) {
  if (device.kind !== 'INVERTER' || !device.since) return {};
  const meter = productionMeter(plant, now, device);
  const reading = meter(now);
  const midnight = currentPeriods(plant, now).midnights.today;
  const {state, time} = stateOf(plant, device, now);
  const isOffline = state === DeviceState.offline;
  return {
    power: isOffline ? undefined : (reading - meter(now - momentSeconds)) / kilowattHours,
    energy: isOffline && time <= midnight ? undefined : reading - meter(midnight),
  };
}

function describeShared(plant: Plant, device: Device) {
  const parent = plant.devices.find(({id}) => id === device.parentId);
  return {
    deviceSn: device.sn,
    deviceType: device.kind,
    productId: productIds[device.kind],
    siteId: plant.id,
    systemId: systemIdOf(plant),
    parDeviceId: parent?.id ?? null,
    parDeviceSn: parent?.sn ?? null,
    sensor: '',
    communicationMode: device.communicationMode ?? null,
    config: device.config ?? null,
  };
}

/** A device in the list of all plants. */
export function describeDevice(c: ServiceContext, {plant, device}: Found) {
  const now = reportedUntil(c);
  const {power, energy} = outputOf(plant, device, now);
  return {
    ...describeShared(plant, device),
    id: device.id,
    name: device.name,
    type: device.kind,
    deviceState: stateOf(plant, device, now).state,
    stationName: plant.station.name,
    ...describeAccess(c, plant),
    ...asWritten({generationPower: power, dailyPowerGeneration: energy}),
  };
}

/** The same in a list of its plant, where its fields have other names. */
export function describePlantDevice(c: ServiceContext, {plant, device}: Found) {
  const now = reportedUntil(c);
  const {power, energy} = outputOf(plant, device, now);
  const {state, time} = stateOf(plant, device, now);
  return {
    ...describeShared(plant, device),
    deviceId: device.id,
    deviceName: device.name,
    deviceStatus: state,
    stationId: plant.id,
    signalIntensity: device.kind === 'COLLECTOR' ? String(signalOf(device)) : null,
    collectionTime: time,
    timeZone: placeOf(plant).zone,
    ...asWritten({generationPower: power, generation: energy}),
  };
}
