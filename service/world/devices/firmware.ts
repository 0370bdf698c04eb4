/**
 * Firmware versions and upgrades of devices. The status of an upgrade is calculated from its start time, so tests
 * can move `begin` to finish an upgrade.
 */
import {scaleLinear} from 'd3-scale';
import type {Plant} from '../plants';
import {secondsPerDay} from '../sun';
import {seededRandom} from '../weather';
import {deviceModels} from './deviceModels';
import {type Device, type DeviceKind, deviceKinds, productIds} from './devices';
import {faultTypes} from './incidents';
import {DeviceState, getDeviceState} from './states';

export type Release = {id: number; name: string; version: string; description: string; date: number};

/** How an upgrade ends. With `misfit` the device rejects the file, with `silence` it does not respond. */
type Outcome = 'success' | 'misfit' | 'silence' | 'cancelled';

export type Upgrade = {
  deviceId: number;
  release: Release;
  /** Start time and timeout, in milliseconds. */
  begin: number;
  timeout: number;
  operator: string;
  outcome: Outcome;
};

const dayMilliseconds = secondsPerDay * 1000;
const timeBetweenReleases = 45 * dayMilliseconds;
/** Number of versions that are newer than the one on new devices. */
const newerReleaseCount = 2;

/** The changes in a version. Some versions have no description. */
const descriptions = [
  'Reports the voltage of each phase. Starts earlier on dark mornings.',
  '',
  'Limits the power at the grid connection to 60 % where the operator asks for it, and no longer restarts after short grid failures.',
  '',
  '',
  'Quieter fan at night.',
];

/** Creates all firmware versions for a kind of device, the newest first. */
function createReleases(kind: DeviceKind, now: number): Release[] {
  const {model, firmware} = deviceModels[kind];
  const [series, last = ''] = firmware.split(/\.(?=\d+$)/);
  const newest = Number(last) + newerReleaseCount;
  return Array.from({length: newest + 1}, (_, age) => {
    const version = `${series}.${String(newest - age).padStart(last.length, '0')}`;
    return {
      id: productIds[kind] * 100 + newest - age,
      name: `${model} ${version}`,
      version,
      description: descriptions[age % descriptions.length] ?? '',
      date: now - 9 * dayMilliseconds - age * timeBetweenReleases,
    };
  });
}

export const createFirmwareData = (now: number) => ({
  releases: Object.fromEntries(deviceKinds.map(kind => [kind, createReleases(kind, now)])) as Record<
    DeviceKind,
    Release[]
  >,
  /** Upgrades that users have started since the service was started. */
  upgrades: [] as Upgrade[],
});

export type Firmware = ReturnType<typeof createFirmwareData>;

const isUpgradable = ({kind, since}: Device) => (kind === 'INVERTER' || kind === 'COLLECTOR') && !!since;

const failedOutcomes: Outcome[] = ['misfit', 'silence', 'cancelled'];

/**
 * Creates the upgrades of the past: for each version that a device has had, one or two failed attempts and then a
 * successful one.
 */
function createPastUpgrades({releases}: Firmware, device: Device, operators: string[]): Upgrade[] {
  if (!isUpgradable(device)) return [];
  return releases[device.kind]
    .slice(newerReleaseCount)
    .filter(({date}) => date > Number(device.since) * 1000)
    .flatMap(release => {
      const draw = seededRandom(`attempts ${device.id} ${release.id}`);
      const attempts = draw < 0.3 ? 2 : 3;
      return Array.from({length: attempts}, (_, attemptsLater) => ({
        deviceId: device.id,
        release,
        begin: release.date + (6 - attemptsLater + draw) * dayMilliseconds,
        timeout: 20 * 60_000,
        operator: operators[Math.floor(draw * 100 + attemptsLater) % operators.length] ?? '',
        outcome:
          attemptsLater === 0
            ? 'success'
            : (failedOutcomes[Math.floor(draw * 100 + attemptsLater) % 3] ?? 'silence'),
      }));
    });
}

/** Returns all upgrades of a device, the newest first. */
export const getUpgrades = (firmware: Firmware, device: Device, operators: string[]) => [
  ...firmware.upgrades.filter(({deviceId}) => deviceId === device.id).reverse(),
  ...createPastUpgrades(firmware, device, operators),
];

export const UpgradeStatus = {waiting: 0, sending: 100, running: 300, cancelled: 400, failed: 500, done: 666};

/** Returns the progress of an upgrade in per cent, by seconds since its start. */
const calculateProgress = scaleLinear([6, 18, 32, 76, 90], [0, 10, 30, 90, 100]).clamp(true);

/** The final status for each outcome, and the seconds after which it is reached unless the timeout is shorter. */
const finalStates: Record<Outcome, {status: number; after: number; error?: string}> = {
  success: {status: UpgradeStatus.done, after: 90},
  misfit: {status: UpgradeStatus.failed, after: 55, error: '573_FF02'},
  cancelled: {status: UpgradeStatus.cancelled, after: 25},
  silence: {status: UpgradeStatus.failed, after: Infinity, error: '510'},
};

/** Returns the status and progress of an upgrade, and when the device last reported about it. */
export function getUpgradeProgress({begin, timeout, outcome}: Upgrade, now: number) {
  const {status, error, after} = finalStates[outcome];
  const end = begin + Math.min(after * 1000, timeout);
  const lastReportTime = Math.min(now, end);
  const progress = outcome === 'silence' ? 0 : Math.floor(calculateProgress((lastReportTime - begin) / 1000));
  if (now >= end) return {status, error, progress, lastReportTime};
  if (now < begin + 2000) return {status: UpgradeStatus.waiting, progress, lastReportTime};
  return {status: progress ? UpgradeStatus.running : UpgradeStatus.sending, progress, lastReportTime};
}

export const isUpgradeFinished = (upgrade: Upgrade, now: number) =>
  getUpgradeProgress(upgrade, now).status >= UpgradeStatus.cancelled;

/**
 * Returns how an upgrade will end. Only faults that the demonstration data define can make it fail, not calculated
 * ones, so that a demonstration always has the same results.
 */
export function determineUpgradeOutcome(plant: Plant, device: Device, now: number): Outcome {
  const fault = plant.scriptedIncident && faultTypes[plant.scriptedIncident.fault];
  if (fault?.kind === 'COLLECTOR') {
    return getDeviceState(plant, device, now / 1000).state === DeviceState.offline ? 'silence' : 'success';
  }
  return fault?.level === 2 && fault.kind === device.kind ? 'misfit' : 'success';
}

/** Returns the current firmware version of a device. */
export function getFirmwareVersion({upgrades}: Firmware, {id, kind}: Device, now: number): string {
  const last = upgrades.findLast(
    upgrade => upgrade.deviceId === id && getUpgradeProgress(upgrade, now).status === UpgradeStatus.done,
  );
  return last?.release.version ?? deviceModels[kind].firmware;
}
