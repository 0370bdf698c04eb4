/*
 * Runs the controller without a viewer, calling it in the order in which gestures would. Fake
 * timers keep the scroll animations from running on real time.
 */
import {createZoomController} from './zoomController';

jest.useFakeTimers();

const createMotion = () => {
  const motion = createZoomController();
  motion.show(1, {width: 100, height: 200});
  return motion;
};

// At a width of 100 a swipe needs more than 30 points or a speed above 500: 40 passes by distance,
// 900 by speed, and 20 at 100 by neither.
test.each([
  ['a long drag to the left leads to the next picture', -40, 0, 1],
  ['a short but fast drag to the right leads to the previous picture', 10, 900, -1],
  ['a short, slow drag does not change the picture', -20, -100, 0],
])('%s', (_, byX, speed, expected) => {
  const motion = createMotion();
  motion.drag(byX, 0);
  expect(motion.endDrag(byX, speed) + 0).toBe(expected);
});

test('a drag moves an enlarged picture to its edge at most, and never leads to the next picture', () => {
  const motion = createMotion();
  motion.startGesture();
  motion.pinch(2);
  motion.startGesture();
  motion.drag(-400, 30);
  // At scale 2 the picture can shift by 100 * (2 - 1) / 2 = 50 sideways and 100 vertically, so
  // -400 becomes -50 and 30 stays.
  expect(motion.endDrag(-400, -900)).toBe(0);
  expect(JSON.stringify([motion.values.scale, motion.values.x, motion.values.y])).toBe('[2,-50,30]');
});
