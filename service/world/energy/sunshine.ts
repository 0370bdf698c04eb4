/**
 * The sunshine at a location, as a meter whose reading only increases. The energy of any period is the difference
 * between two readings, so that no values have to be stored.
 */
import {getSunParameters, type Position, radiansPerDegree, secondsPerDay} from '../sun';
import {getCloudCover} from '../weather';
import {toDayNumber, toIsoDate} from './calendar';

/**
 * Returns the solar energy in kWh that a square metre of modules has received from 2020 to a time in epoch seconds.
 */
export type SunshineMeter = (moment: number) => number;

/** The meters start on this day. No plant is older. */
const firstDay = toDayNumber(2020);

/** Tilt of the modules towards the noon sun, in degrees. */
const tilt = 30;

/** Waves that simulate passing clouds: the number of waves on a day, and their weight. */
const cloudWaves = [
  [2, 0.3],
  [5, 0.25],
  [11, 0.2],
  [23, 0.15],
  [41, 0.1],
] as const;

/** The light on the modules by the sun's hour angle: `steady + swinging * cos(angle)`. */
type Light = {
  steady: number;
  swinging: number;
  /**
   * The hour angle of the sun in radians when it leaves the modules. It reaches the modules at the same angle before
   * noon.
   */
  halfDay: number;
};

/** A day at a location, from midnight to midnight by the sun's position instead of the clock. */
type SolarDay = Light & {
  /** The meter reading at the beginning of the day. */
  reading: number;
  energy: number;
  clouds: number;
  /** Minutes by which a sundial is ahead of the clock. */
  equationOfTime: number;
};

/** Calculates the light on the modules without the effect of air and clouds. Both angles are in radians. */
function calculateLight(latitude: number, declination: number): Light {
  // Tilted modules receive the light of flat ones that are nearer to the equator.
  const flatLatitude = latitude - Math.sign(latitude) * Math.min(tilt * radiansPerDegree, Math.abs(latitude));
  const getSunsetAngle = (at: number) =>
    Math.acos(Math.max(-1, Math.min(1, -Math.tan(at) * Math.tan(declination))));
  return {
    steady: Math.sin(flatLatitude) * Math.sin(declination),
    swinging: Math.cos(flatLatitude) * Math.cos(declination),
    // The sun reaches the modules while it is above the horizon and in front of them.
    halfDay: Math.min(getSunsetAngle(latitude), getSunsetAngle(flatLatitude)),
  };
}

function createDay(position: Position, day: number, reading: number): SolarDay {
  const {declination, equationOfTime} = getSunParameters((day + 0.5) * secondsPerDay);
  const latitude = position.latitude * radiansPerDegree;
  const light = calculateLight(latitude, declination);
  const {swinging, halfDay} = light;

  // The lower the sun, the more of its light the air absorbs.
  const clearness = 0.7 ** (Math.max(0.02, Math.cos(latitude - declination)) ** -0.678);
  const clouds = getCloudCover(position, toIsoDate(day));
  const energyWithoutAir = 1.361 * (12 / Math.PI) * sumLight(light, halfDay);
  const energy = Math.max(0, energyWithoutAir * clearness * (1 - 0.85 * clouds ** 1.3));
  // In winter the sun rises in front of the modules, so the formula gives full light from the first minute. In
  // reality the air absorbs the first and last light. This value of `steady` makes the curve begin and end at 0.
  const steady = -swinging * Math.cos(halfDay);
  return {reading, energy, clouds, steady, swinging, halfDay, equationOfTime};
}

/** Returns the light of a clear day from sunrise until the sun reaches an hour angle. */
const sumLight = ({steady, swinging, halfDay}: Light, angle: number) =>
  steady * (angle + halfDay) + swinging * (Math.sin(angle) + Math.sin(halfDay));

/** Returns the energy from the beginning of a day until `seconds` later. */
function getEnergyUntil(day: SolarDay, seconds: number): number {
  const {energy, clouds, halfDay, equationOfTime} = day;
  const angle = ((seconds / 3600 + equationOfTime / 60 - 12) * Math.PI) / 12;
  if (angle <= -halfDay) return 0;
  if (angle >= halfDay) return energy;
  const share = sumLight(day, angle) / sumLight(day, halfDay);
  // Whole waves are 0 at both ends of the day, so clouds shift energy within the day without changing its total.
  const cloudEffect = 0.04 + 2.2 * clouds * (1 - clouds);
  let wave = 0;
  for (const [times, weight] of cloudWaves) {
    const phase = clouds * 1000 * times;
    const turn = 2 * Math.PI * times;
    wave += (weight / turn) * (Math.sin(turn * share + phase) - Math.sin(phase));
  }
  return energy * (share + cloudEffect * wave);
}

function createSunshineMeter(position: Position): SunshineMeter {
  /** The days that have been calculated so far, beginning with `firstDay`. */
  const days = [createDay(position, firstDay, 0)];

  return moment => {
    const sunClock = moment + position.longitude * 240;
    const number = Math.floor(sunClock / secondsPerDay) - firstDay;
    if (number < 0) return 0;
    let last = days.at(-1) as SolarDay;
    while (days.length <= number) {
      last = createDay(position, firstDay + days.length, last.reading + last.energy);
      days.push(last);
    }
    const day = days[number] as SolarDay;
    return day.reading + getEnergyUntil(day, sunClock - (firstDay + number) * secondsPerDay);
  };
}

const meters = new Map<number, SunshineMeter>();

/**
 * Returns the sunshine meter of a location. Locations within about ten kilometres share a meter, because they have the
 * same weather.
 */
export function getSunshineMeter({latitude, longitude}: Position): SunshineMeter {
  const north = Math.round(latitude * 10);
  const east = Math.round(longitude * 10);
  const key = north * 10_000 + east;
  let sunshine = meters.get(key);
  if (!sunshine) {
    sunshine = createSunshineMeter({latitude: north / 10, longitude: east / 10});
    meters.set(key, sunshine);
  }
  return sunshine;
}
