/** Converts a value to a position in points. */
export type Place = (value: number) => number;

/** Creates a linear scale. A chart converts thousands of values, for which the scales of d3 are slower. */
export function linear([low, high]: [number, number], [start, end]: [number, number]): Place {
  const step = (end - start) / (high - low);
  return value => start + (value - low) * step;
}
