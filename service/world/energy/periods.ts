/** What has flowed through a plant in days, months, years and since it was built. */
import {isDark, troublesOf} from '../devices/troubles';
import type {Device} from '../devices/devices';
import {placeOf, type Plant} from '../plants';
import {dayAt, periodsAt, startOfDay} from './calendar';
import {
  addUp,
  beginOf,
  isFedInWhole,
  kilowattHours,
  momentSeconds,
  momentsOf,
  noFlows,
  type Flows,
} from './flows';
import {productionMeter} from './production';
import {sunshineAt} from './sunshine';

/** Energies in kWh. */
export type Energies = Flows & {
  /** Sunshine on a square metre of modules. */
  irradiation: number;
};

/** Days that are over do not change: they are worked out once for as long as the plant stays as it is. */
const finishedDays = new WeakMap<Device[], {plant: string; days: Map<number, Energies | undefined>}>();

function finishedDaysOf(plant: Plant) {
  const {type, gridInterconnectionType} = plant.station;
  const description = JSON.stringify([type, gridInterconnectionType, placeOf(plant)]);
  const known = finishedDays.get(plant.devices);
  if (known?.plant === description) return known.days;
  const days = new Map<number, Energies | undefined>();
  finishedDays.set(plant.devices, {plant: description, days});
  return days;
}

function sumOfDay(plant: Plant, day: number, now: number): Energies | undefined {
  const {zone, position} = placeOf(plant);
  const from = Math.max(startOfDay(zone, day), beginOf(plant));
  const to = Math.min(startOfDay(zone, day + 1), now);
  if (from >= to) return undefined;
  const isUnseen = troublesOf(plant, from, to).some(
    one => one.from <= from && one.to >= to && isDark(plant.devices, one),
  );
  if (isUnseen) return undefined;

  const sunshine = sunshineAt(position);
  const irradiation = sunshine(to) - sunshine(from);
  if (!isFedInWhole(plant)) return {...addUp(momentsOf(plant, day, now), kilowattHours), irradiation};
  const meter = productionMeter(plant, to);
  const generation = meter(to) - meter(from);
  return {...noFlows, generation, grid: generation, irradiation};
}

/** The energies of a day, as far as it has passed; none if nobody heard of the plant on that day. */
function energiesOfDay(plant: Plant, day: number, now: number): Energies | undefined {
  if (startOfDay(placeOf(plant).zone, day + 1) > now) return sumOfDay(plant, day, now);
  const finished = finishedDaysOf(plant);
  if (!finished.has(day)) finished.set(day, sumOfDay(plant, day, now));
  return finished.get(day);
}

/** The energies from one day up to another, which is not counted itself. */
export function energiesOf(
  plant: Plant,
  firstDay: number,
  endDay: number,
  now: number,
): Energies | undefined {
  const {zone} = placeOf(plant);
  const begin = beginOf(plant);
  if (begin > now) return undefined;
  const first = Math.max(firstDay, dayAt(zone, begin));
  const end = Math.min(endDay, dayAt(zone, now) + 1);
  const days: Energies[] = [];
  for (let day = first; day < end; day++) {
    const energies = energiesOfDay(plant, day, now);
    if (energies) days.push(energies);
  }
  if (!days.length) return undefined;
  return {...addUp(days), irradiation: days.reduce((sum, {irradiation}) => sum + irradiation, 0)};
}

/** The day that it is at a plant, and the first days of its month and its year. */
export const currentPeriods = (plant: Plant, now: number) => periodsAt(placeOf(plant).zone, now);

/** The power is in W, the energies are in kWh. */
export type Generation = {power: number; day: number; month: number; year: number; total: number};

/** What a plant has made up to now, without a look at each single day: lists ask it of thousands of plants. */
export function generationOf(plant: Plant, now: number): Generation {
  const {midnights} = currentPeriods(plant, now);
  const meter = productionMeter(plant, now);
  const total = meter(now);
  return {
    power: (total - meter(now - momentSeconds)) / kilowattHours,
    day: total - meter(midnights.today),
    month: total - meter(midnights.monthBegin),
    year: total - meter(midnights.yearBegin),
    total,
  };
}

/** When a plant fell silent that nobody hears of any more. */
const silentSince = (plant: Plant, now: number): number =>
  troublesOf(plant, now - 1, now).find(one => isDark(plant.devices, one))?.from ?? Infinity;

/** As much of it as is known: nothing of a time in which no device has reported. */
export function knownGenerationOf(plant: Plant, now: number): Partial<Generation> {
  if (beginOf(plant) >= now) return {};
  const {power, day, month, year, total} = generationOf(plant, now);
  const {midnights} = currentPeriods(plant, now);
  const silence = silentSince(plant, now);
  return {
    power: silence < now ? undefined : power,
    day: silence <= midnights.today ? undefined : day,
    month: silence <= midnights.monthBegin ? undefined : month,
    year: silence <= midnights.yearBegin ? undefined : year,
    total,
  };
}

/** The same between each day of a list and the next one, as far as it has passed. In kWh. */
export function generationBetween(plant: Plant, days: number[], now: number): number[] {
  const {zone} = placeOf(plant);
  const meter = productionMeter(plant, now);
  const readings = days.map(day => meter(Math.min(now, startOfDay(zone, day))));
  return readings.slice(1).map((reading, index) => reading - (readings[index] ?? 0));
}

/** How much of what the modules could have made yesterday they did make. */
export function yesterdaysRatio(plant: Plant, now: number): number | undefined {
  const {zone, position, capacity} = placeOf(plant);
  const {today} = currentPeriods(plant, now);
  if (silentSince(plant, now) <= startOfDay(zone, today - 1)) return undefined;
  const sunshine = sunshineAt(position);
  const possible = capacity * (sunshine(startOfDay(zone, today)) - sunshine(startOfDay(zone, today - 1)));
  const [made = 0] = generationBetween(plant, [today - 1, today], now);
  return possible > 0 ? made / possible : undefined;
}
