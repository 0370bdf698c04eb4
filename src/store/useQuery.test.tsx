/*
 * Runs `useQuery` and `useSave` against a real store whose handler waits until the test answers.
 * Each request leaves its `resolve` function in `pendingRequests` under the `name` of its payload,
 * and `respondTo` calls it, so a test decides when and in which order requests end. The map is
 * shared by all tests and is not emptied; a new request with the same name replaces the older
 * entry.
 */
import {act, renderHook} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {type EffectHandler, oneAtATime} from '@/store/effects/bindings';
import {call} from '@/store/effects/saga';
import {createTestStore} from '@/testing/testStore';
import {useQuery} from './useQuery';
import {useSave} from './useSave';

/** For each `name` in a payload, the function that ends the request of the handler. */
const pendingRequests = new Map<string, (response: unknown) => void>();
const respondTo = (name: string, response?: unknown) =>
  act(async () => {
    pendingRequests.get(name)?.(response);
    // Gives the handler a turn to continue while still inside `act`, so that the state it sets is
    // rendered before the test goes on.
    await Promise.resolve();
  });

/**
 * Handles ASK and SAVE. Ends without calling back if there is no response, as some handlers do if their plant is no
 * longer open.
 */
const handler: EffectHandler = function* ({payload: {name, goNextCallback}}) {
  const response = yield* call(() => new Promise(resolve => pendingRequests.set(name, resolve)));
  // 'refused' gives `ok` false, any other truthy response true.
  if (response) goNextCallback(response !== 'refused', response);
};

function Wrapper({children}: {children: ReactNode}) {
  // `store` is read only when a test renders, after `beforeEach` has set it.
  return <Provider store={store as never}>{children}</Provider>;
}
let store: ReturnType<typeof createTestStore>;
beforeEach(() => {
  store = createTestStore({ASK: handler, SAVE: oneAtATime(handler)});
});

const renderQuery = (name: string) =>
  renderHook((params: {name: string}) => useQuery('ASK' as never, params as never) as any, {
    wrapper: Wrapper,
    initialProps: {name},
  });

test('a query ignores the response to earlier parameters, and fails if the handler ends without calling back', async () => {
  const page = renderQuery('first');
  expect(page.result.current).toMatchObject({data: undefined, isLoading: true, hasFailed: false});
  const respondToFirst = pendingRequests.get('first')!;
  page.rerender({name: 'second'});
  // This was request 1 and the latest is now 2, so `load` would drop its result even if the
  // handler called back.
  await act(async () => respondToFirst('of the first'));
  expect(page.result.current).toMatchObject({data: undefined, isLoading: true});

  await respondTo('second');
  expect(page.result.current).toMatchObject({data: undefined, isLoading: false, hasFailed: true});
  act(() => page.result.current.reload());
  expect(page.result.current).toMatchObject({isLoading: true, hasFailed: false});
  // The reload has stored a new function under the same name, so this answers the reload and not
  // the request that ended before.
  await respondTo('second', 'of the second');
  expect(page.result.current).toMatchObject({data: 'of the second', isLoading: false, hasFailed: false});
});

test('a query keeps its data if a reload fails', async () => {
  const page = renderQuery('plant');
  await respondTo('plant', 'here');
  act(() => page.result.current.reload());
  await respondTo('plant', 'refused');
  // Since `previous.data` is 'here', the refusal counts as a failed reload, and the value
  // 'refused' passed with it is discarded.
  expect(page.result.current).toMatchObject({
    data: 'here',
    isLoading: false,
    hasFailed: false,
    hasReloadFailed: true,
  });
});

test('queries of two pages with the same action type do not cancel each other', async () => {
  const below = renderQuery('below');
  const above = renderQuery('above');
  await respondTo('below', 1);
  await respondTo('above', 2);
  expect([below.result.current.data, above.result.current.data]).toEqual([1, 2]);
});

test('a second press while a page saves is ignored, and each page receives only the results of its own changes', async () => {
  const renderSave = () => renderHook(() => useSave('SAVE' as never) as any, {wrapper: Wrapper});
  const [page, other] = [renderSave(), renderSave()];
  const results: unknown[] = [];
  const press = (from: typeof page, name: string) =>
    act(() => from.result.current.save({name}, (ok: boolean) => results.push([name, ok])));

  press(page, 'one');
  // The first press has set `isBusy`, so this one sends no request and its callback never runs.
  press(page, 'one again');
  press(other, 'elsewhere');
  expect([page.result.current.isSaving, other.result.current.isSaving]).toEqual([true, true]);

  await respondTo('one', 'done');
  await respondTo('elsewhere', 'done');
  press(page, 'two');
  // The request of 'two' is still open here. Its result is dropped because the page has gone, so
  // `results` has no entry for it.
  page.unmount();
  await respondTo('two', 'done');
  expect(results).toEqual([
    ['one', true],
    ['elsewhere', true],
  ]);
});
