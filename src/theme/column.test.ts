import {columnWithin, stillFits} from './column';

test.each([
  ['a phone uses its whole window', {width: 412, height: 915}, undefined],
  ['so does the widest one', {width: 440, height: 956}, undefined],
  ['a large screen shows the largest phone', {width: 2560, height: 1440}, {width: 430, height: 932}],
  ['an unfolded phone shows a lower one', {width: 673, height: 841}, {width: 430, height: 841}],
  ['a low window keeps the shape of a phone', {width: 1280, height: 667}, {width: 375, height: 667}],
  ['one that is enlarged twice', {width: 640, height: 400}, {width: 320, height: 400}],
  ['one that is enlarged three times', {width: 427, height: 267}, {width: 320, height: 267}],
])('%s', (_, window, column) => expect(columnWithin(window)).toEqual(column));

test.each([
  ['turning a phone sideways', {width: 412, height: 915}, {width: 915, height: 412}, true],
  ['turning a browser upright', {width: 320, height: 412}, {width: 412, height: 915}, false],
  ['turning a tablet', {width: 430, height: 800}, {width: 800, height: 1280}, true],
  ['folding a phone', {width: 430, height: 841}, {width: 360, height: 800}, false],
  ['opening the keyboard', {width: 375, height: 667}, {width: 375, height: 300}, true],
])('after %s the sizes still fit: %#', (_, area, window, expected) =>
  expect(stillFits(area, window)).toBe(expected),
);
