import {useEffect} from 'react';
import type {Navigation} from '@/common/navigation/rootStack';
import {fetchAhead} from '@/foundation/platform/navigation';
import {whenIdle} from '@/foundation/platform/whenIdle';
import {checkPlantIsCanViewDetail} from '@/rights/plantRights';
import {useRequiredRight} from '@/rights/useRequiredRight';
import {useAppDispatch} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import {showPlantDetail} from './monitorActions';

/** Returns a function that opens the page of a plant, if the user has the permission. */
export function useOpenPlant(navigation: Pick<Navigation, 'push'>) {
  const dispatch = useAppDispatch();
  const mayOpen = useRequiredRight(checkPlantIsCanViewDetail);

  // Loads the code of the plant's page in advance, because users of a plant list usually open a plant.
  useEffect(() => whenIdle(() => fetchAhead('PlantDetailPage')), []);

  return ({id, name}: {id?: PlantId | null; name?: string}) => {
    if (!mayOpen() || id == null) return;
    const open = () => navigation.push('PlantDetailPage', {plantId: id, plantName: name});
    dispatch(showPlantDetail(id, open, name));
  };
}
