/*
 * Tests `useAnswer` and `useSave` against a store whose handler stops at each question until the
 * test answers it. This lets a test decide the order in which responses arrive, and look at the
 * hooks while a request is still running.
 */
import {act, renderHook} from '@testing-library/react-native';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {saving, type EffectHandler} from '@/store/effects/bindings';
import {call} from '@/store/effects/saga';
import {startStore} from '@/testing/testStore';
import {useAnswer} from './useAnswer';
import {useSave} from './useSave';

/** The handler's run for a question goes on when that question is let go. */
const waiting = new Map<string, (answer: unknown) => void>();
const answerTo = (question: string, answer?: unknown) =>
  act(async () => {
    // Without an `answer` the promise resolves to undefined, and the handler then ends without
    // calling its callback.
    waiting.get(question)?.(answer);
    // Gives the handler a turn to continue inside `act`, so that the hooks have their new state
    // before the test checks it.
    await Promise.resolve();
  });

/** Says nothing when there is no answer, as handlers do that have lost their plant. */
const handler: EffectHandler = function* ({payload: {name, goNextCallback}}) {
  // Questions are kept by name, so asking again under the same name replaces the earlier resolver.
  const answer = yield* call(() => new Promise(resolve => waiting.set(name, resolve)));
  // 'refused' calls back with false; another truthy answer calls back with true and is itself the
  // data.
  if (answer) goNextCallback(answer !== 'refused', answer);
};

function Wrapper({children}: {children: ReactNode}) {
  // `store` is read when the component renders, after `beforeEach` has assigned it.
  return <Provider store={store as never}>{children}</Provider>;
}
let store: ReturnType<typeof startStore>;
beforeEach(() => {
  store = startStore({ASK: handler, SAVE: saving(handler)});
});

const open = (name: string) =>
  renderHook((question: {name: string}) => useAnswer('ASK' as never, question as never) as any, {
    wrapper: Wrapper,
    initialProps: {name},
  });

test('an answer to an older question is dropped, and silence counts as a failure', async () => {
  const page = open('first');
  expect(page.result.current).toMatchObject({data: undefined, isLoading: true, hasFailed: false});
  // Picks up the resolver of the first request, which is answered only after the parameters have
  // changed.
  const answerFirst = waiting.get('first')!;
  page.rerender({name: 'second'});
  await act(async () => answerFirst('of the first'));
  expect(page.result.current).toMatchObject({data: undefined, isLoading: true});

  // The handler ends in silence here, yet the page must stop loading and report a failure.
  await answerTo('second');
  expect(page.result.current).toMatchObject({data: undefined, isLoading: false, hasFailed: true});
  act(() => page.result.current.reload());
  expect(page.result.current).toMatchObject({isLoading: true, hasFailed: false});
  await answerTo('second', 'of the second');
  expect(page.result.current).toMatchObject({data: 'of the second', isLoading: false, hasFailed: false});
});

test('what is shown stays when it cannot be had anew', async () => {
  const page = open('plant');
  await answerTo('plant', 'here');
  act(() => page.result.current.reload());
  // The page already has data, so the refusal sets `hasRenewalFailed` and not `hasFailed`.
  await answerTo('plant', 'refused');
  expect(page.result.current).toMatchObject({
    data: 'here',
    isLoading: false,
    hasFailed: false,
    hasRenewalFailed: true,
  });
});

// Both pages use the same action type. The second request must not cancel the first one, or
// `below` would never get its 1.
test('two pages that ask the same do not end one another', async () => {
  const below = open('below');
  const above = open('above');
  await answerTo('below', 1);
  await answerTo('above', 2);
  expect([below.result.current.data, above.result.current.data]).toEqual([1, 2]);
});

test('a change is sent once, each page hears its own end, and the next press counts again', async () => {
  const open = () => renderHook(() => useSave('SAVE' as never) as any, {wrapper: Wrapper});
  const [page, other] = [open(), open()];
  const told: unknown[] = [];
  const press = (from: typeof page, name: string) =>
    act(() => from.result.current.save({name}, (ok: boolean) => told.push([name, ok])));

  press(page, 'one');
  // Pressed while 'one' is still being saved, so it is ignored and does not appear in `told`. The
  // other page can still save at the same time.
  press(page, 'one again');
  press(other, 'elsewhere');
  expect([page.result.current.isSaving, other.result.current.isSaving]).toEqual([true, true]);

  await answerTo('one', 'done');
  await answerTo('elsewhere', 'done');
  press(page, 'two');
  // The page is gone before 'two' is answered, so its callback is not called and `told` keeps two
  // entries.
  page.unmount();
  await answerTo('two', 'done');
  expect(told).toEqual([
    ['one', true],
    ['elsewhere', true],
  ]);
});
