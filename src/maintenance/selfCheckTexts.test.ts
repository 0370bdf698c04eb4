/*
 * Checks the texts for durations and for measured values, including missing ones.
 */
import {formatDurationInMs, formatVoltageOrFrequency} from './selfCheckTexts';

test.each([
  [2.01, '2010ms'],
  ['0.1', '100ms'],
  [4, '4000ms'],
  ['--', '--'],
  [null, '--'],
])('formats a duration of %p seconds as %s', (seconds, text) =>
  expect(formatDurationInMs(seconds)).toBe(text),
);

// A value of 0 is a measurement and must give "0V"; only a missing value gives "--".
test.each([
  ['81<.S2', 47.5, '47.5Hz'],
  ['59.S1', 253, '253V'],
  ['81>.S1', '--', '--'],
  ['27.S1', 0, '0V'],
])('in the result of a self-check, the test %s shows the value %p as %s', (item, value, text) =>
  expect(formatVoltageOrFrequency(item, value)).toBe(text),
);
