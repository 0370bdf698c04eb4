import {StyleSheet} from 'react-native';
import type {Navigation} from '@/common/navigation/rootStack';
import {getMorePlants, modifyPlantFollowStatus, reloadPlantList} from '@/domain/plants/plantListActions';
import {useOpenPlant} from '@/domain/plants/useOpenPlant';
import {RefreshState} from '@/foundation/enums';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {checkPlantIsCanManageTag} from '@/rights/plantRights';
import {usePermissionCheck} from '@/rights/usePermissionCheck';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {PlantListRow} from '@/store/records/plantListRecord';
import {RefreshFailedBar} from '@/ui/lists/RefreshFailedBar';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import {EmptyPersonalPlantList} from './EmptyPersonalPlantList';
import {EmptyPlantList} from './EmptyPlantList';
import {PlantCardPlaceholder} from './PlantCardPlaceholder';
import {PlantListCell4B} from './PlantListCell4B';
import {PlantListCell4C} from './PlantListCell4C';

/** The number of rows that are visible at once on a tall phone. */
const VISIBLE_ROW_COUNT = 5;
const placeholders: undefined[] = Array.from({length: VISIBLE_ROW_COUNT});

/**
 * The plants of the "Monitor" tab, loaded page by page. The rows stay visible during a reload. After a change of the
 * filter or sort order, placeholders are shown instead.
 */
export function PlantList({navigation}: {navigation: Navigation}) {
  const dispatch = useAppDispatch();
  const accountType = useAppSelector(state => state.permissionInfo.accountType);
  const mayManageTags = usePermissionCheck(checkPlantIsCanManageTag);
  const rows = useAppSelector(state => state.monitorList.plantList);
  const isOutdated = useAppSelector(state => state.monitorList.isPlantListOutdated);
  const refreshState = useAppSelector(state => state.monitorList.plantListRefreshState);
  const hasFailed = useAppSelector(state => state.monitorList.hasPlantListRefreshFailed);
  const shownParamList = useAppSelector(state => state.monitorList.plantShownParamList);
  const isBusiness = checkAccountIsBusiness(accountType);
  const openPlant = useOpenPlant(navigation);

  const toggleFollowed = ({id, following}: PlantListRow) => dispatch(modifyPlantFollowStatus(id, following));
  const openTags = ({id}: PlantListRow) => {
    if (mayManageTags()) navigateByMerge(navigation, 'PlantTagsEditMainPage', {plantId: id});
  };
  const renderRow = ({item}: {item: PlantListRow | undefined}) => {
    if (!item) return <PlantCardPlaceholder isBusiness={isBusiness} />;
    return isBusiness ? (
      <PlantListCell4B
        plant={item}
        shownParamList={shownParamList}
        onFollowPress={toggleFollowed}
        onTagPress={openTags}
        onClickPress={openPlant}
      />
    ) : (
      <PlantListCell4C plant={item} shownParamList={item.plantParamList} onClickPress={openPlant} />
    );
  };

  // An empty list that is loaded has the state `NoMoreData`, so `Idle` means that no request has been sent yet.
  const isNotRequested = refreshState === RefreshState.Idle && rows.length === 0;
  const showsPlaceholders =
    isNotRequested || (refreshState === RefreshState.HeaderRefreshing && (isOutdated || rows.length === 0));
  return (
    <>
      {hasFailed && rows.length > 0 && (
        <RefreshFailedBar onPress={() => dispatch(reloadPlantList({isInPlace: true}))} />
      )}
      <RefreshListView
        // The key changes when the filter or the sort order changes, so that the list scrolls back to its first row.
        key={isOutdated ? 'outdated' : 'current'}
        data={showsPlaceholders ? placeholders : rows}
        renderItem={renderRow}
        keyExtractor={(plant, index) => String(plant?.id ?? `slot ${index}`)}
        refreshState={showsPlaceholders ? RefreshState.HeaderRefreshing : refreshState}
        refreshable
        // The rows are slow to render. Rendering them one by one keeps scrolling smooth.
        initialNumToRender={VISIBLE_ROW_COUNT}
        maxToRenderPerBatch={1}
        windowSize={3}
        updateCellsBatchingPeriod={16}
        onHeaderRefresh={() => dispatch(reloadPlantList())}
        onFooterRefresh={() => dispatch(getMorePlants())}
        footerIdleText={i18nt('RefreshFooter_334_1_3')}
        emptyDataComponent={
          isBusiness ? <EmptyPlantList /> : <EmptyPersonalPlantList navigation={navigation} />
        }
        style={styles.list}
      />
    </>
  );
}

const styles = StyleSheet.create({list: {flex: 1}});
