/*
 * Runs the real chart, connection and operation handlers in a test store and checks what they pass
 * to their callbacks, which requests they send and which reload events they emit. Each test first
 * sets the answers of the service with `mockResponses`, then dispatches an action;
 * `dispatchAndWait` resolves to the arguments of the callback, normally a status and its data. A
 * change whose request has no mocked answer stands for one that got no response, so the handler
 * has to find out from a second request whether it was carried out.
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
import {createTestStore, mockResponses, waitForPromises} from '@/testing/testStore';
import {deviceChartEffects} from './deviceChartEffects';
import {deviceConnectionEffects} from './deviceConnectionEffects';
import {deviceOperationEffects} from './deviceOperationEffects';

// The loading overlay is mocked, because its timers would keep running after the tests.
jest.mock('@/foundation/feedback/loadingManager');

const createStore = () =>
  createTestStore(deviceChartEffects, deviceConnectionEffects, deviceOperationEffects);

type Node = {deviceId: number};
const node = (deviceId: number, ...childList: object[]) => ({deviceId, childList});

// The requested device is always 1. In the first case the root is 9, so it is the parent and its
// children are not listed. In the second the root is 1 itself: 2, 3 and 4 are on levels one to
// three, 5 is cut off on the fourth, and 6 comes last because each device is followed by its own
// children first.
test.each([
  ['its parent device', [node(9, node(1))], [9], []],
  [
    'its child devices, down to the third level',
    [node(1, node(2, node(3, node(4, node(5)))), node(6))],
    [],
    [2, 3, 4, 6],
  ],
  ['an empty list if there are none', [], [], []],
])('loads the devices that are connected to a device: %s', async (_, tree, parents, children) => {
  mockResponses({'get-communication': tree});
  const [, connections] = await createStore().dispatchAndWait(REQUEST_DEVICE_COMM_INFO, {deviceId: 1});
  const {parentDevices, childDevices} = connections as {parentDevices: Node | null; childDevices: Node[]};
  // Dropping a null parent lets all cases compare plain lists of IDs.
  expect([parentDevices].filter(Boolean).map(one => one?.deviceId)).toEqual(parents);
  expect(childDevices.map(({deviceId}) => deviceId)).toEqual(children);
});

// After the title come the answer to the check, the answer to the addition, and the two expected
// callback arguments. A number makes that request fail. Failures before the addition return the
// serial number as text, whereas a rejected addition returns an object with a null ID.
test.each([
  ['does not add a data logger to a plant if it is in another one', {addedByOther: true}, [], false, 'A1'],
  ['does not add a data logger to a plant that already contains it', {existed: true}, [], false, 'A1'],
  ['adds a new data logger to a plant', {}, [{sn: 'A1', id: 7}], true, {deviceSn: 'A1', deviceId: 7}],
  [
    'adds a new data logger even if the service returns no ID',
    {},
    [],
    true,
    {deviceSn: null, deviceId: null},
  ],
  [
    'reports a failure if the service rejects the new data logger',
    {},
    412,
    false,
    {deviceSn: 'A1', deviceId: null},
  ],
  [
    'does not add a data logger if the service fails to check whether it belongs to a plant',
    500,
    [],
    false,
    'A1',
  ],
])('%s', async (_, place, added, ...answer) => {
  mockResponses({'device/gateway/A1': place, '/gateway': added});
  expect(await createStore().dispatchAndWait(REQUEST_ADD_GATEWAY, {plantId: 5, deviceSn: 'A1'})).toEqual(
    answer,
  );
});

test('does not add a data logger if another user signs in while the service is checking it', async () => {
  const requests = mockResponses({'device/gateway/A1': {}, '/gateway': []});
  // Plain `dispatch` does not wait for the callback, so the token can change while the check is
  // still running.
  createStore().dispatch({
    type: REQUEST_ADD_GATEWAY,
    payload: {plantId: 5, deviceSn: 'A1', goNextCallback: () => {}},
  });
  await saveToken({access_token: 'other', token_type: 'bearer'});
  // Without this wait, the count below would be 1 even if the addition were sent a moment later.
  await waitForPromises();
  // The one request is the check; a second one would be the addition, made under the other
  // account.
  expect(requests).toHaveLength(1);
});

/**
 * Responds with the devices of the plant. The handlers load them to find out whether a request without a response was
 * carried out.
 */
const respondWithDevices = (...devices: object[]) => ({'/fast/device/5/device-list': devices});
/**
 * The plant ID has to match the path in `respondWithDevices`. Together with the fields added at
 * dispatch, this one payload serves renaming, removing and adding.
 */
const westDevice = {plantId: 5, systemId: 6, deviceId: 1, name: 'West'};

// The answers here are those to the follow-up request, not to the change itself. The removal cases
// list IDs as text while the payload has the number 1, so they also need the handler to compare
// both as strings.
test.each([
  [
    'removing a device fails if it is still in the plant',
    false,
    REQUEST_REMOVE_DEVICE_OF_PLANT,
    respondWithDevices({deviceId: '1'}),
  ],
  [
    'removing a device succeeds if it is no longer in the plant',
    true,
    REQUEST_REMOVE_DEVICE_OF_PLANT,
    respondWithDevices({deviceId: '2'}),
  ],
  ['removing a device fails if the device list cannot be loaded', false, REQUEST_REMOVE_DEVICE_OF_PLANT, {}],
  [
    'adding a data logger succeeds if it is in the plant',
    true,
    REQUEST_ADD_GATEWAY,
    respondWithDevices({deviceId: 7, deviceSn: 'A1'}),
  ],
  [
    'adding a data logger fails if it is not in the plant',
    false,
    REQUEST_ADD_GATEWAY,
    respondWithDevices({deviceId: 7, deviceSn: 'A2'}),
  ],
  [
    'renaming a device succeeds if it has the new name',
    true,
    P_HANDLE_EDIT_DEVICE,
    {'/v3/detail': {name: 'West'}},
  ],
  [
    'renaming a device fails if it still has the old name',
    false,
    P_HANDLE_EDIT_DEVICE,
    {'/v3/detail': {name: 'East'}},
  ],
])('without a response from the service, %s', async (_, isDone, type, answers) => {
  const reloadLists = jest.fn();
  appEventEmitter.addListener(EVENT_UPDATE_PLANT_DEVICE, reloadLists);
  // The empty answer means that the logger is in no plant, so the addition goes ahead. The other
  // actions do not use it.
  mockResponses({...answers, 'device/gateway/A1': {}});
  const [ok] = await createStore().dispatchAndWait(type, {...westDevice, deviceIds: [1], deviceSn: 'A1'});
  // The handlers call back before they emit the reload event, and the wait also gives an unwanted
  // second event time to show up.
  await waitForPromises();
  expect(ok).toBe(isDone);
  // The lists are reloaded even when the result is a failure, because the change may still have
  // been carried out.
  expect(reloadLists).toHaveBeenCalledTimes(1);
});

test('saves two new names of a device one after the other, so that the device keeps the last one', async () => {
  const receivedNames: unknown[] = [];
  let delay = 40;
  mockResponses({'': true});
  // Captured after `mockResponses`, so that the wrapper below passes requests on to the mocked
  // answers.
  const {fetch} = globalThis;
  globalThis.fetch = async (...request) => {
    // The first request takes 40 / 4 = 10 ms and the second 2.5 ms. If both were sent at once,
    // East would be recorded before West and the test would fail.
    await new Promise(resolve => setTimeout(resolve, (delay /= 4)));
    receivedNames.push(JSON.parse(String(request[1]?.body)).name);
    return fetch(...request);
  };
  const {dispatchAndWait} = createStore();
  await Promise.all(
    ['West', 'East'].map(name => dispatchAndWait(P_HANDLE_EDIT_DEVICE, {...westDevice, name})),
  );
  expect(receivedNames).toEqual(['West', 'East']);
});

test('adding a data logger succeeds on retry if the first request was carried out, but got no response', async () => {
  const request = {plantId: 5, deviceSn: 'A1'};
  // Neither the addition nor the device list has an answer here, so the first attempt cannot
  // confirm the logger and reports a null ID.
  mockResponses({'device/gateway/A1': {}});
  expect(await createStore().dispatchAndWait(REQUEST_ADD_GATEWAY, request)).toEqual([
    false,
    {deviceSn: 'A1', deviceId: null},
  ]);
  // The logger now counts as existing, which alone would be a failure. The handler finds it in the
  // device list and reports success with the ID 7 from there.
  mockResponses({'device/gateway/A1': {existed: true}, ...respondWithDevices({deviceId: 7, deviceSn: 'A1'})});
  expect(await createStore().dispatchAndWait(REQUEST_ADD_GATEWAY, request)).toEqual([
    true,
    {deviceSn: 'A1', deviceId: 7},
  ]);
});

const readings = (...values: string[]) => values.map(value => ({collectionTime: 1_714_500_000, value}));

// The columns are the device type, the readings of the inverter, those of its panels, and the
// field that the chart should show. No readings and readings of 0 differ: with idle panels, the
// former selects the panels and the latter keeps the inverter. A micro-inverter has no separate
// panel field to switch to.
test.each([
  ['the solar panels if an inverter reports no power', 'INVERTER', [], [], 'DPi_t1'],
  [
    'an inverter that reports 0 all day if its solar panels report nothing',
    'INVERTER',
    readings('0', '0'),
    [],
    'APo_t1',
  ],
  ['the solar panels if only they have power', 'INVERTER', readings('0', '0'), readings('3456'), 'DPi_t1'],
  ['an inverter that has power', 'INVERTER', readings('0', '1'), readings('3456'), 'APo_t1'],
  [
    'a micro-inverter even if only its solar panels have power',
    'MICRO_INVERTER',
    [],
    readings('3456'),
    'APo_t1',
  ],
])('the chart on the home page of a device shows the power of %s', async (...given) => {
  const [, deviceType, inverterReadings, panelReadings, key] = given;
  mockResponses({
    'stats/day': [
      {storageName: 'APo_t1', unit: 'W', detailList: inverterReadings},
      {storageName: 'DPi_t1', unit: 'W', detailList: panelReadings},
    ],
  });
  // Without a `periodType`, the handler loads a day; other periods return before any request.
  const day = {year: 2024, month: 5, day: 1, date: new Date(), isShowLoading: false};
  const [, dayChart] = await createStore().dispatchAndWait(REQUEST_DEVICE_HOME_CHART, {
    ...day,
    deviceId: 1,
    deviceType,
  });
  // `toMatchObject` compares the length of arrays, so the chart must have exactly one parameter,
  // of which only the key is checked.
  expect(dayChart).toMatchObject({parameterList: [{key}]});
});
