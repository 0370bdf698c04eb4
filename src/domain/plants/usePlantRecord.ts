import type {PermissionCheck} from '@/rights/permissions';
import {REQUEST_PLANT_SIMPLE_INFO} from '@/store/actionTypes';
import {useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import {useQuery} from '@/store/useQuery';

/**
 * Returns the record of a plant and the function `may`, which checks whether the account has a permission for it:
 * `may(checkPlantIsCanEdit)`. Until the plant is loaded, `may` returns false, because the check would allow too much
 * without the plant's own restrictions.
 */
export function usePlantRecord(plantId: PlantId | null | undefined) {
  // The plant's own page may have loaded the record already.
  const openPlant = useAppSelector(({plantDetail: {plantInfo}}) =>
    plantInfo.id !== undefined && String(plantInfo.id) === String(plantId) ? plantInfo : undefined,
  );
  const mustLoad = Number(plantId) > 0 && !openPlant;
  const query = useQuery(REQUEST_PLANT_SIMPLE_INFO, mustLoad ? {plantId, isShowLoading: false} : undefined);
  const plant = openPlant ?? query.data;

  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);
  const may = (check: PermissionCheck) =>
    plant !== undefined && check(accountType, codeList, plant.roleCode, plant.entityRel);
  return {plant, may, hasFailed: query.hasFailed, reload: query.reload};
}
