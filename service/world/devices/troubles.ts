/**
 * What goes wrong at a plant: faults, which raise alerts and may lower the power, and loggers that fall silent.
 * When it happens follows from the plant and the calendar. A plant has one trouble at a time.
 */
import type {AlertName} from '../texts';
import {chance} from '../sky';
import {daySeconds} from '../sun';
import {loggerOf, ofKind, withBranch, type Device, type DeviceKind} from './devices';

export type Fault = {
  /** Clients explain an alert by this number. Without one nobody is told. */
  ruleId?: number;
  name?: AlertName;
  /** 0 reminds, 1 warns, 2 is a fault. */
  level: 0 | 1 | 2;
  kind: DeviceKind;
  /** How much of the inverter's power is lost. */
  loss: number;
  /** The longest that it takes, in hours. */
  hours: number;
};

// prettier-ignore
export const faults = {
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

export type FaultName = keyof typeof faults;

export type Trouble = {
  /** Which one it is among those of its plant. */
  number: number;
  fault: Fault;
  /** Those that are at fault; a silent logger takes with it what reports through it. */
  devices: Device[];
  from: number;
  to: number;
};

/** A trouble that a plant is known for. Without an end it goes on until somebody replaces the device. */
export type StandingTrouble = {fault: FaultName; since: number; until?: number; everyDevice?: boolean};

/** Within a stretch of so many seconds there is at most one trouble. */
const stretch = 80 * daySeconds;
const likelihood = 0.8;

/** Troubles begin and end with the five minutes for which devices report. */
const whole = (seconds: number) => Math.ceil(seconds / 300) * 300;

const faultList: Fault[] = Object.values(faults);

function troubleWithin(plantId: number, devices: Device[], number: number): Trouble | undefined {
  const draw = chance(`trouble ${plantId} ${number}`);
  if (draw >= likelihood) return undefined;
  // One draw is fine enough to be used up digit by digit.
  const digits = (draw / likelihood) * faultList.length;
  const fault = faultList[Math.floor(digits)];
  const concerned = fault && ofKind(devices, fault.kind);
  if (!fault || !concerned?.length) return undefined;
  const share = (digits % 1) * concerned.length;
  const device = concerned[Math.floor(share)];
  if (!device?.since) return undefined;

  const length = whole(fault.hours * 3600 * (0.2 + 0.8 * (share % 1)));
  const from = whole(number * stretch + chance(`moment ${plantId} ${number}`) * (stretch - length));
  return from > device.since ? {number, fault, devices: [device], from, to: from + length} : undefined;
}

/** What has gone wrong between two moments, the oldest first. */
export function troublesOf(
  {id, devices, standing}: {id: number; devices: Device[]; standing?: StandingTrouble},
  from: number,
  to: number,
): Trouble[] {
  const found: Trouble[] = [];
  const end = Math.min(to, standing?.since ?? to);
  for (let number = Math.floor(from / stretch); number * stretch < end; number++) {
    const trouble = troubleWithin(id, devices, number);
    if (trouble && trouble.to > from && trouble.from < to && trouble.to <= (standing?.since ?? Infinity)) {
      found.push(trouble);
    }
  }
  const {until = Infinity} = standing ?? {};
  if (standing && standing.since < to && until > from) {
    const fault = faults[standing.fault];
    const concerned = ofKind(devices, fault.kind).filter(
      device => device.since && device.since < standing.since,
    );
    const affected = standing.everyDevice ? concerned : concerned.slice(0, 1);
    // Its number is free, because no other trouble begins after it.
    const number = Math.floor(standing.since / stretch) + 1;
    if (affected.length) found.push({number, fault, devices: affected, from: standing.since, to: until});
  }
  return found;
}

/** A logger that reports nothing. */
export const isSilence = ({fault}: Trouble) => fault.kind === 'COLLECTOR';

/** Everything that a trouble reaches. */
export const reachOf = (devices: Device[], trouble: Trouble): Device[] =>
  isSilence(trouble) ? trouble.devices.flatMap(one => withBranch(devices, one)) : trouble.devices;

/** Whether a trouble keeps every device of a plant from reporting. */
export const isDark = (devices: Device[], trouble: Trouble) =>
  isSilence(trouble) && devices.every(one => !one.since || trouble.devices.includes(loggerOf(devices, one)));
