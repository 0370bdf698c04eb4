const INTERVAL_COUNT = 5;

/**
 * Keeps or removes the floating-point error of the distance between two grid lines, before this distance is rounded up.
 */
type RoundDistance = (distance: number) => number;

/**
 * Returns the distance unchanged. Because of its floating-point error, it may then be rounded up too far: `0.07 * 100`
 * is 7.000000000000001 and becomes 8.
 */
export const withoutRounding: RoundDistance = distance => distance;

/** Removes floating-point errors, so that `0.07 * 100` becomes 7. */
export const removeFloatError: RoundDistance = distance => Number(distance.toPrecision(12));

/**
 * Returns the values of six evenly spaced grid lines from top to bottom, one of them at 0, and the number of decimal
 * places for their labels. `top` must not be negative, and `bottom` must not be positive.
 */
export function findGridLines(top: number, bottom: number, roundDistance: RoundDistance) {
  const {above, distance} = findZeroLine(top, bottom, roundDistance);
  const digits = distance <= 1 ? 2 : distance <= 10 ? 1 : 0;
  const divisor = 10 ** digits;
  // Multiply whole numbers and divide last. Adding up fractions would accumulate floating-point errors.
  const step = Math.ceil(roundDistance(divisor * distance));
  const intervalList = Array.from(
    {length: INTERVAL_COUNT + 1},
    (_, line) => ((above - line) * step) / divisor,
  );
  return {intervalList, digits};
}

/**
 * Places the line at 0 so that the curves are as high as possible. Returns the number of intervals above this line, and
 * the distance between two lines.
 */
function findZeroLine(top: number, bottom: number, roundDistance: RoundDistance) {
  let best = {above: INTERVAL_COUNT, distance: Infinity};
  const hasBothSigns = top > 0 && bottom < 0;
  for (
    let above = hasBothSigns ? INTERVAL_COUNT - 1 : INTERVAL_COUNT;
    above >= (hasBothSigns ? 1 : 0);
    above--
  ) {
    const below = INTERVAL_COUNT - above;
    const up = above && top / above;
    const down = below && -bottom / below;
    const distance = roundDistance(Math.max(up, down));
    if (distance > 0 && distance < best.distance) best = {above, distance};
  }
  return best.distance === Infinity ? {above: INTERVAL_COUNT, distance: 1} : best;
}
