/**
 * Handlers for the self-check of the grid protection. The pages keep the results in their own state; the store does not
 * contain them.
 */
import {getData, type WithCallback} from '@/common/effects/results';
import {createQueryHandler} from '@/common/effects/requestHandlers';
import {makeIdempotent} from '@/common/effects/makeIdempotent';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {getCommandError} from '@/maintenance/commandErrors';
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

/** Milliseconds until a new self-check appears in the list of self-checks. */
const LISTING_DELAY = 200;

/** The value of `supportCheck` for a device that is busy. */
const BUSY = 5;

/**
 * Starts the self-check on several devices, none of which is busy. If there is no response, but all devices are busy
 * afterwards, the self-check has started.
 */
const startOnce = makeIdempotent(
  ({deviceIds}: {deviceIds: DeviceId[]}, handlers) => startCheck({deviceIds, ...handlers}),
  function* ({deviceIds}) {
    const support = getData(yield* call(getDeviceIsSupportCheck, {deviceIds, ...withoutErrorMessages}));
    const busy = support?.data.filter(({supportCheck}) => Number(supportCheck) === BUSY);
    return busy && busy.length > 0 && busy.length === deviceIds.length;
  },
);

/** The callback receives the error message if the service has refused to start the self-check. */
type StartRequest = WithCallback<string> & {deviceIds: DeviceId[]};

export function* startSelfChecks({payload: {deviceIds, goNextCallback}}: Action<StartRequest>) {
  const outcome = yield* startOnce({deviceIds}, {errorHandler: () => true});
  if (outcome.status) yield* delay(LISTING_DELAY);
  goNextCallback?.(outcome.status, getCommandError(outcome));
}

export const selfCheckEffects = {
  [REQUEST_SELF_CHECK_SUPPORT]: createQueryHandler(getDeviceIsSupportCheck),
  [START_SELF_CHECK]: startSelfChecks,
  [REQUEST_SELF_CHECK_RECORDS]: createQueryHandler(getCheckRecords),
  [REQUEST_SELF_CHECK_RESULT]: createQueryHandler(getCheckDetail),
};
