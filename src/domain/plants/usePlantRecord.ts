/**
 * The record of a plant, for pages that open with no more than its id, and what the account may do with the plant:
 * `may(checkPlantIsCanEdit)`. Nothing is allowed until the record is there: without its limits everything would seem so.
 */
import type {RightCheck} from '@/rights/permissions';
import {REQUEST_PLANT_SIMPLE_INFO} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import {useAnswer} from '@/store/useAnswer';

export function usePlantRecord(plantId: PlantId | null | undefined) {
  // What the plant's own page has loaded is not asked for again.
  const open = useAppSelector(({plantDetail: {plantInfo}}) =>
    plantInfo.id !== undefined && String(plantInfo.id) === String(plantId) ? plantInfo : undefined,
  );
  const isAsked = Number(plantId) > 0 && !open;
  const answer = useAnswer(REQUEST_PLANT_SIMPLE_INFO, isAsked ? {plantId, isShowLoading: false} : undefined);
  const plant = open ?? answer.data;

  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);
  const may = (check: RightCheck) =>
    plant !== undefined && check(accountType, codeList, plant.roleCode, plant.entityRel);
  return {plant, may, hasFailed: answer.hasFailed, reload: answer.reload};
}
