/**
 * @jest-environment node
 */
import {startService} from './testClient';

const now = Date.parse('2026-06-17T11:05:00Z');
beforeEach(() => jest.spyOn(Date, 'now').mockReturnValue(now));
afterEach(() => jest.restoreAllMocks());

const path = '/order-s/self/check';

test('four inverters can run self-checks at the same time, are busy until these end, and have different results', async () => {
  const {signIn, callService: sendRequest} = startService();
  const token = await signIn('group', 503);
  const request = async (operation: string, body?: object) =>
    (await sendRequest(`${path}/${operation}`, {token, body})).data;
  const inverters = [9032002, 9032003, 9032004, 9032005];
  // Returns one code per device, in the order of the ids asked for. Here an inverter goes from 1
  // to 5 while its check runs, and back to 1.
  const getSupport = async (deviceIds: number[]) =>
    (await request('is-support', {deviceIds})).data.map((one: {supportCheck: number}) => one.supportCheck);
  const getLatestChecks = async () => (await request('get-records?size=4&order.direction=DESC')).data;

  // The last three ids belong to a data logger, to a device of another organisation, and to no device.
  expect(await getSupport([...inverters, 9032001, 9011002, 1])).toEqual([1, 1, 1, 1, 3, 0, 0]);
  const {total} = await request('get-records?checkStatus=20');
  // One device without support refuses the whole batch, even though 9032002 could run a check.
  expect(await request('scan-batch', {deviceIds: [9032002, 9032001]})).toEqual({
    code: 'OR_NOT_SUPPORT_SELF_CHECK',
  });
  expect(await request('scan-batch', {deviceIds: inverters})).toBe(true);
  expect(await getSupport(inverters)).toEqual([5, 5, 5, 5]);
  expect((await getLatestChecks()).map(({checkStatus}: {checkStatus: number}) => checkStatus)).toEqual([
    10, 10, 10, 10,
  ]);

  // Checks end by the clock alone, so moving it on by 61 seconds is enough and the test need not
  // wait.
  jest.spyOn(Date, 'now').mockReturnValue(now + 61_000);
  expect(await getSupport(inverters)).toEqual([1, 1, 1, 1]);
  const ended = await getLatestChecks();
  expect(ended.map(({checkStatus}: {checkStatus: number}) => checkStatus)).toEqual([20, 20, 20, 30]);
  // Only three of the four checks ended with status 20, so the earlier total grows by three.
  expect((await request('get-records?checkStatus=20')).total).toBe(total + 3);
  // Promise.all keeps the order of the records, whichever answer comes first. The last count is 1,
  // so even a check with status 20 can contain a step with result "0".
  const failedTests = await Promise.all(
    ended.slice(0, 3).map(async ({id}: {id: number}) => {
      const {deviceDataList} = await request('get-result', {deviceId: null, resultId: id});
      return deviceDataList[0].itemDataList.filter(({stepResult}: {stepResult: string}) => stepResult === '0')
        .length;
    }),
  );
  expect(failedTests).toEqual([0, 0, 1]);
});
