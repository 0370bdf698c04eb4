/**
 * What the account may do with a plant: `const may = usePlantRights(plantId)`, then `may(checkPlantIsCanEdit)`.
 * Nothing is allowed until the plant's record is there: without its limits everything would seem so.
 */
import type {RightCheck} from '@/rights/permissions';
import {useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/plantListRecord';
import {usePlantRecord} from './usePlantRecord';

export function usePlantRights(plantId: PlantId | null | undefined) {
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);
  const {plant} = usePlantRecord(plantId);
  return (check: RightCheck) =>
    plant !== undefined && check(accountType, codeList, plant.roleCode, plant.entityRel);
}
