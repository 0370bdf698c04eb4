/**
 * Owns the rows of a `RefreshListView`: asks for one page after the other, and moves on only when a page has
 * come. An answer to a question that was asked anew meanwhile is dropped.
 */
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {RefreshState, type RefreshStateValue} from '@/foundation/enums';

export type PageOfRows<Row> = {
  rows: readonly Row[];
  /** How many rows there are in all, where the service says so. */
  total?: number;
};

type PagedListOptions<Row> = {
  /**
   * Asks for a page and hands its rows to `answer`, or nothing when they could not be had. An effect's
   * `goNextCallback` fits: `goNextCallback: (ok, data) => answer(ok ? {rows: data} : undefined)`.
   */
  load: (page: number, answer: (result: PageOfRows<Row> | undefined) => void) => void;
  pageSize: number;
  /** What is asked for, such as a filter. Another question empties the list and starts at its first page. */
  question?: string | number;
  /** What tells one row from another, so that one that moved to the next page meanwhile is not shown twice. */
  identify?: (row: Row) => string | number;
  firstPage?: number;
};

type PagedList<Row> = {
  question: string | number | undefined;
  rows: readonly Row[];
  /** The last page that has come. */
  page: number;
  refreshState: RefreshStateValue;
};

export function usePagedList<Row>({
  load,
  pageSize,
  question,
  identify,
  firstPage = 1,
}: PagedListOptions<Row>) {
  const atStart = {question, rows: [], page: firstPage - 1, refreshState: RefreshState.HeaderRefreshing};
  const [list, setList] = useState<PagedList<Row>>(atStart);
  if (list.question !== question) setList(atStart);

  const lastRequest = useRef(0);
  const dropAnswers = () => {
    lastRequest.current++;
  };
  const request = (page: number) => {
    const turn = ++lastRequest.current;
    load(page, result => {
      if (turn !== lastRequest.current) return;
      // One answer to each request: a second one would add its rows twice.
      dropAnswers();
      setList(shown => {
        if (!result) return {...shown, refreshState: RefreshState.Failure};
        const before = page === firstPage ? [] : shown.rows;
        const rows = [...before, ...withoutKnown(before, result.rows, identify)];
        return {question, rows, page, refreshState: stateAfter(result, rows.length, pageSize)};
      });
    });
  };

  // A new question alone starts anew; `load` is another function after every drawing.
  const begin = useEffectEvent(() => request(firstPage));
  const leave = useEffectEvent(dropAnswers);
  useEffect(() => {
    begin();
    return () => leave();
  }, [question]);

  const show = (refreshState: RefreshStateValue) => setList(shown => ({...shown, refreshState}));
  return {
    data: list.rows,
    refreshState: list.refreshState,
    onHeaderRefresh: () => {
      show(RefreshState.HeaderRefreshing);
      request(firstPage);
    },
    onFooterRefresh: () => {
      show(RefreshState.FooterRefreshing);
      request(list.page + 1);
    },
  };
}

function withoutKnown<Row>(
  known: readonly Row[],
  rows: readonly Row[],
  identify: ((row: Row) => string | number) | undefined,
) {
  if (!identify) return rows;
  const keys = new Set(known.map(identify));
  return rows.filter(row => !keys.has(identify(row)));
}

function stateAfter<Row>({rows, total}: PageOfRows<Row>, shownCount: number, pageSize: number) {
  if (shownCount === 0) return RefreshState.EmptyData;
  const isLast = rows.length < pageSize || (total !== undefined && shownCount >= total);
  return isLast ? RefreshState.NoMoreData : RefreshState.Idle;
}
