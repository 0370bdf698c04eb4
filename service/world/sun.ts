/** Approximate position of the sun. Sunrise and sunset are accurate to about a minute. */

export const radians = Math.PI / 180;
export const daySeconds = 86_400;

/** In degrees. */
export type Position = {latitude: number; longitude: number};

/** Returns the sun's declination in radians, and the equation of time, for the day of a time. */
export function dayOfSun(epochSeconds: number) {
  const angle = (2 * Math.PI * ((epochSeconds / daySeconds) % 365.2422)) / 365.2422;
  return {
    declination: -23.44 * radians * Math.cos(angle + (2 * Math.PI * 10) / 365.2422),
    /** Minutes by which a sundial is ahead of the clock. */
    equationOfTime: -7.7 * Math.sin(angle - 0.06) + 9.9 * Math.sin(2 * angle + 3.6),
  };
}

/** Returns the sine of the sun's angle above the horizon. It is negative at night. */
export function sunHeight({latitude, longitude}: Position, epochSeconds: number): number {
  const {declination, equationOfTime} = dayOfSun(epochSeconds);
  const solarHours = (epochSeconds % daySeconds) / 3600 + longitude / 15 + equationOfTime / 60;
  return (
    Math.sin(latitude * radians) * Math.sin(declination) +
    Math.cos(latitude * radians) * Math.cos(declination) * Math.cos((solarHours - 12) * 15 * radians)
  );
}

/** Returns sunrise and sunset in epoch seconds, for the day of a time near noon. */
export function sunTimes({latitude, longitude}: Position, noon: number) {
  const {declination, equationOfTime} = dayOfSun(noon);
  const midnight = Math.floor((noon + longitude * 240) / daySeconds) * daySeconds - longitude * 240;
  const highest = midnight + daySeconds / 2 - equationOfTime * 60;
  const horizon = -0.833 * radians;
  const cosine =
    (Math.sin(horizon) - Math.sin(latitude * radians) * Math.sin(declination)) /
    (Math.cos(latitude * radians) * Math.cos(declination));
  // Near the poles, the sun may stay above or below the horizon all day.
  const halfDay = (Math.acos(Math.max(-1, Math.min(1, cosine))) / radians) * 240;
  return {sunrise: Math.round(highest - halfDay), sunset: Math.round(highest + halfDay)};
}
