/** The devices of a plant: data loggers, and the inverters, batteries and meters that report through them. */

export type DeviceKind = 'COLLECTOR' | 'INVERTER' | 'METER' | 'BATTERY';

/** The measurement of one current transformer of a meter, such as `{purpose: 'UTILITY', direction: 'BACKWARD'}`. */
export type CurrentTransformer = {purpose: string; direction: string} | null;

/** The wiring of a meter. Clients store more fields in it, which are returned unchanged. */
export type MeterConfig = {
  type: string;
  ct1?: CurrentTransformer;
  ct2?: CurrentTransformer;
  ct3?: CurrentTransformer;
};

export type Device = {
  /** The id of the plant, followed by three digits. */
  id: number;
  sn: string;
  /** May be empty. */
  name: string;
  kind: DeviceKind;
  parentId: number | null;
  /** For inverters, the capacity of their modules in kWp. For batteries, their own capacity in kWh. */
  size: number;
  /** When the device began to report, in epoch seconds. Missing if it never has. */
  since?: number;
  /** Data loggers only: comma-separated keys of their network connections. */
  communicationMode?: string;
  /** Meters only: missing until an installer has configured the meter. */
  config?: MeterConfig;
  /** Inverters only: the last commands of the remote control. */
  workMode?: string;
  restartedAt?: number;
};

/** The properties of a plant that determine its devices. */
export type PlantSpecification = {
  id: number;
  /** In kWp. */
  capacity: number;
  grid: string;
  /** When the plant began to operate, in epoch seconds. */
  since: number;
};

const idsPerPlant = 1000;

/** Returns the plant id, which is part of the device id. */
export const getPlantIdOfDevice = (deviceId: number) => Math.floor(deviceId / idsPerPlant);

const serialNumberPrefixes: Record<DeviceKind, string> = {
  COLLECTOR: '27',
  INVERTER: '41',
  METER: '53',
  BATTERY: '68',
};

export const productIds: Record<DeviceKind, number> = {
  COLLECTOR: 3018,
  INVERTER: 3001,
  METER: 3005,
  BATTERY: 3003,
};

export const deviceKinds = Object.keys(productIds) as DeviceKind[];

/** Network connections of data loggers. 1: GPRS, 2: Wi-Fi, 3: Ethernet, 4: 4G. Old loggers do not report any. */
const communicationModes = ['2', '2,4', '1', '2', '3', ''];

/** Returns a serial number of ten digits: two for the kind of device, and its id. */
export const serialNumber = (kind: DeviceKind, id: number) =>
  serialNumberPrefixes[kind] + String(id).padStart(8, '0').slice(-8);

const getInverterCapacity = (capacity: number) => (capacity <= 15 ? 15 : capacity <= 120 ? 33 : 110);
const invertersPerLogger = 15;

/** Returns the kind of device with a serial number, or `undefined` if the number is not valid. */
export const getKindBySerialNumber = (sn: string) =>
  /^\d{10}$/.test(sn) ? deviceKinds.find(kind => sn.startsWith(serialNumberPrefixes[kind])) : undefined;

const gridMeterConfig: MeterConfig = {type: 'SINGLE_PHASE', ct1: {purpose: 'UTILITY', direction: 'BACKWARD'}};

/**
 * Creates suitable devices for a plant. `lastNumber` is the highest number of its existing devices, the last three
 * digits of their ids. The new devices get the next numbers.
 */
export function createDevices(
  {id: plantId, capacity, grid, since}: PlantSpecification,
  lastNumber = 0,
): Device[] {
  const devices: Device[] = [];
  const add = (kind: DeviceKind, given: Partial<Device>): Device => {
    const id = plantId * idsPerPlant + lastNumber + devices.length + 1;
    const sn = serialNumber(kind, id);
    const device = {id, sn, name: '', kind, parentId: null, size: 0, since, ...given};
    devices.push(device);
    return device;
  };

  const inverters = Math.max(1, Math.ceil(capacity / getInverterCapacity(capacity)));
  let logger: Device | undefined;
  for (let index = 0; index < inverters; index++) {
    if (index % invertersPerLogger === 0) {
      logger = add('COLLECTOR', {
        communicationMode: communicationModes[(plantId + devices.length) % communicationModes.length],
      });
    }
    const inverter = add('INVERTER', {
      name: inverters > 1 ? `Inverter ${index + 1}` : '',
      parentId: logger?.id,
      size: capacity / inverters,
    });
    if (grid === 'BATTERY_BACKUP' && index === 0) {
      add('BATTERY', {parentId: inverter.id, size: Math.max(5, Math.round(capacity * 1.1))});
    }
  }
  if (grid === 'EXCESS' || grid === 'BATTERY_BACKUP') {
    const isSetUp = plantId % 5 > 0;
    add('METER', {
      parentId: devices[0]?.id,
      config: isSetUp ? {...gridMeterConfig} : undefined,
    });
  }
  return devices;
}

/**
 * Returns a new data logger, and the devices that are connected to it: inverters for the modules that have none yet. In
 * a plant without devices, also a meter and a battery.
 */
export function discoverDevices(site: PlantSpecification, existingDevices: Device[], sn: string): Device[] {
  const served = filterDevicesByKind(existingDevices, 'INVERTER').reduce((sum, {size}) => sum + size, 0);
  const capacity = Math.max(5, Math.min(site.capacity - served, invertersPerLogger * 110));
  const lastNumber = Math.max(0, ...existingDevices.map(({id}) => id % idsPerPlant));
  const found = createDevices({...site, capacity, grid: existingDevices.length ? '' : site.grid}, lastNumber);
  if (found[0]) found[0].sn = sn;
  return found;
}

export const filterDevicesByKind = (devices: Device[], kind: DeviceKind) =>
  devices.filter(one => one.kind === kind);

/** Returns the data logger through which a device reports. For a data logger, this is the device itself. */
export function findDataLogger(devices: Device[], device: Device): Device {
  const parent = devices.find(({id}) => id === device.parentId);
  return parent ? findDataLogger(devices, parent) : device;
}

/** Returns a device and all devices that report through it. */
export const getDeviceWithChildren = (devices: Device[], device: Device): Device[] => [
  device,
  ...devices
    .filter(({parentId}) => parentId === device.id)
    .flatMap(child => getDeviceWithChildren(devices, child)),
];
