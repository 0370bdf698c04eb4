/**
 * The weather of the demonstration. It is calculated from location and date, so that all requests and the
 * production of plants agree, also after a restart.
 */
import {getSunHeight, type Position} from './sun';
import {getLocalDate} from './time';

/** Returns a random number from 0 to 1 that is always the same for the same text. */
export function seededRandom(text: string): number {
  let hash = 2166136261;
  for (const letter of text) hash = Math.imul(hash ^ letter.charCodeAt(0), 16777619);
  hash = Math.imul(hash ^ (hash >>> 15), 2246822507);
  hash = Math.imul(hash ^ (hash >>> 13), 3266489909);
  return ((hash ^ (hash >>> 16)) >>> 0) / 2 ** 32;
}

const formatPosition = ({latitude, longitude}: Position) => `${latitude.toFixed(1)} ${longitude.toFixed(1)}`;

/** Returns the cloud cover on a date such as `2024-05-07`, from 0 (clear) to 1 (overcast). */
export const getCloudCover = (position: Position, day: string) =>
  seededRandom(`clouds ${formatPosition(position)} ${day}`);

/** Returns the temperature at a time, in °C. */
export function getTemperature(position: Position, zone: string, epochSeconds: number): number {
  const {latitude, longitude} = position;
  const day = getLocalDate(zone, epochSeconds * 1000);
  const season = Math.cos((2 * Math.PI * (epochSeconds / 86_400 - 200)) / 365.2422) * Math.sign(latitude);
  const yearly = 29 - Math.abs(latitude) * 0.38 + season * Math.min(12, Math.abs(latitude) * 0.22);
  const dailyVariation = (seededRandom(`warmth ${formatPosition(position)} ${day}`) - 0.5) * 6;
  // The air is warmest about two hours after the sun is highest.
  const sun = getSunHeight({latitude, longitude}, epochSeconds - 7200);
  return Math.round((yearly + dailyVariation + sun * 5 * (1.4 - getCloudCover(position, day))) * 10) / 10;
}

/** Returns the name of the weather icon for a day. */
export function getWeatherIconName(position: Position, day: string, degrees: number): string {
  const clouds = getCloudCover(position, day);
  const rain = seededRandom(`rain ${formatPosition(position)} ${day}`);
  if (clouds < 0.45) return 'sunny';
  if (clouds < 0.7) return rain < 0.15 ? 'foggy' : 'cloudy';
  if (rain < 0.3) return 'cloudy';
  if (degrees < 1) return 'snow-s';
  if (rain > 0.9 && degrees > 18) return 'thunder';
  return clouds > 0.9 ? 'rainy-l' : 'rainy-s';
}
