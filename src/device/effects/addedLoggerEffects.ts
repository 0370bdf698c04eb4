/*
 * Looks up one data logger in the plant's device list, then asks for its SIM card and its child
 * devices, and merges the three answers into one record for the callback. Only the lookup decides
 * between success and failure: if a later request returns no success status, its field stays
 * undefined and the rest is still delivered. The requests run one after the other, because the
 * later two need values from the row found first.
 */
import type {ResultCallback} from '@/common/effects/results';
import {
  findGateway,
  formatUpdateTime,
  type GatewayInfo,
  getGatewayStatusKey,
  getSimCardStatusKey,
  parseCommModes,
  parseSignalStrength,
} from '@/device/gatewayInfo';
import {checkDeviceIsGateway} from '@/domain/devices/deviceTypes';
import {parseDeviceStatus} from '@/domain/devices/deviceStatuses';
import {
  getChildDeviceList,
  getPlantDeviceListFast,
  getSimStatus,
} from '@/domain/devices/services/deviceService';
import {Constant} from '@/foundation/config/constant';
import {DeviceStatus, DeviceType} from '@/foundation/enums';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import type {Action} from '@/store/action';
import {REQUEST_GATEWAY_INFO} from '@/store/actionTypes';
import type {DeviceId} from '@/store/records/deviceRecord';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import {call} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';

type GatewayInfoRequest = {
  plantId: PlantId;
  sn?: string | null;
  deviceId?: DeviceId | null;
  isShowLoading?: boolean;
  /** Receives `false` until the logger is in the plant's device list. */
  callback: ResultCallback<GatewayInfo>;
};

/** Loads the data of a data logger that has just been added to a plant. */
export function* getGatewayInfo({payload}: Action<GatewayInfoRequest>) {
  const {isShowLoading = true, callback} = payload;
  const info = yield* withLoadingOverlay(isShowLoading, () => buildGatewayInfo(payload));
  callback(info !== undefined, info);
}

function* buildGatewayInfo({plantId, sn, deviceId: requestedId}: GatewayInfoRequest) {
  const deviceType = DeviceType.COLLECTOR.key;
  const {status, data: rows} = yield* call(getPlantDeviceListFast, {plantId, deviceType});
  const row = status ? findGateway(rows, {sn, deviceId: requestedId}) : undefined;
  // `getGatewayInfo` reports an undefined result as a failure. Returning here also skips the SIM
  // card and child requests.
  if (!row || !checkDeviceIsGateway(row.deviceType)) return undefined;

  const gatewaySn = row.deviceSn ?? '';
  // The ID from the request wins over the one in the list, which serves requests that have only a
  // serial number.
  const deviceId = requestedId ?? row.deviceId;
  const deviceStatus = parseDeviceStatus(row.deviceStatus);
  const simCard = yield* call(getSimStatus, {sn: gatewaySn, ...withoutErrorMessages});
  const info: GatewayInfo = {
    sn: gatewaySn,
    plantId,
    systemId: row.systemId,
    deviceId,
    deviceType: row.deviceType,
    status: getGatewayStatusKey(
      deviceStatus === DeviceStatus.NORMAL || deviceStatus === DeviceStatus.ALERTING,
    ),
    ...parseCommModes(row.communicationMode),
    signal: parseSignalStrength(row.signalIntensity),
    updateTime: formatUpdateTime(row.collectionTime, row.timeZone),
    simCardStatus: simCard.status ? getSimCardStatusKey(simCard.data.showStatus) : undefined,
    subDevice: yield* getGatewaySubDevice(plantId, deviceId),
  };
  return info;
}

function* getGatewaySubDevice(siteId: PlantId, deviceId: DeviceId) {
  const {status, data} = yield* call(getChildDeviceList, {siteId, deviceId});
  // The negated comparison also covers a missing total, which `total <= 0` would let through.
  if (!status || !(data.total > 0)) return undefined;
  // `||` also replaces an empty serial number. The count is the total, not the length of the list:
  // a total of 3 with an empty list gives the placeholder and 3.
  return {sn: data.data[0]?.deviceSn || Constant.NO_DATA_SHOW, count: data.total};
}

export const addedLoggerEffects = {[REQUEST_GATEWAY_INFO]: getGatewayInfo};
