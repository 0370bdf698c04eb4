/**
 * Streets and houses for every place on earth. They are made up, but always the same. Long streets divide the land into
 * squares. Each square is cut in two by a street, and its parts again and again, until blocks are left; and a block by its
 * fences, until each house has its lot.
 */
import {fromScreen, onScreen, widthInMetres, type Point, type View} from './world';

/** The squares along the width of the map, each about as long as a walk of ten minutes. */
const SQUARES = 2 ** 15;
/** The sizes of a block and of a lot, as parts of a square. */
const BLOCK = 0.13;
const LOT = 0.035;

/** In squares, counted from the corner of the map. */
type Area = {left: number; top: number; right: number; bottom: number};
type Line = {from: Point; to: Point};
type Square = {streets: Line[]; blocks: Area[]; parks: Area[]; houses?: Area[]};

export type TownLook = {
  /** The widest first. */
  longStreets: string[];
  street: string;
  /** Along the streets. */
  kerb: string;
  park: string;
  fields: string[];
  houses: string[];
};

export function drawTown(canvas: CanvasRenderingContext2D, view: View, look: TownLook) {
  const size = view.worldSize / SQUARES;
  const metre = view.worldSize / widthInMetres(view.middle.y);
  const sight = areaInSight(view);
  const draw = penFor(canvas, view);

  const squares = size > 90 ? squaresIn(sight) : [];
  const paint = (colors: string[], areasIn: (square: Square) => Area[]) => {
    const seen = squares.flatMap(areasIn).filter(area => isIn(sight, area));
    colors.forEach((color, index) =>
      draw.areas(
        color,
        seen.filter(area => pick(area, colors.length) === index),
      ),
    );
  };
  paint(look.fields, ({blocks}) => blocks);
  paint([look.park], ({parks}) => parks);
  if (size > 600) paint(look.houses, housesIn);

  const streets = squares.flatMap(square => square.streets);
  const width = Math.max(size / 110, 7 * metre);
  draw.lines(look.kerb, width + 1.5, streets);
  draw.lines(look.street, width, streets);

  const long = longStreetsIn(sight, size).map(lines => ({
    lines,
    width: Math.max(1.5, size / 60, 12 * metre),
  }));
  const last = long.length - 1;
  // The narrow ones end below the wide ones.
  for (let rank = last; rank >= 0; rank--) {
    const {lines, width: narrowest} = long[rank]!;
    const wide = narrowest + Math.min(3, last - rank);
    draw.lines(look.kerb, wide + 1.5, lines);
    draw.lines(look.longStreets[rank]!, wide, lines);
  }
}

/** How many squares lie between two streets of a rank. */
const RANKS = [64, 16, 4, 1];

/** The longer a street, the farther away it can be seen. */
function longStreetsIn({left, top, right, bottom}: Area, size: number): Line[][] {
  return RANKS.filter(distance => distance * size > 40).map((distance, rank) => {
    const isOfRank = (place: number) => rank === 0 || place % RANKS[rank - 1]! !== 0;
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

const known = new Map<string, Square>();

function squaresIn({left, top, right, bottom}: Area): Square[] {
  const squares: Square[] = [];
  for (let y = Math.floor(top); y <= bottom; y++) {
    for (let x = Math.floor(left); x <= right; x++) {
      const key = `${x} ${y}`;
      const square = known.get(key) ?? layOut(x, y);
      known.set(key, square);
      squares.push(square);
    }
  }
  return squares;
}

function layOut(x: number, y: number): Square {
  const roll = dice(x, y);
  const streets: Line[] = [];
  const blocks = cut({left: x, top: y, right: x + 1, bottom: y + 1}, BLOCK, roll, street =>
    streets.push(street),
  );
  return {streets, blocks, parks: blocks.filter(() => roll() < 0.12)};
}

/** With room for the streets, and a garden around each. */
function housesIn(square: Square): Area[] {
  const street = 0.008;
  square.houses ??= square.blocks
    .filter(block => !square.parks.includes(block))
    .flatMap(({left, top, right, bottom}) => {
      const roll = dice(left, top);
      const lots = cut(
        {left: left + street, top: top + street, right: right - street, bottom: bottom - street},
        LOT,
        roll,
      );
      return lots.map(lot => {
        const garden = (side: number) => side * (0.12 + roll() * 0.2);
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

/** Cuts an area across its longer side until the parts are small, and tells of each cut. */
function cut(area: Area, size: number, roll: () => number, onCut?: (line: Line) => void): Area[] {
  const {left, top, right, bottom} = area;
  const [width, height] = [right - left, bottom - top];
  if (Math.max(width, height) < size * (1 + roll() * 0.8)) return [area];
  const part = 0.35 + roll() * 0.3;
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
  return parts.flatMap(smaller => cut(smaller, size, roll, onCut));
}

/** Rolls numbers between 0 and 1, the same ones each time for the same place. */
function dice(x: number, y: number) {
  let state = Math.imul(Math.round(x * 4096), 73_856_093) ^ Math.imul(Math.round(y * 4096), 19_349_663);
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

const isIn = (sight: Area, {left, top, right, bottom}: Area) =>
  left < sight.right && right > sight.left && top < sight.bottom && bottom > sight.top;

/** Which of several looks an area has. */
const pick = ({left, top}: Area, count: number) => Math.floor(dice(top, left)() * count);

/** No street is straight: how far a place lies beside where a chessboard would have it. */
const bent = ({x, y}: Point): Point => ({
  x:
    2.2 * Math.sin(y * 0.11 + Math.sin(x * 0.05)) +
    0.3 * Math.sin(y * 0.53 + x * 0.2) +
    0.05 * Math.sin(y * 2.9),
  y:
    2 * Math.sin(x * 0.13 + Math.sin(y * 0.06)) +
    0.3 * Math.sin(x * 0.47 - y * 0.2) +
    0.05 * Math.sin(x * 3.1),
});

const toMap = (point: Point): Point => {
  const aside = bent(point);
  return {x: (point.x + aside.x) / SQUARES, y: (point.y + aside.y) / SQUARES};
};

/** The way back, step by step. */
function toSquares({x, y}: Point): Point {
  let point = {x: x * SQUARES, y: y * SQUARES};
  for (let step = 0; step < 12; step++) {
    const aside = bent(point);
    point = {x: x * SQUARES - aside.x, y: y * SQUARES - aside.y};
  }
  return point;
}

function areaInSight(view: View): Area {
  const corners = [0, view.width / 2, view.width].flatMap(x =>
    [0, view.height / 2, view.height].map(y => toSquares(fromScreen(view, {x, y}))),
  );
  const [xs, ys] = [corners.map(({x}) => x), corners.map(({y}) => y)];
  // The edges are bent as well.
  const margin = 0.1 * (Math.max(...xs) - Math.min(...xs)) + 0.02;
  return {
    left: Math.min(...xs) - margin,
    top: Math.min(...ys) - margin,
    right: Math.max(...xs) + margin,
    bottom: Math.max(...ys) + margin,
  };
}

function penFor(canvas: CanvasRenderingContext2D, view: View) {
  const place = (point: Point) => onScreen(view, toMap(point));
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
        // A bend is drawn every few dots of the screen, and nowhere in more pieces than it has.
        const steps = Math.ceil(Math.min(length * 8, (length * view.worldSize) / SQUARES / 12)) || 1;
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
