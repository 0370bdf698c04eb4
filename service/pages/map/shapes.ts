import {toMapPoint, toScreenPoint, type Viewport} from './projection';

type Corner = readonly number[];

/** The line of a coast or border on the map, with its bounding box. `corners` alternates between x and y. */
export type Shape = {corners: Float64Array; left: number; right: number; top: number; bottom: number};

/** Creates a shape from pairs of longitude and latitude. */
export function createShape(line: Corner[]): Shape {
  const corners = new Float64Array(2 * line.length);
  const box = {left: 2, right: -1, top: 1, bottom: 0};
  let last = 0;
  let turns = 0;
  line.forEach(([longitude = 0, latitude = 0], index) => {
    const {x: place, y} = toMapPoint({latitude, longitude});
    // Lines across the 180th meridian continue beyond the edge of the map instead of jumping to the other side.
    if (index > 0) turns -= Math.round(place + turns - last);
    const x = place + turns;
    last = x;
    corners.set([x, y], 2 * index);
    box.left = Math.min(box.left, x);
    box.right = Math.max(box.right, x);
    box.top = Math.min(box.top, y);
    box.bottom = Math.max(box.bottom, y);
  });
  return {corners, ...box};
}

/** Adds the visible shapes to the path of the canvas. The map repeats to the west and east. */
export function traceShapes(canvas: CanvasRenderingContext2D, view: Viewport, shapes: Shape[]) {
  const reach = {x: view.width / 2 / view.worldSize, y: view.height / 2 / view.worldSize};
  for (const turn of [-1, 0, 1]) {
    const middle = {x: view.middle.x - turn, y: view.middle.y};
    for (const shape of shapes) {
      const isInSight =
        shape.left < middle.x + reach.x &&
        shape.right > middle.x - reach.x &&
        shape.top < middle.y + reach.y &&
        shape.bottom > middle.y - reach.y;
      if (isInSight) traceCorners(canvas, {...view, middle}, shape.corners);
    }
  }
}

/**
 * Adds the line of a shape to the path of the canvas. Skips corners that are less than a pixel away from the previous
 * one.
 */
function traceCorners(canvas: CanvasRenderingContext2D, view: Viewport, corners: Float64Array) {
  const start = toScreenPoint(view, {x: 0, y: 0});
  let [lastX, lastY] = [Infinity, Infinity];
  for (let index = 0; index < corners.length; index += 2) {
    const x = start.x + corners[index]! * view.worldSize;
    const y = start.y + corners[index + 1]! * view.worldSize;
    if (Math.abs(x - lastX) < 1 && Math.abs(y - lastY) < 1) continue;
    if (lastX === Infinity) canvas.moveTo(x, y);
    else canvas.lineTo(x, y);
    [lastX, lastY] = [x, y];
  }
}
