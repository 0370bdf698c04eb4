/*
 * Checks the arithmetic of the centred crop with plain sizes, so no image is processed.
 */
import {getCenterCrop} from './cropPicture';

// Wide picture: the scale is min(4000 / 800, 1000 / 400) = 2.5, so the area is 2000 × 1000 and
// starts at (4000 - 2000) / 2 = 1000.
test.each([
  ['wide', {width: 4000, height: 1000}, {width: 800, height: 400}, [1000, 0, 2000, 1000]],
  ['tall', {width: 1000, height: 4000}, {width: 800, height: 400}, [0, 1750, 1000, 500]],
  ['small', {width: 333, height: 301}, {width: 400, height: 400}, [16, 0, 301, 301]],
])('crops a %s picture to the area in its centre', (_, picture, targetSize, expected) => {
  const {originX, originY, width, height} = getCenterCrop(picture, targetSize);
  expect([originX, originY, width, height]).toEqual(expected);
});
