/**
 * Keeps the data centre the same in the four places that know it: storage, the store, the addresses of
 * requests and the native part.
 */
import {getDataCenterInfo} from '@/account/services/appInfoService';
import type {GoNext} from '@/common/effects/answer';
import {ApiConfig, initApi} from '@/foundation/config/apiConfig';
import {DataCenter} from '@/foundation/config/dataCenters';
import {setSupportDataCenterKeyList} from '@/foundation/holders/supportDataCenters';
import {silently} from '@/foundation/http/silently';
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

/** What the service answered, also the keys that this application does not know. */
type DataCenterAnswer = {status: true; data: string[]} | {status: false; data: unknown};

const {CHINA, OVERSEA} = DataCenter;
const known: readonly string[] = [CHINA.key, OVERSEA.key];

type DataCenterQuestion = {
  goNextCallback?: GoNext;
  /** In milliseconds, for those who can wait longer than the start. */
  timeout?: number;
};

export function* requestDataCenterInfo(
  {payload}: Action<DataCenterQuestion | undefined> = {
    type: REQUEST_DATA_CENTER_INFO,
  },
) {
  const answer = yield* askForDataCenters(payload?.timeout);
  yield* applySupported(answer);
  if (answer.status) yield* put({type: UPDATE_COMMON, payload: {canShowChooseArea: true}});
  payload?.goNextCallback?.(answer.status, answer.data);
}

function* askForDataCenters(timeout?: number): SagaGenerator<DataCenterAnswer> {
  const {status = false, data} = yield* call(getDataCenterInfo, {}, {...silently, timeout});
  return {status, data};
}

/** Moves on to a supported data centre when the stored one is not supported any more. */
function* applySupported({status, data}: DataCenterAnswer) {
  const offered = status ? data.filter(key => known.includes(key)) : yield* call(getDataCenterSupportList);
  const supportKeyList = offered.length > 0 ? offered : getDefaultDataCenterSupportList();

  const storedKey = yield* call(getLoginDataCenterKey);
  const change = supportKeyList.includes(storedKey)
    ? {key: storedKey, userArea: yield* call(getUserAreaInfo)}
    : {key: supportKeyList[0], userArea: {}};

  yield* updateDataCenter({type: EFFECT_UPDATE_DATA_CENTER, payload: {...change, supportKeyList}});
  setSupportDataCenterKeyList(supportKeyList);
}

/** Changes what is given. After a change of the key every new request goes to the other hosts. */
export function* updateDataCenter({
  payload = {},
}: Action<(DataCenterChange & {goNextCallback?: GoNext}) | undefined>) {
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
  // Before the screens hear of it, because they have questions for the new data centre at once.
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
