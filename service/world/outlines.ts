/** The outlines of all countries, which come with a package: for maps, and to find the country of a position. */
import {readFileSync} from 'node:fs';
import type {Position as Corner} from 'geojson';
import {feature, mesh} from 'topojson-client';
import {countries, type Country} from './countries';
import type {Position} from './sun';

/** One piece of land, from its western to its eastern end and from the south to the north. */
type Land = {
  country: Country | undefined;
  rings: Corner[][];
  west: number;
  east: number;
  south: number;
  north: number;
};

/** Outlines are some kilometres rough, and harbours lie before them: so far from land is still on it, in degrees. */
const shore = 0.2;

type Topology = Parameters<typeof mesh>[0];
type Shapes = NonNullable<Parameters<typeof mesh>[1]> &
  Parameters<typeof feature>[1] & {type: 'GeometryCollection'};
type Atlas = Topology & {objects: {countries: Shapes; land: Shapes}};

/** The scale of the drawing: of one to 10 or to 50 million. */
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

/** Read when somebody asks for the first time. */
let lands: Land[] | undefined;

/** A line to the east crosses the rings an odd number of times if the position is inside. */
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

function distance({rings}: Land, {latitude, longitude}: Position): number {
  const squeeze = Math.cos((latitude * Math.PI) / 180);
  let shortest = Infinity;
  for (const [x = 0, y = 0] of rings.flat()) {
    shortest = Math.min(shortest, Math.hypot(y - latitude, (x - longitude) * squeeze));
  }
  return shortest;
}

/** None on the open sea and in countries that the demonstration does not know. */
export function countryAt(position: Position): Country | undefined {
  lands ??= readLands();
  const {latitude, longitude} = position;
  const near = lands.filter(
    ({west, east, south, north}) =>
      longitude > west - 2 * shore &&
      longitude < east + 2 * shore &&
      latitude > south - shore &&
      latitude < north + shore,
  );
  const around = near.find(land => isInside(land, position));
  if (around) return around.country;
  const [nearest] = near
    .map(land => ({land, far: distance(land, position)}))
    .filter(({far}) => far < shore)
    .sort((one, other) => one.far - other.far);
  return nearest?.land.country;
}

/** To a hundred metres: the drawing is no finer. */
const rounded = (line: Corner[]): Corner[] =>
  line.map(corner => corner.map(degrees => Math.round(degrees * 1000) / 1000));

/** What a map of the world draws: coasts as closed rings, and the borders between countries as lines. */
export function outlinesForMaps() {
  const atlas = readAtlas('50m');
  const {countries: all, land} = atlas.objects;
  const coasts = feature(atlas, land).features.flatMap(({geometry}) =>
    geometry.type === 'MultiPolygon' ? geometry.coordinates.flat() : [],
  );
  const borders = mesh(atlas, all, (one, other) => one !== other).coordinates;
  return {coasts: coasts.map(rounded), borders: borders.map(rounded)};
}
