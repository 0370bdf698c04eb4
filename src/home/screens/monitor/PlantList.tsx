/** The plants themselves, page by page. The rows stay while they are renewed; grey slots stand for those of a new question. */
import {StyleSheet} from 'react-native';
import type {Navigation} from '@/common/navigation/rootStack';
import {getMorePlants, modifyPlantFollowStatus, reloadPlantList} from '@/domain/plants/monitorActions';
import {useOpenPlant} from '@/domain/plants/useOpenPlant';
import {RefreshState} from '@/foundation/enums';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {checkPlantIsCanManageTag} from '@/rights/plantRights';
import {useRequiredRight} from '@/rights/useRequiredRight';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {PlantListRow} from '@/store/records/plantListRecord';
import {RefreshFailedBar} from '@/ui/lists/RefreshFailedBar';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import {EmptyPlantList} from './EmptyPlantList';
import {NoOwnPlant} from './NoOwnPlant';
import {PlantListCell4B} from './PlantListCell4B';
import {PlantListCell4C} from './PlantListCell4C';
import {PlantListSlot} from './PlantListSlot';

/** As many of these high rows as a tall phone shows. */
const SHOWN_AT_ONCE = 5;
const slots: undefined[] = Array.from({length: SHOWN_AT_ONCE});

export function PlantList({navigation}: {navigation: Navigation}) {
  const dispatch = useAppDispatch();
  const accountType = useAppSelector(state => state.permissionInfo.accountType);
  const mayManageTags = useRequiredRight(checkPlantIsCanManageTag);
  const rows = useAppSelector(state => state.monitorList.plantList);
  const isOutdated = useAppSelector(state => state.monitorList.isPlantListOutdated);
  const refreshState = useAppSelector(state => state.monitorList.plantListRefreshState);
  const hasFailed = useAppSelector(state => state.monitorList.hasPlantListRefreshFailed);
  const shownParamList = useAppSelector(state => state.monitorList.plantShownParamList);
  const isBusiness = checkAccountIsBusiness(accountType);
  const openPlant = useOpenPlant(navigation);

  const follow = ({id, following}: PlantListRow) => dispatch(modifyPlantFollowStatus(id, following));
  const openTags = ({id}: PlantListRow) => {
    if (mayManageTags()) navigateByMerge(navigation, 'PlantTagsEditMainPage', {plantId: id});
  };
  const drawRow = ({item}: {item: PlantListRow | undefined}) => {
    if (!item) return <PlantListSlot isBusiness={isBusiness} />;
    return isBusiness ? (
      <PlantListCell4B
        plant={item}
        shownParamList={shownParamList}
        onFollowPress={follow}
        onTagPress={openTags}
        onClickPress={openPlant}
      />
    ) : (
      <PlantListCell4C plant={item} shownParamList={item.plantParamList} onClickPress={openPlant} />
    );
  };

  // An empty list that has been asked for is complete, not idle.
  const isNotAsked = refreshState === RefreshState.Idle && rows.length === 0;
  const isWaiting =
    isNotAsked || (refreshState === RefreshState.HeaderRefreshing && (isOutdated || rows.length === 0));
  return (
    <>
      {hasFailed && rows.length > 0 && (
        <RefreshFailedBar onPress={() => dispatch(reloadPlantList({isInPlace: true}))} />
      )}
      <RefreshListView
        // Every question, also the same one asked again, is answered from its first row on.
        question={isOutdated ? 'next' : 'answered'}
        data={isWaiting ? slots : rows}
        renderItem={drawRow}
        keyExtractor={(plant, index) => String(plant?.id ?? `slot ${index}`)}
        refreshState={isWaiting ? RefreshState.HeaderRefreshing : refreshState}
        refreshable
        // Few at a time, so that no frame has to wait for many of these rich rows.
        initialNumToRender={SHOWN_AT_ONCE}
        maxToRenderPerBatch={1}
        windowSize={3}
        updateCellsBatchingPeriod={16}
        onHeaderRefresh={() => dispatch(reloadPlantList())}
        onFooterRefresh={() => dispatch(getMorePlants())}
        footerIdleText={i18nt('RefreshFooter_334_1_3')}
        emptyDataComponent={isBusiness ? <EmptyPlantList /> : <NoOwnPlant navigation={navigation} />}
        style={styles.list}
      />
    </>
  );
}

const styles = StyleSheet.create({list: {flex: 1}});
