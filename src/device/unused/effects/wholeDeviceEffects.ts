/**
 * Effect handlers that load all data of a device, and the configuration of a data logger in one of the account's
 * plants.
 */
import {operation} from '@/common/effects/operation';
import {
  loadDeviceCode,
  loadDeviceDetail,
  loadGatewayConfig,
  type ConfigRequest,
  type DetailRequest,
} from '@/device/effects/deviceDetailEffects';
import {getGatewayConfigInfo} from '@/domain/devices/services/deviceService';
import {Constant} from '@/foundation/config/constant';
import {silently} from '@/foundation/http/silently';
import type {Action} from '@/store/action';
import {
  INIT_DEVICE_DETAIL,
  REQUEST_GATEWAY_CONFIG_INFO_B,
  REQUEST_WIFI_INSTRUCTIONS,
} from '@/store/actionTypes';
import {withLoading} from '@/store/effects/loading';
import {all, put} from '@/store/effects/saga';

/** Loads all data of a device. The callback receives the current values before the rest is loaded. */
export function* initDeviceDetail({payload}: Action<DetailRequest>) {
  const {isShowLoading = true, goNextCallback, ...query} = payload;
  yield* withLoading(isShowLoading, function* () {
    const device = yield* loadDeviceDetail(query);
    goNextCallback?.(device !== undefined, device);
    if (!device?.deviceSn) return;
    const {deviceSn, productId = ''} = device;
    yield* all([
      loadDeviceCode({...query, productKey: productId}),
      loadGatewayConfig({deviceSn, isHome: query.isHome, ...silently}),
      put({
        type: REQUEST_WIFI_INSTRUCTIONS,
        payload: {scene: Constant.ONLINE_DOC_SCENE.WIFI_CONFIG, ...silently},
      }),
    ]);
  });
}

export const requestGatewayConfigInfo4B = operation(
  ({deviceSn, errorHandler, fetchErrorHandler}: ConfigRequest) =>
    getGatewayConfigInfo({gatewaySn: deviceSn, errorHandler, fetchErrorHandler}),
);

export const wholeDeviceEffects = {
  [INIT_DEVICE_DETAIL]: initDeviceDetail,
  [REQUEST_GATEWAY_CONFIG_INFO_B]: requestGatewayConfigInfo4B,
};
