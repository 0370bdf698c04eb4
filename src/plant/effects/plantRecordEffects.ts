/** Effect handlers that load the record of a single plant for a screen. */
import {getData, type WithCallback} from '@/common/effects/results';
import {getAreaInfoByAreaId} from '@/common/services/regionService';
import {getAreaIds} from '@/domain/plants/plantRegion';
import * as plantService from '@/domain/plants/plantService';
import {withoutErrorMessages} from '@/foundation/http/withoutErrorMessages';
import type {Action} from '@/store/action';
import {REQUEST_PLANT_DETAIL_INFO, REQUEST_PLANT_EDIT, REQUEST_PLANT_SIMPLE_INFO} from '@/store/actionTypes';
import {inParallel} from '@/store/effects/bindings';
import {waitForPendingSave} from '@/store/effects/registry';
import {call, type SagaGenerator} from '@/store/effects/saga';
import {withLoadingOverlay} from '@/store/effects/withLoadingOverlay';
import type {PlantId} from '@/store/records/plantListRecord';
import type {PlantBasicInfo, PlantDetailInfo} from '@/store/records/plantRecord';
import {requestData, updateOpenPlant} from './openPlantHelpers';

type PlantRecordAction<Data> = Action<WithCallback<Data> & {plantId?: PlantId | null}>;

/** Loads the data of the plant form, and stores them if the plant is open. */
export function* getPlantDetailInfo({payload}: PlantRecordAction<PlantDetailInfo>) {
  const {plantId, goNextCallback, isShowLoading = true} = payload;
  const plantDetailInfo = plantId
    ? yield* withLoadingOverlay(isShowLoading, () => loadPlantFormData(plantId))
    : undefined;
  if (plantId && plantDetailInfo) yield* updateOpenPlant(plantId, {plantDetailInfo});
  goNextCallback?.(Boolean(plantDetailInfo), plantDetailInfo ?? {});
}

/**
 * Loads the data of the plant form. The record contains only the IDs of the areas in which the plant is located, so the
 * areas are loaded as well.
 */
export function* loadPlantFormData(plantId: PlantId): SagaGenerator<PlantDetailInfo | undefined> {
  yield* waitForPendingSave(REQUEST_PLANT_EDIT, plantId);
  const detail = yield* requestData(() => plantService.getPlantDetailInfo({plantId}));
  if (!detail) return undefined;
  const regionDetail = yield* call(() =>
    Promise.all(
      getAreaIds(detail.station?.region).map(areaId =>
        getAreaInfoByAreaId({areaId, ...withoutErrorMessages}).then(getData),
      ),
    ),
  );
  return {...detail, regionDetail};
}

/** Passes the record to the callback without storing it, because it can belong to another plant than the open one. */
export function* getPlantSimpleInfo({payload}: PlantRecordAction<PlantBasicInfo>) {
  const {plantId, goNextCallback, isShowLoading = true} = payload;
  if (plantId === undefined || plantId === null || plantId === '') return goNextCallback?.(false, {});
  const {status = false, data} = yield* withLoadingOverlay(isShowLoading, () =>
    call(plantService.getPlantBasicInfo, {plantId}),
  );
  goNextCallback?.(status, data);
}

export const plantRecordEffects = {
  [REQUEST_PLANT_DETAIL_INFO]: getPlantDetailInfo,
  // Runs in parallel, because several screens on the stack can load a plant at the same time.
  [REQUEST_PLANT_SIMPLE_INFO]: inParallel(getPlantSimpleInfo),
};
