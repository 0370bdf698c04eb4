/*
 * Compares the column computed for a window with the expected size, where undefined means that the
 * application fills the window.
 */
import {columnWithin} from './appWindow.web';

test.each([
  ['a phone uses its whole window', {width: 412, height: 915}, undefined],
  ['a large screen shows the largest phone', {width: 2560, height: 1440}, {width: 430, height: 932}],
  ['a low window keeps the shape of a phone', {width: 1280, height: 667}, {width: 375, height: 667}],
])('%s', (_, window, column) => expect(columnWithin(window)).toEqual(column));
