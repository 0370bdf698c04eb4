/*
 * Checks how a fetched page is merged into a list of 20 rows with a page size of 20. Page 2 with 5
 * rows gives 25 rows and `NoMoreData`, because 5 is less than 20.
 */
import {handleHeadFootRefresh} from './paging';

const rows = (count: number, from = 0) => Array.from({length: count}, (_, index) => from + index);

test.each([
  ['the first page replaces the list', 1, rows(20), rows(20), 1, 'Idle'],
  ['a later page extends the list', 2, rows(5, 20), rows(25), 2, 'NoMoreData'],
  ['an empty page does not count as loaded', 3, [], rows(20), 2, 'NoMoreData'],
  ['an empty first page clears the list', 1, null, [], 0, 'NoMoreData'],
])('%s', (_, page, fetched, newList, newPage, newRefreshState) =>
  expect(
    handleHeadFootRefresh({
      origin: {oldList: rows(20)},
      request: {page, size: 20},
      response: {newList: fetched},
    }),
  ).toEqual({newList, newPage, newRefreshState}),
);
