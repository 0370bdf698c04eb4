/** Opens the form of a plant with its whole record, from the pages of that plant. */
import {isInFront} from '@/common/navigation/isInFront';
import type {Navigation} from '@/common/navigation/rootStack';
import {navigateByMerge} from '@/foundation/platform/navigation';
import type {RouteName} from '@/foundation/platform/routes';
import {REQUEST_PLANT_DETAIL_INFO} from '@/store/actionTypes';
import type {PlantId} from '@/store/records/plantListRecord';
import {useAsk} from '@/store/useAsk';

export function useEditPlant(navigation: Navigation, backTo: RouteName) {
  const ask = useAsk();
  return (plantId: PlantId) =>
    ask(REQUEST_PLANT_DETAIL_INFO, {plantId}, (ok, plantInfo) => {
      // The record can come when the user has long gone on to something else.
      if (!ok || !plantInfo || !isInFront(navigation)) return;
      navigateByMerge(navigation, 'PlantFormPage', {
        plantFormMode: 'EDIT_PLANT',
        plantId,
        plantInfo,
        backTo,
      });
    });
}
