/** The self-check of the grid protection: which devices can do it, starting it, and what each check has measured. */
import {pageFields} from '@/domain/parties/services/pageFields';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {get, post, type ErrorHandlers} from '@/foundation/http/client';
import {listWith, pageOf, pageWith, recordWithLists} from '@/foundation/http/expectations';
import type {DeviceId} from '@/store/records/deviceRecord';

export type SelfCheckSupport = {
  deviceId: DeviceId;
  /** 1: can do it now, 5: is busy, 3: cannot do it, 0: not known. */
  supportCheck: number | string;
};

export type SelfCheckRecord = {
  /** Names the result of the check. */
  id: number | string;
  deviceSn: string;
  /** The `statusCode` of a `SelfCheckStatus`. */
  checkStatus: number | string;
  /** When the check was started, in epoch seconds. */
  createTime?: number | string | null;
};

/** "--" where there is none. */
type Measured = number | string | null;

/** One limit of the grid protection, and where and when the device has left the grid. Times are in seconds. */
export type TestItem = {
  testItem: string;
  /** "1": passed, "0": failed. */
  stepResult: string;
  limitValue: Measured;
  tripValue: Measured;
  limitTime: Measured;
  tripTime: Measured;
};

type CheckedDevice = {deviceSn?: string; itemDataList: TestItem[]};

export type SelfCheckResult = {
  /** In epoch seconds. */
  createTime?: number | string | null;
  deviceDataList: CheckedDevice[];
};

const SELF_CHECK = `${ApiConfig.NGINX.CTRL}/self/check`;

type RecordQuestion = {page?: number; size?: number; checkStatus?: number};

/** The newest first. Without a state those of every state. */
export const getCheckRecords = ({page, size = 10, checkStatus}: RecordQuestion) =>
  get(
    `${SELF_CHECK}/get-records`,
    {
      ...pageFields({page, size, direction: ApiConfig.SORT_DIRECTION.DESC, property: 'createTime'}),
      checkStatus,
    },
    {expect: pageWith<SelfCheckRecord>('id')},
  );

export const getDeviceIsSupportCheck = ({deviceIds, ...handlers}: {deviceIds: DeviceId[]} & ErrorHandlers) =>
  post(`${SELF_CHECK}/is-support`, {deviceIds}, {...handlers, expect: pageOf<SelfCheckSupport>});

function resultOf(answer: unknown): SelfCheckResult {
  const result = recordWithLists<SelfCheckResult>('deviceDataList')(answer);
  const checked = listWith<CheckedDevice>('itemDataList')(result.deviceDataList);
  const namedItems = listWith<TestItem>('testItem');
  return {
    ...result,
    deviceDataList: checked.map(device => ({...device, itemDataList: namedItems(device.itemDataList)})),
  };
}

type ResultQuestion = {deviceId: DeviceId | null; resultId: SelfCheckRecord['id']};

export const getCheckDetail = ({deviceId, resultId}: ResultQuestion) =>
  post(`${SELF_CHECK}/get-result`, {deviceId, resultId}, {expect: resultOf});

/** For several devices at once, so that the fields for a single one say nothing. */
export const startCheck = ({deviceIds, ...handlers}: {deviceIds: DeviceId[]} & ErrorHandlers) =>
  post(`${SELF_CHECK}/scan-batch`, {deviceId: 0, deviceIds, condition: 0, band: 0}, handlers);
