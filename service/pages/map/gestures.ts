import type {Point} from './projection';

type Gestures = {
  onMove: (by: Point) => void;
  /** Zooms the map. The location at the point `around` must stay at the same position on the screen. */
  onZoom: (factor: number, around: Point) => void;
  onTap: (at: Point) => void;
  onDoubleTap: (at: Point) => void;
};

/** A tap becomes a movement after this distance in pixels. */
const MAX_TAP_MOVEMENT = 8;
/** Longest time between the taps of a double tap, in milliseconds. */
const MAX_TAP_INTERVAL = 250;

/** Recognises gestures on the map, by touch and mouse: moving, zooming, taps and double taps. */
export function listenToGestures(element: HTMLElement, {onMove, onZoom, onTap, onDoubleTap}: Gestures) {
  const fingers = new Map<number, Point>();
  let start: Point | undefined;
  /** A tap that may still become a double tap. */
  let pendingTap: {at: Point; timer: ReturnType<typeof setTimeout>} | undefined;
  const removePendingTap = () => {
    const tap = pendingTap;
    pendingTap = undefined;
    clearTimeout(tap?.timer);
    return tap;
  };
  /**
   * Reports the pending tap as a single tap: when the time for a double tap is over, or earlier if the map is about to
   * move.
   */
  const reportPendingTap = () => {
    const tap = removePendingTap();
    if (tap) onTap(tap.at);
  };

  const getPoint = ({offsetX: x, offsetY: y}: MouseEvent): Point => ({x, y});
  const getMiddle = () => {
    const points = [...fingers.values()];
    const sum = points.reduce((one, other) => ({x: one.x + other.x, y: one.y + other.y}));
    return {x: sum.x / points.length, y: sum.y / points.length};
  };
  const getFingerDistance = () => {
    const [one, other] = [...fingers.values()];
    return one && other ? Math.max(1, Math.hypot(one.x - other.x, one.y - other.y)) : 1;
  };

  element.addEventListener('pointerdown', event => {
    element.setPointerCapture(event.pointerId);
    fingers.set(event.pointerId, getPoint(event));
    start = fingers.size === 1 ? getPoint(event) : undefined;
  });

  element.addEventListener('pointermove', event => {
    if (!fingers.has(event.pointerId)) return;
    const point = getPoint(event);
    if (start && Math.hypot(point.x - start.x, point.y - start.y) < MAX_TAP_MOVEMENT) return;
    start = undefined;
    reportPendingTap();
    const [from, width] = [getMiddle(), getFingerDistance()];
    fingers.set(event.pointerId, point);
    const to = getMiddle();
    onMove({x: to.x - from.x, y: to.y - from.y});
    if (fingers.size > 1) onZoom(getFingerDistance() / width, to);
  });

  const handlePointerEnd = (event: PointerEvent) => {
    fingers.delete(event.pointerId);
    const at = start;
    start = undefined;
    if (!at || event.type === 'pointercancel') return;
    if (removePendingTap()) onDoubleTap(at);
    else pendingTap = {at, timer: setTimeout(reportPendingTap, MAX_TAP_INTERVAL)};
  };
  element.addEventListener('pointerup', handlePointerEnd);
  element.addEventListener('pointercancel', handlePointerEnd);

  element.addEventListener(
    'wheel',
    event => {
      event.preventDefault();
      reportPendingTap();
      onZoom(2 ** (-event.deltaY / 200), getPoint(event));
    },
    {passive: false},
  );
}
