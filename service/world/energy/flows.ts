/**
 * Calculates the power flows of a plant in samples of five minutes. In each sample, generation + purchase +
 * discharge equals consumption + feed-in + charge. Days, months and years are sums of samples.
 */
import {ofKind} from '../devices/devices';
import {isDark, troublesOf} from '../devices/troubles';
import {placeOf, type Plant} from '../plants';
import {startOfDay} from './calendar';
import {consumptionOf} from './consumption';
import {productionMeter} from './production';

/** Powers in W or energies in kWh. `buy` is the purchase from the grid, `grid` the feed-in. */
export type Flows = {
  generation: number;
  use: number;
  grid: number;
  buy: number;
  charge: number;
  discharge: number;
};

/**
 * The mean powers during five minutes from `time` on, and the battery's state of charge at their end, in per cent.
 */
export type Moment = Flows & {time: number; soc: number};

export const momentSeconds = 300;

/** The energy of 1 W during a sample, in kWh. */
export const kilowattHours = momentSeconds / 3600 / 1000;

export const noFlows: Flows = {generation: 0, use: 0, grid: 0, buy: 0, charge: 0, discharge: 0};

/** Adds up flows. With `kilowattHoursPerWatt` as the factor, the result of powers is an energy. */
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

/** Share of the charged energy that a battery loses. */
const batteryLoss = 0.06;

/** The lowest state of charge of a battery, in per cent. */
const minStateOfCharge = 10;

/**
 * Simulates a battery that stores every surplus and covers every deficit, and writes its flows into the samples.
 * `capacity` and `initialEnergy` are in kWh. The latter, like the result for the end of the last sample, is the
 * energy above the lowest state of charge.
 */
function simulateBattery(
  samples: Moment[],
  capacity: number,
  initialEnergy: number,
  seconds = momentSeconds,
): number {
  const limit = capacity * 500;
  const room = capacity * (1 - minStateOfCharge / 100);
  const perWatt = seconds / 3600 / 1000;
  let stored = initialEnergy;
  for (const sample of samples) {
    const surplus = sample.generation - sample.use;
    sample.charge = Math.max(0, Math.min(limit, surplus, (room - stored) / (1 - batteryLoss) / perWatt));
    sample.discharge = Math.max(0, Math.min(limit, -surplus, stored / perWatt));
    stored += (sample.charge * (1 - batteryLoss) - sample.discharge) * perWatt;
    sample.soc = minStateOfCharge + ((100 - minStateOfCharge) * stored) / room;
  }
  return stored;
}

/** Creates the samples of a day with generation and consumption, but without the flows of battery and grid. */
function createSamplesOfDay(plant: Plant, day: number, seconds = momentSeconds): Moment[] {
  const {zone} = placeOf(plant);
  const start = startOfDay(zone, day);
  const end = startOfDay(zone, day + 1);
  const meter = productionMeter(plant, end);
  const using = isFedInWhole(plant) ? () => 0 : consumptionOf(plant, day);
  const samples: Moment[] = [];
  let reading = meter(start);
  for (let time = start; time < end; time += seconds) {
    const next = meter(time + seconds);
    const generation = ((next - reading) * 3600 * 1000) / seconds;
    const use = using(time - start) * 1000;
    // Lists all properties, because copying them from `zeroFlows` takes longer, and a plant has half a million
    // samples.
    samples.push({time, generation, use, grid: 0, buy: 0, charge: 0, discharge: 0, soc: minStateOfCharge});
    reading = next;
  }
  return samples;
}

/** The length of samples for estimates, in seconds. */
const estimateSampleSeconds = 1800;

/** Returns the samples of a day up to `now`, without times in which no data logger reported. */
export function momentsOf(plant: Plant, day: number, now: number): Moment[] {
  const {zone} = placeOf(plant);
  const start = startOfDay(zone, day);
  const end = startOfDay(zone, day + 1);
  const begin = beginOf(plant);
  if (start > now || end <= begin) return [];

  const samples = createSamplesOfDay(plant, day);
  const storage = ofKind(plant.devices, 'BATTERY').reduce((sum, {size}) => sum + size, 0);
  if (storage) {
    // Estimates the energy in the battery at midnight from the previous day alone: on most days, a battery is full
    // or empty at some time.
    const initialEnergy = simulateBattery(
      createSamplesOfDay(plant, day - 1, estimateSampleSeconds),
      storage,
      0,
      estimateSampleSeconds,
    );
    simulateBattery(samples, storage, initialEnergy);
  }
  for (const sample of samples) {
    const surplus = sample.generation + sample.discharge - sample.use - sample.charge;
    sample.grid = Math.max(0, surplus);
    sample.buy = Math.max(0, -surplus);
  }

  const outages = troublesOf(plant, start, end).filter(one => isDark(plant.devices, one));
  const isReported = ({time}: Moment) => !outages.some(({from, to}) => time >= from && time < to);
  const passed =
    begin <= start && end <= now ? samples : samples.filter(({time}) => time >= begin && time < now);
  return outages.length ? passed.filter(isReported) : passed;
}

/** Whether a plant feeds all its electricity into the grid. Such plants have neither a meter nor a battery. */
export const isFedInWhole = ({station}: Plant) =>
  !['EXCESS', 'BATTERY_BACKUP'].includes(String(station.gridInterconnectionType));

/** Whether a plant has the devices for a flow, such as a battery for `charge`. */
export function hasFlow(plant: Plant, flow: keyof Flows): boolean {
  if (flow === 'generation' || flow === 'grid') return true;
  if (flow === 'use' || flow === 'buy') return !isFedInWhole(plant);
  return ofKind(plant.devices, 'BATTERY').length > 0;
}

/** Returns when the first device of a plant began to report, or `Infinity` if none ever has. */
export const beginOf = ({devices}: Plant) => Math.min(...devices.map(({since = Infinity}) => since));
