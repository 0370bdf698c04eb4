/** The record of one plant, for screens that need no more of it. */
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

type OnePlant<Data> = Action<FromScreen<Data> & {plantId?: PlantId | null}>;

/** Everything that the plant form edits. The open plant keeps it. */
export function* getPlantDetailInfo({payload}: OnePlant<PlantDetailInfo>) {
  const {plantId, goNextCallback, isShowLoading = true} = payload;
  const plantDetailInfo = plantId
    ? yield* withLoading(isShowLoading, () => askForDetailInfo(plantId))
    : undefined;
  if (plantId && plantDetailInfo) yield* updatePlant(plantId, {plantDetailInfo});
  goNextCallback?.(Boolean(plantDetailInfo), plantDetailInfo ?? {});
}

/** With the names of the areas around the plant: its record holds their ids alone. */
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

/** Leaves the open plant as it is: the screen may belong to another one. */
export function* getPlantSimpleInfo({payload}: OnePlant<PlantBasicInfo>) {
  const {plantId, goNextCallback, isShowLoading = true} = payload;
  if (plantId === undefined || plantId === null || plantId === '') return goNextCallback?.(false, {});
  const {status = false, data} = yield* withLoading(isShowLoading, () =>
    call(plantService.getPlantBasicInfo, {plantId}),
  );
  goNextCallback?.(status, data);
}

export const plantRecordEffects = {
  [REQUEST_PLANT_DETAIL_INFO]: getPlantDetailInfo,
  // Several screens ask, one above the other, and each of them waits for its answer.
  [REQUEST_PLANT_SIMPLE_INFO]: every(getPlantSimpleInfo),
};
