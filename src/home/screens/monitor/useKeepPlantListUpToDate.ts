import {useEffect, useEffectEvent} from 'react';
import {useReloadStaleList} from '@/common/navigation/useReloadStaleList';
import {reloadPlantList} from '@/domain/plants/plantListActions';
import {RefreshState} from '@/foundation/enums';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {EVENT_UPDATE_PLANT_LIST} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';

/**
 * Loads the plant list as soon as the account may see it. Reloads it when a plant has been changed on another page,
 * and when the user returns to an outdated list.
 */
export function useKeepPlantListUpToDate(isAllowed: boolean) {
  const dispatch = useAppDispatch();

  const loadInitially = useEffectEvent(() =>
    dispatch((_, getState) => {
      // If another page has opened the list with a filter, it is already loading.
      const {plantListRefreshState} = getState().monitorList;
      if (plantListRefreshState !== RefreshState.HeaderRefreshing) dispatch(reloadPlantList());
    }),
  );
  // The permissions may be loaded after the page has opened, and are loaded again when the user changes between
  // personal and organisation view.
  useEffect(() => {
    if (isAllowed) loadInitially();
  }, [isAllowed]);

  const reloadInPlace = () => isAllowed && dispatch(reloadPlantList({isInPlace: true}));
  const reloadAfterChange = useEffectEvent(reloadInPlace);
  useEffect(() => appEventEmitter.addListener(EVENT_UPDATE_PLANT_LIST, () => reloadAfterChange()), []);

  useReloadStaleList(
    useAppSelector(state => state.monitorList.plantListRefreshState),
    reloadInPlace,
  );
}
