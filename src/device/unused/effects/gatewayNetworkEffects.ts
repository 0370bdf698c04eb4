import {
  formatUpdateTime,
  type GatewayInfo,
  getGatewayStatusKey,
  getSimCardStatusKey,
  parseSignalStrength,
} from '@/device/gatewayInfo';
import {getCommQualityCheckInfo} from '@/domain/devices/services/deviceService';
import {GatewayCommMode} from '@/foundation/enums';
import {findItem} from '@/foundation/enums/items';
import type {Action} from '@/store/action';
import {REQUEST_GATEWAY_NETWORKING} from '@/store/actionTypes';
import {call} from '@/store/effects/saga';

type NetworkCheck = Pick<GatewayInfo, 'sn' | 'status' | 'signal' | 'simCardStatus' | 'updateTime'> & {
  /** Usually a key of `GatewayCommMode`. Unknown connections are passed on as the service sent them. */
  commMode?: number | string | null;
};

/** Loads the status and the connection of a data logger, which does not have to be in a plant. */
export function* checkGatewayNetworking({
  payload: {sn, callback},
}: Action<{sn: string; callback: (check: NetworkCheck) => void}>) {
  const {status, data} = yield* call(getCommQualityCheckInfo, {deviceSn: sn});
  if (!status) return;
  const {communicateMode} = data;
  callback({
    sn,
    status: getGatewayStatusKey([1, 2].includes(Number(data.deviceStatus))),
    commMode: findItem(GatewayCommMode, communicateMode)?.key ?? communicateMode,
    signal: parseSignalStrength(data.signalStrength),
    simCardStatus: getSimCardStatusKey(data.simStatus),
    updateTime: formatUpdateTime(data.lastUpdateTime, data.timeZone),
  });
}

export const gatewayNetworkEffects = {[REQUEST_GATEWAY_NETWORKING]: checkGatewayNetworking};
