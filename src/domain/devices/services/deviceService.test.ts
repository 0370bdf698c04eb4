import {serve} from '@/testing/testStore';
import {
  checkGatewayIsCanAdd,
  getDeviceCommInfo,
  getDeviceDayStatistic,
  getDeviceDetailInfoV3,
  getDeviceRemoteControlStatus,
  getMonitorDeviceList,
  getPlantDeviceList,
  getPlantInverterList,
  getSimStatus,
  removeDevice2Plant,
} from './deviceService';

test.each([
  [
    'a label with signs of an address stays one value',
    () => checkGatewayIsCanAdd({plantId: 1, gatewaySn: '../27?a=1#/😀'}),
    '/device/gateway/..%2F27%3Fa%3D1%23%2F%F0%9F%98%80',
  ],
  [
    'the state 0 is asked for',
    () => getPlantInverterList({plantId: 1, deviceStatus: 0}),
    '/1/inverter?page=1&size=20&order.direction=DESC&order.property=device_sn&deviceStatus=0',
  ],
  [
    'no keyword and no state are left out',
    () => getMonitorDeviceList({deviceType: 'METER'}),
    '/METER/list?page=1&size=20&order.direction=DESC&order.property=device_sn&powerTypeList=PV',
  ],
  ['a kind in any form', () => getPlantDeviceList({plantId: 1, deviceType: '5'}), 'deviceType=METER&'],
  ['SIM cards have a host of their own', () => getSimStatus({sn: '27'}), '/sim/info-by-sn?sn=27'],
])('%s', async (_, ask, part) => {
  const requests = serve({});
  await ask();
  expect(requests[0]?.address).toContain(part);
});

test.each([
  [
    'value',
    {paramCategoryList: [null, {fieldList: [null, {key: 'Power'}]}]},
    getDeviceDetailInfoV3,
    {paramCategoryList: [{fieldList: [{key: 'Power'}]}]},
  ],
  [
    'point of a curve',
    [{detailList: [null, {value: 1}]}],
    () => getDeviceDayStatistic({deviceId: 1, day: '2024/05/01'}),
    [{detailList: [{value: 1}]}],
  ],
  [
    'child',
    [{deviceId: 1, childList: [null, {deviceId: 2}]}],
    getDeviceCommInfo,
    [{deviceId: 1, childList: [{deviceId: 2, childList: []}]}],
  ],
])('a broken %s does not hide the others', async (_, answer, ask, data) => {
  serve({'/device': answer});
  expect(await ask({deviceId: 1})).toMatchObject({status: true, data});
});

test('an empty list is sent as such, and no plant is not all plants', async () => {
  const requests = serve({});
  await getDeviceRemoteControlStatus({productIdList: []});
  expect(requests[0]?.options.body).toBe('[]');
  const {status} = await removeDevice2Plant({plantId: '', deviceIds: [1]});
  expect([status, requests.length]).toEqual([false, 1]);
});
