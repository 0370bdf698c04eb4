/**
 * @jest-environment node
 */
import {startService} from './testClient';

/**
 * A fixed start time keeps the results independent of the real clock, and lets a test expect an
 * exact createTime.
 */
const now = Date.parse('2026-06-17T11:05:00Z');
/**
 * Seconds count from the fixed start and do not add up: 54 followed by 90 means 90 seconds after
 * the start, not 144. The default clock of Installation calls Date.now at each reading, so worlds
 * that already exist notice the change too.
 */
const setSecondsSinceStart = (seconds: number) =>
  jest.spyOn(Date, 'now').mockReturnValue(now + seconds * 1000);
beforeEach(() => setSecondsSinceStart(0));
afterEach(() => jest.restoreAllMocks());

/**
 * Signs in once and returns a function that sends this session's token with each request and
 * unwraps the data of the answer. A call with another name or organisation gives an independent
 * requester.
 */
async function startAs(name: string, organisation?: number) {
  const service = startService();
  const token = await service.signIn(name, organisation);
  return async (path: string, body?: unknown) => (await service.callService(path, {token, body})).data;
}
type SendRequest = Awaited<ReturnType<typeof startAs>>;

const action = '/order-s/order/action';
/**
 * The timeout of 600 seconds, sent as a string, is the limit that the offline cases below test at
 * 599 and 600.
 */
const startUpgrade = (request: SendRequest, deviceId: number) =>
  request(`${action}/upgrade/send`, {deviceId, firmwareId: 300121, orderTimeout: '600'});
const getLastUpgrade = (request: SendRequest, deviceId: number) =>
  request(`${action}/last?deviceId=${deviceId}&orderType=2`);
/**
 * The question is spread last, so a test can add paging or a filter, and could also replace the
 * device.
 */
const getUpgradeLog = (request: SendRequest, question: object) =>
  request(`${action}/upgradeRecords`, {deviceId: 9012002, ...question});

test('a firmware upgrade ends after 90 seconds, and then the device has the new version', async () => {
  const request = await startAs('installer', 501);
  expect(await getLastUpgrade(request, 9012002)).toMatchObject({status: 666, firmwareName: 'VI-H 1.7.20'});
  await startUpgrade(request, 9012002);
  expect(await getLastUpgrade(request, 9012002)).toMatchObject({status: 0, currentProgress: 0});
  // A second start is refused while the first upgrade is running. The createTime expected below
  // shows that the first one stays in place.
  expect(await startUpgrade(request, 9012002)).toEqual({code: 'OR_THERE_ARE_ORDER_BEING_SENT'});

  // 54 of 90 seconds are 60 percent, the progress expected here.
  setSecondsSinceStart(54);
  expect(await getLastUpgrade(request, 9012002)).toMatchObject({
    status: 300,
    currentProgress: 60,
    createTime: now,
  });
  setSecondsSinceStart(90);
  expect(await getLastUpgrade(request, 9012002)).toMatchObject({status: 666, currentProgress: 100});
  const {paramCategoryList} = await request('/device-s/device/v3/detail', {deviceId: 9012002});
  // Searching the serialised list avoids depending on the category that holds the version.
  expect(JSON.stringify(paramCategoryList)).toContain('1.7.21');
});

test.each([
  ['a firmware upgrade fails if the device rejects the file', 9023002, 60, {status: 500, error: '573_FF02'}],
  ['a firmware upgrade of an offline device continues until its timeout', 9016002, 599, {status: 100}],
  ['a firmware upgrade of an offline device fails at its timeout', 9016002, 600, {status: 500, error: '510'}],
])('%s', async (_, deviceId, seconds, expected) => {
  const request = await startAs('installer', 501);
  await startUpgrade(request, deviceId);
  setSecondsSinceStart(seconds);
  expect(await getLastUpgrade(request, deviceId)).toMatchObject(expected);
});

test('the upgrade log and the firmware packages have several pages, and the log can be filtered by status', async () => {
  const request = await startAs('installer', 501);
  const {total} = await getUpgradeLog(request, {size: 50});
  // Pages count from 1, so the second page holds what the first 50 entries leave: a total of 63
  // would give 13. This needs a total from 50 to 100.
  expect((await getUpgradeLog(request, {size: 50, page: 2})).data).toHaveLength(total - 50);
  const failed = await getUpgradeLog(request, {status: '500'});
  // Comparing sets also fails for an empty answer, which a check of each entry would let pass. The
  // filter is sent as a string, but the status comes back as a number.
  expect(new Set(failed.data.map(({status}: {status: number}) => status))).toEqual(new Set([500]));
  const packages = await request('/order-s/order/firmware/v2/ref-list?page=2&size=20', {productKey: 3001});
  expect(packages.data.length).toBeGreaterThan(0);
});

test.each([
  ['can upgrade devices if the role allows it', 503, 9031002, {data: {9031002: 1}}],
  ['cannot upgrade devices with a read-only role', 504, 9011002, {code: 'AU_NO_OPERATION_PERMISSION'}],
])('a member %s', async (_, organisation, deviceId, expected) => {
  const request = await startAs('group', organisation);
  expect(await request(`${action}/upgrade/check-auth`, {deviceIds: [deviceId]})).toEqual(expected);
});
