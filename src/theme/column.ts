/** The area of a window that the application is laid out in: all of a phone's, a column of a phone's size in a wider one. */
export type Size = {width: number; height: number};

const COLUMN: Size = {width: 430, height: 932};
/** The shape of the smallest phone that the application is designed for. */
const WIDEST_SHAPE = 375 / 667;
/** A low window shows less of a page, not a smaller one: somebody may have enlarged it in a browser. */
const LEAST_WIDTH = 320;
/** No phone that is held upright is wider. Tablets, unfolded phones and browsers are. */
const WIDEST_PHONE = 500;

export function columnWithin(window: Size): Size | undefined {
  if (window.width <= Math.min(WIDEST_PHONE, window.height)) return undefined;
  const height = Math.min(window.height, COLUMN.height);
  const width = Math.max(LEAST_WIDTH, Math.round(height * WIDEST_SHAPE));
  return {width: Math.min(window.width, COLUMN.width, width), height};
}

/** Whether sizes that were taken for one area still do in this window: nothing is cut off or much too small. */
export function stillFits(area: Size, window: Size): boolean {
  const {width} = columnWithin(window) ?? window;
  // A browser rounds the width of one and the same window now up, now down.
  return window.width >= area.width - 1 && width <= 1.25 * area.width;
}
