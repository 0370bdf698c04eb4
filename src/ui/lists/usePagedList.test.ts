import {NavigationContext} from '@react-navigation/native';
import {act, renderHook} from '@testing-library/react-native';
import {createElement, type ReactNode} from 'react';
import {RefreshState} from '@/foundation/enums';
import {usePagedList, type PageOfRows} from './usePagedList';

type Answer = (result: PageOfRows<number> | undefined) => void;

function openList(options: {identify?: (row: number) => number; keepsRows?: boolean} = {}) {
  const requests: {page: number; answer: Answer}[] = [];
  const load = (page: number, answer: Answer) => requests.push({page, answer});
  const hook = renderHook(
    ({question}: {question: string}) => usePagedList<number>({load, pageSize: 2, question, ...options}),
    {initialProps: {question: 'all'}},
  );
  return {
    requests,
    pages: () => requests.map(({page}) => page),
    answer: (index: number, rows?: number[], about?: {total?: number; count?: number}) =>
      act(() => requests[index]?.answer(rows && {rows, ...about})),
    list: () => hook.result.current,
    ask: (question: string) => hook.rerender({question}),
  };
}

test('adds page to page until one is short', () => {
  const {answer, list, pages} = openList();
  expect(list().refreshState).toBe(RefreshState.HeaderRefreshing);
  answer(0, [1, 2]);
  expect(list().refreshState).toBe(RefreshState.Idle);

  act(() => list().onFooterRefresh());
  expect(list().refreshState).toBe(RefreshState.FooterRefreshing);
  answer(1, [3]);
  expect(list()).toMatchObject({data: [1, 2, 3], refreshState: RefreshState.NoMoreData});
  expect(pages()).toEqual([1, 2]);
});

test('asks for the same page again after a failure', () => {
  const {answer, list, pages} = openList();
  answer(0, [1, 2]);
  act(() => list().onFooterRefresh());
  answer(1, undefined);
  expect(list()).toMatchObject({data: [1, 2], refreshState: RefreshState.Failure});

  act(() => list().onFooterRefresh());
  answer(2, [3, 4], {total: 4});
  expect(pages()).toEqual([1, 2, 2]);
  expect(list()).toMatchObject({data: [1, 2, 3, 4], refreshState: RefreshState.NoMoreData});
});

test('loads its pages anew without moving the user', () => {
  const {answer, list, pages} = openList();
  answer(0, [1, 2]);
  act(() => list().onFooterRefresh());
  answer(1, [3, 4]);

  act(() => list().reload());
  answer(2, [1, 20]);
  expect(list()).toMatchObject({data: [1, 2, 3, 4], refreshState: RefreshState.HeaderRefreshing});
  answer(3, [3]);
  expect(list()).toMatchObject({data: [1, 20, 3], refreshState: RefreshState.NoMoreData});
  expect(pages()).toEqual([1, 2, 1, 2]);
});

test('a renewal that failed is what the next attempt makes up for', () => {
  const {answer, list, pages} = openList();
  answer(0, [1, 2]);
  act(() => list().onFooterRefresh());
  answer(1, [3]);
  act(() => list().onHeaderRefresh());
  answer(2, undefined);
  expect(list()).toMatchObject({data: [1, 2, 3], refreshState: RefreshState.Failure});

  act(() => list().onFooterRefresh());
  answer(3, [10, 20]);
  answer(4, [30]);
  expect(list()).toMatchObject({data: [10, 20, 30], refreshState: RefreshState.NoMoreData});
  expect(pages()).toEqual([1, 2, 1, 1, 2]);
});

test('keeps the rows until another question is answered, and not if that fails', () => {
  const {answer, ask, list} = openList({keepsRows: true});
  answer(0, [1, 2], {total: 9});
  ask('roofs');
  const before = {data: [1, 2], total: 9, question: 'all'};
  expect(list()).toMatchObject({...before, refreshState: RefreshState.HeaderRefreshing});
  answer(1, [7], {total: 1});
  expect(list()).toMatchObject({data: [7], total: 1, question: 'roofs'});

  ask('fields');
  answer(2, undefined);
  expect(list()).toMatchObject({data: [], total: undefined, refreshState: RefreshState.Failure});
});

test('drops the answer to an earlier question', () => {
  const {answer, ask, list, pages} = openList();
  answer(0, [1, 2]);
  act(() => list().onFooterRefresh());
  ask('roofs');
  expect(list()).toMatchObject({data: [], refreshState: RefreshState.HeaderRefreshing});

  answer(1, [3, 4]);
  expect(list().data).toEqual([]);
  answer(2, [7, 8]);
  expect(list().data).toEqual([7, 8]);
  expect(pages()).toEqual([1, 2, 1]);
});

test('shows a row once that has moved to the next page meanwhile', () => {
  const {answer, list} = openList({identify: row => row});
  answer(0, [1, 2]);
  act(() => list().onFooterRefresh());
  answer(1, [2, 3]);
  expect(list()).toMatchObject({data: [1, 2, 3], refreshState: RefreshState.Idle});
});

test('asks again when another screen has ended its request meanwhile', () => {
  const listeners: Record<string, () => void> = {};
  const navigation = {addListener: (event: string, listener: () => void) => (listeners[event] = listener)};
  const load = jest.fn();
  renderHook(() => usePagedList<number>({load, pageSize: 2}), {
    wrapper: ({children}: {children: ReactNode}) =>
      createElement(NavigationContext.Provider, {value: navigation as never}, children),
  });
  act(() => listeners.focus?.());
  expect(load).toHaveBeenCalledTimes(1);

  act(() => {
    listeners.blur?.();
    listeners.focus?.();
  });
  expect(load.mock.calls.map(([page]) => page)).toEqual([1, 1]);
});

test.each([{total: 4}, {count: 2}])('goes on behind a page with an unreadable entry: %o', about => {
  const {answer, list} = openList();
  answer(0, [1], about);
  expect(list().refreshState).toBe(RefreshState.Idle);
  act(() => list().onFooterRefresh());
  answer(1, [], {total: 4});
  expect(list().refreshState).toBe(RefreshState.NoMoreData);
});

test('ends when a page brings nothing new', () => {
  const {answer, list} = openList({identify: row => row});
  answer(0, [1, 2]);
  act(() => list().onFooterRefresh());
  answer(1, [1, 2]);
  expect(list()).toMatchObject({data: [1, 2], refreshState: RefreshState.NoMoreData});
});

test('tells an empty list from a complete one', () => {
  const {answer, list} = openList();
  answer(0, []);
  expect(list().refreshState).toBe(RefreshState.EmptyData);
});
