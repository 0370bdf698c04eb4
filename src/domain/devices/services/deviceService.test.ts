import {mockResponses} from '@/testing/testStore';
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
    'encodes special characters of a serial number in the path',
    () => checkGatewayIsCanAdd({plantId: 1, gatewaySn: '../27?a=1#/😀'}),
    '/device/gateway/..%2F27%3Fa%3D1%23%2F%F0%9F%98%80',
  ],
  [
    'sends the device status 0 as a filter',
    () => getPlantInverterList({plantId: 1, deviceStatus: 0}),
    '/1/inverter?page=1&size=20&order.direction=DESC&order.property=device_sn&deviceStatus=0',
  ],
  [
    'omits an empty keyword and a missing status from the request for devices',
    () => getMonitorDeviceList({deviceType: 'METER'}),
    '/METER/list?page=1&size=20&order.direction=DESC&order.property=device_sn&powerTypeList=PV',
  ],
  [
    'sends the key of a device type that is given as a number',
    () => getPlantDeviceList({plantId: 1, deviceType: '5'}),
    'deviceType=METER&',
  ],
  [
    'requests the status of a SIM card by serial number',
    () => getSimStatus({sn: '27'}),
    '/sim/info-by-sn?sn=27',
  ],
])('%s', async (_, send, part) => {
  const requests = mockResponses({});
  await send();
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
    'point of a daily series',
    [{detailList: [null, {value: 1}]}],
    () => getDeviceDayStatistic({deviceId: 1, day: '2024/05/01'}),
    [{detailList: [{value: 1}]}],
  ],
  [
    'connected device',
    [{deviceId: 1, childList: [null, {deviceId: 2}]}],
    getDeviceCommInfo,
    [{deviceId: 1, childList: [{deviceId: 2, childList: []}]}],
  ],
])('removes an invalid %s from the response, and keeps the valid ones', async (_, response, send, data) => {
  mockResponses({'/device': response});
  expect(await send({deviceId: 1})).toMatchObject({status: true, data});
});

test('sends an empty list as a request body, but sends no deletion of devices without a plant id', async () => {
  const requests = mockResponses({});
  await getDeviceRemoteControlStatus({productIdList: []});
  expect(requests[0]?.options.body).toBe('[]');
  const {status} = await removeDevice2Plant({plantId: '', deviceIds: [1]});
  expect([status, requests.length]).toEqual([false, 1]);
});
