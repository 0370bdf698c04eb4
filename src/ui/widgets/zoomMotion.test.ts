/*
 * Drives the motion object directly, as a viewer's gestures would, with picture 1 in a frame of
 * 100 by 200 and with timers faked because `show` and `endDrag` start animations.
 */
import {createZoomMotion} from './zoomMotion';

jest.useFakeTimers();

const viewer = () => {
  const motion = createZoomMotion();
  motion.show(1, {width: 100, height: 200});
  return motion;
};

test.each([
  ['a long drag to the left brings the next picture', -40, 0, 1],
  ['a quick one to the right brings the one before', 10, 900, -1],
  ['a short slow one brings none', -20, -100, 0],
])('%s', (_, byX, speed, expected) => {
  // The row rests at -100 here, so a drag of -40 puts it at -140 before `endDrag` decides.
  const motion = viewer();
  motion.drag(byX, 0);
  expect(motion.endDrag(byX, speed) + 0).toBe(expected);
});

test('an enlarged picture moves up to its edge instead of away', () => {
  const motion = viewer();
  motion.begin();
  motion.pinch(2);
  motion.begin();
  motion.drag(-400, 30);
  // Even a speed of -900 brings no other picture while the scale is above 1.
  expect(motion.endDrag(-400, -900)).toBe(0);
  expect(JSON.stringify([motion.values.scale, motion.values.x, motion.values.y])).toBe('[2,-50,30]');
});
