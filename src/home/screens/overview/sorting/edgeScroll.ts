/** Scrolls a page while something is held near its upper or lower edge, the faster the nearer. */
import {scaleSize} from '@/theme/screen';

const EDGE = scaleSize(72);
/** Points in a sixtieth of a second. */
const MOST = scaleSize(14);

type Measures = {
  /** Where the page begins on the screen. */
  top: number;
  offset: number;
  height: number;
  contentHeight: number;
};

type Held = {
  scrollTo: (offset: number) => void;
  /** Hears each step. */
  onScroll: () => void;
};

export function createEdgeScroll() {
  const page: Measures = {top: 0, offset: 0, height: 0, contentHeight: 0};
  let speed = 0;
  let frame = 0;

  const step = (held: Held) => {
    const end = Math.max(0, page.contentHeight - page.height);
    const offset = Math.min(end, Math.max(0, page.offset + speed));
    if (offset !== page.offset) {
      page.offset = offset;
      held.scrollTo(offset);
      held.onScroll();
    }
    frame = requestAnimationFrame(() => step(held));
  };

  return {
    offset: () => page.offset,
    /** The page tells how it stands. */
    measure: (measures: Partial<Measures>) => void Object.assign(page, measures),
    start(held: Held) {
      speed = 0;
      step(held);
    },
    /** `y` is a place on the screen. */
    follow(y: number) {
      const above = Math.max(0, EDGE - (y - page.top));
      const below = Math.max(0, EDGE - (page.top + page.height - y));
      speed = (MOST * Math.max(-EDGE, Math.min(EDGE, below - above))) / EDGE;
    },
    stop: () => cancelAnimationFrame(frame),
  };
}

export type EdgeScroll = ReturnType<typeof createEdgeScroll>;
