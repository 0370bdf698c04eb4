/**
 * Owns the rows of a `RefreshListView`: asks for one page after the other, and moves on only when a page has
 * come. An answer to a question that was asked anew meanwhile is dropped.
 */
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {RefreshState, type RefreshStateValue} from '@/foundation/enums';
import {useReturn} from '@/ui/useReturn';

export type PageOfRows<Row> = {
  rows: readonly Row[];
  /** How many rows there are in all, where the service says so. */
  total?: number;
  /** How many entries the answer had, with those that could not be read. Matters only without a total. */
  count?: number;
};

type PagedListOptions<Row> = {
  /**
   * Asks for a page and hands its rows to `answer`, or nothing when they could not be had. An effect's
   * `goNextCallback` fits: `goNextCallback: (ok, data) => answer(ok ? {rows: data} : undefined)`.
   */
  load: (page: number, answer: (result: PageOfRows<Row> | undefined) => void) => void;
  pageSize: number;
  /** What is asked for, such as a filter. Another question starts at its first page. */
  question?: string | number;
  /** Leaves the rows in sight while another question is on its way. */
  keepsRows?: boolean;
  /** What tells one row from another, so that one that moved to the next page meanwhile is not shown twice. */
  identify?: (row: Row) => string | number;
  firstPage?: number;
};

type PagedList<Row> = {
  question: string | number | undefined;
  /** The question that the rows answer. */
  answered: string | number | undefined;
  rows: readonly Row[];
  total?: number;
  /** The last page that has come. */
  page: number;
  refreshState: RefreshStateValue;
  /** The rows are to be replaced. Until that is done there is no use in adding to them. */
  isRenewing: boolean;
};

export function usePagedList<Row>({
  load,
  pageSize,
  question,
  keepsRows = false,
  identify,
  firstPage = 1,
}: PagedListOptions<Row>) {
  const atStart: PagedList<Row> = {
    question,
    answered: question,
    rows: [],
    page: firstPage - 1,
    refreshState: RefreshState.HeaderRefreshing,
    isRenewing: true,
  };
  const [list, setList] = useState(atStart);
  if (list.question !== question) {
    const {answered, rows, total} = list;
    setList({...atStart, ...(keepsRows && {answered, rows, total})});
  }

  const lastRequest = useRef(0);
  const dropAnswers = () => {
    lastRequest.current++;
  };
  /** What is shown stays until the page has come, and with it all further ones up to `last`. */
  const request = (page: number, last = page, earlier?: readonly Row[]) => {
    const before = earlier ?? (page === firstPage ? [] : list.rows);
    const turn = ++lastRequest.current;
    load(page, result => {
      if (turn !== lastRequest.current) return;
      // One answer to each request: a second one would add its rows twice.
      dropAnswers();
      if (!result) return setList(afterFailure);
      const rows = [...before, ...withoutKnown(before, result.rows, identify)];
      // A service that brings nothing new would be asked for ever.
      const isLast =
        rows.length === before.length || isLastPage(result, (page - firstPage + 1) * pageSize, pageSize);
      if (page < last && !isLast) return request(page + 1, last, rows);
      const state = isLast ? RefreshState.NoMoreData : RefreshState.Idle;
      setList({
        question,
        answered: question,
        rows,
        total: result.total,
        page,
        refreshState: rows.length === 0 ? RefreshState.EmptyData : state,
        isRenewing: false,
      });
    });
  };
  /** Stays at the user's place when more than one page is shown. */
  const renew = (last = firstPage) => {
    setList(shown => ({...shown, refreshState: RefreshState.HeaderRefreshing, isRenewing: true}));
    request(firstPage, last);
  };
  const reload = () => renew(list.page);
  const loadMore = () => {
    if (list.isRenewing) return reload();
    setList(shown => ({...shown, refreshState: RefreshState.FooterRefreshing}));
    request(list.page + 1);
  };

  // A new question alone starts anew; `load` is another function after every drawing.
  const begin = useEffectEvent(() => request(firstPage));
  const leave = useEffectEvent(dropAnswers);
  useEffect(() => {
    begin();
    return () => leave();
  }, [question]);

  // Another screen that asks by the same action type can have ended the request.
  useReturn(() => {
    if (list.refreshState === RefreshState.HeaderRefreshing) reload();
    if (list.refreshState === RefreshState.FooterRefreshing) loadMore();
  });

  return {
    data: list.rows,
    total: list.total,
    question: list.answered,
    refreshState: list.refreshState,
    /** The rows are older than the user thinks. */
    hasRenewalFailed: list.isRenewing && list.refreshState === RefreshState.Failure && list.rows.length > 0,
    onHeaderRefresh: () => renew(),
    onFooterRefresh: loadMore,
    /** Loads all pages anew that are shown, so that the user stays at his place. */
    reload,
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

/** Rows can be missing because they could not be read, so a short answer alone says little. */
const isLastPage = <Row>(
  {rows, total, count = rows.length}: PageOfRows<Row>,
  asked: number,
  pageSize: number,
) => (total ? asked >= total : count < pageSize);

/** Rows that answer another question are no help any more. */
const afterFailure = <Row>(shown: PagedList<Row>): PagedList<Row> => ({
  ...shown,
  ...(shown.answered !== shown.question && {answered: shown.question, rows: [], total: undefined}),
  refreshState: RefreshState.Failure,
});
