import type {ReactNode} from 'react';

/** `x` is the distance from the left edge of the chart in points. */
export type TouchSurfaceProps = {
  /** Called while a finger is dragged horizontally, or while the mouse moves over the chart. */
  onMove: (x: number) => void;
  onTap: (x: number) => void;
  /** Called when the mouse leaves the chart. Phones never call it. */
  onMouseLeave: () => void;
  /**
   * True if the chart is on one of several pages between which users swipe. A swipe then changes the page, and is not
   * reported as a drag.
   */
  isInPager: boolean;
  children: ReactNode;
};
