/** Opens the page of a plant from any list, for those who may see it. */
import {useEffect} from 'react';
import type {Navigation} from '@/common/navigation/rootStack';
import {fetchAhead} from '@/foundation/platform/navigation';
import {whenIdle} from '@/foundation/platform/whenIdle';
import {checkPlantIsCanViewDetail} from '@/rights/plantRights';
import {useRequiredRight} from '@/rights/useRequiredRight';
import {useAppDispatch} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import {showPlantDetail} from './monitorActions';

export function useOpenPlant(navigation: Pick<Navigation, 'push'>) {
  const dispatch = useAppDispatch();
  const mayOpen = useRequiredRight(checkPlantIsCanViewDetail);

  // Whoever looks at plants opens one of them.
  useEffect(() => whenIdle(() => fetchAhead('PlantDetailPage')), []);

  return ({id, name}: {id?: PlantId | null; name?: string}) => {
    if (!mayOpen() || id == null) return;
    const open = () => navigation.push('PlantDetailPage', {plantId: id, plantName: name});
    dispatch(showPlantDetail(id, open, name));
  };
}
