/*
 * Tests the self-check page with a test store, the self-check effects and mocked responses. The
 * first test is one long session in which each step builds on the state that the previous ones
 * left: select, start, return, fail to reload, start again. The second test dispatches the start
 * action without a page.
 */
import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {selfCheckEffects} from '@/maintenance/effects/selfCheckEffects';
import {START_SELF_CHECK} from '@/maintenance/selfCheckActions';
import {createTestStore, mockResponses} from '@/testing/testStore';
import {ItalyCheckPage} from './ItalyCheckPage';

jest.mock('@/foundation/feedback/loadingManager');

const ids = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];
const createDevice = (deviceId: number) => ({
  deviceId,
  deviceSn: `SN ${deviceId}`,
  name: '',
  kind: 1,
  state: 1,
});

/**
 * Devices 1 to 7 can start the self-check. Device 8 is busy, 9 does not support it, and 10 is unknown to the service.
 */
const support = ids.map(id => ({deviceId: String(id), supportCheck: [5, 3, 0][id - 8] ?? 1}));

test('starts the self-check only on the selected devices that support it', async () => {
  // Kept in a variable, because the test replaces one of the responses later.
  const responses: Record<string, unknown> = {
    '/is-support': {data: support},
    '/scan-batch': true,
    '/get-records': {total: 0, data: []},
  };
  const requests = mockResponses(responses);
  // Gives one array of device ids for each start request so far, in the order of the requests.
  const started = () =>
    requests
      .filter(({address}) => address.endsWith('/scan-batch'))
      .map(({options}) => JSON.parse(options.body as string).deviceIds);

  const store = createTestStore(selfCheckEffects);
  const createPage = (chosen?: number) => (
    <Provider store={store}>
      <ItalyCheckPage
        navigation={{} as never}
        route={{key: '', name: '', params: chosen ? {post: createDevice(chosen) as never} : undefined}}
      />
    </Provider>
  );
  render(createPage());
  // Device 10 is selected twice.
  for (const id of [...ids, 10]) screen.rerender(createPage(id));
  // For devices 1 to 7, `id - 8` is -7 to -1, which finds nothing in the array, so `supportCheck`
  // falls back to 1. Devices 8, 9 and 10 get 5, 3 and 0.
  await waitFor(() => expect(screen.getAllByText('Available')).toHaveLength(7));
  // A second row for device 10 would make this four.
  expect(screen.getAllByText('Not supported')).toHaveLength(3);
  expect(screen.getByRole('button', {name: 'Adding devices'})).toBeDisabled();

  fireEvent.press(screen.getByText('Start checking Self-Test'));
  expect(await screen.findByText('All')).toBeTruthy();
  expect(started()).toEqual([[1, 2, 3, 4, 5, 6, 7]]);

  // Selecting a device opens the tab with the devices again.
  screen.rerender(createPage(9));
  expect(screen.getByText('SN 9')).toBeTruthy();
  fireEvent.press(screen.getByText('Self-Test record'));

  // The next press returns to the first tab, which reloads the support and now fails.
  responses['/is-support'] = 500;
  fireEvent.press(screen.getByText('Initiate self-test'));
  fireEvent(screen.getByText('SN 3'), 'accessibilityAction', {nativeEvent: {actionName: 'remove'}});
  expect(await screen.findByText(/Loading failed/)).toBeTruthy();
  fireEvent.press(screen.getByText('Start checking Self-Test'));
  // The failed reload has not discarded the earlier answers: the devices that could start before
  // still can, except device 3, which was removed.
  await waitFor(() => expect(started()[1]).toEqual([1, 2, 4, 5, 6, 7]));
}, 20_000);

// Each row holds the end of the test's name, the `supportCheck` of devices 0 and 1, and the
// expected pair of `isStarted` and `refusal`.
test.each([
  ['started if all devices are busy', [5, 5], [true, undefined]],
  ['failed if one of the devices is not busy', [5, 1], [false, undefined]],
])('without a response from the service, a self-check counts as %s', async (_, states, expected) => {
  // The start request gets no response here, so the outcome has to follow from the support of the
  // devices.
  mockResponses({'/is-support': {data: states.map((supportCheck, deviceId) => ({deviceId, supportCheck}))}});
  expect(
    await createTestStore(selfCheckEffects).dispatchAndWait(START_SELF_CHECK, {deviceIds: [0, 1]}),
  ).toEqual(expected);
});
