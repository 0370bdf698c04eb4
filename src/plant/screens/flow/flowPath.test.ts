import {createFlowPath, reverseKeyframes} from './flowPath';

test('a dot of the energy-flow diagram moves along its line at constant speed, also around the corner', () => {
  const {d, keyframes} = createFlowPath({x: 50, y: 0}, {x: 150, y: 100});
  expect(d).toBe('M50 0V92Q50 100 58 100H150');
  const [, bend] = keyframes;
  const straight = keyframes.at(-2)!;
  expect(bend).toMatchObject({x: 50, y: 92});
  expect(straight).toMatchObject({x: 58, y: 100});
  // Both straight parts have a length of 92, so the corner is in the middle of the path.
  expect(bend!.at).toBeCloseTo(1 - straight.at, 10);
  expect(bend!.at / 92).toBeCloseTo(1 / (2 * 92 + 13), 4);
  expect(reverseKeyframes(keyframes)[0]).toEqual({x: 150, y: 100, at: 0});
});
