/** Converts a value to a position in points. */
export type Scale = (value: number) => number;

/** Creates a linear scale. A chart converts thousands of values, for which the scales of d3 are slower. */
export function createLinearScale([low, high]: [number, number], [start, end]: [number, number]): Scale {
  const step = (end - start) / (high - low);
  return value => start + (value - low) * step;
}
