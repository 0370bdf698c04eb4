import {
  INIT_DEVICE_DETAIL,
  P_HANDLE_EDIT_DEVICE,
  REQUEST_ADD_GATEWAY,
  REQUEST_DEVICE_COMM_INFO,
  REQUEST_DEVICE_DETAIL,
  REQUEST_DEVICE_HOME_CHART,
  REQUEST_REMOVE_DEVICE_OF_PLANT,
  RESET_DEVICE_DATA_NOT_HOME,
} from '@/store/actionTypes';
import {serve, settle, startStore} from '@/testing/testStore';
import {deviceChartEffects} from './deviceChartEffects';
import {deviceConnectionEffects} from './deviceConnectionEffects';
import {deviceDetailEffects} from './deviceDetailEffects';
import {deviceOperationEffects} from './deviceOperationEffects';

const start = () => {
  const store = startStore(
    deviceChartEffects,
    deviceConnectionEffects,
    deviceDetailEffects,
    deviceOperationEffects,
  );
  return {...store, device: () => store.getState().deviceModule};
};

/** Answers the request for each device when the test says so. */
function answerLater() {
  const waiting = new Map<number, () => void>();
  globalThis.fetch = ((_: string, {body}: {body: string}) =>
    new Promise(resolve => {
      const {deviceId} = JSON.parse(body);
      const text = async () => JSON.stringify({deviceId, paramCategoryList: []});
      waiting.set(deviceId, () => resolve({status: 200, headers: new Map(), text}));
    })) as never;
  return async (deviceId: number) => {
    waiting.get(deviceId)!();
    await settle();
  };
}

test.each([
  [
    'another device has been opened since',
    (store: ReturnType<typeof start>) =>
      store.dispatch({type: REQUEST_DEVICE_DETAIL, payload: {deviceId: 2}}),
  ],
  [
    'the page has been left',
    (store: ReturnType<typeof start>) => store.dispatch({type: RESET_DEVICE_DATA_NOT_HOME}),
  ],
])('an answer is dropped when %s', async (_, goOn) => {
  const answer = answerLater();
  const store = start();
  store.dispatch({type: INIT_DEVICE_DETAIL, payload: {deviceId: 1, isShowLoading: false}});
  await settle();
  goOn(store);
  await settle();
  await answer(1);
  expect(store.device().deviceDetail).toBeUndefined();
});

test('a home page keeps its device while the detail page above it shows another one', async () => {
  const answer = answerLater();
  const {dispatch, device} = start();
  for (const [deviceId, isHome] of [
    [1, true],
    [2, false],
  ] as const) {
    dispatch({type: REQUEST_DEVICE_DETAIL, payload: {deviceId, isHome}});
    await settle();
    await answer(deviceId);
  }
  expect(device()).toMatchObject({deviceHome: {deviceId: 1}, deviceDetail: {deviceId: 2}});
});

test('a device renamed late does not push aside the one that is open', async () => {
  serve({'v3/detail': {deviceId: 2}, 'device/1': {}});
  const {dispatch, ask, device} = start();
  dispatch({type: REQUEST_DEVICE_DETAIL, payload: {deviceId: 2}});
  await settle();
  const name = {plantId: 5, systemId: 6, deviceId: 1, name: 'Barn'};
  expect(await ask(P_HANDLE_EDIT_DEVICE, name)).toEqual([true, 'Barn']);
  expect(device()).toMatchObject({detailDeviceId: 2, deviceDetail: {deviceId: 2}});
});

const node = (deviceId: number, ...childList: object[]) => ({deviceId, childList});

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
  const {dispatch, device} = start();
  dispatch({type: REQUEST_DEVICE_COMM_INFO, payload: {deviceId: 1}});
  await settle();
  const {parentDevices, childDevices} = device();
  expect([parentDevices].filter(Boolean).map(one => one?.deviceId)).toEqual(parents);
  expect(childDevices?.list.map(({deviceId}) => deviceId)).toEqual(children);
});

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

test('a device that could not be removed is not reported as removed', async () => {
  serve({'/device': 500});
  const [answer] = await start().ask(
    REQUEST_REMOVE_DEVICE_OF_PLANT,
    {plantId: 5, deviceIds: [1]},
    'callback',
  );
  expect(answer).toMatchObject({status: false});
});

test.each([
  ['INVERTER', [], 'DPi_t1'],
  ['INVERTER', [{collectionTime: 1_714_500_000, value: '0'}], 'APo_t1'],
  ['MICRO_INVERTER', [], 'APo_t1'],
])('the curve of a %s with %j is that of %s', async (deviceType, detailList, key) => {
  serve({
    'stats/day': [
      {storageName: 'APo_t1', unit: 'W', detailList},
      {storageName: 'DPi_t1', unit: 'W'},
    ],
  });
  const {dispatch, device} = start();
  const day = {year: 2024, month: 5, day: 1, date: new Date()};
  dispatch({
    type: REQUEST_DEVICE_HOME_CHART,
    payload: {...day, deviceId: 1, deviceType, isShowLoading: false},
  });
  await settle();
  expect(device()).toMatchObject({homeParameterSelectedList: [{key}], isHomeChartLoading: false});
});
