/** Access to devices, and their descriptions for device lists. */
import {PermissionType, type PermissionCode} from '@/foundation/enums/permission';
import {describePlantAccess, getVisiblePlant} from './plantAccess';
import {getLastReportTime} from './plantFilter';
import {ApiError} from './apiError';
import {authenticate, type ServiceContext} from './endpointHelpers';
import {getPlantIdOfDevice, productIds, type Device} from './world/devices/devices';
import {getSignalStrength} from './world/devices/readings';
import {DeviceState, getDeviceState} from './world/devices/states';
import {getPeriodStartsOfPlant} from './world/energy/periods';
import {kilowattHoursPerWatt, secondsPerSample} from './world/energy/flows';
import {getProductionMeter} from './world/energy/production';
import {formatNumbers} from './world/numbers';
import {getPlantLocation, type Plant} from './world/plants';

export type DeviceWithPlant = {plant: Plant; device: Device};

/** Returns a device and its plant, or throws if the caller may not see it. */
export function findDevice(c: ServiceContext, id: number | string | undefined): DeviceWithPlant {
  const deviceId = Number(id);
  const {plants} = c.var.world;
  const device = plants
    .find(one => one.id === getPlantIdOfDevice(deviceId))
    ?.devices.find(one => one.id === deviceId);
  if (!device) throw new ApiError('NO_DEVICE_EXISTS', 412);
  return {plant: getVisiblePlant(c, getPlantIdOfDevice(deviceId), PermissionType.OWN_PLANT_DEVICE), device};
}

/**
 * Finds a device by its serial number, even in plants that the caller may not see. Otherwise, users could add a device
 * that already belongs to another plant.
 */
export function findDeviceBySerialNumber(c: ServiceContext, sn: string): DeviceWithPlant | undefined {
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
export function getPlantForDeviceChange(
  c: ServiceContext,
  permission: PermissionCode,
  grantedPermission: PermissionCode,
): Plant {
  authenticate(c, permission);
  return getVisiblePlant(c, c.req.param('id') ?? '', grantedPermission);
}

/** Returns the id of the power system of a plant. Every plant has exactly one. */
const getSystemId = ({id}: Plant) => 7_000_000 + id;

/**
 * Returns the current power of an inverter in W, and the energy that it has produced today in kWh. Values that an
 * offline inverter has not reported are undefined.
 */
function getInverterOutput(plant: Plant, device: Device, now: number) {
  if (device.kind !== 'INVERTER' || !device.since) return {};
  const meter = getProductionMeter(plant, now, device);
  const reading = meter(now);
  const midnight = getPeriodStartsOfPlant(plant, now).midnights.today;
  const {state, time} = getDeviceState(plant, device, now);
  const isOffline = state === DeviceState.offline;
  return {
    power: isOffline ? undefined : (reading - meter(now - secondsPerSample)) / kilowattHoursPerWatt,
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
export function describeDevice(c: ServiceContext, {plant, device}: DeviceWithPlant) {
  const now = getLastReportTime(c);
  const {power, energy} = getInverterOutput(plant, device, now);
  return {
    ...describeCommonFields(plant, device),
    id: device.id,
    name: device.name,
    type: device.kind,
    deviceState: getDeviceState(plant, device, now).state,
    stationName: plant.station.name,
    ...describePlantAccess(c, plant),
    ...formatNumbers({generationPower: power, dailyPowerGeneration: energy}),
  };
}

/** Describes a device for the device lists of one plant, where some fields have other names. */
export function describePlantDevice(c: ServiceContext, {plant, device}: DeviceWithPlant) {
  const now = getLastReportTime(c);
  const {power, energy} = getInverterOutput(plant, device, now);
  const {state, time} = getDeviceState(plant, device, now);
  return {
    ...describeCommonFields(plant, device),
    deviceId: device.id,
    deviceName: device.name,
    deviceStatus: state,
    stationId: plant.id,
    signalIntensity: device.kind === 'COLLECTOR' ? String(getSignalStrength(device)) : null,
    collectionTime: time,
    timeZone: getPlantLocation(plant).zone,
    ...formatNumbers({generationPower: power, generation: energy}),
  };
}
