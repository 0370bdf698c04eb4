import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {RefreshState, type RefreshStateValue} from '@/foundation/enums';

export type PageResult<Row> = {
  rows: readonly Row[];
  /** The number of rows in all pages, if the service sends it. */
  total?: number;
  /** The number of entries in the response, including unreadable ones that `rows` lacks. Only used without `total`. */
  count?: number;
};

type PagedListOptions<Row> = {
  /** Requests a page and passes its rows to `onResult`, or undefined if the request has failed. */
  load: (page: number, onResult: (result: PageResult<Row> | undefined) => void) => void;
  pageSize: number;
  /** Identifies the query, such as a filter. When it changes, the list starts again at the first page. */
  queryKey?: string | number;
  /** Shows the rows of the previous query until those of the new one are loaded. */
  keepsPreviousRows?: boolean;
  /** Returns the key of a row. A row that has moved to the next page between two requests is then shown only once. */
  identify?: (row: Row) => string | number;
  firstPage?: number;
};

type PagedList<Row> = {
  query: string | number | undefined;
  /** The query whose rows are shown. */
  loadedQuery: string | number | undefined;
  rows: readonly Row[];
  total?: number;
  /** The last page that has been loaded. */
  page: number;
  refreshState: RefreshStateValue;
  /** The rows are missing or outdated. Then the first page has to be loaded again before further ones are added. */
  needsReload: boolean;
};

/**
 * Loads the rows of a `RefreshListView` page by page. Spread the result into its props. The result of a request is
 * ignored if another request has been sent since.
 */
export function usePagedList<Row>({
  load,
  pageSize,
  queryKey: query,
  keepsPreviousRows = false,
  identify,
  firstPage = 1,
}: PagedListOptions<Row>) {
  const initialList: PagedList<Row> = {
    query,
    loadedQuery: query,
    rows: [],
    page: firstPage - 1,
    refreshState: RefreshState.HeaderRefreshing,
    needsReload: true,
  };
  const [list, setList] = useState(initialList);
  if (list.query !== query) {
    const {loadedQuery, rows, total} = list;
    setList({...initialList, ...(keepsPreviousRows && {loadedQuery, rows, total})});
  }

  const lastRequestId = useRef(0);
  const ignorePendingResults = () => {
    lastRequestId.current++;
  };
  /** Loads the pages from `page` to `last`. The current rows stay until all of these pages are loaded. */
  const request = (page: number, last = page, loadedRows?: readonly Row[]) => {
    const previousRows = loadedRows ?? (page === firstPage ? [] : list.rows);
    const requestId = ++lastRequestId.current;
    load(page, result => {
      if (requestId !== lastRequestId.current) return;
      // Use only the first result of a request: a second one would add its rows again.
      ignorePendingResults();
      if (!result) return setList(markFailed);
      const rows = [...previousRows, ...removeKnownRows(previousRows, result.rows, identify)];
      // A page without new rows is the last one. Otherwise a service that repeats its last page would be queried
      // forever.
      const isLast =
        rows.length === previousRows.length ||
        isLastPage(result, (page - firstPage + 1) * pageSize, pageSize);
      if (page < last && !isLast) return request(page + 1, last, rows);
      const state = isLast ? RefreshState.NoMoreData : RefreshState.Idle;
      setList({
        query,
        loadedQuery: query,
        rows,
        total: result.total,
        page,
        refreshState: rows.length === 0 ? RefreshState.EmptyData : state,
        needsReload: false,
      });
    });
  };
  /**
   * Reloads the pages from the first one to `last`. If `last` is the last page on the screen, the list keeps its scroll
   * position.
   */
  const reloadUpTo = (last = firstPage) => {
    setList(shown => ({...shown, refreshState: RefreshState.HeaderRefreshing, needsReload: true}));
    request(firstPage, last);
  };
  const reload = () => reloadUpTo(list.page);
  const loadMore = () => {
    if (list.needsReload) return reload();
    setList(shown => ({...shown, refreshState: RefreshState.FooterRefreshing}));
    request(list.page + 1);
  };

  // Does not depend on `load`, which is a new function in each render. Only another query loads the first page again.
  const loadFirstPage = useEffectEvent(() => request(firstPage));
  const ignoreAfterUnmount = useEffectEvent(ignorePendingResults);
  useEffect(() => {
    loadFirstPage();
    return () => ignoreAfterUnmount();
  }, [query]);

  return {
    data: list.rows,
    total: list.total,
    queryKey: list.loadedQuery,
    refreshState: list.refreshState,
    /** The reload failed, so the rows are outdated. */
    hasReloadFailed: list.needsReload && list.refreshState === RefreshState.Failure && list.rows.length > 0,
    onHeaderRefresh: () => reloadUpTo(),
    onFooterRefresh: loadMore,
    /** Reloads all pages that are shown, so that the list keeps its scroll position. */
    reload,
  };
}

function removeKnownRows<Row>(
  knownRows: readonly Row[],
  rows: readonly Row[],
  identify: ((row: Row) => string | number) | undefined,
) {
  if (!identify) return rows;
  const keys = new Set(knownRows.map(identify));
  return rows.filter(row => !keys.has(identify(row)));
}

/** Unreadable entries are missing from `rows`, so a short page is not always the last one. */
const isLastPage = <Row>(
  {rows, total, count = rows.length}: PageResult<Row>,
  requestedCount: number,
  pageSize: number,
) => (total ? requestedCount >= total : count < pageSize);

/** Sets the state of the list after a failed request. Removes the rows if they belong to the previous query. */
const markFailed = <Row>(shown: PagedList<Row>): PagedList<Row> => ({
  ...shown,
  ...(shown.loadedQuery !== shown.query && {loadedQuery: shown.query, rows: [], total: undefined}),
  refreshState: RefreshState.Failure,
});
