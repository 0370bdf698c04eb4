/** Asks for everything about a device at once, and for a data logger that is in a plant of the account. */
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

/** Nobody who reads the values of the device has to wait for the rest. */
export function* initDeviceDetail({payload}: Action<DetailRequest>) {
  const {isShowLoading = true, goNextCallback, ...question} = payload;
  yield* withLoading(isShowLoading, function* () {
    const device = yield* loadDeviceDetail(question);
    goNextCallback?.(device !== undefined, device);
    if (!device?.deviceSn) return;
    const {deviceSn, productId = ''} = device;
    yield* all([
      loadDeviceCode({...question, productKey: productId}),
      loadGatewayConfig({deviceSn, isHome: question.isHome, ...silently}),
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
