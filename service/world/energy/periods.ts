/** The energies of a plant by day, month and year, and since it was built. */
import {findIncidents, isPlantOutage} from '../devices/incidents';
import type {Device} from '../devices/devices';
import {getPlantLocation, type Plant} from '../plants';
import {getLocalDayNumber, getPeriodStarts, getStartOfDay} from './calendar';
import {
  calculateFlowSamples,
  type Flows,
  getFirstReportTime,
  hasFullFeedIn,
  kilowattHoursPerWatt,
  secondsPerSample,
  sumFlows,
  zeroFlows,
} from './flows';
import {getProductionMeter} from './production';
import {getSunshineMeter} from './sunshine';

/** Energies in kWh. */
export type Energies = Flows & {
  /** Solar energy on a square metre of modules. */
  irradiation: number;
};

/**
 * Cached energies of past days, by the device list of a plant. They also depend on other properties of the plant, which
 * `plant` contains as JSON. If these change, the energies are calculated again.
 */
const finishedDays = new WeakMap<Device[], {plant: string; days: Map<number, Energies | undefined>}>();

function getFinishedDays(plant: Plant) {
  const {type, gridInterconnectionType} = plant.station;
  const description = JSON.stringify([type, gridInterconnectionType, getPlantLocation(plant)]);
  const known = finishedDays.get(plant.devices);
  if (known?.plant === description) return known.days;
  const days = new Map<number, Energies | undefined>();
  finishedDays.set(plant.devices, {plant: description, days});
  return days;
}

function calculateDay(plant: Plant, day: number, now: number): Energies | undefined {
  const {zone, position} = getPlantLocation(plant);
  const from = Math.max(getStartOfDay(zone, day), getFirstReportTime(plant));
  const to = Math.min(getStartOfDay(zone, day + 1), now);
  if (from >= to) return undefined;
  const isOffline = findIncidents(plant, from, to).some(
    one => one.from <= from && one.to >= to && isPlantOutage(plant.devices, one),
  );
  if (isOffline) return undefined;

  const sunshine = getSunshineMeter(position);
  const irradiation = sunshine(to) - sunshine(from);
  if (!hasFullFeedIn(plant))
    return {...sumFlows(calculateFlowSamples(plant, day, now), kilowattHoursPerWatt), irradiation};
  const meter = getProductionMeter(plant, to);
  const generation = meter(to) - meter(from);
  return {...zeroFlows, generation, grid: generation, irradiation};
}

/** Returns the energies of a day up to `now`, or `undefined` if the plant has reported nothing on that day. */
function getEnergiesOfDay(plant: Plant, day: number, now: number): Energies | undefined {
  if (getStartOfDay(getPlantLocation(plant).zone, day + 1) > now) return calculateDay(plant, day, now);
  const finished = getFinishedDays(plant);
  if (!finished.has(day)) finished.set(day, calculateDay(plant, day, now));
  return finished.get(day);
}

/**
 * Returns the energies from `firstDay` to the day before `endDay`, or `undefined` if the plant has reported
 * nothing.
 */
export function calculateEnergies(
  plant: Plant,
  firstDay: number,
  endDay: number,
  now: number,
): Energies | undefined {
  const {zone} = getPlantLocation(plant);
  const begin = getFirstReportTime(plant);
  if (begin > now) return undefined;
  const first = Math.max(firstDay, getLocalDayNumber(zone, begin));
  const end = Math.min(endDay, getLocalDayNumber(zone, now) + 1);
  const days: Energies[] = [];
  for (let day = first; day < end; day++) {
    const energies = getEnergiesOfDay(plant, day, now);
    if (energies) days.push(energies);
  }
  if (!days.length) return undefined;
  return {...sumFlows(days), irradiation: days.reduce((sum, {irradiation}) => sum + irradiation, 0)};
}

/** Returns the current day at a plant, and the first days of its month and year. */
export const getPeriodStartsOfPlant = (plant: Plant, now: number) =>
  getPeriodStarts(getPlantLocation(plant).zone, now);

/** The power is in W, the energies are in kWh. */
export type Generation = {power: number; day: number; month: number; year: number; total: number};

/**
 * Returns the production of a plant up to `now`, from the readings of its energy meter. Adding up days would be too
 * slow for lists of thousands of plants.
 */
export function calculateGeneration(plant: Plant, now: number): Generation {
  const {midnights} = getPeriodStartsOfPlant(plant, now);
  const meter = getProductionMeter(plant, now);
  const total = meter(now);
  return {
    power: (total - meter(now - secondsPerSample)) / kilowattHoursPerWatt,
    day: total - meter(midnights.today),
    month: total - meter(midnights.monthBegin),
    year: total - meter(midnights.yearBegin),
    total,
  };
}

/** Returns since when a plant has been completely offline, or `Infinity` if it is online. */
const getOutageStart = (plant: Plant, now: number): number =>
  findIncidents(plant, now - 1, now).find(one => isPlantOutage(plant.devices, one))?.from ?? Infinity;

/** Like `calculateGeneration`, without the values for periods in which the plant has reported nothing. */
export function calculateReportedGeneration(plant: Plant, now: number): Partial<Generation> {
  if (getFirstReportTime(plant) >= now) return {};
  const {power, day, month, year, total} = calculateGeneration(plant, now);
  const {midnights} = getPeriodStartsOfPlant(plant, now);
  const outageStart = getOutageStart(plant, now);
  return {
    power: outageStart < now ? undefined : power,
    day: outageStart <= midnights.today ? undefined : day,
    month: outageStart <= midnights.monthBegin ? undefined : month,
    year: outageStart <= midnights.yearBegin ? undefined : year,
    total,
  };
}

/** Returns the production between each day of a list and the next one, up to `now`, in kWh. */
export function calculateGenerationBetween(plant: Plant, days: number[], now: number): number[] {
  const {zone} = getPlantLocation(plant);
  const meter = getProductionMeter(plant, now);
  const readings = days.map(day => meter(Math.min(now, getStartOfDay(zone, day))));
  return readings.slice(1).map((reading, index) => reading - (readings[index] ?? 0));
}

/**
 * Returns yesterday's production divided by the possible production, or `undefined` if the plant has been offline
 * since then.
 */
export function calculateYesterdaysPerformanceRatio(plant: Plant, now: number): number | undefined {
  const {zone, position, capacity} = getPlantLocation(plant);
  const {today} = getPeriodStartsOfPlant(plant, now);
  if (getOutageStart(plant, now) <= getStartOfDay(zone, today - 1)) return undefined;
  const sunshine = getSunshineMeter(position);
  const possible =
    capacity * (sunshine(getStartOfDay(zone, today)) - sunshine(getStartOfDay(zone, today - 1)));
  const [made = 0] = calculateGenerationBetween(plant, [today - 1, today], now);
  return possible > 0 ? made / possible : undefined;
}
