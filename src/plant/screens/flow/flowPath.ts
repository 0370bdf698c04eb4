/** The lines of the energy-flow picture, and where on them a dot is at any time. */

export type Point = {x: number; y: number};

/** Where a dot is after a part of its way, from 0 to 1. In between it moves straight. */
export type Stop = Point & {at: number};

export type FlowPath = {
  start: Point;
  end: Point;
  /** For an SVG path. */
  d: string;
  stops: Stop[];
};

const CORNER = 8;
/** A corner this small looks round with few pieces. */
const PIECES = 6;

/** Down from the start to the height of the end, round the corner, and on to the end. */
export function flowPath(start: Point, end: Point): FlowPath {
  if (start.x === end.x) {
    return {start, end, d: `M${start.x} ${start.y}V${end.y}`, stops: stopsOf([start, end])};
  }
  const corner = {x: start.x, y: end.y};
  const before = {x: corner.x, y: corner.y - CORNER};
  const after = {x: corner.x + Math.sign(end.x - start.x) * CORNER, y: corner.y};
  const bend = Array.from({length: PIECES + 1}, (_, piece) => bendAt(piece / PIECES, before, corner, after));
  return {
    start,
    end,
    d: `M${start.x} ${start.y}V${before.y}Q${corner.x} ${corner.y} ${after.x} ${after.y}H${end.x}`,
    stops: stopsOf([start, ...bend, end]),
  };
}

/** The way back. */
export const reversed = (stops: Stop[]): Stop[] => stops.map(stop => ({...stop, at: 1 - stop.at})).reverse();

function bendAt(t: number, from: Point, control: Point, to: Point): Point {
  const mix = (axis: 'x' | 'y') =>
    (1 - t) ** 2 * from[axis] + 2 * t * (1 - t) * control[axis] + t ** 2 * to[axis];
  return {x: mix('x'), y: mix('y')};
}

function stopsOf(points: Point[]): Stop[] {
  let passed = 0;
  const distances = points.map((point, index) => {
    const last = points[index - 1] ?? point;
    passed += Math.hypot(point.x - last.x, point.y - last.y);
    return passed;
  });
  return points.map((point, index) => ({...point, at: distances[index]! / passed}));
}
