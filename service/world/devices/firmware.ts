/**
 * The firmware of devices: the versions of each kind, and the upgrades that people have ordered. How far an upgrade is
 * follows from when it began: whoever moves the beginning moves the upgrade.
 */
import {scaleLinear} from 'd3-scale';
import type {Plant} from '../plants';
import {chance} from '../sky';
import {daySeconds} from '../sun';
import {deviceKinds, productIds, type Device, type DeviceKind} from './devices';
import {models} from './models';
import {DeviceState, stateOf} from './states';
import {faults} from './troubles';

export type Release = {id: number; name: string; version: string; description: string; date: number};

/** What comes of an upgrade: a device may not take the file, or say nothing at all. */
type Outcome = 'success' | 'misfit' | 'silence' | 'cancelled';

export type Upgrade = {
  deviceId: number;
  release: Release;
  /** These two in milliseconds, as clients get them. */
  begin: number;
  timeout: number;
  operator: string;
  outcome: Outcome;
};

const dayLength = daySeconds * 1000;
const timeBetweenReleases = 45 * dayLength;
/** Devices are not up to date: so many versions followed theirs. */
const newerReleases = 2;

/** What has changed. Most makers do not say. */
const descriptions = [
  'Reports the voltage of each phase. Starts earlier on dark mornings.',
  '',
  'Limits the power at the grid connection to 60 % where the operator asks for it, and no longer restarts after short grid failures.',
  '',
  '',
  'Quieter fan at night.',
];

/** Every version of a kind of device, the newest first. */
function releasesOf(kind: DeviceKind, now: number): Release[] {
  const {model, firmware} = models[kind];
  const [series, last = ''] = firmware.split(/\.(?=\d+$)/);
  const newest = Number(last) + newerReleases;
  return Array.from({length: newest + 1}, (_, age) => {
    const version = `${series}.${String(newest - age).padStart(last.length, '0')}`;
    return {
      id: productIds[kind] * 100 + newest - age,
      name: `${model} ${version}`,
      version,
      description: descriptions[age % descriptions.length] ?? '',
      date: now - 9 * dayLength - age * timeBetweenReleases,
    };
  });
}

export const createFirmware = (now: number) => ({
  releases: Object.fromEntries(deviceKinds.map(kind => [kind, releasesOf(kind, now)])) as Record<
    DeviceKind,
    Release[]
  >,
  /** Those ordered since the demonstration began. */
  upgrades: [] as Upgrade[],
});

export type Firmware = ReturnType<typeof createFirmware>;

const isUpgradable = ({kind, since}: Device) => (kind === 'INVERTER' || kind === 'COLLECTOR') && !!since;

const earlyEnds: Outcome[] = ['misfit', 'silence', 'cancelled'];

/** How a device came to its version: each one took some attempts. */
function earlierUpgrades({releases}: Firmware, device: Device, operators: string[]): Upgrade[] {
  if (!isUpgradable(device)) return [];
  return releases[device.kind]
    .slice(newerReleases)
    .filter(({date}) => date > Number(device.since) * 1000)
    .flatMap(release => {
      const draw = chance(`attempts ${device.id} ${release.id}`);
      const attempts = draw < 0.3 ? 2 : 3;
      return Array.from({length: attempts}, (_, later) => ({
        deviceId: device.id,
        release,
        begin: release.date + (6 - later + draw) * dayLength,
        timeout: 20 * 60_000,
        operator: operators[Math.floor(draw * 100 + later) % operators.length] ?? '',
        outcome: later === 0 ? 'success' : (earlyEnds[Math.floor(draw * 100 + later) % 3] ?? 'silence'),
      }));
    });
}

/** All upgrades of a device, the newest first. */
export const upgradesOf = (firmware: Firmware, device: Device, operators: string[]) => [
  ...firmware.upgrades.filter(({deviceId}) => deviceId === device.id).reverse(),
  ...earlierUpgrades(firmware, device, operators),
];

export const OrderState = {waiting: 0, sending: 100, running: 300, cancelled: 400, failed: 500, done: 666};

/** How far an upgrade is, in percent, so many seconds after its beginning. */
const progressAfter = scaleLinear([6, 18, 32, 76, 90], [0, 10, 30, 90, 100]).clamp(true);

/** How an upgrade ends, and after how many seconds unless its time is up. */
const ends: Record<Outcome, {status: number; after: number; error?: string}> = {
  success: {status: OrderState.done, after: 90},
  misfit: {status: OrderState.failed, after: 55, error: '573_FF02'},
  cancelled: {status: OrderState.cancelled, after: 25},
  silence: {status: OrderState.failed, after: Infinity, error: '510'},
};

/** How an upgrade stands, and when the device last said something about it. */
export function standOf({begin, timeout, outcome}: Upgrade, now: number) {
  const {status, error, after} = ends[outcome];
  const end = begin + Math.min(after * 1000, timeout);
  const lastSign = Math.min(now, end);
  const progress = outcome === 'silence' ? 0 : Math.floor(progressAfter((lastSign - begin) / 1000));
  if (now >= end) return {status, error, progress, lastSign};
  if (now < begin + 2000) return {status: OrderState.waiting, progress, lastSign};
  return {status: progress ? OrderState.running : OrderState.sending, progress, lastSign};
}

export const isOver = (upgrade: Upgrade, now: number) => standOf(upgrade, now).status >= OrderState.cancelled;

/**
 * What will come of an upgrade. Troubles that come and go by the calendar have no part in it, so that a demonstration
 * always goes the same way.
 */
export function outcomeOf(plant: Plant, device: Device, now: number): Outcome {
  const fault = plant.standing && faults[plant.standing.fault];
  if (fault?.kind === 'COLLECTOR') {
    return stateOf(plant, device, now / 1000).state === DeviceState.offline ? 'silence' : 'success';
  }
  return fault?.level === 2 && fault.kind === device.kind ? 'misfit' : 'success';
}

/** The version that a device has now. */
export function versionOf({upgrades}: Firmware, {id, kind}: Device, now: number): string {
  const last = upgrades.findLast(
    upgrade => upgrade.deviceId === id && standOf(upgrade, now).status === OrderState.done,
  );
  return last?.release.version ?? models[kind].firmware;
}
