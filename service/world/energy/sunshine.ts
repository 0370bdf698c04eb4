/**
 * The sunshine of a place, as a counter that only grows. What a plant has made is the difference of two
 * readings: so minutes add up to days and days to years, although none of them is stored.
 */
import {cloudCover} from '../sky';
import {dayOfSun, daySeconds, radians, type Position} from '../sun';
import {dayOf, isoDate} from './calendar';

/** Energy on a square metre of modules since the counter began, in kWh. */
export type Sunshine = (moment: number) => number;

/** Nothing in the demonstration is older. */
const firstDay = dayOf(2020);

/** Modules lean towards the noon sun by so many degrees. */
const tilt = 30;

/** Clouds come and go so many times on a day, and each rhythm weighs this much. */
const rhythms = [
  [2, 0.3],
  [5, 0.25],
  [11, 0.2],
  [23, 0.15],
  [41, 0.1],
] as const;

/** The light on the modules: a steady part, and one that follows the sun's way round. */
type Light = {
  steady: number;
  swinging: number;
  /** How far the sun is from noon when it reaches or leaves the modules, as an angle. */
  halfDay: number;
};

/** One day of a place, from one midnight of the sun to the next. */
type SunnyDay = Light & {
  /** The counter at its beginning. */
  reading: number;
  energy: number;
  clouds: number;
  /** How many minutes a sundial is ahead of the clock. */
  ahead: number;
};

function createDay(position: Position, day: number, reading: number): SunnyDay {
  const {declination, ahead} = dayOfSun((day + 0.5) * daySeconds);
  const latitude = position.latitude * radians;
  const onModules = latitude - Math.sign(latitude) * Math.min(tilt * radians, Math.abs(latitude));
  const steady = Math.sin(onModules) * Math.sin(declination);
  const swinging = Math.cos(onModules) * Math.cos(declination);

  // The sun shines on the modules while it stands above the horizon and before them.
  const angleAt = (height: number) =>
    Math.acos(Math.max(-1, Math.min(1, -Math.tan(height) * Math.tan(declination))));
  const halfDay = Math.min(angleAt(latitude), angleAt(onModules));

  // The lower the sun, the more air its light has to cross.
  const clearness = 0.7 ** (Math.max(0.02, Math.cos(latitude - declination)) ** -0.678);
  const clouds = cloudCover(position, isoDate(day));
  const light = 1.361 * (12 / Math.PI) * lightUntil({steady, swinging, halfDay}, halfDay);
  const energy = Math.max(0, light * clearness * (1 - 0.85 * clouds ** 1.3));
  // In winter the sun rises in front of the modules, but the air takes its first and its last light. So the energy
  // of the day is spread over a curve that begins and ends at nothing.
  return {reading, energy, clouds, steady: -swinging * Math.cos(halfDay), swinging, halfDay, ahead};
}

/** The light from the beginning of a clear day until the sun has reached an angle. */
const lightUntil = ({steady, swinging, halfDay}: Light, angle: number) =>
  steady * (angle + halfDay) + swinging * (Math.sin(angle) + Math.sin(halfDay));

/** The energy of a day up to so many seconds after its beginning. */
function energyUntil(day: SunnyDay, seconds: number): number {
  const {energy, clouds, halfDay, ahead} = day;
  const angle = ((seconds / 3600 + ahead / 60 - 12) * Math.PI) / 12;
  if (angle <= -halfDay) return 0;
  if (angle >= halfDay) return energy;
  const share = lightUntil(day, angle) / lightUntil(day, halfDay);
  // Waves of whole numbers vanish at both ends of the day, so that clouds move its energy but change no sum.
  const unrest = 0.04 + 2.2 * clouds * (1 - clouds);
  let wave = 0;
  for (const [times, weight] of rhythms) {
    const phase = clouds * 1000 * times;
    const turn = 2 * Math.PI * times;
    wave += (weight / turn) * (Math.sin(turn * share + phase) - Math.sin(phase));
  }
  return energy * (share + unrest * wave);
}

function createSunshine(position: Position): Sunshine {
  /** As far as anybody has asked. */
  const days = [createDay(position, firstDay, 0)];

  return moment => {
    const sunClock = moment + position.longitude * 240;
    const number = Math.floor(sunClock / daySeconds) - firstDay;
    if (number < 0) return 0;
    let last = days.at(-1) as SunnyDay;
    while (days.length <= number) {
      last = createDay(position, firstDay + days.length, last.reading + last.energy);
      days.push(last);
    }
    const day = days[number] as SunnyDay;
    return day.reading + energyUntil(day, sunClock - (firstDay + number) * daySeconds);
  };
}

const places = new Map<number, Sunshine>();

/** The counter of a place. Neighbours within some ten kilometres share one, as they share their weather. */
export function sunshineAt({latitude, longitude}: Position): Sunshine {
  const north = Math.round(latitude * 10);
  const east = Math.round(longitude * 10);
  const key = north * 10_000 + east;
  let sunshine = places.get(key);
  if (!sunshine) {
    sunshine = createSunshine({latitude: north / 10, longitude: east / 10});
    places.set(key, sunshine);
  }
  return sunshine;
}
