/** Country outlines from the package `world-atlas`: for the map page, and to find the country of a position. */
import {readFileSync} from 'node:fs';
import type {Position as Corner} from 'geojson';
import {feature, mesh} from 'topojson-client';
import {countries, type Country} from './countries';
import type {Position} from './sun';

/** A continuous area of land with its outlines and bounding box, in degrees. */
type Land = {
  country: Country | undefined;
  rings: Corner[][];
  west: number;
  east: number;
  south: number;
  north: number;
};

/**
 * A position near a coast belongs to the country up to this distance in degrees. The outlines are so rough that
 * harbours are outside.
 */
const coastTolerance = 0.2;

type Topology = Parameters<typeof mesh>[0];
type Shapes = NonNullable<Parameters<typeof mesh>[1]> &
  Parameters<typeof feature>[1] & {type: 'GeometryCollection'};
type Atlas = Topology & {objects: {countries: Shapes; land: Shapes}};

/** Reads the outlines at a scale of 1:10 or 1:50 million. */
const readAtlas = (scale: '10m' | '50m'): Atlas =>
  JSON.parse(readFileSync(require.resolve(`world-atlas/countries-${scale}.json`), 'utf8'));

function readLands(): Land[] {
  const atlas = readAtlas('10m');
  return feature(atlas, atlas.objects.countries).features.flatMap(({id, geometry}) => {
    const country = countries.find(({number}) => number === Number(id));
    const polygons =
      geometry.type === 'Polygon'
        ? [geometry.coordinates]
        : geometry.type === 'MultiPolygon'
          ? geometry.coordinates
          : [];
    return polygons.map(rings => {
      const [outline = []] = rings;
      const bounds = {west: 180, east: -180, south: 90, north: -90};
      for (const [x = 0, y = 0] of outline) {
        bounds.west = Math.min(bounds.west, x);
        bounds.east = Math.max(bounds.east, x);
        bounds.south = Math.min(bounds.south, y);
        bounds.north = Math.max(bounds.north, y);
      }
      return {country, rings, ...bounds};
    });
  });
}

/** The areas of all countries. They are loaded when they are first needed. */
let lands: Land[] | undefined;

/**
 * Whether a position is inside an area: then a line from there to the east crosses the outlines an odd number of times.
 */
function isInside({rings}: Land, {latitude, longitude}: Position): boolean {
  let isOdd = false;
  for (const ring of rings) {
    let [fromX = 0, fromY = 0] = ring.at(-1) ?? [];
    for (const [x = 0, y = 0] of ring) {
      const crosses = y > latitude !== fromY > latitude;
      if (crosses && longitude < fromX + ((x - fromX) * (latitude - fromY)) / (y - fromY)) isOdd = !isOdd;
      [fromX, fromY] = [x, y];
    }
  }
  return isOdd;
}

function getDistance({rings}: Land, {latitude, longitude}: Position): number {
  const longitudeScale = Math.cos((latitude * Math.PI) / 180);
  let shortest = Infinity;
  for (const [x = 0, y = 0] of rings.flat()) {
    shortest = Math.min(shortest, Math.hypot(y - latitude, (x - longitude) * longitudeScale));
  }
  return shortest;
}

/**
 * Returns the country of a position, or `undefined` on the open sea and in countries that the demonstration data
 * lack.
 */
export function findCountryAt(position: Position): Country | undefined {
  lands ??= readLands();
  const {latitude, longitude} = position;
  const near = lands.filter(
    ({west, east, south, north}) =>
      longitude > west - 2 * coastTolerance &&
      longitude < east + 2 * coastTolerance &&
      latitude > south - coastTolerance &&
      latitude < north + coastTolerance,
  );
  const around = near.find(land => isInside(land, position));
  if (around) return around.country;
  const [nearest] = near
    .map(land => ({land, far: getDistance(land, position)}))
    .filter(({far}) => far < coastTolerance)
    .sort((one, other) => one.far - other.far);
  return nearest?.land.country;
}

/** Rounds to about 100 metres, because the outlines are no more accurate. */
const roundCorners = (line: Corner[]): Corner[] =>
  line.map(corner => corner.map(degrees => Math.round(degrees * 1000) / 1000));

/** Returns what the map page draws: coasts as closed rings, and the borders between countries as lines. */
export function createMapOutlines() {
  const atlas = readAtlas('50m');
  const {countries: all, land} = atlas.objects;
  const coasts = feature(atlas, land).features.flatMap(({geometry}) =>
    geometry.type === 'MultiPolygon' ? geometry.coordinates.flat() : [],
  );
  const borders = mesh(atlas, all, (one, other) => one !== other).coordinates;
  return {coasts: coasts.map(roundCorners), borders: borders.map(roundCorners)};
}
