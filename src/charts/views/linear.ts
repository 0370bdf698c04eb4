/** Places values evenly. A day has thousands of them, for which a general scale is slow. */
export type Place = (value: number) => number;

export function linear([low, high]: [number, number], [start, end]: [number, number]): Place {
  const step = (end - start) / (high - low);
  return value => start + (value - low) * step;
}
