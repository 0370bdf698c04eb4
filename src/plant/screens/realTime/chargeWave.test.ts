/*
 * Checks the liquid outline by reading coordinates back out of the path text.
 */
import {buildWavePath} from './chargeWave';

/** Returns the y-coordinates of the surface of the liquid, from left to right. */
const getSurfaceHeights = (percent: number) =>
  buildWavePath({size: 112, percent, phase: 0, factor: 1.5})
    .split('A')[0]!
    .slice(1)
    .split('L')
    .map(point => Number(point.split(' ')[1]));

// At 50 per cent the level is 56 and the wave deviates by at most 1.5 * 15 = 22.5, hence 33 to 79.
test.each([
  [0, 96, 104],
  [50, 33, 79],
  [99, 8, 22],
])(
  'in a gauge at %d per cent, the centre of the liquid surface is between the y-coordinates %d and %d',
  (percent, highest, lowest) => {
    // Points start at x = 8, one apart, so index 48 is x = 56, the centre.
    const middle = getSurfaceHeights(percent)[48]!;
    expect(middle).toBeGreaterThanOrEqual(highest);
    expect(middle).toBeLessThanOrEqual(lowest);
  },
);

test('the surface of the liquid ends at the edge of the gauge, and is not visible in a full gauge', () => {
  const heights = getSurfaceHeights(50);
  expect([heights[0], heights.at(-1)]).toEqual([56, 56]);
  expect(buildWavePath({size: 112, percent: 130, phase: 0, factor: 1})).not.toContain('L');
});
