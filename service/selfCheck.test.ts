/**
 * @jest-environment node
 */
import {start} from './testClient';

const now = Date.parse('2026-06-17T11:05:00Z');
beforeEach(() => jest.spyOn(Date, 'now').mockReturnValue(now));
afterEach(() => jest.restoreAllMocks());

const path = '/order-s/self/check';

test('four inverters check themselves at once, are busy meanwhile, and end in different ways', async () => {
  const {signIn, ask: request} = start();
  const token = await signIn('group', 503);
  const ask = async (operation: string, body?: object) =>
    (await request(`${path}/${operation}`, {token, body})).data;
  const inverters = [9032002, 9032003, 9032004, 9032005];
  const support = async (deviceIds: number[]) =>
    (await ask('is-support', {deviceIds})).data.map((one: {supportCheck: number}) => one.supportCheck);
  const latest = async () => (await ask('get-records?size=4&order.direction=DESC')).data;

  // The logger, one of another organisation, and one that does not exist.
  expect(await support([...inverters, 9032001, 9011002, 1])).toEqual([1, 1, 1, 1, 3, 0, 0]);
  const {total} = await ask('get-records?checkStatus=20');
  expect(await ask('scan-batch', {deviceIds: [9032002, 9032001]})).toEqual({
    code: 'OR_NOT_SUPPORT_SELF_CHECK',
  });
  expect(await ask('scan-batch', {deviceIds: inverters})).toBe(true);
  expect(await support(inverters)).toEqual([5, 5, 5, 5]);
  expect((await latest()).map(({checkStatus}: {checkStatus: number}) => checkStatus)).toEqual([
    10, 10, 10, 10,
  ]);

  jest.spyOn(Date, 'now').mockReturnValue(now + 61_000);
  expect(await support(inverters)).toEqual([1, 1, 1, 1]);
  const ended = await latest();
  expect(ended.map(({checkStatus}: {checkStatus: number}) => checkStatus)).toEqual([20, 20, 20, 30]);
  expect((await ask('get-records?checkStatus=20')).total).toBe(total + 3);
  const failedTests = await Promise.all(
    ended.slice(0, 3).map(async ({id}: {id: number}) => {
      const {deviceDataList} = await ask('get-result', {deviceId: null, resultId: id});
      return deviceDataList[0].itemDataList.filter(({stepResult}: {stepResult: string}) => stepResult === '0')
        .length;
    }),
  );
  expect(failedTests).toEqual([0, 0, 1]);
});
