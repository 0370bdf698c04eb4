/**
 * Watches an element whose last child scrolls, and reports how far that child is pulled down beyond its top.
 * Gives back what ends the watching.
 */
type PullWatcher = {
  isAllowed: () => boolean;
  onPull: (distance: number) => void;
  onRelease: (distance: number) => void;
};

type Point = {clientX: number; clientY: number};

/** Below this a finger or mouse may still mean a press, or a movement to the side. */
const SLACK = 8;

export function watchPull(element: HTMLElement, {isAllowed, onPull, onRelease}: PullWatcher): () => void {
  let start: Point | undefined;
  let isPulling = false;
  let distance = 0;

  const begin = (point: Point) => {
    const isAtTop = (element.lastElementChild?.scrollTop ?? 0) <= 0;
    start = isAtTop && isAllowed() ? point : undefined;
    isPulling = false;
    distance = 0;
  };

  const move = (point: Point, event: Event) => {
    if (!start) return;
    const down = point.clientY - start.clientY;
    const aside = Math.abs(point.clientX - start.clientX);
    if (!isPulling) {
      if (Math.abs(down) < SLACK && aside < SLACK) return;
      if (down < aside || down < 0) {
        start = undefined;
        return;
      }
      isPulling = true;
    }
    // Keeps the browser from scrolling, marking text or pulling the whole page.
    if (event.cancelable) event.preventDefault();
    distance = Math.max(0, down - SLACK);
    onPull(distance);
  };

  const end = () => {
    if (!start) return;
    start = undefined;
    if (!isPulling) return;
    onRelease(distance);
    // The browser tells of the press right after its end, or not at all.
    setTimeout(() => {
      isPulling = false;
    });
  };
  const cancel = () => {
    distance = 0;
    end();
  };

  const touchStart = (event: TouchEvent) => {
    if (event.touches.length === 1 && event.touches[0]) begin(event.touches[0]);
    else cancel();
  };
  const touchMove = (event: TouchEvent) => event.touches[0] && move(event.touches[0], event);
  const mouseDown = (event: MouseEvent) => event.button === 0 && begin(event);
  const mouseMove = (event: MouseEvent) => move(event, event);
  /** A row under the mouse would take the end of a pull for a press. */
  const click = (event: MouseEvent) => {
    if (!isPulling) return;
    isPulling = false;
    event.stopPropagation();
    event.preventDefault();
  };

  // A mouse that has left the element still pulls it.
  const page = element.ownerDocument;
  const watching = new AbortController();
  const {signal} = watching;
  element.addEventListener('touchstart', touchStart, {signal, passive: true});
  element.addEventListener('touchmove', touchMove, {signal, passive: false});
  element.addEventListener('touchend', end, {signal});
  element.addEventListener('touchcancel', cancel, {signal});
  element.addEventListener('mousedown', mouseDown, {signal});
  page.addEventListener('mousemove', mouseMove, {signal});
  page.addEventListener('mouseup', end, {signal});
  element.addEventListener('click', click, {signal, capture: true});
  return () => watching.abort();
}
