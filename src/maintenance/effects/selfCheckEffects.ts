/** The self-check of the grid protection. Its pages keep what they hear; nothing of it is stored. */
import {dataOf, type FromScreen} from '@/common/effects/answer';
import type {Page} from '@/foundation/http/expectations';
import type {Action} from '@/store/action';
import type {DeviceId} from '@/store/deviceRecord';
import {withLoading} from '@/store/effects/loading';
import {call, delay} from '@/store/effects/saga';
import {orderRefusalText} from '../orderRefusals';
import {
  REQUEST_SELF_CHECK_RECORDS,
  REQUEST_SELF_CHECK_RESULT,
  REQUEST_SELF_CHECK_SUPPORT,
  START_SELF_CHECK,
} from '../selfCheckActions';
import {
  getCheckDetail,
  getCheckRecords,
  getDeviceIsSupportCheck,
  startCheck,
  type SelfCheckRecord,
  type SelfCheckResult,
  type SelfCheckSupport,
} from '../services/selfCheckService';

type SupportQuestion = FromScreen<SelfCheckSupport[]> & {deviceIds: DeviceId[]};

export function* requestSupport({payload}: Action<SupportQuestion>) {
  const {deviceIds, isShowLoading, goNextCallback} = payload;
  const result = yield* withLoading(isShowLoading, () => call(getDeviceIsSupportCheck, {deviceIds}));
  goNextCallback?.(result.status === true, dataOf(result)?.data);
}

/** So soon after a start its records can be asked for. */
const RECORDING_TIME = 200;

/** Hears why nothing was started, unless the user knows it already: a lost network is told by the request itself. */
type Start = FromScreen<string> & {deviceIds: DeviceId[]};

export function* requestStart({payload: {deviceIds, goNextCallback}}: Action<Start>) {
  const {status, data} = yield* call(startCheck, {deviceIds, errorHandler: () => true});
  if (status) yield* delay(RECORDING_TIME);
  goNextCallback?.(status === true, status === false ? orderRefusalText(data?.code) : undefined);
}

type RecordQuestion = FromScreen<Page<SelfCheckRecord>> & Parameters<typeof getCheckRecords>[0];

export function* requestRecords({payload: {page, checkStatus, goNextCallback}}: Action<RecordQuestion>) {
  const result = yield* call(getCheckRecords, {page, checkStatus});
  goNextCallback?.(result.status === true, dataOf(result));
}

type ResultQuestion = FromScreen<SelfCheckResult> & Parameters<typeof getCheckDetail>[0];

export function* requestResult({payload: {deviceId, resultId, goNextCallback}}: Action<ResultQuestion>) {
  const result = yield* call(getCheckDetail, {deviceId, resultId});
  goNextCallback?.(result.status === true, dataOf(result));
}

export const selfCheckEffects = {
  [REQUEST_SELF_CHECK_SUPPORT]: requestSupport,
  [START_SELF_CHECK]: requestStart,
  [REQUEST_SELF_CHECK_RECORDS]: requestRecords,
  [REQUEST_SELF_CHECK_RESULT]: requestResult,
};
