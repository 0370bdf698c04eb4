/**
 * Loads the supported data centres, and changes the selected one. The storage, the store, the URLs of requests and the
 * native modules always have to contain the same data centre.
 */
import {getDataCenterInfo} from '@/account/services/appInfoService';
import type {ResultCallback} from '@/common/effects/results';
import {ApiConfig, initApi} from '@/foundation/config/apiConfig';
import {DataCenter} from '@/foundation/config/dataCenters';
import {setSupportDataCenterKeyList} from '@/foundation/holders/supportDataCenters';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import {NativeCommonModule} from '@/foundation/platform/nativeModules';
import {
  getDataCenterSupportList,
  getDefaultDataCenterSupportList,
  getLoginDataCenterKey,
  getUserAreaInfo,
  saveDataCenterSupportList,
  saveLoginDataCenterKey,
  saveUserAreaInfo,
  type UserArea,
} from '@/foundation/storage/dataCenter';
import type {Action} from '@/store/action';
import {
  EFFECT_UPDATE_DATA_CENTER,
  REQUEST_DATA_CENTER_INFO,
  UPDATE_COMMON,
  UPDATE_DATA_CENTER,
} from '@/store/actionTypes';
import {call, put, type SagaGenerator} from '@/store/effects/saga';
import type {DataCenterState} from '@/store/slices/dataCenter';

type DataCenterChange = {key?: string; userArea?: Partial<UserArea> | null; supportKeyList?: string[]};

/** The response of the service. It may contain data centres that this version of the application does not know. */
type DataCenterResult = {status: true; data: string[]} | {status: false; data: unknown};

const {CHINA, OVERSEA} = DataCenter;
const knownKeys: readonly string[] = [CHINA.key, OVERSEA.key];

type DataCenterRequest = {
  goNextCallback?: ResultCallback;
  /** Milliseconds. The default is short, because the start-up waits for the response. */
  timeout?: number;
};

export function* requestDataCenterInfo(
  {payload}: Action<DataCenterRequest | undefined> = {
    type: REQUEST_DATA_CENTER_INFO,
  },
) {
  const result = yield* requestDataCenterKeys(payload?.timeout);
  yield* applySupportedDataCenters(result);
  if (result.status) yield* put({type: UPDATE_COMMON, payload: {canShowChooseArea: true}});
  payload?.goNextCallback?.(result.status, result.data);
}

function* requestDataCenterKeys(timeout?: number): SagaGenerator<DataCenterResult> {
  const {status = false, data} = yield* call(getDataCenterInfo, {}, {...withoutErrorMessages, timeout});
  return {status, data};
}

/** Stores the supported data centres. Selects another one if the current one is no longer supported. */
function* applySupportedDataCenters({status, data}: DataCenterResult) {
  const availableKeys = status
    ? data.filter(key => knownKeys.includes(key))
    : yield* call(getDataCenterSupportList);
  const supportKeyList = availableKeys.length > 0 ? availableKeys : getDefaultDataCenterSupportList();

  const storedKey = yield* call(getLoginDataCenterKey);
  const change = supportKeyList.includes(storedKey)
    ? {key: storedKey, userArea: yield* call(getUserAreaInfo)}
    : {key: supportKeyList[0], userArea: {}};

  yield* updateDataCenter({type: EFFECT_UPDATE_DATA_CENTER, payload: {...change, supportKeyList}});
  setSupportDataCenterKeyList(supportKeyList);
}

/** Changes only the fields that the payload contains. With a new `key`, requests go to the other data centre. */
export function* updateDataCenter({
  payload = {},
}: Action<(DataCenterChange & {goNextCallback?: ResultCallback}) | undefined>) {
  const {key, userArea, supportKeyList, goNextCallback} = payload;
  const change: Partial<DataCenterState> = {};

  if (key) {
    yield* call(saveLoginDataCenterKey, key);
    change.key = key;
  }
  if (userArea) {
    yield* call(saveUserAreaInfo, userArea);
    change.userArea = userArea;
  }
  if (supportKeyList?.length) {
    yield* call(saveDataCenterSupportList, supportKeyList);
    change.supportKeyList = supportKeyList;
  }
  // The URLs have to change before the store, because screens send requests as soon as the store changes.
  if (key) {
    const hosts = yield* call(initApi);
    ApiConfig.API_URL = hosts;
    NativeCommonModule.switchDataCenter(key, hosts.hostPort);
  }
  yield* put({type: UPDATE_DATA_CENTER, payload: change});
  goNextCallback?.(true);
}

export const dataCenterEffects = {
  [REQUEST_DATA_CENTER_INFO]: requestDataCenterInfo,
  [EFFECT_UPDATE_DATA_CENTER]: updateDataCenter,
};
