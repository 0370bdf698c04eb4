/**
 * @jest-environment node
 */
import {start} from './testClient';

const now = Date.parse('2026-06-17T11:05:00Z');
beforeEach(() => jest.spyOn(Date, 'now').mockReturnValue(now));
afterEach(() => jest.restoreAllMocks());

async function startAs(name: string, organisation?: number) {
  const service = start();
  const token = await service.signIn(name, organisation);
  const ask = async (path: string, body?: unknown, method?: string) =>
    (await service.ask(path, {token, body, method})).data;
  return {...service, ask};
}

type Named = {storageName: string; value: string};

test('a new logger brings a plant to life, and takes everything along when it is unbound', async () => {
  const {ask} = await startAs('installer', 501);
  const gateway = '/maintain-s/power/system/9018/gateway';
  const check = '/maintain-s/operating/station/9018/device/gateway';
  expect(await ask(`${check}/1234`)).toEqual({code: 'DEVICE_NOT_FOUND'});
  expect(await ask(`${check}/2709011001`)).toEqual({existed: false, addedByOther: true});
  expect(await ask(gateway, [{sn: '2709011001'}])).toEqual({code: 'GATEWAY_EXISTED'});
  const [{id}] = await ask(gateway, [{sn: '2755555555', autoDiscovery: true}]);
  expect(await ask(`${check}/2755555555`)).toEqual({existed: true, addedByOther: false});
  expect(await ask('/maintain-s/fast/device/9018/device-types')).toEqual([
    'COLLECTOR',
    'INVERTER',
    'METER',
    'BATTERY',
  ]);

  jest.spyOn(Date, 'now').mockReturnValue(now + 3600_000);
  const working = await ask('/maintain-s/fast/system/9018');
  expect(working).toMatchObject({networkStatus: 'NORMAL', generationValue: expect.any(Number)});
  expect(working.generationTotal).toBeGreaterThan(0.5);

  await ask('/maintain-s/power/system/9018/device', [id], 'DELETE');
  expect(await ask('/maintain-s/fast/device/9018/device-list')).toEqual([]);
  expect(await ask('/maintain-s/station/9018')).toMatchObject({networkStatus: 'NO_DEVICE'});
});

test('who may only read changes no device, and strangers see none', async () => {
  const reader = await startAs('hugo', 501);
  const device = '/maintain-s/power/system/9011/device/9011002';
  expect(await reader.ask(device, {name: 'Mine'})).toEqual({code: 'AU_NO_OPERATION_PERMISSION'});
  expect(await reader.ask('/device-s/device/v3/detail', {deviceId: 9011002})).toMatchObject({
    name: 'Inverter 1',
  });
  const stranger = await startAs('clara');
  expect(await stranger.ask('/device-s/device/v3/detail', {deviceId: 9011002})).toEqual({
    code: 'NO_STATION_EXISTS',
  });
  expect((await stranger.ask('/maintain-s/operating/system/device/INVERTER/list')).total).toBe(0);
});

test('the values of a device are the last points of its curves', async () => {
  const {ask} = await startAs('installer', 501);
  const detail = await ask('/device-s/device/v3/detail', {deviceId: 9012002, siteId: 9012});
  const curves = await ask('/device-s/device/9012002/stats/day?day=2026%2F06%2F17');
  const fields: Named[] = detail.paramCategoryList.flatMap(({fieldList}: {fieldList: Named[]}) => fieldList);
  for (const {storageName, detailList} of curves) {
    expect(fields.find(one => one.storageName === storageName)?.value).toBe(detailList.at(-1).value);
  }
  const [row] = await ask('/maintain-s/fast/device/9012/device-list?deviceType=INVERTER');
  const power = Number(fields.find(one => one.storageName === 'APo_t1')?.value);
  expect(power).toBeGreaterThan(100);
  expect(power).toBeCloseTo(row.generationPower, 1);
});

test('a silent device shows its last day, one never switched on shows nothing', async () => {
  const {ask} = await startAs('installer', 501);
  const silent = await ask('/device-s/device/v3/detail', {deviceId: 9016002});
  expect(silent).toMatchObject({deviceState: 3, collectionTime: Date.parse('2026-06-05T09:00:00Z') / 1000});
  expect(silent.paramCategoryList.length).toBeGreaterThan(2);
  const inactive = await ask('/maintain-s/fast/device/9019/device-list?deviceStatus=0');
  expect(inactive).toHaveLength(1);
  expect(await ask('/device-s/device/v3/detail', {deviceId: inactive[0].deviceId})).toMatchObject({
    deviceState: 0,
    paramCategoryList: [],
  });
});

test('alerts come page by page, and each opens with its device and its timeline', async () => {
  const {ask} = await startAs('installer', 501);
  const page = (number: number, body: object) =>
    ask(
      `/maintain-s/operating/station/alert?page=${number}&size=20&order.direction=DESC&order.property=alertTime`,
      body,
    );
  const open = await Promise.all([1, 2, 3].map(number => page(number, {status: 1, stationId: 9014})));
  expect(open.map(({total, data}) => [total, data.length])).toEqual([
    [45, 20],
    [45, 20],
    [45, 5],
  ]);

  const over = (await page(1, {status: 0})).data;
  expect(over.map(({alertTime}: {alertTime: number}) => -alertTime)).toEqual(
    over
      .map(({alertTime}: {alertTime: number}) => -alertTime)
      .sort((one: number, other: number) => one - other),
  );
  const {id, ruleId, deviceId, alertTime, endTime, timezone} = over[0];
  expect(await ask(`/device-s/device-alert/detail/${id}`)).toMatchObject({
    alertHistoryDto: {ruleId, status: 0, alertStartTime: alertTime, alertEndTime: endTime},
    deviceDetailDto: {deviceId},
  });
  const date = new Intl.DateTimeFormat('sv', {timeZone: timezone}).format(alertTime * 1000);
  const timeline = await ask('/device-s/device/alert/timeline', {
    ruleId,
    deviceId,
    alertDay: date.replace(/-/g, ''),
  });
  expect(timeline[0]).toBe(alertTime);
  expect(timeline.at(-1)).toBeLessThan(endTime);
});

test('alerts and values are named in the language asked for, and alerts are found by that name', async () => {
  const {ask} = await startAs('installer', 501);
  const list = '/maintain-s/operating/station/alert?size=1';
  const body = {language: 'pl', stationId: 9014, alertQueryName: 'wentylator'};
  const {total, data} = await ask(list, body);
  expect([total > 44, data[0].alertName]).toEqual([true, 'Wentylator zablokowany lub uszkodzony']);
  expect(await ask(list, {...body, language: 'de'})).toMatchObject({total: 0});
  const detail = await ask(`/device-s/device-alert/detail/${data[0].id}?language=sw`);
  expect(detail.alertHistoryDto.alertName).toBe('Fläkten blockerad eller trasig');
  const [latest] = await ask('/maintain-s/operating/station/alert/lastest/list', {
    stationIds: [9014],
    lan: 'xx',
  });
  expect(latest.alertName).toBe('Fan blocked or faulty');

  const {paramCategoryList} = await ask('/device-s/device/v3/detail', {deviceId: 9012002, language: 'pl'});
  expect(paramCategoryList[1]).toMatchObject({
    name: 'Wartości elektryczne',
    fieldList: expect.arrayContaining([expect.objectContaining({key: 'Napięcie DC PV2'})]),
  });
  const params = await ask('/device-s/device/params?productId=3001&queryType=2&lan=pl');
  expect(params.map(({name}: {name: string}) => name)).toEqual(['Dzienna produkcja', 'Łączna produkcja']);
});

test('notification rules keep what clients do not know, and belong to the organisation', async () => {
  const {ask, ask: asInstaller} = await startAs('installer', 501);
  const rules = await ask('/message-s/rule/default-rule');
  await ask('/message-s/rule/default-rule', [{...rules[2], receive: 0, receiveUserIdList: [1012]}], 'PUT');
  expect(await asInstaller('/message-s/rule/default-rule')).toEqual([
    rules[0],
    rules[1],
    {...rules[2], receive: 0, receiveUserIdList: [1012]},
  ]);
});
