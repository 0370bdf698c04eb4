/*
 * Finds a data logger in a plant's device list and hands the data for its card to the callback.
 * The requests run one after another, because the SIM status needs the serial number from the
 * matching row and the sub-device lookup needs the device ID. Without a matching row the later
 * requests are skipped and the callback gets `false`. An unsuccessful answer about the SIM card or
 * the sub-devices only leaves its own field undefined.
 */
import type {GoNext} from '@/common/effects/answer';
import {
  findGateway,
  gatewayStatusOf,
  linksOf,
  reportedAt,
  signalOf,
  simStatusOf,
  type GatewayInfo,
} from '@/device/gatewayInfo';
import {checkDeviceIsGateway} from '@/domain/devices/deviceKinds';
import {parseDeviceStatus} from '@/domain/devices/deviceStates';
import {
  getChildDeviceList,
  getPlantDeviceListFast,
  getSimStatus,
} from '@/domain/devices/services/deviceService';
import {Constant} from '@/foundation/config/constant';
import {DeviceStatus, DeviceType} from '@/foundation/enums';
import {silently} from '@/foundation/http/silently';
import type {Action} from '@/store/action';
import {REQUEST_GATEWAY_INFO} from '@/store/actionTypes';
import type {DeviceId} from '@/store/records/deviceRecord';
import {withLoading} from '@/store/effects/loading';
import {call} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';

type GatewayInfoRequest = {
  plantId: PlantId;
  sn?: string | null;
  deviceId?: DeviceId | null;
  isShowLoading?: boolean;
  /** Receives `false` until the logger is in the plant's device list. */
  callback: GoNext<GatewayInfo>;
};

/** Loads the data of a data logger that has just been added to a plant. */
export function* getGatewayInfo({payload}: Action<GatewayInfoRequest>) {
  const {isShowLoading = true, callback} = payload;
  const info = yield* withLoading(isShowLoading, () => buildGatewayInfo(payload));
  // `undefined` stands for failure here, so `buildGatewayInfo` has to return an object whenever it
  // has found the logger.
  callback(info !== undefined, info);
}

function* buildGatewayInfo({plantId, sn, deviceId: requestedId}: GatewayInfoRequest) {
  const deviceType = DeviceType.COLLECTOR.key;
  const {status, data: rows} = yield* call(getPlantDeviceListFast, {plantId, deviceType});
  const row = status ? findGateway(rows, {sn, deviceId: requestedId}) : undefined;
  // A row that matches by serial number or ID can still be another kind of device, which counts as
  // not found.
  if (!row || !checkDeviceIsGateway(row.deviceType)) return undefined;

  const gatewaySn = row.deviceSn ?? '';
  const deviceId = requestedId ?? row.deviceId;
  const deviceStatus = parseDeviceStatus(row.deviceStatus);
  const simCard = yield* call(getSimStatus, {sn: gatewaySn, ...silently});
  const info: GatewayInfo = {
    sn: gatewaySn,
    plantId,
    systemId: row.systemId,
    deviceId,
    deviceType: row.deviceType,
    status: gatewayStatusOf(deviceStatus === DeviceStatus.NORMAL || deviceStatus === DeviceStatus.ALERTING),
    ...linksOf(row.communicationMode),
    signal: signalOf(row.signalIntensity),
    updateTime: reportedAt(row.collectionTime, row.timeZone),
    simCardStatus: simCard.status ? simStatusOf(simCard.data.showStatus) : undefined,
    subDevice: yield* getGatewaySubDevice(plantId, deviceId),
  };
  return info;
}

function* getGatewaySubDevice(siteId: PlantId, deviceId: DeviceId) {
  const {status, data} = yield* call(getChildDeviceList, {siteId, deviceId});
  // The negated comparison also catches a missing total, since `undefined > 0` is false.
  if (!status || !(data.total > 0)) return undefined;
  // The count is the service's total, not the length of the returned list: a total of 3 with an
  // empty list gives the placeholder and 3.
  return {sn: data.data[0]?.deviceSn || Constant.NO_DATA_SHOW, count: data.total};
}

export const gatewayInfoEffects = {[REQUEST_GATEWAY_INFO]: getGatewayInfo};
