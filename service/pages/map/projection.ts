/**
 * Conversion between coordinates, the map and the screen. The map is a square with a width and height of 1, in the
 * Mercator projection.
 */

export type Point = {x: number; y: number};
export type Coordinates = {latitude: number; longitude: number};

/** In degrees. The map ends at this latitude, because the poles would be infinitely far away in this projection. */
const MAX_LATITUDE = 85;
const radians = Math.PI / 180;

export function toMapPoint({latitude, longitude}: Coordinates): Point {
  const height = Math.max(-MAX_LATITUDE, Math.min(MAX_LATITUDE, latitude)) * radians;
  return {x: longitude / 360 + 0.5, y: 0.5 - Math.asinh(Math.tan(height)) / (2 * Math.PI)};
}

/** Rounds coordinates to about 0.1 metres. */
export function toCoordinates({x, y}: Point): Coordinates {
  const round = (degrees: number) => Math.round(degrees * 1e6) / 1e6;
  return {
    latitude: round(Math.atan(Math.sinh((0.5 - y) * 2 * Math.PI)) / radians),
    longitude: round((((x % 1) + 1) % 1) * 360 - 180),
  };
}

/** Returns the width of the map in metres at the latitude of `y`. */
export const getMapWidthInMetres = (y: number) =>
  40_075_017 * Math.cos(toCoordinates({x: 0, y}).latitude * radians);

/** The visible part of the map: its middle, the width of the whole world in pixels, and the size of the window. */
export type Viewport = {middle: Point; worldSize: number; width: number; height: number};

export const toScreenPoint = ({middle, worldSize, width, height}: Viewport, {x, y}: Point): Point => ({
  x: (x - middle.x) * worldSize + width / 2,
  y: (y - middle.y) * worldSize + height / 2,
});

export const screenToMapPoint = ({middle, worldSize, width, height}: Viewport, {x, y}: Point): Point => ({
  x: middle.x + (x - width / 2) / worldSize,
  y: middle.y + (y - height / 2) / worldSize,
});
