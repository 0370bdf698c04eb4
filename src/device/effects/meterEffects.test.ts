import {REQUEST_METER_CONFIG_INFO, UPLOAD_METER_CONFIG_DATA} from '@/store/actionTypes';
import {serve, settle, startStore} from '@/testing/testStore';
import {meterEffects} from './meterEffects';

// Its timers would outlive the tests.
jest.mock('@/foundation/feedback/loadingManager');

test.each([
  ['the service has nothing', 404, true],
  ['the service refuses it', 412, true],
  ['it is asked too often', 429, false],
  ['the service fails', 500, false],
])('without what is stored of a meter, because %s, the page begins: %s', async (_, refusal, begins) => {
  serve({
    '/config': refusal,
    '/spec': {ctSpec: 'CT3', meterType: ['SINGLE_PHASE'], defaultType: 'SINGLE_PHASE'},
  });
  const meter = {plantId: 5, deviceId: 1};
  const [ok, model] = await startStore(meterEffects).ask(REQUEST_METER_CONFIG_INFO, meter, 'callback');
  expect(ok).toBe(begins);
  if (begins) expect(model).toMatchObject({config: {systemType: 'SINGLE_PHASE'}});
});

test('another meter can be saved while the first one still is', async () => {
  const requests = serve({'/config': true});
  const {ask} = startStore(meterEffects);
  const save = (deviceId: number) =>
    ask(
      UPLOAD_METER_CONFIG_DATA,
      {plantId: 5, deviceId, systemType: 'SINGLE_PHASE', ctDataList: []},
      'callback',
    );
  expect(await Promise.all([save(1), save(2)])).toEqual([[true], [true]]);
  expect(requests).toHaveLength(2);
});

test('a meter that is opened while it is being saved begins with what is saved', async () => {
  serve({'/spec': {ctSpec: 'CT3', meterType: ['SINGLE_PHASE', 'THREE_PHASE']}});
  const {fetch} = globalThis;
  let stored = JSON.stringify({type: 'SINGLE_PHASE'});
  globalThis.fetch = async (address, options) => {
    if (!String(address).includes('/config')) return fetch(address, options);
    if (options?.method === 'POST') {
      await settle();
      stored = String(options.body);
    }
    const text = stored;
    return {
      status: 200,
      headers: new Headers({'content-type': 'application/json'}),
      text: async () => text,
    } as Response;
  };

  const {ask} = startStore(meterEffects);
  const meter = {plantId: 5, deviceId: 1};
  void ask(UPLOAD_METER_CONFIG_DATA, {...meter, systemType: 'THREE_PHASE', ctDataList: []}, 'callback');
  const answer = await ask(REQUEST_METER_CONFIG_INFO, meter, 'callback');
  expect(answer).toMatchObject([true, {config: {systemType: 'THREE_PHASE'}}]);
});
