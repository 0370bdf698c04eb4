/**
 * Self-checks of the grid protection. An inverter tests one limit after the other, and measures at which value and
 * after which time it disconnects from the grid. The status of a check is calculated from its start time, so no
 * timer is needed.
 */
import {type Device, filterDevicesByKind} from './devices/devices';
import {roundOrNull} from './numbers';
import type {Plant, PlantRegion} from './plants';
import {secondsPerDay} from './sun';
import {seededRandom} from './weather';

export type SelfCheck = {id: number; deviceId: number; deviceSn: string; startedAt: number; outcome: Outcome};

/** The outcomes of a self-check: for the first inverter of a plant, the second one and so on. */
const outcomes = ['passed', 'passed', 'late', 'broken off'] as const;
type Outcome = (typeof outcomes)[number];

export const SelfCheckStatus = {running: 10, done: 20, failed: 30} as const;

/**
 * The limits of the Italian grid rules. Beyond `limitValue`, in volts or hertz, an inverter has to disconnect
 * within `limitTime` seconds.
 */
const limits = [
  {testItem: '59.S1', limitValue: 253, limitTime: 3},
  {testItem: '59.S2', limitValue: 264.5, limitTime: 0.2},
  {testItem: '27.S1', limitValue: 195.5, limitTime: 1.5},
  {testItem: '27.S2', limitValue: 34.5, limitTime: 0.2},
  {testItem: '81>.S1', limitValue: 50.5, limitTime: 0.1},
  {testItem: '81<.S1', limitValue: 49.5, limitTime: 0.1},
  {testItem: '81>.S2', limitValue: 51.5, limitTime: 1},
  {testItem: '81<.S2', limitValue: 47.5, limitTime: 4},
];
/** The test that fails if the outcome is `late`. */
const itemOfLateOutcome = '59.S1';

const italyId = 107;

/** Only inverters in Italy support the self-check. */
export const supportsSelfCheck = ({station}: Plant, {kind, since}: Device) =>
  kind === 'INVERTER' && since !== undefined && Number((station.region as PlantRegion)?.nationId) === italyId;

export function startSelfCheck(id: number, {devices}: Plant, device: Device, startedAt: number): SelfCheck {
  const number = filterDevicesByKind(devices, 'INVERTER').indexOf(device);
  const outcome = outcomes[number % outcomes.length] ?? 'passed';
  return {id, deviceId: device.id, deviceSn: device.sn, startedAt, outcome};
}

/** Returns the duration of a check: 30 to 60 seconds. */
const getDuration = ({id}: SelfCheck) => 30 + 30 * seededRandom(`check ${id}`);

export function getSelfCheckStatus(check: SelfCheck, now: number) {
  if (now < check.startedAt + getDuration(check)) return SelfCheckStatus.running;
  return check.outcome === 'broken off' ? SelfCheckStatus.failed : SelfCheckStatus.done;
}

/** Returns the result of each test. `stepResult` is `1` if the inverter disconnected in time. */
export const getSelfCheckMeasurements = ({id, outcome}: SelfCheck) =>
  limits.map(limit => {
    const {testItem, limitValue, limitTime} = limit;
    const draw = seededRandom(`trip ${id} ${testItem}`);
    const isSlow = outcome === 'late' && testItem === itemOfLateOutcome;
    return {
      ...limit,
      tripValue: roundOrNull(limitValue * (0.9995 + draw * 0.001), 2),
      tripTime: roundOrNull(limitTime * (isSlow ? 1.1 : 0.8) + limitTime * draw * 0.19, 3),
      stepResult: isSlow ? '0' : '1',
    };
  });

const yearSeconds = 365 * secondsPerDay;
const firstId = 30_001;

/** Creates the checks of the past: each inverter is checked when it starts to report, and again every year. */
export function createSelfChecks(plants: Plant[], now: number): SelfCheck[] {
  const due = plants.flatMap(plant =>
    plant.devices
      .filter(device => supportsSelfCheck(plant, device))
      .flatMap(device =>
        getAnniversaries(device.since, now).map(day => ({
          plant,
          device,
          // The inverters of a plant are checked one after the other in the morning.
          startedAt: day + 10 * 3600 + (device.id % 1000) * 240,
        })),
      ),
  );
  return due
    .sort((one, other) => one.startedAt - other.startedAt)
    .map(({plant, device, startedAt}, index) => startSelfCheck(firstId + index, plant, device, startedAt));
}

/** Returns a time and all its anniversaries up to yesterday, in epoch seconds. */
function getAnniversaries(since = Infinity, now: number) {
  const years = Math.ceil((now - secondsPerDay - since) / yearSeconds);
  return Array.from({length: Math.max(0, years)}, (_, year) => since + year * yearSeconds);
}
