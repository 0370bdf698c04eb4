/** Loads the plant list as soon as the account may see it, and again when a plant has changed elsewhere. */
import {useEffect, useEffectEvent} from 'react';
import {reloadPlantList} from '@/domain/plants/monitorActions';
import {RefreshState} from '@/foundation/enums';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {EVENT_UPDATE_PLANT_LIST} from '@/store/actionTypes';
import {useAppDispatch} from '@/store/hooks';

export function useFreshPlantList(isAllowed: boolean) {
  const dispatch = useAppDispatch();

  const begin = useEffectEvent(() =>
    dispatch((_, getState) => {
      // A page that was opened with a wish of its own loads already.
      const {plantListRefreshState} = getState().monitorList;
      if (plantListRefreshState !== RefreshState.HeaderRefreshing) dispatch(reloadPlantList());
    }),
  );
  // The rights can come later than the page, and do so again after a change of view.
  useEffect(() => {
    if (isAllowed) begin();
  }, [isAllowed]);

  const renew = useEffectEvent(() => isAllowed && dispatch(reloadPlantList({isInPlace: true})));
  useEffect(() => appEventEmitter.addListener(EVENT_UPDATE_PLANT_LIST, () => renew()), []);
}
