export type Size = {width: number; height: number};

/** The size of a large phone. */
const MAX_COLUMN: Size = {width: 430, height: 932};
/** Width divided by height, as on the smallest phone that the application is designed for. */
const MAX_COLUMN_RATIO = 375 / 667;
/**
 * Points. If the user zooms in, a browser reports a smaller window. A narrower column would then make the text small
 * again.
 */
const MIN_COLUMN_WIDTH = 320;
/**
 * Points. Phones in portrait orientation are not wider than this, unlike tablets, unfolded phones and browser windows.
 */
const MAX_PHONE_WIDTH = 500;

/**
 * In a window that is wider than a phone, the application is shown in a column of the size of a phone. Returns the size
 * of that column, or undefined if the application fills the window.
 */
export function getColumnSize(window: Size): Size | undefined {
  if (window.width <= Math.min(MAX_PHONE_WIDTH, window.height)) return undefined;
  const height = Math.min(window.height, MAX_COLUMN.height);
  const width = Math.max(MIN_COLUMN_WIDTH, Math.round(height * MAX_COLUMN_RATIO));
  return {width: Math.min(window.width, MAX_COLUMN.width, width), height};
}

/**
 * Returns whether a layout for `area` can still be used after the size of the window has changed. Otherwise it would be
 * cut off, or would be more than a fifth too narrow.
 */
export function canKeepLayout(area: Size, window: Size): boolean {
  const {width} = getColumnSize(window) ?? window;
  // The comparison allows a difference of one point, because browsers do not always round the width of a window in the
  // same way.
  return window.width >= area.width - 1 && width <= 1.25 * area.width;
}
