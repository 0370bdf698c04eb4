/** New firmware for devices. The pages keep what they hear; nothing of it is stored. */
import {dataOf, type FromScreen} from '@/common/effects/answer';
import {question} from '@/common/effects/operation';
import {sendingOnce} from '@/common/effects/sendingOnce';
import {Constant} from '@/foundation/config/constant';
import type {ErrorHandlers} from '@/foundation/http/client';
import {silently} from '@/foundation/http/silently';
import {awaitUpgrade, awaitUpgradeOnce, isUpgradeAwaited} from '@/maintenance/awaitedUpgrades';
import {
  REQUEST_FIRMWARE_PACKAGES,
  REQUEST_FIRMWARE_VERSIONS,
  REQUEST_LAST_UPGRADE,
  REQUEST_UPGRADE_LOG,
  REQUEST_UPGRADE_MODES,
  REQUEST_UPGRADE_TIMEOUT,
  START_UPGRADE,
} from '@/maintenance/firmwareActions';
import {stageOf, type LastUpgrade} from '@/maintenance/firmwareStatus';
import {packageNameOf} from '@/maintenance/firmwareTexts';
import {refusalOf} from '@/maintenance/orderRefusals';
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

/** The service tells of an upgrade which package it installs, but by its name alone. */
type NamedOrder = UpgradeOrder & {packageName: string};

/**
 * Whoever has ordered an upgrade is to see how it ends, also after a change of view meanwhile. It is awaited before
 * anybody asks how far it is, since it may have ended by then.
 */
async function orderUpgrade({packageName: _, ...order}: NamedOrder, handlers: ErrorHandlers) {
  const answer = await sendUpgadeAction(order, handlers);
  if (answer.status) await awaitUpgrade(order.deviceId);
  return answer;
}

/** Nobody can order one while another one runs. With another package, that one is the reason why this one was refused. */
const sendOrder = sendingOnce(orderUpgrade, function* ({deviceId, packageName}) {
  const order = dataOf(yield* call(lastVersionInfo, {deviceId, ...silently}));
  if (!order || stageOf({order, isAwaited: false}) !== 'running') return false;
  if (![packageName, Constant.NO_DATA_SHOW].includes(packageNameOf(order))) return false;
  yield* call(awaitUpgradeOnce, deviceId);
  return true;
});

/** Hears why the service refuses it. That no answer has come the user knows already. */
type Start = FromScreen<string> & {order: NamedOrder};

export function* startUpgrade({payload: {order, goNextCallback}}: Action<Start>) {
  const outcome = yield* sendOrder(order, {errorHandler: () => true});
  goNextCallback?.(outcome.status, refusalOf(outcome));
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
