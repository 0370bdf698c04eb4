import {flowPath, reversed} from './flowPath';

test('a dot goes down, round the corner and on, at one speed all the way', () => {
  const {d, stops} = flowPath({x: 50, y: 0}, {x: 150, y: 100});
  expect(d).toBe('M50 0V92Q50 100 58 100H150');
  const [, bend] = stops;
  const straight = stops.at(-2)!;
  expect(bend).toMatchObject({x: 50, y: 92});
  expect(straight).toMatchObject({x: 58, y: 100});
  // Both legs are 92 long, and the corner lies in the middle of the way.
  expect(bend!.at).toBeCloseTo(1 - straight.at, 10);
  expect(bend!.at / 92).toBeCloseTo(1 / (2 * 92 + 13), 4);
  expect(reversed(stops)[0]).toEqual({x: 150, y: 100, at: 0});
});
