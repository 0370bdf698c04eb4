/*
 * Checks the area that is cut from the middle, using sizes alone and no image.
 */
import {middleOf} from './fitPicture';

// Odd picture: the scale is min(333 / 400, 301 / 400) = 0.7525, so the area is 301 × 301 and
// starts at (333 - 301) / 2 = 16.
test.each([
  ['wide', {width: 4000, height: 1000}, {width: 800, height: 400}, [1000, 0, 2000, 1000]],
  ['high', {width: 1000, height: 4000}, {width: 800, height: 400}, [0, 1750, 1000, 500]],
  ['odd', {width: 333, height: 301}, {width: 400, height: 400}, [16, 0, 301, 301]],
])('a %s picture loses its edges and stays within itself', (_, picture, wanted, expected) => {
  const {originX, originY, width, height} = middleOf(picture, wanted);
  expect([originX, originY, width, height]).toEqual(expected);
});
