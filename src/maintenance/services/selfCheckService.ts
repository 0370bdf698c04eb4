/** Requests for the self-check of the grid protection: which devices support it, starting it, and its results. */
import {buildPageParams} from '@/domain/parties/services/buildPageParams';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {type ErrorHandlers, get, post} from '@/foundation/http/client';
import {
  expectListWith,
  expectPage,
  expectPageWith,
  expectRecordWithLists,
} from '@/foundation/http/expectations';
import type {DeviceId} from '@/store/records/deviceRecord';

export type SelfCheckSupport = {
  deviceId: DeviceId;
  /** 1: can start now, 3: not supported, 5: busy, 0: unknown. */
  supportCheck: number | string;
};

export type SelfCheckRecord = {
  /** The `resultId` for `getCheckDetail`. */
  id: number | string;
  deviceSn: string;
  /** A `statusCode` of `SelfCheckStatus`. */
  checkStatus: number | string;
  /** The start time in epoch seconds. */
  createTime?: number | string | null;
};

/** "--" if there is no value. */
type MeasuredValue = number | string | null;

/**
 * The result of testing one limit of the grid protection. The `limit` fields contain the voltage or frequency at which
 * the device has to disconnect from the grid, and the time in which it has to do so. The `trip` fields contain the
 * measured values. Times are in seconds.
 */
export type TestItem = {
  testItem: string;
  /** "1": passed, "0": failed. */
  stepResult: string;
  limitValue: MeasuredValue;
  tripValue: MeasuredValue;
  limitTime: MeasuredValue;
  tripTime: MeasuredValue;
};

type CheckedDevice = {deviceSn?: string; itemDataList: TestItem[]};

export type SelfCheckResult = {
  /** The start time in epoch seconds. */
  createTime?: number | string | null;
  deviceDataList: CheckedDevice[];
};

const SELF_CHECK = `${ApiConfig.NGINX.CTRL}/self/check`;

type ListRequest = {page?: number; size?: number; checkStatus?: number};

/** Returns the self-checks, the latest first. Without `checkStatus`, returns those with any status. */
export const getCheckRecords = ({page, size = 10, checkStatus}: ListRequest) =>
  get(
    `${SELF_CHECK}/get-records`,
    {
      ...buildPageParams({page, size, direction: ApiConfig.SORT_DIRECTION.DESC, property: 'createTime'}),
      checkStatus,
    },
    {expect: expectPageWith<SelfCheckRecord>('id')},
  );

export const getDeviceIsSupportCheck = ({deviceIds, ...handlers}: {deviceIds: DeviceId[]} & ErrorHandlers) =>
  post(`${SELF_CHECK}/is-support`, {deviceIds}, {...handlers, expect: expectPage<SelfCheckSupport>});

function expectResult(body: unknown): SelfCheckResult {
  const result = expectRecordWithLists<SelfCheckResult>('deviceDataList')(body);
  const checked = expectListWith<CheckedDevice>('itemDataList')(result.deviceDataList);
  const namedItems = expectListWith<TestItem>('testItem');
  return {
    ...result,
    deviceDataList: checked.map(device => ({...device, itemDataList: namedItems(device.itemDataList)})),
  };
}

type ResultRequest = {deviceId: DeviceId | null; resultId: SelfCheckRecord['id']};

export const getCheckDetail = ({deviceId, resultId}: ResultRequest) =>
  post(`${SELF_CHECK}/get-result`, {deviceId, resultId}, {expect: expectResult});

/** Starts the self-check on several devices. The fields with 0 only apply to a self-check of a single device. */
export const startCheck = ({deviceIds, ...handlers}: {deviceIds: DeviceId[]} & ErrorHandlers) =>
  post(`${SELF_CHECK}/scan-batch`, {deviceId: 0, deviceIds, condition: 0, band: 0}, handlers);
