import {normalizeNumberSeparator, normalizePositiveNumber, numberFilter} from './numberFilters';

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
  ['the largest value for a larger one', {digits: 2, maximum: 90}, '95', '90'],
  ['the largest value for one with decimals', {digits: 3, maximum: 100}, '100,5', '100'],
  ['the largest value itself', {digits: 3, maximum: 360}, '360', '360'],
  ['no more whole digits than there is room for', {digits: 2, maximum: 90}, '123', '12'],
  ['as many decimals as a price has', {decimals: 4}, '0,08125', '0,0812'],
  ['one minus in front', {isSigned: true}, '-1-2', '-12'],
  ['no minus', {}, '-12', '12'],
])('a field can keep %s', (_, limits, typed, left) => expect(numberFilter(limits)(typed)).toBe(left));

test.each([
  ['12,5', '12.5'],
  ['12,', '12.0'],
  [7, '7'],
  ['', ''],
  [null, null],
])('%p is sent as %p', (typed, sent) => expect(normalizeNumberSeparator(typed)).toBe(sent));
