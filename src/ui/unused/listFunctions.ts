/** Returns the index as the key, for rows without an id. */
export const flatListKeyExtractor = (_row: unknown, index: number) => String(index);

/**
 * Returns the margins of an item in a grid. Items in the last column have no right margin, and the first item has no
 * bottom margin.
 */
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
