/*
 * Checks with plain sizes when the application gets a column, how large that is, and whether a
 * layout made for one area survives a change of the window.
 */
import {canKeepLayout, getColumnSize} from './column';

// For 673 x 841, the height gives 841 * 375 / 667 = 473, which is cut to 430. For 640 x 400 it
// gives 225, which is raised to 320.
test.each([
  ['fills the window of a phone', {width: 412, height: 915}, undefined],
  ['fills the window of a very large phone', {width: 440, height: 956}, undefined],
  ['has the size of a large phone on a computer', {width: 2560, height: 1440}, {width: 430, height: 932}],
  ['has the height of the window on an unfolded phone', {width: 673, height: 841}, {width: 430, height: 841}],
  ['gets narrower in a low window', {width: 1280, height: 667}, {width: 375, height: 667}],
  ['is 320 points wide in a browser at 200 % zoom', {width: 640, height: 400}, {width: 320, height: 400}],
  ['is 320 points wide in a browser at 300 % zoom', {width: 427, height: 267}, {width: 320, height: 267}],
])('the application %s', (_, window, column) => expect(getColumnSize(window)).toEqual(column));

// An area 320 wide allows up to 400, so a window of 412 fails. With the keyboard open, 375 x 300
// counts as wide and gives a column of 320, which still passes.
test.each([
  [
    'stays usable when a phone is rotated to landscape',
    {width: 412, height: 915},
    {width: 915, height: 412},
    true,
  ],
  [
    'is too narrow when a browser started in landscape is rotated to portrait',
    {width: 320, height: 412},
    {width: 412, height: 915},
    false,
  ],
  ['stays usable when a tablet is rotated', {width: 430, height: 800}, {width: 800, height: 1280}, true],
  [
    'is too wide when a foldable phone is folded',
    {width: 430, height: 841},
    {width: 360, height: 800},
    false,
  ],
  ['stays usable when the keyboard opens', {width: 375, height: 667}, {width: 375, height: 300}, true],
])('the layout %s', (_, area, window, expected) => expect(canKeepLayout(area, window)).toBe(expected));
