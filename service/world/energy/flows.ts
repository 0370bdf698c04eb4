/**
 * How electricity flows through a plant. At every moment what comes in equals what goes out:
 * generation + purchase + discharge = use + feeding in + charge. Sums of moments make days, months and years.
 */
import {ofKind} from '../devices/devices';
import {isDark, troublesOf} from '../devices/troubles';
import {placeOf, type Plant} from '../plants';
import {startOfDay} from './calendar';
import {consumptionOf} from './consumption';
import {productionMeter} from './production';

/** Powers in W or energies in kWh. */
export type Flows = {
  generation: number;
  use: number;
  grid: number;
  buy: number;
  charge: number;
  discharge: number;
};

/** Five minutes of a plant: the mean powers, and how full its battery is at the end, in per cent. */
export type Moment = Flows & {time: number; soc: number};

export const momentSeconds = 300;

/** What a watt amounts to in that time. */
export const kilowattHours = momentSeconds / 3600 / 1000;

export const noFlows: Flows = {generation: 0, use: 0, grid: 0, buy: 0, charge: 0, discharge: 0};

/** Sums of powers are energies when each is multiplied by what it amounts to. */
export function addUp(list: Flows[], factor = 1): Flows {
  const sum = {...noFlows};
  for (const {generation, use, grid, buy, charge, discharge} of list) {
    sum.generation += generation * factor;
    sum.use += use * factor;
    sum.grid += grid * factor;
    sum.buy += buy * factor;
    sum.charge += charge * factor;
    sum.discharge += discharge * factor;
  }
  return sum;
}

/** The share of what it takes that a battery does not give back. */
const batteryLoss = 0.06;

/** A battery is never emptied below so many per cent. */
const reserve = 10;

/**
 * Lets a battery take every surplus and fill every gap. It holds so many kWh above its reserve at the
 * beginning, and the answer is what it holds at the end.
 */
function runBattery(moments: Moment[], capacity: number, held: number, seconds = momentSeconds): number {
  const limit = capacity * 500;
  const room = capacity * (1 - reserve / 100);
  const perWatt = seconds / 3600 / 1000;
  let stored = held;
  for (const moment of moments) {
    const surplus = moment.generation - moment.use;
    moment.charge = Math.max(0, Math.min(limit, surplus, (room - stored) / (1 - batteryLoss) / perWatt));
    moment.discharge = Math.max(0, Math.min(limit, -surplus, stored / perWatt));
    stored += (moment.charge * (1 - batteryLoss) - moment.discharge) * perWatt;
    moment.soc = reserve + ((100 - reserve) * stored) / room;
  }
  return stored;
}

/** What the sun gives and people use on a day, every five minutes unless told otherwise. */
function demandOf(plant: Plant, day: number, seconds = momentSeconds): Moment[] {
  const {zone} = placeOf(plant);
  const start = startOfDay(zone, day);
  const end = startOfDay(zone, day + 1);
  const meter = productionMeter(plant, end);
  const using = isFedInWhole(plant) ? () => 0 : consumptionOf(plant, day);
  const moments: Moment[] = [];
  let reading = meter(start);
  for (let time = start; time < end; time += seconds) {
    const next = meter(time + seconds);
    const generation = ((next - reading) * 3600 * 1000) / seconds;
    const use = using(time - start) * 1000;
    // Written out, because a plant has half a million of them.
    moments.push({time, generation, use, grid: 0, buy: 0, charge: 0, discharge: 0, soc: reserve});
    reading = next;
  }
  return moments;
}

/** Steps of half an hour, in seconds. */
const roughly = 1800;

/** The moments of a day that have passed. While no logger reports, there are none. */
export function momentsOf(plant: Plant, day: number, now: number): Moment[] {
  const {zone} = placeOf(plant);
  const start = startOfDay(zone, day);
  const end = startOfDay(zone, day + 1);
  const begin = beginOf(plant);
  if (start > now || end <= begin) return [];

  const moments = demandOf(plant, day);
  const storage = ofKind(plant.devices, 'BATTERY').reduce((sum, {size}) => sum + size, 0);
  if (storage) {
    // A rough look at the day before tells what the battery holds: on most days it is full or empty once.
    const held = runBattery(demandOf(plant, day - 1, roughly), storage, 0, roughly);
    runBattery(moments, storage, held);
  }
  for (const moment of moments) {
    const surplus = moment.generation + moment.discharge - moment.use - moment.charge;
    moment.grid = Math.max(0, surplus);
    moment.buy = Math.max(0, -surplus);
  }

  const dark = troublesOf(plant, start, end).filter(one => isDark(plant.devices, one));
  const isHeard = ({time}: Moment) => !dark.some(({from, to}) => time >= from && time < to);
  const passed =
    begin <= start && end <= now ? moments : moments.filter(({time}) => time >= begin && time < now);
  return dark.length ? passed.filter(isHeard) : passed;
}

/** Plants that nobody draws from have neither a meter nor a battery. */
export const isFedInWhole = ({station}: Plant) =>
  !['EXCESS', 'BATTERY_BACKUP'].includes(String(station.gridInterconnectionType));

/** Whether a plant has what a flow needs. */
export function hasFlow(plant: Plant, flow: keyof Flows): boolean {
  if (flow === 'generation' || flow === 'grid') return true;
  if (flow === 'use' || flow === 'buy') return !isFedInWhole(plant);
  return ofKind(plant.devices, 'BATTERY').length > 0;
}

/** When the first device of a plant began to report. */
export const beginOf = ({devices}: Plant) => Math.min(...devices.map(({since = Infinity}) => since));
