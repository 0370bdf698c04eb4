/** Loads the plant list as soon as the account may see it, and again when a plant has changed elsewhere or it is old. */
import {useEffect, useEffectEvent} from 'react';
import {useFreshList} from '@/common/navigation/useFreshList';
import {reloadPlantList} from '@/domain/plants/monitorActions';
import {RefreshState} from '@/foundation/enums';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {EVENT_UPDATE_PLANT_LIST} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';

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

  const renewInPlace = () => isAllowed && dispatch(reloadPlantList({isInPlace: true}));
  const renew = useEffectEvent(renewInPlace);
  useEffect(() => appEventEmitter.addListener(EVENT_UPDATE_PLANT_LIST, () => renew()), []);

  useFreshList(
    useAppSelector(state => state.monitorList.plantListRefreshState),
    renewInPlace,
  );
}
