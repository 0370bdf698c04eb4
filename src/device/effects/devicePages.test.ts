/*
 * Dispatches device actions to a store with the real handlers and compares the outcome with what
 * the service was set up to say. `serve` fixes the answers and has to come before the action,
 * `ask` resolves to the arguments of the callback, and `settle` lets pending work finish before
 * requests or events are counted. Leaving out the answer to a change plays the case in which its
 * response is lost.
 */
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {saveToken} from '@/foundation/storage/tokens';
import {
  EVENT_UPDATE_PLANT_DEVICE,
  P_HANDLE_EDIT_DEVICE,
  REQUEST_ADD_GATEWAY,
  REQUEST_DEVICE_COMM_INFO,
  REQUEST_DEVICE_HOME_CHART,
  REQUEST_REMOVE_DEVICE_OF_PLANT,
} from '@/store/actionTypes';
import {serve, settle, startStore} from '@/testing/testStore';
import {deviceChartEffects} from './deviceChartEffects';
import {deviceConnectionEffects} from './deviceConnectionEffects';
import {deviceOperationEffects} from './deviceOperationEffects';

// Its timers would outlive the tests.
jest.mock('@/foundation/feedback/loadingManager');

const start = () => startStore(deviceChartEffects, deviceConnectionEffects, deviceOperationEffects);

type Node = {deviceId: number};
const node = (deviceId: number, ...childList: object[]) => ({deviceId, childList});

// Device 1 asks each time. A root with another ID, here 9, is its parent; a root with its own ID
// makes it the top of the tree. Then 2, 3 and 4 use up the three levels, 5 is left out, and 6
// follows as the second direct child.
test.each([
  ['its parent', [node(9, node(1))], [9], []],
  [
    'all that hangs on it, three levels deep',
    [node(1, node(2, node(3, node(4, node(5)))), node(6))],
    [],
    [2, 3, 4, 6],
  ],
  ['nothing', [], [], []],
])('a device is connected to %s', async (_, tree, parents, children) => {
  serve({'get-communication': tree});
  const [, found] = await start().ask(REQUEST_DEVICE_COMM_INFO, {deviceId: 1});
  const {parentDevices, childDevices} = found as {parentDevices: Node | null; childDevices: Node[]};
  // Having no parent gives null, which the filter turns into an empty list.
  expect([parentDevices].filter(Boolean).map(one => one?.deviceId)).toEqual(parents);
  expect(childDevices.map(({deviceId}) => deviceId)).toEqual(children);
});

// `place` answers the lookup and `added` the addition; the remaining columns are collected in
// `answer` as status and data. The data is plain text if the handler stops before the addition,
// and an object once it has tried. An empty list still counts as added, but leaves both fields
// null.
test.each([
  ['is in another plant', {addedByOther: true}, [], false, 'A1'],
  ['is in this plant', {existed: true}, [], false, 'A1'],
  ['is new', {}, [{sn: 'A1', id: 7}], true, {deviceSn: 'A1', deviceId: 7}],
  ['is new, and the service names no device', {}, [], true, {deviceSn: null, deviceId: null}],
  ['is refused', {}, 412, false, {deviceSn: 'A1', deviceId: null}],
  ['cannot be looked up', 500, [], false, 'A1'],
])('a logger that %s', async (_, place, added, ...answer) => {
  serve({'device/gateway/A1': place, '/gateway': added});
  expect(await start().ask(REQUEST_ADD_GATEWAY, {plantId: 5, deviceSn: 'A1'})).toEqual(answer);
});

test('whoever signs in while a logger is looked up does not add it', async () => {
  const requests = serve({'device/gateway/A1': {}, '/gateway': []});
  // Not awaited through `ask`, because the token has to change between the lookup and the
  // addition.
  start().dispatch({
    type: REQUEST_ADD_GATEWAY,
    payload: {plantId: 5, deviceSn: 'A1', goNextCallback: () => {}},
  });
  await saveToken({access_token: 'of somebody else', token_type: 'bearer'});
  await settle();
  // Only the lookup was sent. The addition must not follow with the token of the new user.
  expect(requests).toHaveLength(1);
});

/** What the service says of the plant after an answer was lost. */
const listed = (...devices: object[]) => ({'/fast/device/5/device-list': devices});
const west = {plantId: 5, systemId: 6, deviceId: 1, name: 'West'};

// The second column is the expected status, and the last holds what the service says when asked
// afterwards. If the list cannot be loaded, as in the third case, the removal counts as not done.
// The ID '1' is text, although the payload holds a number, and must still match.
test.each([
  ['a device that is still there', false, REQUEST_REMOVE_DEVICE_OF_PLANT, listed({deviceId: '1'})],
  ['a device that has gone', true, REQUEST_REMOVE_DEVICE_OF_PLANT, listed({deviceId: '2'})],
  ['a device that nobody knows of', false, REQUEST_REMOVE_DEVICE_OF_PLANT, {}],
  ['a logger that has come', true, REQUEST_ADD_GATEWAY, listed({deviceId: 7, deviceSn: 'A1'})],
  ['a logger that has not come', false, REQUEST_ADD_GATEWAY, listed({deviceId: 7, deviceSn: 'A2'})],
  ['a device with its new name', true, P_HANDLE_EDIT_DEVICE, {'/v3/detail': {name: 'West'}}],
  ['a device with its old name', false, P_HANDLE_EDIT_DEVICE, {'/v3/detail': {name: 'East'}}],
])('after a lost answer %s says whether it was done: %s', async (_, isDone, type, answers) => {
  // Each case gets its own mock, so reloads from earlier cases are not counted.
  const renewLists = jest.fn();
  appEventEmitter.addListener(EVENT_UPDATE_PLANT_DEVICE, renewLists);
  serve({...answers, 'device/gateway/A1': {}});
  const [ok] = await start().ask(type, {...west, deviceIds: [1], deviceSn: 'A1'});
  await settle();
  expect(ok).toBe(isDone);
  // Exactly one reload is expected for failures too, since a lost answer leaves the state of the
  // plant uncertain.
  expect(renewLists).toHaveBeenCalledTimes(1);
});

test('of two names that a device is given the later one arrives last', async () => {
  const arrived: unknown[] = [];
  let delay = 40;
  serve({'': true});
  const {fetch} = globalThis;
  // Each request is held back before its name is recorded, the first for 10 ms and the second for
  // 2.5 ms. The order West, East therefore holds only if the second rename waits for the first to
  // end.
  globalThis.fetch = async (...request) => {
    await new Promise(resolve => setTimeout(resolve, (delay /= 4)));
    arrived.push(JSON.parse(String(request[1]?.body)).name);
    return fetch(...request);
  };
  // Both renames go to the same store and device; the device ID is the key by which `oneAtATime`
  // keeps them apart.
  const {ask} = start();
  await Promise.all(['West', 'East'].map(name => ask(P_HANDLE_EDIT_DEVICE, {...west, name})));
  expect(arrived).toEqual(['West', 'East']);
});

test('a logger that came without an answer is a success at the next try', async () => {
  const order = {plantId: 5, deviceSn: 'A1'};
  // Only the lookup is answered, so the addition stays unconfirmed and the ID null.
  serve({'device/gateway/A1': {}});
  expect(await start().ask(REQUEST_ADD_GATEWAY, order)).toEqual([false, {deviceSn: 'A1', deviceId: null}]);
  // A logger that already exists is normally refused. Here the list shows it in the plant, so the
  // retry returns its ID, 7.
  serve({'device/gateway/A1': {existed: true}, ...listed({deviceId: 7, deviceSn: 'A1'})});
  expect(await start().ask(REQUEST_ADD_GATEWAY, order)).toEqual([true, {deviceSn: 'A1', deviceId: 7}]);
});

/**
 * The values are text, as the handler converts them with `Number`: '0' counts as no power, '1' as
 * power. The shared time does not affect which field is chosen.
 */
const readings = (...values: string[]) => values.map(value => ({collectionTime: 1_714_500_000, value}));

// Panels replace the inverter if they alone have power, or if neither has power and the inverter
// sent no readings at all. In the second row its two zeros are readings, so the inverter stays.
test.each([
  ['INVERTER', [], [], 'DPi_t1'],
  ['INVERTER', readings('0', '0'), [], 'APo_t1'],
  ['INVERTER', readings('0', '0'), readings('3456'), 'DPi_t1'],
  ['INVERTER', readings('0', '1'), readings('3456'), 'APo_t1'],
  ['MICRO_INVERTER', [], readings('3456'), 'APo_t1'],
])('the curve of a %s with %j, and %j of its panels, is that of %s', async (...given) => {
  const [deviceType, ofInverter, ofPanels, key] = given;
  serve({
    'stats/day': [
      {storageName: 'APo_t1', unit: 'W', detailList: ofInverter},
      {storageName: 'DPi_t1', unit: 'W', detailList: ofPanels},
    ],
  });
  // `date` is only stored as the selected day; the request and the chart use the year, month and
  // day.
  const day = {year: 2024, month: 5, day: 1, date: new Date(), isShowLoading: false};
  const [, drawn] = await start().ask(REQUEST_DEVICE_HOME_CHART, {...day, deviceId: 1, deviceType});
  expect(drawn).toMatchObject({parameterList: [{key}]});
});
