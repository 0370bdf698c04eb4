import {scaleSize} from '@/theme/screen';

const EDGE_HEIGHT = scaleSize(72);
/** Points per second. */
const MAX_SPEED = scaleSize(840);

type PageMeasures = {
  /** The y position of the page on the screen. */
  top: number;
  offset: number;
  height: number;
  contentHeight: number;
};

type DragCallbacks = {
  scrollTo: (offset: number) => void;
  /** Called after each step. */
  onScroll: () => void;
};

/**
 * Creates a controller that scrolls a page while an item is dragged near its upper or lower edge. The closer to the
 * edge, the faster.
 */
export function createEdgeScroller() {
  const page: PageMeasures = {top: 0, offset: 0, height: 0, contentHeight: 0};
  let speed = 0;
  let frame = 0;

  const step = (callbacks: DragCallbacks, previousTime: number) => {
    const time = performance.now();
    const distance = (speed * (time - previousTime)) / 1000;
    const end = Math.max(0, page.contentHeight - page.height);
    const offset = Math.min(end, Math.max(0, page.offset + distance));
    if (offset !== page.offset) {
      page.offset = offset;
      callbacks.scrollTo(offset);
      callbacks.onScroll();
    }
    frame = requestAnimationFrame(() => step(callbacks, time));
  };

  return {
    getOffset: () => page.offset,
    /** Updates the position, size or scroll offset of the page. */
    updatePageMeasures: (measures: Partial<PageMeasures>) => void Object.assign(page, measures),
    start(callbacks: DragCallbacks) {
      speed = 0;
      step(callbacks, performance.now());
    },
    /** Sets the speed. `y` is the position of the finger on the screen. */
    updateSpeed(y: number) {
      const above = Math.max(0, EDGE_HEIGHT - (y - page.top));
      const below = Math.max(0, EDGE_HEIGHT - (page.top + page.height - y));
      speed = (MAX_SPEED * Math.max(-EDGE_HEIGHT, Math.min(EDGE_HEIGHT, below - above))) / EDGE_HEIGHT;
    },
    stop: () => cancelAnimationFrame(frame),
  };
}

export type EdgeScroller = ReturnType<typeof createEdgeScroller>;
