import {getPlantLocation, type Plant} from '../plants';
import {secondsPerDay} from '../sun';
import {seededRandom} from '../weather';

/** Consumption in each hour of a day, relative to the other hours. */
// prettier-ignore
const hourlyProfiles = {
  home: [3, 2, 2, 2, 2, 3, 6, 10, 8, 5, 5, 6, 8, 6, 5, 5, 6, 9, 13, 14, 12, 10, 7, 4],
  office: [3, 3, 3, 3, 3, 4, 6, 9, 13, 15, 15, 15, 13, 14, 15, 14, 12, 9, 6, 5, 4, 4, 3, 3],
  works: [7, 7, 7, 7, 8, 9, 12, 13, 13, 13, 13, 12, 12, 13, 13, 13, 12, 12, 11, 11, 10, 9, 8, 7],
};

/**
 * The consumption for each type of plant: the profile of a day, the kWh per year for each kWp of modules, and the
 * factor for weekends.
 */
const consumptionByPlantType: Record<
  string,
  {profile: keyof typeof hourlyProfiles; yearly: number; weekend: number}
> = {
  HOUSE_ROOF: {profile: 'home', yearly: 560, weekend: 1.15},
  COMMERCIAL_ROOF: {profile: 'office', yearly: 900, weekend: 0.35},
  INDUSTRIAL_ROOF: {profile: 'works', yearly: 1400, weekend: 0.5},
};

/**
 * Returns a random number from 0 to 1 that is always the same for the same parameters. `seededRandom` would be too
 * slow for all samples of a year.
 */
function createRandomNumber(seed: number, step: number): number {
  let hash = Math.imul(seed ^ step, 2246822507);
  hash = Math.imul(hash ^ (hash >>> 13), 3266489909);
  return ((hash ^ (hash >>> 16)) >>> 0) / 2 ** 32;
}

/** Returns a function that converts the seconds since midnight to the consumption of a plant at that time, in kW. */
export function createConsumptionCurve(plant: Plant, day: number): (seconds: number) => number {
  const {profile, yearly, weekend} = consumptionByPlantType[String(plant.station.type)] ?? {
    profile: 'works' as const,
    yearly: 100,
    weekend: 1,
  };
  const hours = hourlyProfiles[profile];
  const sum = hours.reduce((total, value) => total + value, 0);
  const isWeekend = (day + 4) % 7 === 6 || (day + 4) % 7 === 0;
  const {latitude} = getPlantLocation(plant).position;
  const season = 1 + 0.2 * Math.cos((2 * Math.PI * (day - 15)) / 365.25) * Math.sign(latitude);
  const habit = 0.7 + 0.6 * seededRandom(`habit ${plant.id}`);
  const daily =
    ((getPlantLocation(plant).capacity * yearly) / 365) * habit * season * (isWeekend ? weekend : 1);
  const seed = Math.floor(seededRandom(`use ${plant.id} ${day}`) * 2 ** 31);

  return seconds => {
    const hour = seconds / 3600;
    const begun = Math.floor(hour) % 24;
    const now = hours[begun] ?? 0;
    const next = hours[(begun + 1) % 24] ?? 0;
    const mean = (daily * (now + (next - now) * (hour % 1))) / sum;
    // Large appliances run for half an hour, the rest of the consumption changes every five minutes.
    const machines = createRandomNumber(seed, Math.floor(seconds / 1800)) ** 3 * 1.6;
    return (
      mean *
      (0.5 + machines + 0.2 * createRandomNumber(seed, Math.floor((seconds % secondsPerDay) / 300) + 1000))
    );
  };
}
