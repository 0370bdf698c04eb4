/** Fingers and mouse on the map: they move it, bring it nearer and choose a place. */
import type {Point} from './world';

type Gestures = {
  onMove: (by: Point) => void;
  /** The place under the point stays there. */
  onZoom: (factor: number, around: Point) => void;
  onTap: (at: Point) => void;
  onDoubleTap: (at: Point) => void;
};

/** A finger that moves less has tapped. */
const STILL = 8;
/** A tap waits so long for a second one. */
const DOUBLE_TAP = 250;

export function listen(element: HTMLElement, {onMove, onZoom, onTap, onDoubleTap}: Gestures) {
  const fingers = new Map<number, Point>();
  let start: Point | undefined;
  /** It has been tapped once, and may be a second time. */
  let waiting: {at: Point; timer: ReturnType<typeof setTimeout>} | undefined;
  const takeTap = () => {
    const tap = waiting;
    waiting = undefined;
    clearTimeout(tap?.timer);
    return tap;
  };
  /** Also before the map moves away below it. */
  const endTap = () => {
    const tap = takeTap();
    if (tap) onTap(tap.at);
  };

  const pointOf = ({offsetX: x, offsetY: y}: MouseEvent): Point => ({x, y});
  const middle = () => {
    const points = [...fingers.values()];
    const sum = points.reduce((one, other) => ({x: one.x + other.x, y: one.y + other.y}));
    return {x: sum.x / points.length, y: sum.y / points.length};
  };
  const spread = () => {
    const [one, other] = [...fingers.values()];
    return one && other ? Math.max(1, Math.hypot(one.x - other.x, one.y - other.y)) : 1;
  };

  element.addEventListener('pointerdown', event => {
    element.setPointerCapture(event.pointerId);
    fingers.set(event.pointerId, pointOf(event));
    start = fingers.size === 1 ? pointOf(event) : undefined;
  });

  element.addEventListener('pointermove', event => {
    if (!fingers.has(event.pointerId)) return;
    const point = pointOf(event);
    if (start && Math.hypot(point.x - start.x, point.y - start.y) < STILL) return;
    start = undefined;
    endTap();
    const [from, width] = [middle(), spread()];
    fingers.set(event.pointerId, point);
    const to = middle();
    onMove({x: to.x - from.x, y: to.y - from.y});
    if (fingers.size > 1) onZoom(spread() / width, to);
  });

  const lift = (event: PointerEvent) => {
    fingers.delete(event.pointerId);
    const at = start;
    start = undefined;
    if (!at || event.type === 'pointercancel') return;
    if (takeTap()) onDoubleTap(at);
    else waiting = {at, timer: setTimeout(endTap, DOUBLE_TAP)};
  };
  element.addEventListener('pointerup', lift);
  element.addEventListener('pointercancel', lift);

  element.addEventListener(
    'wheel',
    event => {
      event.preventDefault();
      endTap();
      onZoom(2 ** (-event.deltaY / 200), pointOf(event));
    },
    {passive: false},
  );
}
