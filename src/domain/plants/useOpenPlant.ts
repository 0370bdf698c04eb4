import {useEffect} from 'react';
import type {Navigation} from '@/common/navigation/rootStack';
import {preloadScreen} from '@/foundation/platform/navigation';
import {runWhenIdle} from '@/foundation/platform/runWhenIdle';
import {checkPlantIsCanViewDetail} from '@/rights/plantRights';
import {usePermissionCheck} from '@/rights/usePermissionCheck';
import {useAppDispatch} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import {showPlantDetail} from './plantListActions';

/** Returns a function that opens the page of a plant, if the user has the permission. */
export function useOpenPlant(navigation: Pick<Navigation, 'push'>) {
  const dispatch = useAppDispatch();
  const mayOpen = usePermissionCheck(checkPlantIsCanViewDetail);

  // Loads the code of the plant's page in advance, because users of a plant list usually open a plant.
  useEffect(() => runWhenIdle(() => preloadScreen('PlantDetailPage')), []);

  return ({id, name}: {id?: PlantId | null; name?: string}) => {
    if (!mayOpen() || id == null) return;
    const open = () => navigation.push('PlantDetailPage', {plantId: id, plantName: name});
    dispatch(showPlantDetail(id, open, name));
  };
}
