import {normalizeNumberSeparator, normalizePositiveNumber} from './numberFilters';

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
])('typing %p leaves %p', (typed, left) => expect(normalizePositiveNumber(typed)).toBe(left));

test.each([
  ['12,5', '12.5'],
  ['12,', '12.0'],
  [7, '7'],
  ['', ''],
  [null, null],
])('%p is sent as %p', (typed, sent) => expect(normalizeNumberSeparator(typed)).toBe(sent));
