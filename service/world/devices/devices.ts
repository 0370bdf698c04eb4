/** The devices of a plant: data loggers that report, and behind them inverters, batteries and a meter. */

export type DeviceKind = 'COLLECTOR' | 'INVERTER' | 'METER' | 'BATTERY';

/** What one current transformer of a meter measures. */
export type Transformer = {purpose: string; direction: string} | null;

/** How a meter is wired. Clients keep more in it, which comes back to them as it was. */
export type MeterConfig = {type: string; ct1?: Transformer; ct2?: Transformer; ct3?: Transformer};

export type Device = {
  /** The id of its plant, followed by three digits. */
  id: number;
  sn: string;
  /** Empty until somebody names it. */
  name: string;
  kind: DeviceKind;
  parentId: number | null;
  /** Inverters: kWp of modules; batteries: kWh. */
  size: number;
  /** When it began to report; none has never done so. */
  since?: number;
  /** Loggers only: the ways in which they can report, as keys joined by ",". */
  communicationMode?: string;
  /** Meters only; none until an installer has set it up. */
  config?: MeterConfig;
  /** Inverters only: what somebody has ordered from afar. */
  workMode?: string;
  restartedAt?: number;
};

/** What decides which devices a plant has. */
export type Site = {
  id: number;
  /** In kWp. */
  capacity: number;
  grid: string;
  /** When it began to work, in epoch seconds. */
  since: number;
};

const idsPerPlant = 1000;

/** The plant that a device id belongs to. */
export const plantIdOf = (deviceId: number) => Math.floor(deviceId / idsPerPlant);

const serialPrefix: Record<DeviceKind, string> = {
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

/** How loggers report: by mobile radio, WLAN, both or cable. Old ones do not say. */
const communicationModes = ['2', '2,4', '1', '2', '3', ''];

/** Serial numbers have ten digits: the kind of device and its id. */
export const serialNumber = (kind: DeviceKind, id: number) =>
  serialPrefix[kind] + String(id).padStart(8, '0').slice(-8);

const inverterSize = (capacity: number) => (capacity <= 15 ? 15 : capacity <= 120 ? 33 : 110);
const invertersPerLogger = 15;

/** What a serial number stands for; nothing if no device can have it. */
export const kindOfSerialNumber = (sn: string) =>
  /^\d{10}$/.test(sn) ? deviceKinds.find(kind => sn.startsWith(serialPrefix[kind])) : undefined;

const atTheGrid: MeterConfig = {type: 'SINGLE_PHASE', ct1: {purpose: 'UTILITY', direction: 'BACKWARD'}};

/** The devices that an installer would choose for a plant. Ids go on behind those that are taken. */
export function equip({id: plantId, capacity, grid, since}: Site, taken = 0): Device[] {
  const devices: Device[] = [];
  const add = (kind: DeviceKind, given: Partial<Device>): Device => {
    const id = plantId * idsPerPlant + taken + devices.length + 1;
    const sn = serialNumber(kind, id);
    const device = {id, sn, name: '', kind, parentId: null, size: 0, since, ...given};
    devices.push(device);
    return device;
  };

  const inverters = Math.max(1, Math.ceil(capacity / inverterSize(capacity)));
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
      config: isSetUp ? {...atTheGrid} : undefined,
    });
  }
  return devices;
}

/** What a new logger finds: modules that no inverter has served so far, and a meter and a battery if there is none. */
export function discover(site: Site, present: Device[], sn: string): Device[] {
  const served = ofKind(present, 'INVERTER').reduce((sum, {size}) => sum + size, 0);
  const capacity = Math.max(5, Math.min(site.capacity - served, invertersPerLogger * 110));
  const taken = Math.max(0, ...present.map(({id}) => id % idsPerPlant));
  const found = equip({...site, capacity, grid: present.length ? '' : site.grid}, taken);
  if (found[0]) found[0].sn = sn;
  return found;
}

/** The loggers, inverters and so on of a list. */
export const ofKind = (devices: Device[], kind: DeviceKind) => devices.filter(one => one.kind === kind);

/** The logger through which a device reports; a logger reports by itself. */
export function loggerOf(devices: Device[], device: Device): Device {
  const parent = devices.find(({id}) => id === device.parentId);
  return parent ? loggerOf(devices, parent) : device;
}

/** A device and everything behind it. */
export const withBranch = (devices: Device[], device: Device): Device[] => [
  device,
  ...devices.filter(({parentId}) => parentId === device.id).flatMap(child => withBranch(devices, child)),
];
