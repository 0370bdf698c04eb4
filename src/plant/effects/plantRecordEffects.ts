/** Effect handlers that load the record of a single plant for a screen. */
import {dataOf, type FromScreen} from '@/common/effects/answer';
import {getAreaInfoByAreaId} from '@/common/services/regionService';
import {areaIdsOf} from '@/domain/plants/plantRegion';
import * as plantService from '@/domain/plants/plantService';
import {silently} from '@/foundation/http/silently';
import type {Action} from '@/store/action';
import {REQUEST_PLANT_DETAIL_INFO, REQUEST_PLANT_EDIT, REQUEST_PLANT_SIMPLE_INFO} from '@/store/actionTypes';
import {every} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import {whenSaved} from '@/store/effects/registry';
import {call, type SagaGenerator} from '@/store/effects/saga';
import type {PlantId} from '@/store/records/plantListRecord';
import type {PlantBasicInfo, PlantDetailInfo} from '@/store/records/plantRecord';
import {askForPlant, updatePlant} from './openPlant';

type PlantRecordAction<Data> = Action<FromScreen<Data> & {plantId?: PlantId | null}>;

/** Loads the data of the plant form, and stores them if the plant is open. */
export function* getPlantDetailInfo({payload}: PlantRecordAction<PlantDetailInfo>) {
  const {plantId, goNextCallback, isShowLoading = true} = payload;
  const plantDetailInfo = plantId
    ? yield* withLoading(isShowLoading, () => askForDetailInfo(plantId))
    : undefined;
  if (plantId && plantDetailInfo) yield* updatePlant(plantId, {plantDetailInfo});
  goNextCallback?.(Boolean(plantDetailInfo), plantDetailInfo ?? {});
}

/**
 * Loads the data of the plant form. The record contains only the IDs of the areas in which the plant is located, so the
 * areas are loaded as well.
 */
export function* askForDetailInfo(plantId: PlantId): SagaGenerator<PlantDetailInfo | undefined> {
  yield* whenSaved(REQUEST_PLANT_EDIT, plantId);
  const detail = yield* askForPlant(() => plantService.getPlantDetailInfo({plantId}));
  if (!detail) return undefined;
  const regionDetail = yield* call(() =>
    Promise.all(
      areaIdsOf(detail.station?.region).map(areaId =>
        getAreaInfoByAreaId({areaId, ...silently}).then(dataOf),
      ),
    ),
  );
  return {...detail, regionDetail};
}

/** Passes the record to the callback without storing it, because it can belong to another plant than the open one. */
export function* getPlantSimpleInfo({payload}: PlantRecordAction<PlantBasicInfo>) {
  const {plantId, goNextCallback, isShowLoading = true} = payload;
  if (plantId === undefined || plantId === null || plantId === '') return goNextCallback?.(false, {});
  const {status = false, data} = yield* withLoading(isShowLoading, () =>
    call(plantService.getPlantBasicInfo, {plantId}),
  );
  goNextCallback?.(status, data);
}

export const plantRecordEffects = {
  [REQUEST_PLANT_DETAIL_INFO]: getPlantDetailInfo,
  // Runs in parallel, because several screens on the stack can load a plant at the same time.
  [REQUEST_PLANT_SIMPLE_INFO]: every(getPlantSimpleInfo),
};
