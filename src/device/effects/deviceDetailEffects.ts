/** Loads the open device: its record first, then what can be done with it beside reading its values. */
import {dataOf, type GoNext} from '@/common/effects/answer';
import {operation} from '@/common/effects/operation';
import {
  getDeviceCode,
  getDeviceDetailInfoV3,
  getGatewayConfigInfo,
  getGatewayConfigInfoByOpen,
  getGatewayLastInfo,
} from '@/domain/devices/services/deviceService';
import {Constant} from '@/foundation/config/constant';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import type {ErrorHandlers} from '@/foundation/http/client';
import {silently} from '@/foundation/http/silently';
import type {Action} from '@/store/action';
import {
  INIT_DEVICE_DETAIL,
  REQUEST_DEVICE_CODE,
  REQUEST_DEVICE_DETAIL,
  REQUEST_GATEWAY_CONFIG_INFO_B,
  REQUEST_GATEWAY_CONFIG_INFO_C,
  REQUEST_GATEWAY_LAST_INFO,
  REQUEST_WIFI_INSTRUCTIONS,
  UPDATE_DEVICE,
} from '@/store/actionTypes';
import type {DeviceDetail, DeviceId, GatewayConfigInfo} from '@/store/deviceRecord';
import {withLoading} from '@/store/effects/loading';
import {all, put, type SagaGenerator} from '@/store/effects/saga';
import type {PlantId} from '@/store/plantListRecord';
import {placeOf, takePlace, whileInPlace} from './devicePlaces';

export type DeviceQuestion = {
  deviceId: DeviceId;
  siteId?: PlantId;
  /** For the home page of the device, not for its detail page. */
  isHome?: boolean;
};

export function* initDeviceDetail({payload}: Action<DeviceQuestion & {isShowLoading?: boolean}>) {
  const {isShowLoading = true, ...question} = payload;
  yield* withLoading(isShowLoading, function* () {
    const {data: device} = yield* loadDeviceDetail(question);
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

/** No data for every kind of failure. */
type Loaded<Data> = {status: boolean; data?: Data};

export function* loadDeviceDetail({
  deviceId,
  siteId,
  isHome,
}: DeviceQuestion): SagaGenerator<Loaded<DeviceDetail>> {
  yield* takePlace(deviceId, isHome);
  const result = yield* whileInPlace(isHome, () => getDeviceDetailInfoV3({deviceId, siteId}));
  const data = dataOf(result);
  const maxChartDate = data?.collectionTime ? new Date(data.collectionTime * 1000) : new Date();
  yield* put({
    type: UPDATE_DEVICE,
    payload: {[placeOf(isHome).record]: data ?? null, ...(data && {maxChartDate})},
  });
  return {status: data !== undefined, data};
}

type DetailRequest = DeviceQuestion & {isShowLoading?: boolean; goNextCallback?: GoNext<DeviceDetail>};

export function* requestDeviceDetail({
  payload: {isShowLoading, goNextCallback, ...question},
}: Action<DetailRequest>) {
  const {status, data} = yield* withLoading(isShowLoading, () => loadDeviceDetail(question));
  goNextCallback?.(status, data);
}

type CodeRequest = {productKey: number | string; deviceId: DeviceId; isHome?: boolean};

function* loadDeviceCode({productKey, deviceId, isHome}: CodeRequest): SagaGenerator<void> {
  const result = yield* whileInPlace(isHome, () => getDeviceCode({productKey, deviceId}));
  yield* put({type: UPDATE_DEVICE, payload: {[placeOf(isHome).code]: dataOf(result) ?? null}});
  appEventEmitter.emit(REQUEST_DEVICE_CODE, {status: result.status, data: result.data});
}

export function* requestDeviceCode({payload}: Action<CodeRequest>) {
  yield* loadDeviceCode(payload);
}

type GatewayRequest<Answer> = ErrorHandlers & {
  deviceSn: string;
  goNextCallback?: GoNext<Answer>;
  isShowLoading?: boolean;
};

type ConfigRequest = GatewayRequest<GatewayConfigInfo> & {isHome?: boolean};

function* loadGatewayConfig({
  deviceSn,
  isHome,
  errorHandler,
  fetchErrorHandler,
}: ConfigRequest): SagaGenerator<Loaded<GatewayConfigInfo>> {
  const data = dataOf(
    yield* whileInPlace(isHome, () =>
      getGatewayConfigInfoByOpen({gatewaySn: deviceSn, errorHandler, fetchErrorHandler}),
    ),
  );
  yield* put({type: UPDATE_DEVICE, payload: {[placeOf(isHome).gateway]: data ?? null}});
  return {status: data !== undefined, data};
}

/** Also for loggers that are in no plant of the account. */
export function* requestGatewayConfigInfo4C({payload}: Action<ConfigRequest>) {
  const {isShowLoading = true, goNextCallback} = payload;
  const {status, data} = yield* withLoading(isShowLoading, () => loadGatewayConfig(payload));
  goNextCallback?.(status, data);
}

export const requestGatewayConfigInfo4B = operation(
  ({deviceSn, errorHandler, fetchErrorHandler}: GatewayRequest<GatewayConfigInfo>) =>
    getGatewayConfigInfo({gatewaySn: deviceSn, errorHandler, fetchErrorHandler}),
);

export const requestGatewayLastInfo = operation(
  ({deviceSn, errorHandler, fetchErrorHandler}: ErrorHandlers & {deviceSn: string}) =>
    getGatewayLastInfo({gatewaySn: deviceSn, errorHandler, fetchErrorHandler}),
);

export const deviceDetailEffects = {
  [INIT_DEVICE_DETAIL]: initDeviceDetail,
  [REQUEST_DEVICE_DETAIL]: requestDeviceDetail,
  [REQUEST_DEVICE_CODE]: requestDeviceCode,
  [REQUEST_GATEWAY_CONFIG_INFO_B]: requestGatewayConfigInfo4B,
  [REQUEST_GATEWAY_CONFIG_INFO_C]: requestGatewayConfigInfo4C,
  [REQUEST_GATEWAY_LAST_INFO]: requestGatewayLastInfo,
};
