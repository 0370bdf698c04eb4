/*
 * Drives `usePagedList` through a fake service that records each request and answers only when a
 * test says so. A test can therefore look at the list between request and response, or answer a
 * request that is already outdated. Responses are addressed by their index in the order of
 * sending, which differs from the page number. The page size is 2 throughout, so a full page has
 * two rows.
 */
import {act, renderHook} from '@testing-library/react-native';
import {RefreshState} from '@/foundation/enums';
import {type PageResult, usePagedList} from './usePagedList';

type OnResult = (result: PageResult<number> | undefined) => void;

function renderList(options: {identify?: (row: number) => number; keepsPreviousRows?: boolean} = {}) {
  const requests: {page: number; onResult: OnResult}[] = [];
  // Only stores the callback. The list stays in its loading state until `respond` calls it.
  const load = (page: number, onResult: OnResult) => requests.push({page, onResult});
  const hook = renderHook(
    ({query}: {query: string}) => usePagedList<number>({load, pageSize: 2, queryKey: query, ...options}),
    {initialProps: {query: 'all'}},
  );
  return {
    requests,
    pages: () => requests.map(({page}) => page),
    // Without `rows` the callback gets undefined, which counts as a failed request. An empty array
    // is truthy and so remains a successful page without rows.
    respond: (index: number, rows?: number[], counts?: {total?: number; count?: number}) =>
      act(() => requests[index]?.onResult(rows && {rows, ...counts})),
    list: () => hook.result.current,
    changeQuery: (query: string) => hook.rerender({query}),
  };
}

test('a paged list loads pages until one has fewer rows than the page size', () => {
  const {respond, list, pages} = renderList();
  expect(list().refreshState).toBe(RefreshState.HeaderRefreshing);
  respond(0, [1, 2]);
  expect(list().refreshState).toBe(RefreshState.Idle);

  act(() => list().onFooterRefresh());
  expect(list().refreshState).toBe(RefreshState.FooterRefreshing);
  // One row is fewer than the page size of 2, so no further page is expected.
  respond(1, [3]);
  expect(list()).toMatchObject({data: [1, 2, 3], refreshState: RefreshState.NoMoreData});
  expect(pages()).toEqual([1, 2]);
});

test('a paged list requests a failed page again', () => {
  const {respond, list, pages} = renderList();
  respond(0, [1, 2]);
  act(() => list().onFooterRefresh());
  respond(1, undefined);
  expect(list()).toMatchObject({data: [1, 2], refreshState: RefreshState.Failure});

  act(() => list().onFooterRefresh());
  // The failed attempt left the last loaded page at 1, so page 2 is requested again. Two pages of
  // 2 rows cover the total of 4, which ends the list although the page is full.
  respond(2, [3, 4], {total: 4});
  expect(pages()).toEqual([1, 2, 2]);
  expect(list()).toMatchObject({data: [1, 2, 3, 4], refreshState: RefreshState.NoMoreData});
});

test('a paged list keeps its old rows during a reload until all pages are loaded again', () => {
  const {respond, list, pages} = renderList();
  respond(0, [1, 2]);
  act(() => list().onFooterRefresh());
  respond(1, [3, 4]);

  // Page 2 was the last one loaded, so the reload runs from page 1 to page 2. The response to page
  // 1 sends request 3 by itself, and the new rows replace the old ones only after that.
  act(() => list().reload());
  respond(2, [1, 20]);
  expect(list()).toMatchObject({data: [1, 2, 3, 4], refreshState: RefreshState.HeaderRefreshing});
  respond(3, [3]);
  expect(list()).toMatchObject({data: [1, 20, 3], refreshState: RefreshState.NoMoreData});
  expect(pages()).toEqual([1, 2, 1, 2]);
});

test('after a failed reload, a paged list requests all pages again instead of the next one', () => {
  const {respond, list, pages} = renderList();
  respond(0, [1, 2]);
  act(() => list().onFooterRefresh());
  respond(1, [3]);
  act(() => list().onHeaderRefresh());
  respond(2, undefined);
  expect(list()).toMatchObject({data: [1, 2, 3], refreshState: RefreshState.Failure});

  // The failed reload has left `needsReload` set, so this call starts at page 1 instead of adding
  // page 3 to outdated rows. Refreshing from the header had covered only the first page, but this
  // reload goes up to page 2 again.
  act(() => list().onFooterRefresh());
  respond(3, [10, 20]);
  respond(4, [30]);
  expect(list()).toMatchObject({data: [10, 20, 30], refreshState: RefreshState.NoMoreData});
  expect(pages()).toEqual([1, 2, 1, 1, 2]);
});

test('with `keepsPreviousRows`, a paged list shows the previous rows until the new query has loaded or failed', () => {
  const {respond, changeQuery, list} = renderList({keepsPreviousRows: true});
  respond(0, [1, 2], {total: 9});
  changeQuery('roofs');
  const before = {data: [1, 2], total: 9, queryKey: 'all'};
  expect(list()).toMatchObject({...before, refreshState: RefreshState.HeaderRefreshing});
  respond(1, [7], {total: 1});
  expect(list()).toMatchObject({data: [7], total: 1, queryKey: 'roofs'});

  changeQuery('fields');
  // The rows still shown belong to `roofs`. They are removed on failure, as they would otherwise
  // pass for results of `fields`.
  respond(2, undefined);
  expect(list()).toMatchObject({data: [], total: undefined, refreshState: RefreshState.Failure});
});

test('a paged list ignores the response to an earlier query', () => {
  const {respond, changeQuery, list, pages} = renderList();
  respond(0, [1, 2]);
  act(() => list().onFooterRefresh());
  changeQuery('roofs');
  expect(list()).toMatchObject({data: [], refreshState: RefreshState.HeaderRefreshing});

  // This answers page 2 of the query `all`. The change of query has raised the request id since,
  // so the result is dropped.
  respond(1, [3, 4]);
  expect(list().data).toEqual([]);
  respond(2, [7, 8]);
  expect(list().data).toEqual([7, 8]);
  expect(pages()).toEqual([1, 2, 1]);
});

test('a paged list shows a row only once if it has moved to the next page between two requests', () => {
  const {respond, list} = renderList({identify: row => row});
  respond(0, [1, 2]);
  act(() => list().onFooterRefresh());
  // Row 2 is already known and is left out. The page still counts as full, because its size is
  // taken from the response before known rows are removed: 2 is not less than 2.
  respond(1, [2, 3]);
  expect(list()).toMatchObject({data: [1, 2, 3], refreshState: RefreshState.Idle});
});

test.each([{total: 4}, {count: 2}])(
  'a paged list loads the next page after one with an unreadable entry if the service sends the count %j',
  counts => {
    const {respond, list} = renderList();
    // One readable row alone would look like a short last page. A total of 4 exceeds the 2 entries
    // requested so far, and a count of 2 equals the page size, so either one keeps the list going.
    respond(0, [1], counts);
    expect(list().refreshState).toBe(RefreshState.Idle);
    act(() => list().onFooterRefresh());
    respond(1, [], {total: 4});
    expect(list().refreshState).toBe(RefreshState.NoMoreData);
  },
);

test('a paged list stops loading after a page without new rows', () => {
  const {respond, list} = renderList({identify: row => row});
  respond(0, [1, 2]);
  act(() => list().onFooterRefresh());
  // The page is full, but both rows are known. Without the check for new rows, the list would go
  // on requesting pages.
  respond(1, [1, 2]);
  expect(list()).toMatchObject({data: [1, 2], refreshState: RefreshState.NoMoreData});
});

test('a paged list without rows has the state `EmptyData` instead of `NoMoreData`', () => {
  const {respond, list} = renderList();
  respond(0, []);
  expect(list().refreshState).toBe(RefreshState.EmptyData);
});
