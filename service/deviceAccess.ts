/** Access to devices, and their descriptions for device lists. */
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

/** Returns a device and its plant, or throws if the caller may not see it. */
export function findDevice(c: ServiceContext, id: number | string | undefined): Found {
  const deviceId = Number(id);
  const {plants} = c.var.world;
  const device = plants.find(one => one.id === plantIdOf(deviceId))?.devices.find(one => one.id === deviceId);
  if (!device) throw new Refusal('NO_DEVICE_EXISTS', 412);
  return {plant: visiblePlant(c, plantIdOf(deviceId), PermissionType.OWN_PLANT_DEVICE), device};
}

/**
 * Finds a device in any plant, even if the caller may not see it, because no two devices may have the same serial
 * number.
 */
export function findBySerialNumber(c: ServiceContext, sn: string): Found | undefined {
  for (const plant of c.var.world.plants) {
    const device = plant.devices.find(one => one.sn === sn);
    if (device) return {plant, device};
  }
  return undefined;
}

/**
 * Returns a plant whose devices the caller may change, or throws. `permission` is needed in the organisation view,
 * `grantedPermission` for plants of other owners.
 */
export function plantToEquip(
  c: ServiceContext,
  permission: PermissionCode,
  grantedPermission: PermissionCode,
): Plant {
  signedIn(c, permission);
  return visiblePlant(c, c.req.param('id') ?? '', grantedPermission);
}

/** Returns the id of the power system of a plant. Every plant has exactly one. */
const getSystemId = ({id}: Plant) => 7_000_000 + id;

/**
 * Returns the current power of an inverter in W and its energy of the day in kWh. What an offline inverter has not
 * reported is undefined.
 */
function getInverterOutput(plant: Plant, device: Device, now: number) {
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

function describeCommonFields(plant: Plant, device: Device) {
  const parent = plant.devices.find(({id}) => id === device.parentId);
  return {
    deviceSn: device.sn,
    deviceType: device.kind,
    productId: productIds[device.kind],
    siteId: plant.id,
    systemId: getSystemId(plant),
    parDeviceId: parent?.id ?? null,
    parDeviceSn: parent?.sn ?? null,
    sensor: '',
    communicationMode: device.communicationMode ?? null,
    config: device.config ?? null,
  };
}

/** Describes a device for the list of devices in all plants. */
export function describeDevice(c: ServiceContext, {plant, device}: Found) {
  const now = reportedUntil(c);
  const {power, energy} = getInverterOutput(plant, device, now);
  return {
    ...describeCommonFields(plant, device),
    id: device.id,
    name: device.name,
    type: device.kind,
    deviceState: stateOf(plant, device, now).state,
    stationName: plant.station.name,
    ...describeAccess(c, plant),
    ...asWritten({generationPower: power, dailyPowerGeneration: energy}),
  };
}

/** Describes a device for the device lists of one plant, where some fields have other names. */
export function describePlantDevice(c: ServiceContext, {plant, device}: Found) {
  const now = reportedUntil(c);
  const {power, energy} = getInverterOutput(plant, device, now);
  const {state, time} = stateOf(plant, device, now);
  return {
    ...describeCommonFields(plant, device),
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
