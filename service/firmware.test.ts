/**
 * @jest-environment node
 */
import {start} from './testClient';

const now = Date.parse('2026-06-17T11:05:00Z');
const passTime = (seconds: number) => jest.spyOn(Date, 'now').mockReturnValue(now + seconds * 1000);
beforeEach(() => passTime(0));
afterEach(() => jest.restoreAllMocks());

async function startAs(name: string, organisation?: number) {
  const service = start();
  const token = await service.signIn(name, organisation);
  return async (path: string, body?: unknown) => (await service.ask(path, {token, body})).data;
}
type Ask = Awaited<ReturnType<typeof startAs>>;

const action = '/order-s/order/action';
const send = (ask: Ask, deviceId: number) =>
  ask(`${action}/upgrade/send`, {deviceId, firmwareId: 300121, orderTimeout: '600'});
const last = (ask: Ask, deviceId: number) => ask(`${action}/last?deviceId=${deviceId}&orderType=2`);
const log = (ask: Ask, question: object) => ask(`${action}/upgradeRecords`, {deviceId: 9012002, ...question});

test('an upgrade takes a minute and a half, then every page shows the new version', async () => {
  const ask = await startAs('installer', 501);
  expect(await last(ask, 9012002)).toMatchObject({status: 666, firmwareName: 'VI-H 1.7.20'});
  await send(ask, 9012002);
  expect(await last(ask, 9012002)).toMatchObject({status: 0, currentProgress: 0});
  expect(await send(ask, 9012002)).toEqual({code: 'OR_THERE_ARE_ORDER_BEING_SENT'});

  passTime(54);
  expect(await last(ask, 9012002)).toMatchObject({status: 300, currentProgress: 60, createTime: now});
  passTime(90);
  expect(await last(ask, 9012002)).toMatchObject({status: 666, currentProgress: 100});
  const {paramCategoryList} = await ask('/device-s/device/v3/detail', {deviceId: 9012002});
  expect(JSON.stringify(paramCategoryList)).toContain('1.7.21');
});

test.each([
  ['a device that does not take the file', 9023002, 60, {status: 500, error: '573_FF02'}],
  ['a silent one, just before its time is up', 9016002, 599, {status: 100}],
  ['the same afterwards', 9016002, 600, {status: 500, error: '510'}],
])('%s', async (_, deviceId, seconds, expected) => {
  const ask = await startAs('installer', 501);
  await send(ask, deviceId);
  passTime(seconds);
  expect(await last(ask, deviceId)).toMatchObject(expected);
});

test('the log and the packages have a second page, and the log is filtered', async () => {
  const ask = await startAs('installer', 501);
  const {total} = await log(ask, {size: 50});
  expect((await log(ask, {size: 50, page: 2})).data).toHaveLength(total - 50);
  const failed = await log(ask, {status: '500'});
  expect(new Set(failed.data.map(({status}: {status: number}) => status))).toEqual(new Set([500]));
  const packages = await ask('/order-s/order/firmware/v2/ref-list?page=2&size=20', {productKey: 3001});
  expect(packages.data.length).toBeGreaterThan(0);
});

test.each([
  ['may upgrade in one organisation', 503, 9031002, {data: {9031002: 1}}],
  ['only looks in another', 504, 9011002, {code: 'AU_NO_OPERATION_PERMISSION'}],
])('a member %s', async (_, organisation, deviceId, expected) => {
  const ask = await startAs('group', organisation);
  expect(await ask(`${action}/upgrade/check-auth`, {deviceIds: [deviceId]})).toEqual(expected);
});
