type PullWatcher = {
  /** Checked when a touch begins. */
  isAllowed: () => boolean;
  /** Called during the pull with its distance in pixels. */
  onPull: (distance: number) => void;
  onRelease: (distance: number) => void;
};

type Point = {clientX: number; clientY: number};

/** Pixels. A shorter movement can still turn out to be a press or a movement to the side. */
const DRAG_THRESHOLD = 8;

/**
 * Detects that the user pulls a list down beyond its top, by touch or with the mouse. `element` is the parent of the
 * scrolling element, which has to be its last child. Returns a function that removes the listeners.
 */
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
    const sideways = Math.abs(point.clientX - start.clientX);
    if (!isPulling) {
      if (Math.abs(down) < DRAG_THRESHOLD && sideways < DRAG_THRESHOLD) return;
      if (down < sideways || down < 0) {
        start = undefined;
        return;
      }
      isPulling = true;
    }
    // Otherwise the browser would scroll, select text or pull down the whole page.
    if (event.cancelable) event.preventDefault();
    distance = Math.max(0, down - DRAG_THRESHOLD);
    onPull(distance);
  };

  const end = () => {
    if (!start) return;
    start = undefined;
    if (!isPulling) return;
    onRelease(distance);
    // The browser may send a click at the end of the pull. `click` ignores it while `isPulling` is true.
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
  /** Drops the click at the end of a pull. Otherwise it would press the row under the mouse. */
  const click = (event: MouseEvent) => {
    if (!isPulling) return;
    isPulling = false;
    event.stopPropagation();
    event.preventDefault();
  };

  // The mouse events come from the whole document, so that the pull continues when the mouse leaves the element.
  const document = element.ownerDocument;
  const controller = new AbortController();
  const {signal} = controller;
  element.addEventListener('touchstart', touchStart, {signal, passive: true});
  element.addEventListener('touchmove', touchMove, {signal, passive: false});
  element.addEventListener('touchend', end, {signal});
  element.addEventListener('touchcancel', cancel, {signal});
  element.addEventListener('mousedown', mouseDown, {signal});
  document.addEventListener('mousemove', mouseMove, {signal});
  document.addEventListener('mouseup', end, {signal});
  element.addEventListener('click', click, {signal, capture: true});
  return () => controller.abort();
}
