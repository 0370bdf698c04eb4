/** New firmware for devices. The pages keep what they hear; nothing of it is stored. */
import type {FromScreen} from '@/common/effects/answer';
import {question} from '@/common/effects/operation';
import type {ErrorHandlers} from '@/foundation/http/client';
import {awaitUpgrade, isUpgradeAwaited} from '@/maintenance/awaitedUpgrades';
import {
  REQUEST_FIRMWARE_PACKAGES,
  REQUEST_FIRMWARE_VERSIONS,
  REQUEST_LAST_UPGRADE,
  REQUEST_UPGRADE_LOG,
  REQUEST_UPGRADE_MODES,
  REQUEST_UPGRADE_TIMEOUT,
  START_UPGRADE,
} from '@/maintenance/firmwareActions';
import type {LastUpgrade} from '@/maintenance/firmwareStatus';
import {orderRefusalText} from '@/maintenance/orderRefusals';
import {
  getDeviceUpdateTimeoutData,
  getDeviceVersionInfo,
  getFirmwarePackageList,
  getFirmwareUpgradeRecords,
  getProductUpgradeModeList,
  lastVersionInfo,
  sendUpgadeAction,
  type UpgradeOrder,
} from '@/maintenance/services/firmwareService';
import type {Action} from '@/store/action';
import type {DeviceId} from '@/store/records/deviceRecord';
import {every} from '@/store/effects/bindings';
import {call} from '@/store/effects/saga';

type LastQuestion = FromScreen<LastUpgrade> & ErrorHandlers & {deviceId: DeviceId};

export function* requestLastUpgrade({payload: {goNextCallback, ...question}}: Action<LastQuestion>) {
  const {status, data: order} = yield* call(lastVersionInfo, question);
  if (!status) return goNextCallback?.(false);
  goNextCallback?.(true, {order, isAwaited: yield* call(isUpgradeAwaited, question.deviceId)});
}

/** Hears why the service refuses it, unless the user knows already: a lost network is told by the request itself. */
type Start = FromScreen<string> & {order: UpgradeOrder};

export function* startUpgrade({payload: {order, goNextCallback}}: Action<Start>) {
  const {status, data} = yield* call(sendUpgadeAction, order, () => true);
  // Before anybody asks how far it is: it may have ended by then.
  if (status) yield* call(awaitUpgrade, order.deviceId);
  goNextCallback?.(status === true, status === false ? orderRefusalText(data?.code) : undefined);
}

export const firmwareEffects = {
  [REQUEST_FIRMWARE_VERSIONS]: question(getDeviceVersionInfo),
  [REQUEST_UPGRADE_MODES]: question(getProductUpgradeModeList),
  [REQUEST_UPGRADE_TIMEOUT]: question(getDeviceUpdateTimeoutData),
  // A connection that is slower than the page asks would never bring an answer.
  [REQUEST_LAST_UPGRADE]: every(requestLastUpgrade),
  // A second press must not hide what came of the first.
  [START_UPGRADE]: every(startUpgrade),
  [REQUEST_UPGRADE_LOG]: question(getFirmwareUpgradeRecords),
  [REQUEST_FIRMWARE_PACKAGES]: question(getFirmwarePackageList),
};
