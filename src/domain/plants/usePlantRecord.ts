/** The record of a plant, for pages that open with no more than its id. */
import {REQUEST_PLANT_SIMPLE_INFO} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/plantListRecord';
import {useAnswer} from '@/store/useAnswer';

export function usePlantRecord(plantId: PlantId | null | undefined) {
  // What the plant's own page has loaded is not asked for again.
  const open = useAppSelector(({plantDetail: {plantInfo}}) =>
    plantInfo.id !== undefined && String(plantInfo.id) === String(plantId) ? plantInfo : undefined,
  );
  const isAsked = Number(plantId) > 0 && !open;
  const answer = useAnswer(REQUEST_PLANT_SIMPLE_INFO, isAsked ? {plantId, isShowLoading: false} : undefined);
  return {plant: open ?? answer.data, hasFailed: answer.hasFailed, reload: answer.reload};
}
