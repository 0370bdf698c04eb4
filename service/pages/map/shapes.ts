/** Coasts and borders, ready to be drawn at any size. */
import {onMap, onScreen, type View} from './world';

type Corner = readonly number[];

export type Shape = {corners: Float64Array; left: number; right: number; top: number; bottom: number};

/** Takes longitudes and latitudes. */
export function shapeOf(line: Corner[]): Shape {
  const corners = new Float64Array(2 * line.length);
  const box = {left: 2, right: -1, top: 1, bottom: 0};
  let last = 0;
  let turns = 0;
  line.forEach(([longitude = 0, latitude = 0], index) => {
    const {x: place, y} = onMap({latitude, longitude});
    // The easternmost land ends in the west of the map. Its coast goes on beyond the edge.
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

/** Adds the shapes in sight to the path. The world goes on at its eastern and western end. */
export function trace(canvas: CanvasRenderingContext2D, view: View, shapes: Shape[]) {
  const reach = {x: view.width / 2 / view.worldSize, y: view.height / 2 / view.worldSize};
  for (const turn of [-1, 0, 1]) {
    const middle = {x: view.middle.x - turn, y: view.middle.y};
    for (const shape of shapes) {
      const isInSight =
        shape.left < middle.x + reach.x &&
        shape.right > middle.x - reach.x &&
        shape.top < middle.y + reach.y &&
        shape.bottom > middle.y - reach.y;
      if (isInSight) traceShape(canvas, {...view, middle}, shape.corners);
    }
  }
}

/** Leaves out corners that lie on the same dot of the screen as the one before. */
function traceShape(canvas: CanvasRenderingContext2D, view: View, corners: Float64Array) {
  const start = onScreen(view, {x: 0, y: 0});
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
