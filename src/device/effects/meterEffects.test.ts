/*
 * Runs the meter handlers in a test store against mocked responses. The cases cover which failed
 * loads still open the form, saves for different meters, and a load that starts while a save for
 * the same meter is pending.
 */
import {REQUEST_METER_CONFIG_INFO, UPLOAD_METER_CONFIG_DATA} from '@/store/actionTypes';
import {createTestStore, mockResponses, waitForPromises} from '@/testing/testStore';
import {meterEffects} from './meterEffects';

// The loading overlay is mocked, because its timers would keep running after the tests.
jest.mock('@/foundation/feedback/loadingManager');

test.each([
  ['opens with default values if the service has no configuration', 404, true],
  ['opens with default values if the service rejects the request for the configuration', 412, true],
  ['does not open if the service rejects too many requests', 429, false],
  ['does not open if the service has an internal error', 500, false],
])('the meter form %s', async (_, responseStatus, opens) => {
  // The specification loads in each case, so the status of the configuration decides: 404 and 412
  // are client errors outside `temporaryErrors`, 429 is listed there, and 500 lies outside the 400
  // to 499 range.
  mockResponses({
    '/config': responseStatus,
    '/spec': {ctSpec: 'CT3', meterType: ['SINGLE_PHASE'], defaultType: 'SINGLE_PHASE'},
  });
  const meter = {plantId: 5, deviceId: 1};
  const [ok, model] = await createTestStore(meterEffects).dispatchAndWait(
    REQUEST_METER_CONFIG_INFO,
    meter,
    'callback',
  );
  expect(ok).toBe(opens);
  if (opens) expect(model).toMatchObject({config: {systemType: 'SINGLE_PHASE'}});
});

test('saves the configurations of two meters in parallel', async () => {
  const requests = mockResponses({'/config': true});
  const {dispatchAndWait} = createTestStore(meterEffects);
  const save = (deviceId: number) =>
    dispatchAndWait(
      UPLOAD_METER_CONFIG_DATA,
      {plantId: 5, deviceId, systemType: 'SINGLE_PHASE', ctDataList: []},
      'callback',
    );
  expect(await Promise.all([save(1), save(2)])).toEqual([[true], [true]]);
  // One request per meter: a successful save is not followed by a read that checks the stored
  // configuration.
  expect(requests).toHaveLength(2);
});

test('a meter form that opens during a save shows the new configuration', async () => {
  mockResponses({'/spec': {ctSpec: 'CT3', meterType: ['SINGLE_PHASE', 'THREE_PHASE']}});
  // Taken after `mockResponses`, so that requests for the specification still reach the mocked
  // answers.
  const {fetch} = globalThis;
  let stored = JSON.stringify({type: 'SINGLE_PHASE'});
  globalThis.fetch = async (address, options) => {
    if (!String(address).includes('/config')) return fetch(address, options);
    if (options?.method === 'POST') {
      // The new body is stored only after this wait. A load that did not wait for the save would
      // still read `SINGLE_PHASE`.
      await waitForPromises();
      stored = String(options.body);
    }
    const text = stored;
    return {
      status: 200,
      headers: new Headers({'content-type': 'application/json'}),
      text: async () => text,
    } as Response;
  };

  const {dispatchAndWait} = createTestStore(meterEffects);
  const meter = {plantId: 5, deviceId: 1};
  // Not awaited, so that the load below is dispatched while the save is pending.
  void dispatchAndWait(
    UPLOAD_METER_CONFIG_DATA,
    {...meter, systemType: 'THREE_PHASE', ctDataList: []},
    'callback',
  );
  const result = await dispatchAndWait(REQUEST_METER_CONFIG_INFO, meter, 'callback');
  expect(result).toMatchObject([true, {config: {systemType: 'THREE_PHASE'}}]);
});
