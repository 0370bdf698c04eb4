import {useEffect, useEffectEvent, useState} from 'react';
import {shallowEqual} from 'react-redux';
import {BottomTabs} from '@/common/navigation/BottomTabs';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useBackButtonHandler} from '@/common/navigation/useBackButtonHandler';
import {useLoadOnFocus} from '@/common/navigation/useLoadOnFocus';
import {useOpenPlantEditForm} from '@/domain/plants/useOpenPlantEditForm';
import {LoadingManager} from '@/foundation/feedback/loadingManager';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {openOrReturnTo} from '@/foundation/platform/navigation';
import type {RouteName} from '@/foundation/platform/routes';
import {runWhenIdle} from '@/foundation/platform/runWhenIdle';
import {getPlantDetailData, resetPlantData} from '@/plant/plantActions';
import {EFFECT_UPDATE_LAST_VIEW_PLANT_ID, EVENT_UPDATE_PLANT_DETAIL} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/records/plantListRecord';
import {PlantOperationSheet} from './PlantOperationSheet';
import {PlantPageContext} from './plantPageContext';
import {getAllowedPlantTabs, preloadNextScreens} from './plantTabs';

type PlantDetailParams = {
  plantId: PlantId;
  plantName?: string;
  /** The screen that "Back" opens. By default, the previous one. */
  backTo?: RouteName;
};

/** The page of a plant, with tabs for its summary, statistics, devices and access. */
export function PlantDetailPage({navigation, route}: ScreenProps<PlantDetailParams>) {
  const {plantId, backTo} = route.params;
  const dispatch = useAppDispatch();
  const tabs = useAppSelector(getAllowedPlantTabs, shallowEqual);
  const openPlantId = useAppSelector(state => state.plantDetail.plantId);
  const [isSheetShown, setSheetShown] = useState(false);

  // The user can leave the plant form while it is still being saved. This page is then already visible, and has to be
  // reloaded after the save.
  const reloadIfFocused = useEffectEvent(
    () => navigation.isFocused() && dispatch(getPlantDetailData(plantId)),
  );
  useEffect(() => appEventEmitter.addListener(EVENT_UPDATE_PLANT_DETAIL, () => reloadIfFocused()), []);
  const editPlant = useOpenPlantEditForm(navigation, 'PlantDetailPage');

  // Preload the code of the next screens only after the first values are loaded, so that these are not delayed.
  const hasValues = useAppSelector(state => state.plantDetail.lastUpdateTimestamp !== null);
  useEffect(() => {
    if (hasValues) runWhenIdle(preloadNextScreens);
  }, [hasValues]);
  // Also reloads when the user returns from another screen, which may have changed the plant.
  useLoadOnFocus(() => void dispatch(getPlantDetailData(plantId)));
  useEffect(() => {
    if (openPlantId) dispatch({type: EFFECT_UPDATE_LAST_VIEW_PLANT_ID, payload: {plantId: openPlantId}});
  }, [dispatch, openPlantId]);

  // Runs after the closing animation. If the page of another plant is open, the store contains the data of that one.
  const resetAfterClose = useEffectEvent(() => {
    const isPlantOpen = navigation.getState().routes.some(({name}) => name === route.name);
    if (!isPlantOpen) dispatch(resetPlantData());
  });
  useEffect(() => () => resetAfterClose(), []);

  const goBack = () => {
    LoadingManager.dismissLoadingWhenBack();
    if (backTo) openOrReturnTo(navigation, backTo);
    else if (navigation.canGoBack()) navigation.goBack();
  };
  useBackButtonHandler(navigation, goBack);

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
