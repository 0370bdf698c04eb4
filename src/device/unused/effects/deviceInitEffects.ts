/**
 * Effect handlers that load all data of a device, and the configuration of a data logger in one of the account's
 * plants.
 */
import {createRequestHandler} from '@/common/effects/requestHandlers';
import {
  type DeviceDetailRequest,
  type GatewayConfigRequest,
  loadDeviceCode,
  loadDeviceDetail,
  loadGatewayConfig,
} from '@/device/effects/deviceDetailEffects';
import {getGatewayConfigInfo} from '@/domain/devices/services/deviceService';
import {Constant} from '@/foundation/config/constant';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import type {Action} from '@/store/action';
import {
  INIT_DEVICE_DETAIL,
  REQUEST_GATEWAY_CONFIG_INFO_B,
  REQUEST_WIFI_INSTRUCTIONS,
} from '@/store/actionTypes';
import {all, put} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';

/** Loads all data of a device. The callback receives the current values before the rest is loaded. */
export function* initDeviceDetail({payload}: Action<DeviceDetailRequest>) {
  const {isShowLoading = true, goNextCallback, ...query} = payload;
  yield* withLoadingOverlay(isShowLoading, function* () {
    const device = yield* loadDeviceDetail(query);
    goNextCallback?.(device !== undefined, device);
    if (!device?.deviceSn) return;
    const {deviceSn, productId = ''} = device;
    yield* all([
      loadDeviceCode({...query, productKey: productId}),
      loadGatewayConfig({deviceSn, isHome: query.isHome, ...withoutErrorMessages}),
      put({
        type: REQUEST_WIFI_INSTRUCTIONS,
        payload: {scene: Constant.ONLINE_DOC_SCENE.WIFI_CONFIG, ...withoutErrorMessages},
      }),
    ]);
  });
}

export const requestGatewayConfigInfo4B = createRequestHandler(
  ({deviceSn, errorHandler, fetchErrorHandler}: GatewayConfigRequest) =>
    getGatewayConfigInfo({gatewaySn: deviceSn, errorHandler, fetchErrorHandler}),
);

export const deviceInitEffects = {
  [INIT_DEVICE_DETAIL]: initDeviceDetail,
  [REQUEST_GATEWAY_CONFIG_INFO_B]: requestGatewayConfigInfo4B,
};
