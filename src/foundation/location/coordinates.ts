/** Positions: their shift on Chinese maps, their distance, and their degrees, minutes and seconds. */

const {PI, sin, cos, sqrt, abs} = Math;
const radians = (degrees: number) => (degrees / 180) * PI;

/** The Krasovsky 1940 ellipsoid, in metres. */
const SEMI_MAJOR_AXIS = 6378245;
const SQUARED_ECCENTRICITY = 0.00669342162296594323;
const EARTH_RADIUS_KM = 6371;

export const isOutOfChina = (latitude: number, longitude: number): boolean =>
  longitude < 72.004 || longitude > 137.8347 || latitude < 0.8293 || latitude > 55.8271;

/** The waves of the shift: how strongly each is swung, and how many half turns it takes. */
const waves = (...swings: [strength: number, halfTurns: number][]) =>
  (swings.reduce((sum, [strength, halfTurns]) => sum + strength * sin(halfTurns * PI), 0) * 2) / 3;

/**
 * Where a satellite position (WGS-84) lies on maps of mainland China, which are shifted by law (GCJ-02).
 * Positions outside stay where they are.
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
    waves([20, 6 * x], [20, 2 * x], [20, y], [40, y / 3], [160, y / 12], [320, y / 30]);
  const eastward =
    300 +
    x +
    2 * y +
    0.1 * x * x +
    0.1 * x * y +
    0.1 * sqrt(abs(x)) +
    waves([20, 6 * x], [20, 2 * x], [20, x], [40, x / 3], [150, x / 12], [300, x / 30]);

  const magic = 1 - SQUARED_ECCENTRICITY * sin(radians(lat)) ** 2;
  const meridian = (SEMI_MAJOR_AXIS * (1 - SQUARED_ECCENTRICITY)) / (magic * sqrt(magic));
  const parallel = (SEMI_MAJOR_AXIS / sqrt(magic)) * cos(radians(lat));
  return {
    latitude: lat + (northward * 180) / (meridian * PI),
    longitude: lon + (eastward * 180) / (parallel * PI),
  };
}

/** The position as it is, for callers that expect this form. */
export const wgs84togcj02 = (longitude: number, latitude: number) => ({longatude: longitude, latitude});

/** Kilometres along the surface of the earth. */
export function getDistance(
  longitude1: number,
  latitude1: number,
  longitude2: number,
  latitude2: number,
): number {
  const onUnitSphere = (longitude: number, latitude: number) => {
    const lon = radians(longitude);
    const lat = radians(latitude);
    return [cos(lat) * cos(lon), cos(lat) * sin(lon), sin(lat)] as const;
  };
  const [x1, y1, z1] = onUnitSphere(longitude1, latitude1);
  const [x2, y2, z2] = onUnitSphere(longitude2, latitude2);
  const straight = Math.hypot(x1 - x2, y1 - y2, z1 - z2);
  return 2 * Math.asin(Math.min(1, straight / 2)) * EARTH_RADIUS_KM;
}

/** Sign (1 or -1), degrees, minutes, seconds and tenths of a second. */
export type DegreeParts = number[];

const TENTHS_PER_DEGREE = 36000;

/** Cut down to whole tenths of a second. A missing value has no parts. */
export function splitLongitudeLatitude(value: number | null | undefined): DegreeParts {
  if (value == null || Number.isNaN(value)) return [];
  // The small addition keeps what the pickers have put together: as a binary fraction it often lies a
  // trifle below the tenth that was chosen.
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

/** Like 116°24' or -33°52'7.6": what is zero at the end is left out. */
export function stringOfLongitudeLatitude(value: number | null | undefined): string {
  const [sign = 1, degrees, minutes, seconds, tenths] = splitLongitudeLatitude(value);
  if (degrees === undefined) return '';
  let text = `${sign < 0 ? '-' : ''}${degrees}°`;
  if (minutes || seconds || tenths) text += `${minutes}'`;
  if (seconds || tenths) text += tenths ? `${seconds}.${tenths}"` : `${seconds}"`;
  return text;
}

const upTo = (last: number) => Array.from({length: last + 1}, (_, index) => index);

export const longitudeDegreeList = () => upTo(179);
export const latitudeDegreeList = () => upTo(90);
export const minuteSecondList = () => upTo(59);
