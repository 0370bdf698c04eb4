/*
 * Pins the percentage text: 5000 W of 10 kWp gives 50.00, but a missing input or zero capacity
 * gives 0.
 */
import {getPowerPercentage} from './PowerRatioRing';

test.each([
  [5000, 10, '50.00'],
  ['12000', '10', '100.00'],
  [5000, 0, '0'],
  [5000, null, '0'],
  [undefined, 10, '0'],
])('shows a power of %p W with a capacity of %p kWp as %p per cent', (power, capacity, expected) => {
  expect(getPowerPercentage(power, capacity)).toBe(expected);
});
