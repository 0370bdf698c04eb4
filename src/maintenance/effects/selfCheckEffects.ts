/** The self-check of the grid protection. Its pages keep what they hear; nothing of it is stored. */
import type {FromScreen} from '@/common/effects/answer';
import {question} from '@/common/effects/operation';
import {orderRefusalText} from '@/maintenance/orderRefusals';
import {
  REQUEST_SELF_CHECK_RECORDS,
  REQUEST_SELF_CHECK_RESULT,
  REQUEST_SELF_CHECK_SUPPORT,
  START_SELF_CHECK,
} from '@/maintenance/selfCheckActions';
import {
  getCheckDetail,
  getCheckRecords,
  getDeviceIsSupportCheck,
  startCheck,
} from '@/maintenance/services/selfCheckService';
import type {Action} from '@/store/action';
import type {DeviceId} from '@/store/records/deviceRecord';
import {call, delay} from '@/store/effects/saga';

/** So soon after a start its records can be asked for. */
const RECORDING_TIME = 200;

/** Hears why nothing was started, unless the user knows it already: a lost network is told by the request itself. */
type Start = FromScreen<string> & {deviceIds: DeviceId[]};

export function* requestStart({payload: {deviceIds, goNextCallback}}: Action<Start>) {
  const {status, data} = yield* call(startCheck, {deviceIds, errorHandler: () => true});
  if (status) yield* delay(RECORDING_TIME);
  goNextCallback?.(status === true, status === false ? orderRefusalText(data?.code) : undefined);
}

export const selfCheckEffects = {
  [REQUEST_SELF_CHECK_SUPPORT]: question(getDeviceIsSupportCheck),
  [START_SELF_CHECK]: requestStart,
  [REQUEST_SELF_CHECK_RECORDS]: question(getCheckRecords),
  [REQUEST_SELF_CHECK_RESULT]: question(getCheckDetail),
};
