/**
 * Owns the rows of a `RefreshListView`: asks for one page after the other, and moves on only when a page has
 * come. An answer to a question that was asked anew meanwhile is dropped.
 */
import {NavigationContext} from '@react-navigation/native';
import {useContext, useEffect, useEffectEvent, useRef, useState} from 'react';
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
  /** What is shown stays until the page has come, and with it all further ones up to `last`. */
  const request = (page: number, last = page, earlier?: readonly Row[]) => {
    const before = earlier ?? (page === firstPage ? [] : list.rows);
    const turn = ++lastRequest.current;
    load(page, result => {
      if (turn !== lastRequest.current) return;
      // One answer to each request: a second one would add its rows twice.
      dropAnswers();
      if (!result) return show(RefreshState.Failure);
      const rows = [...before, ...withoutKnown(before, result.rows, identify)];
      if (page < last) request(page + 1, last, rows);
      else setList({question, rows, page, refreshState: stateAfter(result, rows.length, pageSize)});
    });
  };
  const show = (refreshState: RefreshStateValue) => setList(shown => ({...shown, refreshState}));

  // A new question alone starts anew; `load` is another function after every drawing.
  const begin = useEffectEvent(() => request(firstPage));
  const leave = useEffectEvent(dropAnswers);
  useEffect(() => {
    begin();
    return () => leave();
  }, [question]);

  // Another screen that asks by the same action type can have ended the request.
  useReturn(() => {
    if (list.refreshState === RefreshState.HeaderRefreshing) request(firstPage, list.page);
    if (list.refreshState === RefreshState.FooterRefreshing) request(list.page + 1);
  });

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
    /** Loads all pages anew that are shown, so that the user stays at his place. */
    reload: () => {
      show(RefreshState.HeaderRefreshing);
      request(firstPage, list.page);
    },
  };
}

/** Runs when the user comes back to the screen, not when it opens. */
function useReturn(handler: () => void) {
  const navigation = useContext(NavigationContext);
  const comeBack = useEffectEvent(handler);
  useEffect(() => {
    let isLeft = false;
    const stopBlur = navigation?.addListener('blur', () => {
      isLeft = true;
    });
    const stopFocus = navigation?.addListener('focus', () => {
      if (isLeft) comeBack();
      isLeft = false;
    });
    return () => {
      stopBlur?.();
      stopFocus?.();
    };
  }, [navigation]);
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
  // A page can be short because entries in it could not be read.
  const isLast = total ? shownCount >= total || rows.length === 0 : rows.length < pageSize;
  return isLast ? RefreshState.NoMoreData : RefreshState.Idle;
}
