/**
 * Calculates the power flows of a plant in samples of five minutes. In each sample, generation + purchase +
 * discharge equals consumption + feed-in + charge. Days, months and years are sums of samples.
 */
import {filterDevicesByKind} from '../devices/devices';
import {findIncidents, isPlantOutage} from '../devices/incidents';
import {getPlantLocation, type Plant} from '../plants';
import {getStartOfDay} from './calendar';
import {createConsumptionCurve} from './consumption';
import {getProductionMeter} from './production';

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
 * The mean powers during the five minutes after `time`, and the state of charge of the battery at the end of them, in
 * per cent.
 */
export type FlowSample = Flows & {time: number; soc: number};

export const secondsPerSample = 300;

/** The energy of 1 W during a sample, in kWh. */
export const kilowattHoursPerWatt = secondsPerSample / 3600 / 1000;

export const zeroFlows: Flows = {generation: 0, use: 0, grid: 0, buy: 0, charge: 0, discharge: 0};

/** Adds up flows. With `kilowattHoursPerWatt` as the factor, the result of powers is an energy. */
export function sumFlows(list: Flows[], factor = 1): Flows {
  const sum = {...zeroFlows};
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
 * Simulates a battery that stores every surplus and covers every deficit, and writes its power flows into the samples.
 * Returns the energy in the battery at the end. This energy and `initialEnergy` are in kWh above the lowest state of
 * charge. `capacity` is in kWh.
 */
function simulateBattery(
  samples: FlowSample[],
  capacity: number,
  initialEnergy: number,
  seconds = secondsPerSample,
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
function createSamplesOfDay(plant: Plant, day: number, seconds = secondsPerSample): FlowSample[] {
  const {zone} = getPlantLocation(plant);
  const start = getStartOfDay(zone, day);
  const end = getStartOfDay(zone, day + 1);
  const meter = getProductionMeter(plant, end);
  const using = hasFullFeedIn(plant) ? () => 0 : createConsumptionCurve(plant, day);
  const samples: FlowSample[] = [];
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

/** The length of a sample in seconds if the result is only an estimate. */
const secondsPerEstimatedSample = 1800;

/** Returns the samples of a day up to `now`, without times in which no data logger reported. */
export function calculateFlowSamples(plant: Plant, day: number, now: number): FlowSample[] {
  const {zone} = getPlantLocation(plant);
  const start = getStartOfDay(zone, day);
  const end = getStartOfDay(zone, day + 1);
  const begin = getFirstReportTime(plant);
  if (start > now || end <= begin) return [];

  const samples = createSamplesOfDay(plant, day);
  const storage = filterDevicesByKind(plant.devices, 'BATTERY').reduce((sum, {size}) => sum + size, 0);
  if (storage) {
    // Estimate the energy in the battery at midnight by simulating only the previous day. This is accurate enough,
    // because a battery is full or empty at some time on most days.
    const initialEnergy = simulateBattery(
      createSamplesOfDay(plant, day - 1, secondsPerEstimatedSample),
      storage,
      0,
      secondsPerEstimatedSample,
    );
    simulateBattery(samples, storage, initialEnergy);
  }
  for (const sample of samples) {
    const surplus = sample.generation + sample.discharge - sample.use - sample.charge;
    sample.grid = Math.max(0, surplus);
    sample.buy = Math.max(0, -surplus);
  }

  const outages = findIncidents(plant, start, end).filter(one => isPlantOutage(plant.devices, one));
  const isReported = ({time}: FlowSample) => !outages.some(({from, to}) => time >= from && time < to);
  const passed =
    begin <= start && end <= now ? samples : samples.filter(({time}) => time >= begin && time < now);
  return outages.length ? passed.filter(isReported) : passed;
}

/** Whether a plant feeds all its electricity into the grid. Such plants have neither a meter nor a battery. */
export const hasFullFeedIn = ({station}: Plant) =>
  !['EXCESS', 'BATTERY_BACKUP'].includes(String(station.gridInterconnectionType));

/** Whether a plant has the devices for a flow, such as a battery for `charge`. */
export function hasDevicesForFlow(plant: Plant, flow: keyof Flows): boolean {
  if (flow === 'generation' || flow === 'grid') return true;
  if (flow === 'use' || flow === 'buy') return !hasFullFeedIn(plant);
  return filterDevicesByKind(plant.devices, 'BATTERY').length > 0;
}

/** Returns when the first device of a plant began to report, or `Infinity` if none ever has. */
export const getFirstReportTime = ({devices}: Plant) =>
  Math.min(...devices.map(({since = Infinity}) => since));
