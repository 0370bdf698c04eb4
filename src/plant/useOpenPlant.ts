/** Opens the page of a plant from any list, for those who may see it. */
import {useEffect} from 'react';
import type {Navigation} from '@/common/navigation/rootStack';
import {showToast} from '@/foundation/feedback/toast';
import {i18nt} from '@/foundation/i18n/i18n';
import {whenIdle} from '@/foundation/platform/whenIdle';
import {showPlantDetail} from '@/home/monitorActions';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/plantListRecord';
import {checkPlantIsCanViewDetail} from './permissions';
import {plantRoutes} from './screens/plantRoutes';

/**
 * The effect runs once per mount because its dependency list is empty, and React takes what
 * `whenIdle` returns as its cleanup.
 */
export function useOpenPlant(navigation: Pick<Navigation, 'push'>) {
  const dispatch = useAppDispatch();
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);

  // Whoever looks at plants opens one of them.
  useEffect(() => whenIdle(plantRoutes.PlantDetailPage.screen.ahead), []);

  // A denied permission is reported before the id is looked at. With permission, a call whose id
  // is null or undefined does nothing.
  return ({id, name}: {id?: PlantId | null; name?: string}) => {
    if (!checkPlantIsCanViewDetail(accountType, codeList)) {
      showToast(i18nt('no_permission_to_access'));
    } else if (id != null) {
      // The push is handed over as a callback, so `showPlantDetail` determines when the page
      // opens.
      const open = () => navigation.push('PlantDetailPage', {plantId: id, plantName: name});
      dispatch(showPlantDetail(id, open, name));
    }
  };
}
