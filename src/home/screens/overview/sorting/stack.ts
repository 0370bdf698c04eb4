/** Things of different heights, one below the other: where each begins, and which place a dragged one takes. */

export type Stacked = {id: string; height: number};

/** The last entry is where the next one would begin. */
export function topsOf(stack: readonly Stacked[], gap: number): number[] {
  const tops = [0];
  for (const {height} of stack) tops.push(tops.at(-1)! + height + gap);
  return tops;
}

/** The ids in the order that they have when the one that is dragged is let go at `top`. */
export function orderAt(stack: readonly Stacked[], dragged: string, top: number, gap: number): string[] {
  const others = stack.filter(({id}) => id !== dragged);
  const tops = topsOf(others, gap);
  // Another one gives way as soon as the dragged one has covered half the way past it.
  const place = others.findIndex((_, index) => top < (tops[index]! + tops[index + 1]!) / 2);
  const ids = others.map(({id}) => id);
  return withAt(ids, place < 0 ? ids.length : place, dragged);
}

export const withAt = (ids: readonly string[], place: number, id: string) => [
  ...ids.slice(0, place),
  id,
  ...ids.slice(place),
];
