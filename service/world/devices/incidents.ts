/**
 * Incidents at plants: faults, which raise alerts and may reduce the power, and data loggers that go offline. They
 * are calculated from plant and date, so that they are the same for all requests. A plant has only one incident at
 * a time.
 */
import type {AlertName} from '../texts';
import {seededRandom} from '../weather';
import {secondsPerDay} from '../sun';
import {
  type Device,
  type DeviceKind,
  filterDevicesByKind,
  findDataLogger,
  getDeviceWithChildren,
} from './devices';

export type Fault = {
  /**
   * Clients use this id to find the explanation of an alert. Incidents of data loggers have none, because they
   * raise no alerts.
   */
  ruleId?: number;
  name?: AlertName;
  /** 0: reminder, 1: warning, 2: fault. */
  level: 0 | 1 | 2;
  kind: DeviceKind;
  /** Share of the inverter's power that is lost, from 0 to 1. */
  loss: number;
  /** Longest possible duration in hours. */
  hours: number;
};

// prettier-ignore
export const faultTypes = {
  gridVoltage: {ruleId: 51675, name: 'gridVoltage', level: 2, kind: 'INVERTER', loss: 1, hours: 9},
  gridFrequency: {ruleId: 51677, name: 'gridFrequency', level: 2, kind: 'INVERTER', loss: 1, hours: 5},
  leakage: {ruleId: 51679, name: 'leakage', level: 2, kind: 'INVERTER', loss: 1, hours: 50},
  insulation: {ruleId: 51700, name: 'insulation', level: 2, kind: 'INVERTER', loss: 1, hours: 150},
  fan: {ruleId: 51693, name: 'fan', level: 1, kind: 'INVERTER', loss: 0.2, hours: 12},
  batteryHot: {ruleId: 51690, name: 'batteryHot', level: 1, kind: 'BATTERY', loss: 0, hours: 200},
  batteryLow: {ruleId: 51672, name: 'batteryLow', level: 0, kind: 'BATTERY', loss: 0, hours: 20},
  meter: {ruleId: 5327, name: 'meter', level: 1, kind: 'METER', loss: 0, hours: 400},
  transformer: {ruleId: 5325, name: 'transformer', level: 0, kind: 'METER', loss: 0, hours: 400},
  silence: {level: 0, kind: 'COLLECTOR', loss: 1, hours: 30},
  shortSilence: {level: 0, kind: 'COLLECTOR', loss: 1, hours: 2},
} satisfies Record<string, Fault>;

export type FaultName = keyof typeof faultTypes;

export type Incident = {
  /** A number that no other incident of the plant has. */
  number: number;
  fault: Fault;
  /** The faulty devices. Other devices that go offline because of them are not included, see `getAffectedDevices`. */
  devices: Device[];
  from: number;
  to: number;
};

/**
 * An incident that is defined in the demonstration data instead of being calculated. Without `until` it lasts until
 * the device is replaced.
 */
export type ScriptedIncident = {fault: FaultName; since: number; until?: number; everyDevice?: boolean};

/** There is at most one incident in each period of this length, in seconds. */
const periodSeconds = 80 * secondsPerDay;
const incidentProbability = 0.8;

/** Rounds up to five minutes, the interval in which devices report. */
const roundUpToReport = (seconds: number) => Math.ceil(seconds / 300) * 300;

const faultList: Fault[] = Object.values(faultTypes);

/**
 * Selects an item with a random number from 0 to 1. Also returns another random number, for the next choice. The item
 * is undefined if the list is empty.
 */
function pickItem<Item>(items: Item[], random: number): [item: Item | undefined, nextRandom: number] {
  const position = random * items.length;
  return [items[Math.floor(position)], position % 1];
}

function createIncident(plantId: number, devices: Device[], number: number): Incident | undefined {
  const random = seededRandom(`trouble ${plantId} ${number}`);
  if (random >= incidentProbability) return undefined;
  const [fault, randomForDevice] = pickItem(faultList, random / incidentProbability);
  if (!fault) return undefined;
  const [device, randomForLength] = pickItem(filterDevicesByKind(devices, fault.kind), randomForDevice);
  if (!device?.since) return undefined;

  const length = roundUpToReport(fault.hours * 3600 * (0.2 + 0.8 * randomForLength));
  const from = roundUpToReport(
    number * periodSeconds + seededRandom(`moment ${plantId} ${number}`) * (periodSeconds - length),
  );
  return from > device.since ? {number, fault, devices: [device], from, to: from + length} : undefined;
}

/** Returns undefined if the plant has no device that can have the fault. */
function createScriptedIncident(
  devices: Device[],
  {fault: faultName, since, until = Infinity, everyDevice}: ScriptedIncident,
): Incident | undefined {
  const fault = faultTypes[faultName];
  const candidates = filterDevicesByKind(devices, fault.kind).filter(
    device => device.since && device.since < since,
  );
  const affected = everyDevice ? candidates : candidates.slice(0, 1);
  if (!affected.length) return undefined;
  // No other incident has this number, because a scripted incident is the last one of its plant.
  const number = Math.floor(since / periodSeconds) + 1;
  return {number, fault, devices: affected, from: since, to: until};
}

/** Returns the incidents at a plant between two times, the oldest first. */
export function findIncidents(
  {id, devices, scriptedIncident}: {id: number; devices: Device[]; scriptedIncident?: ScriptedIncident},
  from: number,
  to: number,
): Incident[] {
  const {since = Infinity} = scriptedIncident ?? {};
  const incidents: Incident[] = [];
  const end = Math.min(to, since);
  for (let number = Math.floor(from / periodSeconds); number * periodSeconds < end; number++) {
    const incident = createIncident(id, devices, number);
    if (incident && incident.to <= since) incidents.push(incident);
  }
  const scripted = scriptedIncident && createScriptedIncident(devices, scriptedIncident);
  if (scripted) incidents.push(scripted);
  return incidents.filter(incident => incident.from < to && incident.to > from);
}

/** Whether the incident is a data logger that is offline. */
export const isLoggerOutage = ({fault}: Incident) => fault.kind === 'COLLECTOR';

/**
 * Returns the devices that an incident affects. If a data logger is offline, all devices that report through it are
 * affected, too.
 */
export const getAffectedDevices = (devices: Device[], incident: Incident): Device[] =>
  isLoggerOutage(incident)
    ? incident.devices.flatMap(one => getDeviceWithChildren(devices, one))
    : incident.devices;

/** Whether all devices of a plant are offline because of an incident. */
export const isPlantOutage = (devices: Device[], incident: Incident) =>
  isLoggerOutage(incident) &&
  devices.every(one => !one.since || incident.devices.includes(findDataLogger(devices, one)));
