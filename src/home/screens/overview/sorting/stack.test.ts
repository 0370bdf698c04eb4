/*
 * Checks the tops of stacked items and the order after a drop, with a gap of 10.
 */
import {getItemTops, getOrderAfterDrop} from './stack';

const stack = [
  {id: 'low', height: 100},
  {id: 'high', height: 300},
  {id: 'middle', height: 200},
];

test('a sortable column places each item below the previous one, with a gap', () =>
  expect(getItemTops(stack, 10)).toEqual([0, 110, 420, 630]));

// The tops lie just beside a turning point. Without "low", "high" spans 0 to 310 including its
// gap, so its middle is 155: 154 stays above it, 156 goes below.
test.each([
  ['low', 0, 'low high middle'],
  ['low', 154, 'low high middle'],
  ['low', 156, 'high low middle'],
  ['low', 900, 'high middle low'],
  ['high', 56, 'low high middle'],
  ['high', 54, 'high low middle'],
  ['middle', 266, 'low high middle'],
  ['middle', 264, 'low middle high'],
  ['middle', -50, 'middle low high'],
])('dropping "%s" at the y position %i results in the order "%s"', (dragged, top, order) =>
  expect(getOrderAfterDrop(stack, dragged, top, 10).join(' ')).toBe(order),
);
