/** Where the sun stands, to about a minute: close enough for plants and a weather page. */

export const radians = Math.PI / 180;
export const daySeconds = 86_400;

/** What a place has to tell for the sun to find it. */
export type Position = {latitude: number; longitude: number};

/** How the sun runs on the day around a moment. */
export function dayOfSun(epochSeconds: number) {
  const angle = (2 * Math.PI * ((epochSeconds / daySeconds) % 365.2422)) / 365.2422;
  return {
    declination: -23.44 * radians * Math.cos(angle + (2 * Math.PI * 10) / 365.2422),
    /** How many minutes a sundial is ahead of the clock. */
    ahead: -7.7 * Math.sin(angle - 0.06) + 9.9 * Math.sin(2 * angle + 3.6),
  };
}

/** The sine of the sun's height above the horizon; negative at night. */
export function sunHeight({latitude, longitude}: Position, epochSeconds: number): number {
  const {declination, ahead} = dayOfSun(epochSeconds);
  const solarHours = (epochSeconds % daySeconds) / 3600 + longitude / 15 + ahead / 60;
  return (
    Math.sin(latitude * radians) * Math.sin(declination) +
    Math.cos(latitude * radians) * Math.cos(declination) * Math.cos((solarHours - 12) * 15 * radians)
  );
}

/** Sunrise and sunset around a moment near noon there, in epoch seconds. */
export function sunTimes({latitude, longitude}: Position, noon: number) {
  const {declination, ahead} = dayOfSun(noon);
  const midnight = Math.floor((noon + longitude * 240) / daySeconds) * daySeconds - longitude * 240;
  const highest = midnight + daySeconds / 2 - ahead * 60;
  const horizon = -0.833 * radians;
  const cosine =
    (Math.sin(horizon) - Math.sin(latitude * radians) * Math.sin(declination)) /
    (Math.cos(latitude * radians) * Math.cos(declination));
  // Beyond the polar circles the sun may stay up or down all day.
  const halfDay = (Math.acos(Math.max(-1, Math.min(1, cosine))) / radians) * 240;
  return {sunrise: Math.round(highest - halfDay), sunset: Math.round(highest + halfDay)};
}
