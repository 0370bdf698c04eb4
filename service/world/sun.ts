/** Approximate position of the sun. Sunrise and sunset are accurate to about a minute. */

export const radiansPerDegree = Math.PI / 180;
export const secondsPerDay = 86_400;

/** In degrees. */
export type Position = {latitude: number; longitude: number};

/** Returns the sun's declination in radians and the equation of time, for the day that contains the given time. */
export function getSunParameters(epochSeconds: number) {
  const angle = (2 * Math.PI * ((epochSeconds / secondsPerDay) % 365.2422)) / 365.2422;
  return {
    declination: -23.44 * radiansPerDegree * Math.cos(angle + (2 * Math.PI * 10) / 365.2422),
    /** Minutes by which a sundial is ahead of the clock. */
    equationOfTime: -7.7 * Math.sin(angle - 0.06) + 9.9 * Math.sin(2 * angle + 3.6),
  };
}

/** Returns the sine of the sun's angle above the horizon. It is negative at night. */
export function getSunHeight({latitude, longitude}: Position, epochSeconds: number): number {
  const {declination, equationOfTime} = getSunParameters(epochSeconds);
  const solarHours = (epochSeconds % secondsPerDay) / 3600 + longitude / 15 + equationOfTime / 60;
  return (
    Math.sin(latitude * radiansPerDegree) * Math.sin(declination) +
    Math.cos(latitude * radiansPerDegree) *
      Math.cos(declination) *
      Math.cos((solarHours - 12) * 15 * radiansPerDegree)
  );
}

/** Returns sunrise and sunset in epoch seconds, for the day of a time near noon. */
export function getSunTimes({latitude, longitude}: Position, noon: number) {
  const {declination, equationOfTime} = getSunParameters(noon);
  const midnight = Math.floor((noon + longitude * 240) / secondsPerDay) * secondsPerDay - longitude * 240;
  const highest = midnight + secondsPerDay / 2 - equationOfTime * 60;
  const horizon = -0.833 * radiansPerDegree;
  const cosine =
    (Math.sin(horizon) - Math.sin(latitude * radiansPerDegree) * Math.sin(declination)) /
    (Math.cos(latitude * radiansPerDegree) * Math.cos(declination));
  // Near the poles, the sun may stay above or below the horizon all day.
  const halfDay = (Math.acos(Math.max(-1, Math.min(1, cosine))) / radiansPerDegree) * 240;
  return {sunrise: Math.round(highest - halfDay), sunset: Math.round(highest + halfDay)};
}
