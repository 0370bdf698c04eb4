/**
 * Asks about one device: its record, whether it can be controlled from afar, and how it is reached. Each page keeps the
 * answers itself, because several can lie one above the other; the store has the latest of them.
 */
import {dataOf, type FromScreen, type GoNext} from '@/common/effects/answer';
import {operation} from '@/common/effects/operation';
import {
  getDeviceCode,
  getDeviceDetailInfoV3,
  getGatewayConfigInfoByOpen,
  getGatewayLastInfo,
} from '@/domain/devices/services/deviceService';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import type {ErrorHandlers, RequestResult} from '@/foundation/http/client';
import type {Action} from '@/store/action';
import {
  REQUEST_DEVICE_CODE,
  REQUEST_DEVICE_DETAIL,
  REQUEST_GATEWAY_CONFIG_INFO_C,
  REQUEST_GATEWAY_LAST_INFO,
  UPDATE_DEVICE,
} from '@/store/actionTypes';
import type {DeviceCode, DeviceDetail, DeviceId, GatewayConfigInfo} from '@/store/records/deviceRecord';
import {withLoading} from '@/store/effects/loading';
import {call, put, type SagaGenerator} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';
import type {DeviceModuleState} from '@/store/slices/deviceModule';

/** Asks, and keeps the answer under that name; null after a failure. */
function* keep<Data>(
  field: keyof DeviceModuleState,
  ask: () => Promise<RequestResult<Data>>,
): SagaGenerator<Data | undefined> {
  const data = dataOf(yield* call(ask));
  yield* put({type: UPDATE_DEVICE, payload: {[field]: data ?? null}});
  return data;
}

type DeviceQuestion = {
  deviceId: DeviceId;
  siteId?: PlantId;
  /** For the home page of the device, not for its detail page. */
  isHome?: boolean;
};

export function* loadDeviceDetail({
  deviceId,
  siteId,
  isHome,
}: DeviceQuestion): SagaGenerator<DeviceDetail | undefined> {
  const field = isHome ? 'deviceHome' : 'deviceDetail';
  const device = yield* keep(field, () => getDeviceDetailInfoV3({deviceId, siteId}));
  if (device) {
    const maxChartDate = device.collectionTime ? new Date(device.collectionTime * 1000) : new Date();
    yield* put({type: UPDATE_DEVICE, payload: {maxChartDate}});
  }
  return device;
}

export type DetailRequest = DeviceQuestion & FromScreen<DeviceDetail>;

export function* requestDeviceDetail({payload}: Action<DetailRequest>) {
  const {isShowLoading, goNextCallback, ...question} = payload;
  const device = yield* withLoading(isShowLoading, () => loadDeviceDetail(question));
  goNextCallback?.(device !== undefined, device);
}

type CodeRequest = {productKey: number | string; deviceId: DeviceId; isHome?: boolean};

export function* loadDeviceCode({
  productKey,
  deviceId,
  isHome,
}: CodeRequest): SagaGenerator<DeviceCode | undefined> {
  const field = isHome ? 'homeDeviceCode' : 'deviceCode';
  const data = yield* keep(field, () => getDeviceCode({productKey, deviceId}));
  appEventEmitter.emit(REQUEST_DEVICE_CODE, {status: data !== undefined, data});
  return data;
}

export function* requestDeviceCode({payload}: Action<CodeRequest & {goNextCallback?: GoNext<DeviceCode>}>) {
  const code = yield* loadDeviceCode(payload);
  payload.goNextCallback?.(code !== undefined, code);
}

export type ConfigRequest = ErrorHandlers & {deviceSn: string; isHome?: boolean};

export function* loadGatewayConfig({
  deviceSn,
  isHome,
  errorHandler,
  fetchErrorHandler,
}: ConfigRequest): SagaGenerator<GatewayConfigInfo | undefined> {
  const field = isHome ? 'homeGatewayConfigInfo' : 'gatewayConfigInfo';
  return yield* keep(field, () =>
    getGatewayConfigInfoByOpen({gatewaySn: deviceSn, errorHandler, fetchErrorHandler}),
  );
}

/** Also for loggers that are in no plant of the account. */
export function* requestGatewayConfigInfo4C({
  payload,
}: Action<ConfigRequest & FromScreen<GatewayConfigInfo>>) {
  const {isShowLoading = true, goNextCallback} = payload;
  const configuration = yield* withLoading(isShowLoading, () => loadGatewayConfig(payload));
  goNextCallback?.(configuration !== undefined, configuration);
}

export const requestGatewayLastInfo = operation(
  ({deviceSn, errorHandler, fetchErrorHandler}: ConfigRequest) =>
    getGatewayLastInfo({gatewaySn: deviceSn, errorHandler, fetchErrorHandler}),
);

export const deviceDetailEffects = {
  [REQUEST_DEVICE_DETAIL]: requestDeviceDetail,
  [REQUEST_DEVICE_CODE]: requestDeviceCode,
  [REQUEST_GATEWAY_CONFIG_INFO_C]: requestGatewayConfigInfo4C,
  [REQUEST_GATEWAY_LAST_INFO]: requestGatewayLastInfo,
};
