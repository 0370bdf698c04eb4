/**
 * Effect handlers that load the data of the plant form, find meters without configuration, and follow the open plant.
 */
import {getData} from '@/common/effects/results';
import {getCurrencyList, getTimeZoneList} from '@/common/services/regionService';
import {checkPlantHasMeterUnconfigured} from '@/domain/devices/services/deviceService';
import * as plantService from '@/domain/plants/plantService';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {requestData, updateOpenPlant} from '@/plant/effects/openPlantHelpers';
import {loadPlantFormData} from '@/plant/effects/plantRecordEffects';
import type {Action} from '@/store/action';
import {
  EVENT_UPDATE_PLANT_LIST,
  REQUEST_COMPLEX_PLANT_INFO,
  REQUEST_PLANT_UNCONFIG_METER,
  UPDATE_COMMON,
} from '@/store/actionTypes';
import {type LifecycleCallbacks, runWithCallbacks} from '@/store/effects/genericRequests';
import {call, put, select} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import type {PlantId} from '@/store/records/plantListRecord';

type FormRequest = {param: {plantId: PlantId}; lifecycleFunc?: LifecycleCallbacks};

/** Loads the data of the plant form, including all time zones and currencies. */
export function* getComplexPlantInfo({payload: {param, lifecycleFunc}}: Action<FormRequest>) {
  yield* runWithCallbacks(lifecycleFunc, function* () {
    const plantDetailInfo = yield* loadPlantFormData(param.plantId);
    if (!plantDetailInfo) return;
    const [timezoneList, currencyList] = yield* call(() =>
      Promise.all([getTimeZoneList().then(getData), getCurrencyList().then(getData)]),
    );
    yield* updateOpenPlant(param.plantId, {plantDetailInfo});
    yield* put({
      type: UPDATE_COMMON,
      payload: {...(timezoneList && {timezoneList}), ...(currencyList && {currencyList})},
    });
  });
}

/** Loads the record of a plant. Ends the loading state of the pages even if the request fails. */
export function* getPlantBasicInfo({payload: {plantId = ''} = {}}: Action<{plantId?: PlantId} | undefined>) {
  try {
    return yield* call(plantService.getPlantBasicInfo, {plantId});
  } finally {
    yield* put({type: 'refreshStatus', payload: {refreshStatus: false}});
  }
}

export function* getPlantUnconfigMeter({payload: {plantId}}: Action<{plantId: PlantId}>) {
  const meters = yield* requestData(() => checkPlantHasMeterUnconfigured({plantId}));
  if (meters) yield* updateOpenPlant(plantId, {plantNeedConfigMeter: meters.length > 0});
}

/** Unfollows the open plant if `follow` is true, otherwise follows it. `follow` is the state before the press. */
export function* clickFollow({payload: {follow}}: Action<{follow: boolean}>) {
  const plantId = yield* select(state => state.plantDetail.plantId);
  if (!plantId) return;
  const change = follow ? plantService.deleteAttentionPlant : plantService.addAttentionPlant;
  const {status} = yield* withLoadingOverlay(true, () => call(() => change({plantIds: [plantId]})));
  if (!status) return;
  yield* put({type: 'plantDetailInfoFollow', plantId, payload: {follow: !follow}});
  appEventEmitter.emit(EVENT_UPDATE_PLANT_LIST);
}

export const openPlantEffects = {
  [REQUEST_COMPLEX_PLANT_INFO]: getComplexPlantInfo,
  'EFFECT/PLANT_BASIC_INFO': getPlantBasicInfo,
  [REQUEST_PLANT_UNCONFIG_METER]: getPlantUnconfigMeter,
  'EFFECT/PLANT_DETAIL_CLICKFOLLOW': clickFollow,
};
