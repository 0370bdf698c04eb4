/** Finds out how a data logger is doing that has just been added to a plant. */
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

type GatewayQuestion = {
  plantId: PlantId;
  sn?: string | null;
  deviceId?: DeviceId | null;
  isShowLoading?: boolean;
  /** Nothing is known of a logger that is not in the plant's list yet. */
  callback: GoNext<GatewayInfo>;
};

export function* getGatewayInfo({payload}: Action<GatewayQuestion>) {
  const {isShowLoading = true, callback} = payload;
  const info = yield* withLoading(isShowLoading, () => buildGatewayInfo(payload));
  callback(info !== undefined, info);
}

function* buildGatewayInfo({plantId, sn, deviceId: wantedId}: GatewayQuestion) {
  const deviceType = DeviceType.COLLECTOR.key;
  const {status, data: rows} = yield* call(getPlantDeviceListFast, {plantId, deviceType});
  const row = status ? findGateway(rows, {sn, deviceId: wantedId}) : undefined;
  if (!row || !checkDeviceIsGateway(row.deviceType)) return undefined;

  const gatewaySn = row.deviceSn ?? '';
  const deviceId = wantedId ?? row.deviceId;
  const state = parseDeviceStatus(row.deviceStatus);
  const card = yield* call(getSimStatus, {sn: gatewaySn, ...silently});
  const info: GatewayInfo = {
    sn: gatewaySn,
    plantId,
    systemId: row.systemId,
    deviceId,
    deviceType: row.deviceType,
    status: gatewayStatusOf(state === DeviceStatus.NORMAL || state === DeviceStatus.ALERTING),
    ...linksOf(row.communicationMode),
    signal: signalOf(row.signalIntensity),
    updateTime: reportedAt(row.collectionTime, row.timeZone),
    simCardStatus: card.status ? simStatusOf(card.data.showStatus) : undefined,
    subDevice: yield* getGatewaySubDevice(plantId, deviceId),
  };
  return info;
}

function* getGatewaySubDevice(siteId: PlantId, deviceId: DeviceId) {
  const {status, data} = yield* call(getChildDeviceList, {siteId, deviceId});
  if (!status || !(data.total > 0)) return undefined;
  return {sn: data.data[0]?.deviceSn || Constant.NO_DATA_SHOW, count: data.total};
}

export const gatewayInfoEffects = {[REQUEST_GATEWAY_INFO]: getGatewayInfo};
