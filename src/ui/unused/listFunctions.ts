/** Small helpers for the platform's lists and grids. */

/** For rows that have nothing of their own to be told apart by. */
export const flatListKeyExtractor = (_row: unknown, index: number) => String(index);

/** The space after an item of a grid: none at the right edge, and none under the first item. */
export const calculateGridBoxMarginStyle1 = (
  index: number,
  columns: number,
  _count: number,
  right: number,
  bottom: number,
) => ({
  ...(index % columns !== columns - 1 && {marginRight: right}),
  ...(index !== 0 && {marginBottom: bottom}),
});
