/** Places on a flat map of the world, whose width and height are both 1. */

export type Point = {x: number; y: number};
export type Degrees = {latitude: number; longitude: number};

/** Beyond it the map would never end. */
const LAST_LATITUDE = 85;
const radians = Math.PI / 180;

export function onMap({latitude, longitude}: Degrees): Point {
  const height = Math.max(-LAST_LATITUDE, Math.min(LAST_LATITUDE, latitude)) * radians;
  return {x: longitude / 360 + 0.5, y: 0.5 - Math.asinh(Math.tan(height)) / (2 * Math.PI)};
}

/** To a tenth of a metre. */
export function onEarth({x, y}: Point): Degrees {
  const round = (degrees: number) => Math.round(degrees * 1e6) / 1e6;
  return {
    latitude: round(Math.atan(Math.sinh((0.5 - y) * 2 * Math.PI)) / radians),
    longitude: round((((x % 1) + 1) % 1) * 360 - 180),
  };
}

/** How long the width of the map is in metres at that height of it. */
export const widthInMetres = (y: number) => 40_075_017 * Math.cos(onEarth({x: 0, y}).latitude * radians);

/** What can be seen: the middle, how large the world is drawn, and the size of the window. */
export type View = {middle: Point; worldSize: number; width: number; height: number};

export const onScreen = ({middle, worldSize, width, height}: View, {x, y}: Point): Point => ({
  x: (x - middle.x) * worldSize + width / 2,
  y: (y - middle.y) * worldSize + height / 2,
});

export const fromScreen = ({middle, worldSize, width, height}: View, {x, y}: Point): Point => ({
  x: middle.x + (x - width / 2) / worldSize,
  y: middle.y + (y - height / 2) / worldSize,
});
