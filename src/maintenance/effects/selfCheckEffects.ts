/** The self-check of the grid protection. Its pages keep what they hear; nothing of it is stored. */
import {dataOf, type FromScreen} from '@/common/effects/answer';
import {question} from '@/common/effects/operation';
import {sendingOnce} from '@/common/effects/sendingOnce';
import {silently} from '@/foundation/http/silently';
import {refusalOf} from '@/maintenance/orderRefusals';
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

const BUSY = 5;

/** Only devices that are not busy can be told to check themselves. */
const sendStart = sendingOnce(
  ({deviceIds}: {deviceIds: DeviceId[]}, handlers) => startCheck({deviceIds, ...handlers}),
  function* ({deviceIds}) {
    const support = dataOf(yield* call(getDeviceIsSupportCheck, {deviceIds, ...silently}));
    const busy = support?.data.filter(({supportCheck}) => Number(supportCheck) === BUSY);
    return busy && busy.length > 0 && busy.length === deviceIds.length;
  },
);

/** Hears why nothing was started. That no answer has come the user knows already. */
type Start = FromScreen<string> & {deviceIds: DeviceId[]};

export function* requestStart({payload: {deviceIds, goNextCallback}}: Action<Start>) {
  const outcome = yield* sendStart({deviceIds}, {errorHandler: () => true});
  if (outcome.status) yield* delay(RECORDING_TIME);
  goNextCallback?.(outcome.status, refusalOf(outcome));
}

export const selfCheckEffects = {
  [REQUEST_SELF_CHECK_SUPPORT]: question(getDeviceIsSupportCheck),
  [START_SELF_CHECK]: requestStart,
  [REQUEST_SELF_CHECK_RECORDS]: question(getCheckRecords),
  [REQUEST_SELF_CHECK_RESULT]: question(getCheckDetail),
};
