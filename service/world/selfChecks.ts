/**
 * Self-checks of the grid protection. An inverter works through its limits one after the other, and notes where and
 * when it has let go of the grid. Nothing runs meanwhile: how far a check has come follows from its start.
 */
import {ofKind, type Device} from './devices/devices';
import {rounded} from './numbers';
import type {Plant, PlantRegion} from './plants';
import {chance} from './sky';
import {daySeconds} from './sun';

export type SelfCheck = {id: number; deviceId: number; deviceSn: string; startedAt: number; outcome: Outcome};

/** What becomes of the first inverter of a plant, the second and so on. */
const outcomes = ['passed', 'passed', 'late', 'broken off'] as const;
type Outcome = (typeof outcomes)[number];

export const CheckStatus = {running: 10, done: 20, failed: 30} as const;

/** The limits of the Italian rules: for how long the grid may be beyond them, in seconds. */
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
/** Where an inverter that is too slow is too slow. */
const slowItem = '59.S1';

const italy = 107;

/** Only inverters in Italy know this check. */
export const canCheckItself = ({station}: Plant, {kind, since}: Device) =>
  kind === 'INVERTER' && since !== undefined && Number((station.region as PlantRegion)?.nationId) === italy;

export function beginCheck(id: number, {devices}: Plant, device: Device, startedAt: number): SelfCheck {
  const number = ofKind(devices, 'INVERTER').indexOf(device);
  const outcome = outcomes[number % outcomes.length] ?? 'passed';
  return {id, deviceId: device.id, deviceSn: device.sn, startedAt, outcome};
}

/** From half a minute to a whole one. */
const lengthOf = ({id}: SelfCheck) => 30 + 30 * chance(`check ${id}`);

export function statusOfCheck(check: SelfCheck, now: number) {
  if (now < check.startedAt + lengthOf(check)) return CheckStatus.running;
  return check.outcome === 'broken off' ? CheckStatus.failed : CheckStatus.done;
}

/** What the inverter has measured. */
export const measurementsOf = ({id, outcome}: SelfCheck) =>
  limits.map(limit => {
    const {testItem, limitValue, limitTime} = limit;
    const draw = chance(`trip ${id} ${testItem}`);
    const isSlow = outcome === 'late' && testItem === slowItem;
    return {
      ...limit,
      tripValue: rounded(limitValue * (0.9995 + draw * 0.001), 2),
      tripTime: rounded(limitTime * (isSlow ? 1.1 : 0.8) + limitTime * draw * 0.19, 3),
      stepResult: isSlow ? '0' : '1',
    };
  });

const yearSeconds = 365 * daySeconds;
const firstId = 30_001;

/** Each inverter is checked when its plant begins to work, and again every year. */
export function createSelfChecks(plants: Plant[], now: number): SelfCheck[] {
  const due = plants.flatMap(plant =>
    plant.devices
      .filter(device => canCheckItself(plant, device))
      .flatMap(device =>
        yearsSince(device.since, now).map(day => ({
          plant,
          device,
          // One after the other, in the late morning.
          startedAt: day + 10 * 3600 + (device.id % 1000) * 240,
        })),
      ),
  );
  return due
    .sort((one, other) => one.startedAt - other.startedAt)
    .map(({plant, device, startedAt}, index) => beginCheck(firstId + index, plant, device, startedAt));
}

/** The same day of each year, up to yesterday. */
function yearsSince(since = Infinity, now: number) {
  const years = Math.ceil((now - daySeconds - since) / yearSeconds);
  return Array.from({length: Math.max(0, years)}, (_, year) => since + year * yearSeconds);
}
