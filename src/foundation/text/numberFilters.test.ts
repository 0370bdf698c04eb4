/*
 * Feeds typed texts to the number filters and compares the corrected text, which stays a string
 * even for a number such as 7.25.
 */
import {createNumberFilter, normalizeNumberSeparator, normalizePositiveNumber} from './numberFilters';

test.each([
  ['007', '07'],
  ['+12.5', '12.5'],
  ['-5', '5'],
  ['.5', '5'],
  ['12.345', '12.34'],
  ['1,2.3', '1,23'],
  ['1.2,3', '1.23'],
  ['1..2', '1.2'],
  ['12a3b4', '123b4'],
  ['1.2.3.4', '1.23'],
  ['5555555555', '555555555'],
  ['123456789012.5', '123456789.5'],
  [7.25, '7.25'],
  ['', ''],
  [undefined, undefined],
])('normalizePositiveNumber turns %p into %p', (typed, corrected) =>
  expect(normalizePositiveNumber(typed)).toBe(corrected),
);

// Digits are cut before the maximum is compared: `123` becomes `12`, which is below 90, and not
// `90`.
test.each([
  ['replaces a number above the maximum by the maximum', {digits: 2, maximum: 90}, '95', '90'],
  ['compares decimals with the maximum, too', {digits: 3, maximum: 100}, '100,5', '100'],
  ['accepts the maximum', {digits: 3, maximum: 360}, '360', '360'],
  ['removes surplus digits before the decimal separator', {digits: 2, maximum: 90}, '123', '12'],
  ['keeps four decimals if the field allows them', {decimals: 4}, '0,08125', '0,0812'],
  ['keeps one leading minus sign if the field allows it', {isSigned: true}, '-1-2', '-12'],
  ['removes a minus sign by default', {}, '-12', '12'],
])('the filter of a number field %s', (_, limits, typed, corrected) =>
  expect(createNumberFilter(limits)(typed)).toBe(corrected),
);

// A trailing separator gets a zero, so `12,` becomes `12.` and then `12.0`.
test.each([
  ['12,5', '12.5'],
  ['12,', '12.0'],
  [7, '7'],
  ['', ''],
  [null, null],
])('normalizeNumberSeparator turns %p into %p', (typed, normalized) =>
  expect(normalizeNumberSeparator(typed)).toBe(normalized),
);
