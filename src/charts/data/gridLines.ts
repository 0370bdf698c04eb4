/** Finds six evenly spaced grid lines at tidy values, one of them at zero. */

const INTERVALS = 5;

/** How exactly a distance between lines is taken before it is raised to a tidy one. */
type Precision = (distance: number) => number;

/** As it is: an error in the last binary digit may raise it by one more step. */
export const binary: Precision = distance => distance;

/** Without that error: 0.07 stays 0.07, although a hundred times it is 7.000000000000001. */
export const decimal: Precision = distance => Number(distance.toPrecision(12));

/** `top` is 0 or above, `bottom` 0 or below. */
export function findGridLines(top: number, bottom: number, precision: Precision) {
  const {above, distance} = placeZero(top, bottom, precision);
  const digits = distance <= 1 ? 2 : distance <= 10 ? 1 : 0;
  const divisor = 10 ** digits;
  // Whole numbers until the last division, so that no line carries the error of a sum.
  const step = Math.ceil(precision(divisor * distance));
  const intervalList = Array.from({length: INTERVALS + 1}, (_, line) => ((above - line) * step) / divisor);
  return {intervalList, digits};
}

/** How many intervals lie above zero, so that the chart is as large as can be. */
function placeZero(top: number, bottom: number, precision: Precision) {
  let best = {above: INTERVALS, distance: Infinity};
  const isMixed = top > 0 && bottom < 0;
  for (let above = isMixed ? INTERVALS - 1 : INTERVALS; above >= (isMixed ? 1 : 0); above--) {
    const below = INTERVALS - above;
    const up = above && top / above;
    const down = below && -bottom / below;
    const distance = precision(Math.max(up, down));
    if (distance > 0 && distance < best.distance) best = {above, distance};
  }
  return best.distance === Infinity ? {above: INTERVALS, distance: 1} : best;
}
