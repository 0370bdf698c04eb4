/** Positions of items with different heights in a column, and their order while one of them is dragged. */

export type StackedItem = {id: string; height: number};

/** Returns the y position of each item, and finally the one at which a further item would start. */
export function getItemTops(stack: readonly StackedItem[], gap: number): number[] {
  const tops = [0];
  for (const {height} of stack) tops.push(tops.at(-1)! + height + gap);
  return tops;
}

/** Returns the ids in the order that results from dropping the dragged item at the y position `top`. */
export function getOrderAfterDrop(
  stack: readonly StackedItem[],
  dragged: string,
  top: number,
  gap: number,
): string[] {
  const others = stack.filter(({id}) => id !== dragged);
  const tops = getItemTops(others, gap);
  // The dragged item goes before the first item whose middle is below `top`.
  const position = others.findIndex((_, index) => top < (tops[index]! + tops[index + 1]!) / 2);
  const ids = stack.map(({id}) => id);
  return moveItem(ids, dragged, position < 0 ? others.length : position);
}

/** Returns the ids with one of them moved to another position. */
export function moveItem(ids: readonly string[], moved: string, position: number): string[] {
  const others = ids.filter(id => id !== moved);
  return [...others.slice(0, position), moved, ...others.slice(position)];
}
