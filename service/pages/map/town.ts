import {getMapWidthInMetres, type Point, screenToMapPoint, toScreenPoint, type Viewport} from './projection';

/** Number of squares along the width of the map. Each is about 1.2 km wide at the equator. */
const SQUARES_PER_WIDTH = 2 ** 15;
/** The sizes of a block and of a lot, relative to a square. */
const BLOCK_SIZE = 0.13;
const LOT_SIZE = 0.035;

/** A rectangle, measured in squares from the top left corner of the map. */
type Area = {left: number; top: number; right: number; bottom: number};
type Line = {from: Point; to: Point};
type Square = {streets: Line[]; blocks: Area[]; parks: Area[]; houses?: Area[]};

export type TownStyle = {
  /** The colours of long streets, beginning with the widest ones. */
  longStreets: string[];
  street: string;
  /** The colour of the edges of streets. */
  kerb: string;
  park: string;
  fields: string[];
  houses: string[];
};

/**
 * Draws invented streets and houses, which are always the same at a location. Long streets divide the land into
 * squares. Shorter ones divide a square into blocks, and a block has several lots with a house on each.
 */
export function drawTown(canvas: CanvasRenderingContext2D, view: Viewport, style: TownStyle) {
  const size = view.worldSize / SQUARES_PER_WIDTH;
  const metre = view.worldSize / getMapWidthInMetres(view.middle.y);
  const visibleArea = getVisibleArea(view);
  const draw = createPen(canvas, view);

  const squares = size > 90 ? getSquares(visibleArea) : [];
  const paint = (colors: string[], areasIn: (square: Square) => Area[]) => {
    const seen = squares.flatMap(areasIn).filter(area => overlaps(visibleArea, area));
    colors.forEach((color, index) =>
      draw.areas(
        color,
        seen.filter(area => selectColorIndex(area, colors.length) === index),
      ),
    );
  };
  paint(style.fields, ({blocks}) => blocks);
  paint([style.park], ({parks}) => parks);
  if (size > 600) paint(style.houses, getHouses);

  const streets = squares.flatMap(square => square.streets);
  const width = Math.max(size / 110, 7 * metre);
  draw.lines(style.kerb, width + 1.5, streets);
  draw.lines(style.street, width, streets);

  const long = getLongStreets(visibleArea, size).map(lines => ({
    lines,
    width: Math.max(1.5, size / 60, 12 * metre),
  }));
  const last = long.length - 1;
  // Wide streets are drawn last, so that they cover the ends of narrow ones.
  for (let rank = last; rank >= 0; rank--) {
    const {lines, width: narrowest} = long[rank]!;
    const wide = narrowest + Math.min(3, last - rank);
    draw.lines(style.kerb, wide + 1.5, lines);
    draw.lines(style.longStreets[rank]!, wide, lines);
  }
}

/** The distances between long streets, in squares, beginning with the widest streets. */
const STREET_DISTANCES = [64, 16, 4, 1];

/**
 * Returns the visible long streets, grouped by width. Narrow ones are only included when the user has zoomed in.
 */
function getLongStreets({left, top, right, bottom}: Area, size: number): Line[][] {
  return STREET_DISTANCES.filter(distance => distance * size > 40).map((distance, rank) => {
    const isOfRank = (place: number) => rank === 0 || place % STREET_DISTANCES[rank - 1]! !== 0;
    const places = (from: number, to: number) => {
      const first = Math.ceil(from / distance);
      const count = Math.max(0, Math.floor(to / distance) - first + 1);
      return Array.from({length: count}, (_, index) => (first + index) * distance).filter(isOfRank);
    };
    return [
      ...places(left, right).map(x => ({from: {x, y: top}, to: {x, y: bottom}})),
      ...places(top, bottom).map(y => ({from: {x: left, y}, to: {x: right, y}})),
    ];
  });
}

const squareCache = new Map<string, Square>();

function getSquares({left, top, right, bottom}: Area): Square[] {
  const squares: Square[] = [];
  for (let y = Math.floor(top); y <= bottom; y++) {
    for (let x = Math.floor(left); x <= right; x++) {
      const key = `${x} ${y}`;
      const square = squareCache.get(key) ?? createSquare(x, y);
      squareCache.set(key, square);
      squares.push(square);
    }
  }
  return squares;
}

function createSquare(x: number, y: number): Square {
  const random = createRandom(x, y);
  const streets: Line[] = [];
  const blocks = divideArea({left: x, top: y, right: x + 1, bottom: y + 1}, BLOCK_SIZE, random, street =>
    streets.push(street),
  );
  return {streets, blocks, parks: blocks.filter(() => random() < 0.12)};
}

/** Returns the houses of a square, with space for the streets and a garden around each house. */
function getHouses(square: Square): Area[] {
  const street = 0.008;
  square.houses ??= square.blocks
    .filter(block => !square.parks.includes(block))
    .flatMap(({left, top, right, bottom}) => {
      const random = createRandom(left, top);
      const lots = divideArea(
        {left: left + street, top: top + street, right: right - street, bottom: bottom - street},
        LOT_SIZE,
        random,
      );
      return lots.map(lot => {
        const garden = (side: number) => side * (0.12 + random() * 0.2);
        const [width, height] = [lot.right - lot.left, lot.bottom - lot.top];
        return {
          left: lot.left + garden(width),
          top: lot.top + garden(height),
          right: lot.right - garden(width),
          bottom: lot.bottom - garden(height),
        };
      });
    });
  return square.houses;
}

/**
 * Divides an area across its longer side, again and again, until the parts are small. Calls `onCut` with each
 * dividing line.
 */
function divideArea(area: Area, size: number, random: () => number, onCut?: (line: Line) => void): Area[] {
  const {left, top, right, bottom} = area;
  const [width, height] = [right - left, bottom - top];
  if (Math.max(width, height) < size * (1 + random() * 0.8)) return [area];
  const part = 0.35 + random() * 0.3;
  const [x, y] = [left + width * part, top + height * part];
  const isWide = width > height;
  onCut?.(isWide ? {from: {x, y: top}, to: {x, y: bottom}} : {from: {x: left, y}, to: {x: right, y}});
  const parts = isWide
    ? [
        {...area, right: x},
        {...area, left: x},
      ]
    : [
        {...area, bottom: y},
        {...area, top: y},
      ];
  return parts.flatMap(smaller => divideArea(smaller, size, random, onCut));
}

/** Returns a function for random numbers from 0 to 1, which are always the same for the same position. */
function createRandom(x: number, y: number) {
  let state = Math.imul(Math.round(x * 4096), 73_856_093) ^ Math.imul(Math.round(y * 4096), 19_349_663);
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

const overlaps = (visibleArea: Area, {left, top, right, bottom}: Area) =>
  left < visibleArea.right &&
  right > visibleArea.left &&
  top < visibleArea.bottom &&
  bottom > visibleArea.top;

/** Returns the index of the colour for an area, from 0 to `count - 1`. An area always has the same colour. */
const selectColorIndex = ({left, top}: Area, count: number) => Math.floor(createRandom(top, left)() * count);

/** Returns how far a position is shifted, in squares, so that streets are curved instead of straight. */
const getOffset = ({x, y}: Point): Point => ({
  x:
    2.2 * Math.sin(y * 0.11 + Math.sin(x * 0.05)) +
    0.3 * Math.sin(y * 0.53 + x * 0.2) +
    0.05 * Math.sin(y * 2.9),
  y:
    2 * Math.sin(x * 0.13 + Math.sin(y * 0.06)) +
    0.3 * Math.sin(x * 0.47 - y * 0.2) +
    0.05 * Math.sin(x * 3.1),
});

const squaresToMap = (point: Point): Point => {
  const offset = getOffset(point);
  return {x: (point.x + offset.x) / SQUARES_PER_WIDTH, y: (point.y + offset.y) / SQUARES_PER_WIDTH};
};

/** The inverse of `squaresToMap`, which is approximated in 12 steps. */
function mapToSquares({x, y}: Point): Point {
  let point = {x: x * SQUARES_PER_WIDTH, y: y * SQUARES_PER_WIDTH};
  for (let step = 0; step < 12; step++) {
    const offset = getOffset(point);
    point = {x: x * SQUARES_PER_WIDTH - offset.x, y: y * SQUARES_PER_WIDTH - offset.y};
  }
  return point;
}

function getVisibleArea(view: Viewport): Area {
  const corners = [0, view.width / 2, view.width].flatMap(x =>
    [0, view.height / 2, view.height].map(y => mapToSquares(screenToMapPoint(view, {x, y}))),
  );
  const [xs, ys] = [corners.map(({x}) => x), corners.map(({y}) => y)];
  // The edges of the area are curved, too, so it may extend beyond its corners.
  const margin = 0.1 * (Math.max(...xs) - Math.min(...xs)) + 0.02;
  return {
    left: Math.min(...xs) - margin,
    top: Math.min(...ys) - margin,
    right: Math.max(...xs) + margin,
    bottom: Math.max(...ys) + margin,
  };
}

function createPen(canvas: CanvasRenderingContext2D, view: Viewport) {
  const place = (point: Point) => toScreenPoint(view, squaresToMap(point));
  canvas.lineCap = 'round';
  canvas.lineJoin = 'round';
  return {
    areas(color: string, areas: Area[]) {
      canvas.fillStyle = color;
      canvas.beginPath();
      for (const {left, top, right, bottom} of areas) {
        const corners = [
          place({x: left, y: top}),
          place({x: right, y: top}),
          place({x: right, y: bottom}),
          place({x: left, y: bottom}),
        ];
        corners.forEach(({x, y}, index) => (index === 0 ? canvas.moveTo(x, y) : canvas.lineTo(x, y)));
      }
      canvas.fill();
    },
    lines(color: string, width: number, lines: Line[]) {
      canvas.strokeStyle = color;
      canvas.lineWidth = width;
      canvas.beginPath();
      for (const {from, to} of lines) {
        const length = Math.hypot(to.x - from.x, to.y - from.y);
        // Curved streets consist of straight pieces: one for every 12 pixels, but at most 8 for each square.
        const steps =
          Math.ceil(Math.min(length * 8, (length * view.worldSize) / SQUARES_PER_WIDTH / 12)) || 1;
        for (let step = 0; step <= steps; step++) {
          const part = step / steps;
          const {x, y} = place({x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part});
          if (step === 0) canvas.moveTo(x, y);
          else canvas.lineTo(x, y);
        }
      }
      canvas.stroke();
    },
  };
}
