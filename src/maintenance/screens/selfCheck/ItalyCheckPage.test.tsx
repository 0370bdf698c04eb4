import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {selfCheckEffects} from '@/maintenance/effects/selfCheckEffects';
import {START_SELF_CHECK} from '@/maintenance/selfCheckActions';
import {serve, startStore} from '@/testing/testStore';
import {ItalyCheckPage} from './ItalyCheckPage';

jest.mock('@/foundation/feedback/loadingManager');

const ids = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];
const deviceOf = (deviceId: number) => ({deviceId, deviceSn: `SN ${deviceId}`, name: '', kind: 1, state: 1});

/** The first seven can check themselves; of the others one is busy, one cannot, and one is not known. */
const support = ids.map(id => ({deviceId: String(id), supportCheck: [5, 3, 0][id - 8] ?? 1}));

test('of ten devices those are started that can do it now and are still chosen', async () => {
  const answers: Record<string, unknown> = {
    '/is-support': {data: support},
    '/scan-batch': true,
    '/get-records': {total: 0, data: []},
  };
  const requests = serve(answers);
  const started = () =>
    requests
      .filter(({address}) => address.endsWith('/scan-batch'))
      .map(({options}) => JSON.parse(options.body as string).deviceIds);

  const store = startStore(selfCheckEffects);
  const page = (chosen?: number) => (
    <Provider store={store}>
      <ItalyCheckPage
        navigation={{} as never}
        route={{key: '', name: '', params: chosen ? {post: deviceOf(chosen) as never} : undefined}}
      />
    </Provider>
  );
  render(page());
  // The last one is chosen twice.
  for (const id of [...ids, 10]) screen.rerender(page(id));
  await waitFor(() => expect(screen.getAllByText('Available')).toHaveLength(7));
  expect(screen.getAllByText('Not supported')).toHaveLength(3);
  expect(screen.getByRole('button', {name: 'Adding devices'})).toBeDisabled();

  fireEvent.press(screen.getByText('Start checking Self-Test'));
  expect(await screen.findByText('All')).toBeTruthy();
  expect(started()).toEqual([[1, 2, 3, 4, 5, 6, 7]]);

  // Was being chosen while the check began.
  screen.rerender(page(9));
  expect(screen.getByText('SN 9')).toBeTruthy();
  fireEvent.press(screen.getByText('Self-Test record'));

  answers['/is-support'] = 500;
  fireEvent.press(screen.getByText('Initiate self-test'));
  fireEvent(screen.getByText('SN 3'), 'accessibilityAction', {nativeEvent: {actionName: 'remove'}});
  expect(await screen.findByText(/Loading failed/)).toBeTruthy();
  fireEvent.press(screen.getByText('Start checking Self-Test'));
  await waitFor(() => expect(started()[1]).toEqual([1, 2, 4, 5, 6, 7]));
}, 20_000);

test.each([
  ['has begun when the devices are busy', [5, 5], [true, undefined]],
  ['has not when one of them could begin', [5, 1], [false, undefined]],
])('a check whose start was not answered %s', async (_, states, expected) => {
  serve({'/is-support': {data: states.map((supportCheck, deviceId) => ({deviceId, supportCheck}))}});
  expect(await startStore(selfCheckEffects).ask(START_SELF_CHECK, {deviceIds: [0, 1]})).toEqual(expected);
});
