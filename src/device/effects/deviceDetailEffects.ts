/**
 * Effect handlers that load the data of one device. The store contains only the latest results, so each page also
 * keeps its own: the pages of several devices can be open at the same time.
 */
import {getData, type ResultCallback, type WithCallback} from '@/common/effects/results';
import {createRequestHandler} from '@/common/effects/requestHandlers';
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
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import {call, put, type SagaGenerator} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';
import type {DeviceModuleState} from '@/store/slices/deviceModule';

/** Sends a request and stores its data in a field of `deviceModule`, or null if the request fails. */
function* loadInto<Data>(
  field: keyof DeviceModuleState,
  request: () => Promise<RequestResult<Data>>,
): SagaGenerator<Data | undefined> {
  const data = getData(yield* call(request));
  yield* put({type: UPDATE_DEVICE, payload: {[field]: data ?? null}});
  return data;
}

type DeviceQuery = {
  deviceId: DeviceId;
  siteId?: PlantId;
  /** Stores the result in the fields for the home page, instead of those for the detail page. */
  isHome?: boolean;
};

export function* loadDeviceDetail({
  deviceId,
  siteId,
  isHome,
}: DeviceQuery): SagaGenerator<DeviceDetail | undefined> {
  const field = isHome ? 'deviceHome' : 'deviceDetail';
  const device = yield* loadInto(field, () => getDeviceDetailInfoV3({deviceId, siteId}));
  if (device) {
    const maxChartDate = device.collectionTime ? new Date(device.collectionTime * 1000) : new Date();
    yield* put({type: UPDATE_DEVICE, payload: {maxChartDate}});
  }
  return device;
}

export type DeviceDetailRequest = DeviceQuery & WithCallback<DeviceDetail>;

export function* requestDeviceDetail({payload}: Action<DeviceDetailRequest>) {
  const {isShowLoading, goNextCallback, ...query} = payload;
  const device = yield* withLoadingOverlay(isShowLoading, () => loadDeviceDetail(query));
  goNextCallback?.(device !== undefined, device);
}

type CodeRequest = {productKey: number | string; deviceId: DeviceId; isHome?: boolean};

export function* loadDeviceCode({
  productKey,
  deviceId,
  isHome,
}: CodeRequest): SagaGenerator<DeviceCode | undefined> {
  const field = isHome ? 'homeDeviceCode' : 'deviceCode';
  const data = yield* loadInto(field, () => getDeviceCode({productKey, deviceId}));
  appEventEmitter.emit(REQUEST_DEVICE_CODE, {status: data !== undefined, data});
  return data;
}

export function* requestDeviceCode({
  payload,
}: Action<CodeRequest & {goNextCallback?: ResultCallback<DeviceCode>}>) {
  const code = yield* loadDeviceCode(payload);
  payload.goNextCallback?.(code !== undefined, code);
}

export type GatewayConfigRequest = ErrorHandlers & {deviceSn: string; isHome?: boolean};

export function* loadGatewayConfig({
  deviceSn,
  isHome,
  errorHandler,
  fetchErrorHandler,
}: GatewayConfigRequest): SagaGenerator<GatewayConfigInfo | undefined> {
  const field = isHome ? 'homeGatewayConfigInfo' : 'gatewayConfigInfo';
  return yield* loadInto(field, () =>
    getGatewayConfigInfoByOpen({gatewaySn: deviceSn, errorHandler, fetchErrorHandler}),
  );
}

/** Loads the configuration of a data logger, which does not have to be in a plant of the account. */
export function* requestGatewayConfigInfo4C({
  payload,
}: Action<GatewayConfigRequest & WithCallback<GatewayConfigInfo>>) {
  const {isShowLoading = true, goNextCallback} = payload;
  const configuration = yield* withLoadingOverlay(isShowLoading, () => loadGatewayConfig(payload));
  goNextCallback?.(configuration !== undefined, configuration);
}

export const requestGatewayLastInfo = createRequestHandler(
  ({deviceSn, errorHandler, fetchErrorHandler}: GatewayConfigRequest) =>
    getGatewayLastInfo({gatewaySn: deviceSn, errorHandler, fetchErrorHandler}),
);

export const deviceDetailEffects = {
  [REQUEST_DEVICE_DETAIL]: requestDeviceDetail,
  [REQUEST_DEVICE_CODE]: requestDeviceCode,
  [REQUEST_GATEWAY_CONFIG_INFO_C]: requestGatewayConfigInfo4C,
  [REQUEST_GATEWAY_LAST_INFO]: requestGatewayLastInfo,
};
