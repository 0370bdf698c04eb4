/** Handlers for firmware upgrades. The pages keep the results in their own state; the store does not contain them. */
import {getData, type WithCallback} from '@/common/effects/results';
import {createQueryHandler} from '@/common/effects/requestHandlers';
import {makeIdempotent} from '@/common/effects/makeIdempotent';
import {Constant} from '@/foundation/config/constant';
import type {ErrorHandlers} from '@/foundation/http/client';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {ensureUpgradeTracked, isUpgradeTracked, trackUpgrade} from '@/maintenance/trackedUpgrades';
import {
  REQUEST_FIRMWARE_PACKAGES,
  REQUEST_FIRMWARE_VERSIONS,
  REQUEST_LAST_UPGRADE,
  REQUEST_UPGRADE_LOG,
  REQUEST_UPGRADE_MODES,
  REQUEST_UPGRADE_TIMEOUT,
  START_UPGRADE,
} from '@/maintenance/firmwareActions';
import {getUpgradeStage, type LastUpgrade} from '@/maintenance/firmwareStatus';
import {getPackageName} from '@/maintenance/firmwareTexts';
import {getCommandError} from '@/maintenance/commandErrors';
import {
  getDeviceUpdateTimeoutData,
  getDeviceVersionInfo,
  getFirmwarePackageList,
  getFirmwareUpgradeRecords,
  getProductUpgradeModeList,
  lastVersionInfo,
  sendUpgadeAction,
  type UpgradeParams,
} from '@/maintenance/services/firmwareService';
import type {Action} from '@/store/action';
import type {DeviceId} from '@/store/records/deviceRecord';
import {inParallel} from '@/store/effects/bindings';
import {call} from '@/store/effects/saga';

type LastUpgradeRequest = WithCallback<LastUpgrade> & ErrorHandlers & {deviceId: DeviceId};

export function* requestLastUpgrade({payload: {goNextCallback, ...request}}: Action<LastUpgradeRequest>) {
  const {status, data: order} = yield* call(lastVersionInfo, request);
  if (!status) return goNextCallback?.(false);
  goNextCallback?.(true, {order, isTracked: yield* call(isUpgradeTracked, request.deviceId)});
}

/**
 * Contains the name of the package, because the service identifies the package of a running upgrade only by its name.
 */
type NamedUpgrade = UpgradeParams & {packageName: string};

/**
 * Sends the command for an upgrade, and tracks the upgrade, so that its result is shown later. Both steps are in one
 * async function, because it completes even if the handler is cancelled, for example when the user switches to the
 * organisation view. The upgrade may end quickly, so it has to be tracked before its status is requested.
 */
async function sendUpgrade({packageName: _, ...order}: NamedUpgrade, handlers: ErrorHandlers) {
  const result = await sendUpgadeAction(order, handlers);
  if (result.status) await trackUpgrade(order.deviceId);
  return result;
}

/**
 * Sends the command for an upgrade. If there is no response, checks whether the device is being upgraded with the
 * selected package. If it is being upgraded with another package, the service has refused the command, because a device
 * can only have one upgrade at a time.
 */
const sendUpgradeOnce = makeIdempotent(sendUpgrade, function* ({deviceId, packageName}) {
  const order = getData(yield* call(lastVersionInfo, {deviceId, ...withoutErrorMessages}));
  if (!order || getUpgradeStage({order, isTracked: false}) !== 'running') return false;
  if (![packageName, Constant.NO_DATA_SHOW].includes(getPackageName(order))) return false;
  yield* call(ensureUpgradeTracked, deviceId);
  return true;
});

/** The callback receives the error message if the service has refused the upgrade. */
type StartRequest = WithCallback<string> & {order: NamedUpgrade};

export function* startUpgrade({payload: {order, goNextCallback}}: Action<StartRequest>) {
  const outcome = yield* sendUpgradeOnce(order, {errorHandler: () => true});
  goNextCallback?.(outcome.status, getCommandError(outcome));
}

export const firmwareEffects = {
  [REQUEST_FIRMWARE_VERSIONS]: createQueryHandler(getDeviceVersionInfo),
  [REQUEST_UPGRADE_MODES]: createQueryHandler(getProductUpgradeModeList),
  [REQUEST_UPGRADE_TIMEOUT]: createQueryHandler(getDeviceUpdateTimeoutData),
  // The page sends this request every 5 seconds. A new one must not cancel the previous one, or a slow connection would
  // never deliver a response.
  [REQUEST_LAST_UPGRADE]: inParallel(requestLastUpgrade),
  // If the user presses the button twice, the page needs the results of both requests.
  [START_UPGRADE]: inParallel(startUpgrade),
  [REQUEST_UPGRADE_LOG]: createQueryHandler(getFirmwareUpgradeRecords),
  [REQUEST_FIRMWARE_PACKAGES]: createQueryHandler(getFirmwarePackageList),
};
