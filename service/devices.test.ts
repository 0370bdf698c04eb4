/**
 * @jest-environment node
 */
import {startService} from './testClient';

/**
 * The tests expect absolute dates and values that depend on the time of day, so the clock is
 * fixed.
 */
const now = Date.parse('2026-06-17T11:05:00Z');
beforeEach(() => jest.spyOn(Date, 'now').mockReturnValue(now));
// Needed because the first test moves the clock forward, which must not reach the tests after it.
afterEach(() => jest.restoreAllMocks());

/**
 * Calls `startService` anew each time and signs in, with an organisation for its view or without
 * one for the personal view. `request` returns only the `data` of a response, so refusals show up
 * as objects with a `code` and can be compared like results.
 */
async function startAs(name: string, organisation?: number) {
  const service = startService();
  const token = await service.signIn(name, organisation);
  const request = async (path: string, body?: unknown, method?: string) =>
    (await service.callService(path, {token, body, method})).data;
  return {...service, request};
}

/**
 * Measured values are strings, so numeric comparisons below convert them first.
 */
type Named = {storageName: string; value: string};

test('adding a data logger also adds its devices, and removing it removes all of them', async () => {
  const {request} = await startAs('installer', 501);
  const gateway = '/maintain-s/power/system/9018/gateway';
  const check = '/maintain-s/operating/station/9018/device/gateway';
  // The check has three outcomes: the serial number is unknown, it belongs to another plant, or it
  // belongs to this one. The third appears after the logger has been added.
  expect(await request(`${check}/1234`)).toEqual({code: 'DEVICE_NOT_FOUND'});
  expect(await request(`${check}/2709011001`)).toEqual({existed: false, addedByOther: true});
  // A serial number in use elsewhere is refused, so a data logger cannot belong to two plants.
  expect(await request(gateway, [{sn: '2709011001'}])).toEqual({code: 'GATEWAY_EXISTED'});
  // The id of the new logger is kept for the removal at the end.
  const [{id}] = await request(gateway, [{sn: '2755555555', autoDiscovery: true}]);
  expect(await request(`${check}/2755555555`)).toEqual({existed: true, addedByOther: false});
  expect(await request('/maintain-s/fast/device/9018/device-types')).toEqual([
    'COLLECTOR',
    'INVERTER',
    'METER',
    'BATTERY',
  ]);

  // One hour after the logger was added, so the new devices have had time to produce energy.
  jest.spyOn(Date, 'now').mockReturnValue(now + 3600_000);
  const working = await request('/maintain-s/fast/system/9018');
  expect(working).toMatchObject({networkStatus: 'NORMAL', generationValue: expect.any(Number)});
  expect(working.generationTotal).toBeGreaterThan(0.5);

  // Only the id of the logger is sent, yet the device list must be empty afterwards.
  await request('/maintain-s/power/system/9018/device', [id], 'DELETE');
  expect(await request('/maintain-s/fast/device/9018/device-list')).toEqual([]);
  expect(await request('/maintain-s/station/9018')).toMatchObject({networkStatus: 'NO_DEVICE'});
});

test('a read-only member cannot rename a device, and a user without access cannot see it', async () => {
  const reader = await startAs('hugo', 501);
  const device = '/maintain-s/power/system/9011/device/9011002';
  // The member can see the device but lacks the permission to change it, so the refusal is about
  // permission and the next request succeeds.
  expect(await reader.request(device, {name: 'Mine'})).toEqual({code: 'AU_NO_OPERATION_PERMISSION'});
  expect(await reader.request('/device-s/device/v3/detail', {deviceId: 9011002})).toMatchObject({
    name: 'Inverter 1',
  });
  // Without access, a single device gives an error about its plant, whereas the list is just
  // empty.
  const stranger = await startAs('clara');
  expect(await stranger.request('/device-s/device/v3/detail', {deviceId: 9011002})).toEqual({
    code: 'NO_STATION_EXISTS',
  });
  expect((await stranger.request('/maintain-s/operating/system/device/INVERTER/list')).total).toBe(0);
});

test('the current values of a device equal the last points of its charts', async () => {
  const {request} = await startAs('installer', 501);
  const detail = await request('/device-s/device/v3/detail', {deviceId: 9012002, siteId: 9012});
  // `%2F` is an encoded slash, so the day is 2026/06/17. It is the day of the fixed clock, which
  // makes the last chart point the current one.
  const curves = await request('/device-s/device/9012002/stats/day?day=2026%2F06%2F17');
  // The detail groups its fields by category. Flattening them allows a search by `storageName`
  // alone.
  const fields: Named[] = detail.paramCategoryList.flatMap(({fieldList}: {fieldList: Named[]}) => fieldList);
  for (const {storageName, detailList} of curves) {
    expect(fields.find(one => one.storageName === storageName)?.value).toBe(detailList.at(-1).value);
  }
  const [row] = await request('/maintain-s/fast/device/9012/device-list?deviceType=INVERTER');
  const power = Number(fields.find(one => one.storageName === 'APo_t1')?.value);
  // Ensures that the inverter is really producing. Otherwise, two zeros would pass the comparison
  // below.
  expect(power).toBeGreaterThan(100);
  // A precision of 1 accepts differences below 0.05, which leaves room for rounding.
  expect(power).toBeCloseTo(row.generationPower, 1);
});

test('an offline device has the values of its last report, and one that never reported has none', async () => {
  const {request} = await startAs('installer', 501);
  const silent = await request('/device-s/device/v3/detail', {deviceId: 9016002});
  // The last report is twelve days before the fixed time. `Date.parse` gives milliseconds and the
  // service answers in seconds, hence the division.
  expect(silent).toMatchObject({deviceState: 3, collectionTime: Date.parse('2026-06-05T09:00:00Z') / 1000});
  expect(silent.paramCategoryList.length).toBeGreaterThan(2);
  const inactive = await request('/maintain-s/fast/device/9019/device-list?deviceStatus=0');
  expect(inactive).toHaveLength(1);
  expect(await request('/device-s/device/v3/detail', {deviceId: inactive[0].deviceId})).toMatchObject({
    deviceState: 0,
    paramCategoryList: [],
  });
});

test('the alert list has several pages, and each alert has details and a timeline', async () => {
  const {request} = await startAs('installer', 501);
  // Paging and order go into the query, while the filters go into the body.
  const page = (number: number, body: object) =>
    request(
      `/maintain-s/operating/station/alert?page=${number}&size=20&order.direction=DESC&order.property=alertTime`,
      body,
    );
  // `total` counts all matching alerts and not only those on the page: 45 alerts in pages of 20
  // give 20, 20 and 5.
  const open = await Promise.all([1, 2, 3].map(number => page(number, {status: 1, stationId: 9014})));
  expect(open.map(({total, data}) => [total, data.length])).toEqual([
    [45, 20],
    [45, 20],
    [45, 5],
  ]);

  const over = (await page(1, {status: 0})).data;
  // Negated times in ascending order mean that the newest alert comes first. `sort` needs the
  // comparison function because it compares numbers as text by default.
  expect(over.map(({alertTime}: {alertTime: number}) => -alertTime)).toEqual(
    over
      .map(({alertTime}: {alertTime: number}) => -alertTime)
      .sort((one: number, other: number) => one - other),
  );
  const {id, ruleId, deviceId, alertTime, endTime, timezone} = over[0];
  expect(await request(`/device-s/device-alert/detail/${id}`)).toMatchObject({
    alertHistoryDto: {ruleId, status: 0, alertStartTime: alertTime, alertEndTime: endTime},
    deviceDetailDto: {deviceId},
  });
  // The Swedish locale writes dates as `2026-06-16`, which becomes `20260616` without hyphens. The
  // time zone of the alert matters, because near midnight its local day can differ from the UTC
  // day.
  const date = new Intl.DateTimeFormat('sv', {timeZone: timezone}).format(alertTime * 1000);
  const timeline = await request('/device-s/device/alert/timeline', {
    ruleId,
    deviceId,
    alertDay: date.replace(/-/g, ''),
  });
  // The timeline begins with the start of the alert, and its last entry lies before the end.
  expect(timeline[0]).toBe(alertTime);
  expect(timeline.at(-1)).toBeLessThan(endTime);
});

test('names of alerts and measured values are in the requested language, and alerts are found by these names', async () => {
  const {request} = await startAs('installer', 501);
  const list = '/maintain-s/operating/station/alert?size=1';
  const body = {language: 'pl', stationId: 9014, alertQueryName: 'wentylator'};
  const {total, data} = await request(list, body);
  // No status is given here, so the total is checked only against a lower limit.
  expect([total > 44, data[0].alertName]).toEqual([true, 'Wentylator zablokowany lub uszkodzony']);
  // The same Polish word finds nothing in German, which shows that the search uses the names in
  // the requested language.
  expect(await request(list, {...body, language: 'de'})).toMatchObject({total: 0});
  // The language can come in the query or the body, as `language` or `lan`. The code `sw` selects
  // Swedish here, and the unknown `xx` below falls back to English.
  const detail = await request(`/device-s/device-alert/detail/${data[0].id}?language=sw`);
  expect(detail.alertHistoryDto.alertName).toBe('Fläkten blockerad eller trasig');
  const [latest] = await request('/maintain-s/operating/station/alert/lastest/list', {
    stationIds: [9014],
    lan: 'xx',
  });
  expect(latest.alertName).toBe('Fan blocked or faulty');

  const {paramCategoryList} = await request('/device-s/device/v3/detail', {
    deviceId: 9012002,
    language: 'pl',
  });
  expect(paramCategoryList[1]).toMatchObject({
    name: 'Wartości elektryczne',
    fieldList: expect.arrayContaining([expect.objectContaining({key: 'Napięcie DC PV2'})]),
  });
  const params = await request('/device-s/device/params?productId=3001&queryType=2&lan=pl');
  expect(params.map(({name}: {name: string}) => name)).toEqual(['Dzienna produkcja', 'Łączna produkcja']);
});

test('saving one notification rule does not change the other rules of the organisation', async () => {
  const {request, request: asInstaller} = await startAs('installer', 501);
  const rules = await request('/message-s/rule/default-rule');
  // Sends just the third rule. The list read back must still contain the first two unchanged and
  // in the same order.
  await request(
    '/message-s/rule/default-rule',
    [{...rules[2], receive: 0, receiveUserIdList: [1012]}],
    'PUT',
  );
  expect(await asInstaller('/message-s/rule/default-rule')).toEqual([
    rules[0],
    rules[1],
    {...rules[2], receive: 0, receiveUserIdList: [1012]},
  ]);
});
