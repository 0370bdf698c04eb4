/** Converts positions for Chinese maps and into degrees, minutes and seconds, and calculates distances. */

const {PI, sin, cos, sqrt, abs} = Math;
const toRadians = (degrees: number) => (degrees / 180) * PI;

/** The Krasovsky 1940 ellipsoid, in metres. */
const SEMI_MAJOR_AXIS = 6378245;
const SQUARED_ECCENTRICITY = 0.00669342162296594323;
const EARTH_RADIUS_KM = 6371;

export const isOutOfChina = (latitude: number, longitude: number): boolean =>
  longitude < 72.004 || longitude > 137.8347 || latitude < 0.8293 || latitude > 55.8271;

/** The periodic part of an offset: two thirds of the sum of sine waves. A half-turn is 180 degrees. */
const addSineWaves = (...waves: [amplitude: number, halfTurns: number][]) =>
  (waves.reduce((sum, [amplitude, halfTurns]) => sum + amplitude * sin(halfTurns * PI), 0) * 2) / 3;

/**
 * Converts a satellite position (WGS-84) into the coordinates of Chinese maps (GCJ-02), which are shifted by law.
 * Returns positions outside China unchanged.
 */
export function transformLocation2AMap(latitude: number | string, longitude: number | string) {
  const lat = Number(latitude);
  const lon = Number(longitude);
  if (isOutOfChina(lat, lon)) return {latitude: lat, longitude: lon};

  const x = lon - 105;
  const y = lat - 35;
  const northward =
    -100 +
    2 * x +
    3 * y +
    0.2 * y * y +
    0.1 * x * y +
    0.2 * sqrt(abs(x)) +
    addSineWaves([20, 6 * x], [20, 2 * x], [20, y], [40, y / 3], [160, y / 12], [320, y / 30]);
  const eastward =
    300 +
    x +
    2 * y +
    0.1 * x * x +
    0.1 * x * y +
    0.1 * sqrt(abs(x)) +
    addSineWaves([20, 6 * x], [20, 2 * x], [20, x], [40, x / 3], [150, x / 12], [300, x / 30]);

  const curvature = 1 - SQUARED_ECCENTRICITY * sin(toRadians(lat)) ** 2;
  const meridian = (SEMI_MAJOR_AXIS * (1 - SQUARED_ECCENTRICITY)) / (curvature * sqrt(curvature));
  const parallel = (SEMI_MAJOR_AXIS / sqrt(curvature)) * cos(toRadians(lat));
  return {
    latitude: lat + (northward * 180) / (meridian * PI),
    longitude: lon + (eastward * 180) / (parallel * PI),
  };
}

/** Despite its name, does not convert the position. */
export const wgs84togcj02 = (longitude: number, latitude: number) => ({longatude: longitude, latitude});

/** Returns the distance along the surface of the earth in kilometres. */
export function getDistance(
  longitude1: number,
  latitude1: number,
  longitude2: number,
  latitude2: number,
): number {
  const onUnitSphere = (longitude: number, latitude: number) => {
    const lon = toRadians(longitude);
    const lat = toRadians(latitude);
    return [cos(lat) * cos(lon), cos(lat) * sin(lon), sin(lat)] as const;
  };
  const [x1, y1, z1] = onUnitSphere(longitude1, latitude1);
  const [x2, y2, z2] = onUnitSphere(longitude2, latitude2);
  const straightDistance = Math.hypot(x1 - x2, y1 - y2, z1 - z2);
  return 2 * Math.asin(Math.min(1, straightDistance / 2)) * EARTH_RADIUS_KM;
}

/** Sign (1 or -1), degrees, minutes, seconds and tenths of a second. */
export type DegreeParts = number[];

const TENTHS_PER_DEGREE = 36000;

/**
 * Splits a coordinate for the pickers of degrees, minutes and seconds, and rounds it down to tenths of a second.
 * Returns an empty list for a missing value.
 */
export function splitLongitudeLatitude(value: number | null | undefined): DegreeParts {
  if (value == null || Number.isNaN(value)) return [];
  // A value from the pickers is often slightly below the selected tenth, because it is stored as a binary fraction.
  // Without the small addition, the pickers would then show the previous tenth.
  const tenths = Math.floor(abs(value) * TENTHS_PER_DEGREE + 0.0001);
  return [
    value >= 0 ? 1 : -1,
    Math.floor(tenths / TENTHS_PER_DEGREE),
    Math.floor(tenths / 600) % 60,
    Math.floor(tenths / 10) % 60,
    tenths % 10,
  ];
}

export function combineLongitudeLatitude(parts: readonly (number | string)[]): number {
  const [sign = 0, degrees, minutes = 0, seconds = 0, tenths = 0] = parts.map(Number);
  if (degrees === undefined) return 0;
  const value = degrees + (minutes + (seconds + tenths / 10) / 60) / 60;
  if (Number.isNaN(sign + value)) return 0;
  return sign < 0 ? -value : value;
}

/** Returns a text such as 116°24' or -33°52'7.6". Omits zeros at the end. */
export function stringOfLongitudeLatitude(value: number | null | undefined): string {
  const [sign = 1, degrees, minutes, seconds, tenths] = splitLongitudeLatitude(value);
  if (degrees === undefined) return '';
  let text = `${sign < 0 ? '-' : ''}${degrees}°`;
  if (minutes || seconds || tenths) text += `${minutes}'`;
  if (seconds || tenths) text += tenths ? `${seconds}.${tenths}"` : `${seconds}"`;
  return text;
}

const countUpTo = (last: number) => Array.from({length: last + 1}, (_, index) => index);

export const longitudeDegreeList = () => countUpTo(179);
export const latitudeDegreeList = () => countUpTo(90);
export const minuteSecondList = () => countUpTo(59);
