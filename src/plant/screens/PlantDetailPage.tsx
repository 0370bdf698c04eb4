/** The page of one plant: what it does now, what it has done, and its devices, each on a tab. */
import {useEffect, useEffectEvent, useState} from 'react';
import {shallowEqual} from 'react-redux';
import {BottomTabs} from '@/common/navigation/BottomTabs';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useBackButton} from '@/common/navigation/useBackButton';
import {useFreshData} from '@/common/navigation/useFreshData';
import {useEditPlant} from '@/domain/plants/useEditPlant';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {returnTo} from '@/foundation/platform/navigation';
import type {RouteName} from '@/foundation/platform/routes';
import {whenIdle} from '@/foundation/platform/whenIdle';
import {getPlantDetailData, resetPlantData} from '@/plant/plantActions';
import {EFFECT_UPDATE_LAST_VIEW_PLANT_ID, EVENT_UPDATE_PLANT_DETAIL} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import {PlantOperationSheet} from './PlantOperationSheet';
import {PlantPageContext} from './plantPage';
import {fetchAhead, findPlantTabs} from './plantTabs';

type PlantDetailParams = {
  plantId: PlantId;
  plantName?: string;
  /** Where the way back leads, if not one step back. */
  backTo?: RouteName;
};

export function PlantDetailPage({navigation, route}: ScreenProps<PlantDetailParams>) {
  const {plantId, backTo} = route.params;
  const dispatch = useAppDispatch();
  const tabs = useAppSelector(findPlantTabs, shallowEqual);
  const openPlantId = useAppSelector(state => state.plantDetail.plantId);
  const [isSheetShown, setSheetShown] = useState(false);

  // A correction can end when the user has left its form already.
  const renew = useEffectEvent(() => navigation.isFocused() && dispatch(getPlantDetailData(plantId)));
  useEffect(() => appEventEmitter.addListener(EVENT_UPDATE_PLANT_DETAIL, () => renew()), []);
  const editPlant = useEditPlant(navigation, 'PlantDetailPage');

  // The first values go before what may be opened next.
  const hasValues = useAppSelector(state => state.plantDetail.lastUpdateTimestamp !== null);
  useEffect(() => {
    if (hasValues) whenIdle(fetchAhead);
  }, [hasValues]);
  // Also on the way back from whatever may have changed the plant.
  useFreshData(() => void dispatch(getPlantDetailData(plantId)));
  useEffect(() => {
    if (openPlantId) dispatch({type: EFFECT_UPDATE_LAST_VIEW_PLANT_ID, payload: {plantId: openPlantId}});
  }, [dispatch, openPlantId]);

  // Not before the page has slid away, and not when another plant has been opened meanwhile.
  const clearAway = useEffectEvent(() => {
    const isPlantOpen = navigation.getState().routes.some(({name}) => name === route.name);
    if (!isPlantOpen) dispatch(resetPlantData());
  });
  useEffect(() => () => clearAway(), []);

  const goBack = () => {
    LoadingManager.dismissLoadingWhenBack();
    if (backTo) returnTo(navigation, backTo);
    else if (navigation.canGoBack()) navigation.goBack();
  };
  useBackButton(navigation, goBack);

  return (
    <PlantPageContext value={{plantId, goBack, showOperations: () => setSheetShown(true)}}>
      <BottomTabs tabs={tabs} />
      {isSheetShown && (
        <PlantOperationSheet
          navigation={navigation}
          plantId={plantId}
          onEdit={() => editPlant(plantId)}
          onClose={() => setSheetShown(false)}
        />
      )}
    </PlantPageContext>
  );
}
