import {gatewayStatusOf, reportedAt, signalOf, simStatusOf, type GatewayInfo} from '@/device/gatewayInfo';
import {getCommQualityCheckInfo} from '@/domain/devices/services/deviceService';
import {GatewayCommMode} from '@/foundation/enums';
import {itemOf} from '@/foundation/enums/items';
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
    status: gatewayStatusOf([1, 2].includes(Number(data.deviceStatus))),
    commMode: itemOf(GatewayCommMode, communicateMode)?.key ?? communicateMode,
    signal: signalOf(data.signalStrength),
    simCardStatus: simStatusOf(data.simStatus),
    updateTime: reportedAt(data.lastUpdateTime, data.timeZone),
  });
}

export const gatewayNetworkEffects = {[REQUEST_GATEWAY_NETWORKING]: checkGatewayNetworking};
