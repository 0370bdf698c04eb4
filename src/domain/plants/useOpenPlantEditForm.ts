import {isScreenInFront} from '@/common/navigation/isScreenInFront';
import type {Navigation} from '@/common/navigation/rootStack';
import {navigateByMerge} from '@/foundation/platform/navigation';
import type {RouteName} from '@/foundation/platform/routes';
import {REQUEST_PLANT_DETAIL_INFO} from '@/store/actionTypes';
import type {PlantId} from '@/store/records/plantListRecord';
import {useRequest} from '@/store/useRequest';

/** Returns a function that loads all data of a plant and opens it in the plant form. */
export function useOpenPlantEditForm(navigation: Navigation, backTo: RouteName) {
  const request = useRequest();
  return (plantId: PlantId) =>
    request(REQUEST_PLANT_DETAIL_INFO, {plantId}, (ok, plantInfo) => {
      // The user may have opened another page while the plant was loading.
      if (!ok || !plantInfo || !isScreenInFront(navigation)) return;
      navigateByMerge(navigation, 'PlantFormPage', {
        plantFormMode: 'EDIT_PLANT',
        plantId,
        plantInfo,
        backTo,
      });
    });
}
