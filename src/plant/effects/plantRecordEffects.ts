/** The record of one plant, for screens that need no more of it. */
import type {FromScreen} from '@/common/effects/answer';
import {getPlantBasicInfo, getPlantDetailInfo as requestPlantDetailInfo} from '@/plant/services/plantService';
import type {Action} from '@/store/action';
import {REQUEST_PLANT_DETAIL_INFO, REQUEST_PLANT_SIMPLE_INFO} from '@/store/actionTypes';
import {every} from '@/store/effects/bindings';
import {withLoading} from '@/store/effects/loading';
import {select} from '@/store/effects/saga';
import {openAccount, whileOpen} from '@/store/effects/whileOpen';
import type {PlantId} from '@/store/plantListRecord';
import type {PlantBasicInfo, PlantDetailInfo} from '@/store/plantRecord';
import {askForPlant, updatePlant} from './openPlant';

type OnePlant<Data> = Action<FromScreen<Data> & {plantId?: PlantId | null}>;

/** Everything that the plant form edits. The open plant keeps it. */
export function* getPlantDetailInfo({payload}: OnePlant<PlantDetailInfo>) {
  const {plantId, goNextCallback, isShowLoading = true} = payload;
  const plantDetailInfo = plantId
    ? yield* withLoading(isShowLoading, () => askForPlant(() => requestPlantDetailInfo({plantId})))
    : undefined;
  const openId = yield* select(state => state.plantDetail.plantId);
  if (plantDetailInfo && String(openId) === String(plantId)) yield* updatePlant({plantDetailInfo});
  goNextCallback?.(Boolean(plantDetailInfo), plantDetailInfo ?? {});
}

/** Leaves the open plant as it is: the screen may belong to another one. */
export function* getPlantSimpleInfo({payload}: OnePlant<PlantBasicInfo>) {
  const {plantId, goNextCallback, isShowLoading = true} = payload;
  if (plantId === undefined || plantId === null || plantId === '') return goNextCallback?.(false, {});
  const {status = false, data} = yield* withLoading(isShowLoading, () =>
    whileOpen(openAccount, () => getPlantBasicInfo({plantId})),
  );
  goNextCallback?.(status, data);
}

export const plantRecordEffects = {
  [REQUEST_PLANT_DETAIL_INFO]: getPlantDetailInfo,
  // Several screens ask, one above the other, and each of them waits for its answer.
  [REQUEST_PLANT_SIMPLE_INFO]: every(getPlantSimpleInfo),
};
