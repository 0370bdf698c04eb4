/** Creates the lines of the energy-flow diagram, and the keyframes of the dots that move along them. */

export type Point = {x: number; y: number};

/** A keyframe of the animation of a dot. `at` is its time in the animation, from 0 to 1. */
export type DotKeyframe = Point & {at: number};

export type FlowPath = {
  start: Point;
  end: Point;
  /** The `d` attribute of the SVG path. */
  d: string;
  keyframes: DotKeyframe[];
};

const CORNER_RADIUS = 8;
/** The number of straight segments with which the dots approximate a corner. */
const CORNER_SEGMENT_COUNT = 6;

/** Creates a line that goes down from the start, around a corner, and horizontally to the end. */
export function createFlowPath(start: Point, end: Point): FlowPath {
  if (start.x === end.x) {
    return {start, end, d: `M${start.x} ${start.y}V${end.y}`, keyframes: createKeyframes([start, end])};
  }
  const corner = {x: start.x, y: end.y};
  const cornerStart = {x: corner.x, y: corner.y - CORNER_RADIUS};
  const cornerEnd = {x: corner.x + Math.sign(end.x - start.x) * CORNER_RADIUS, y: corner.y};
  const cornerPoints = Array.from({length: CORNER_SEGMENT_COUNT + 1}, (_, piece) =>
    getCurvePoint(piece / CORNER_SEGMENT_COUNT, cornerStart, corner, cornerEnd),
  );
  return {
    start,
    end,
    d: `M${start.x} ${start.y}V${cornerStart.y}Q${corner.x} ${corner.y} ${cornerEnd.x} ${cornerEnd.y}H${end.x}`,
    keyframes: createKeyframes([start, ...cornerPoints, end]),
  };
}

/** Returns the keyframes for the opposite direction. */
export const reverseKeyframes = (keyframes: DotKeyframe[]): DotKeyframe[] =>
  keyframes.map(stop => ({...stop, at: 1 - stop.at})).reverse();

/** Returns a point of a quadratic Bézier curve. `t` is 0 at its start and 1 at its end. */
function getCurvePoint(t: number, from: Point, control: Point, to: Point): Point {
  const mix = (axis: 'x' | 'y') =>
    (1 - t) ** 2 * from[axis] + 2 * t * (1 - t) * control[axis] + t ** 2 * to[axis];
  return {x: mix('x'), y: mix('y')};
}

/** Creates keyframes with which a dot moves through the points at constant speed. */
function createKeyframes(points: Point[]): DotKeyframe[] {
  let distance = 0;
  const distances = points.map((point, index) => {
    const last = points[index - 1] ?? point;
    distance += Math.hypot(point.x - last.x, point.y - last.y);
    return distance;
  });
  return points.map((point, index) => ({...point, at: distances[index]! / distance}));
}
