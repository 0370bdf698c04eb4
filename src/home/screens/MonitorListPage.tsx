/*
 * Shows the plants of the account under a header, with panels for status, columns and filter that
 * organisation accounts can open. The plants' filter, order and counts live in the store: the page
 * reads them from `monitorList` and changes them by dispatching actions. Its own state is limited
 * to which panel is open, where it is placed and the regions being selected. Other screens reach
 * it through route parameters, which `usePostBack` turns into a new filter or new regions. The
 * trip to the region picker closes the filter panel, which opens again when this screen regains
 * focus.
 */
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {View} from 'react-native';
import {HeaderBar} from '@/common/navigation/HeaderBar';
import {HeaderIconButton} from '@/common/navigation/HeaderIconButton';
import {PostType, usePostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {filterPlantList, pickPlantListStatus, switchPlantOrder} from '@/domain/plants/plantListActions';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {useWifiLogUpload} from '@/home/useWifiLogUpload';
import {checkIsCanViewPlantList} from '@/rights/plantRights';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {
  initialPlantFilterResult,
  type PlantFilterResult,
  type PlantStatusKey,
} from '@/store/records/plantListDefaults';
import {CommonStyles} from '@/theme/commonStyles';
import {MainOptionPicker} from '@/ui/dialogs/MainOptionPicker';
import {EmptyView} from '@/ui/lists/EmptyView';
import {useSyncedState} from '@/ui/useSyncedState';
import {CreatePlantIcon} from './CreatePlantIcon';
import {ActiveFilterBar} from './monitor/ActiveFilterBar';
import {getActiveFilters} from './monitor/getActiveFilters';
import {ListParameterPicker} from './monitor/ListParameterPicker';
import {MonitorHeaderView} from './monitor/MonitorHeaderView';
import {type PlantConditions, PlantFilter} from './monitor/PlantFilter';
import {PlantList} from './monitor/PlantList';
import {PlantStatusPicker} from './monitor/PlantStatusPicker';
import {useKeepPlantListUpToDate} from './monitor/useKeepPlantListUpToDate';

type Regions = PlantFilterResult['regionList'];

/** Sent by other screens to open the list with a filter, and by the region picker to return the selected regions. */
type IncomingPost =
  | {actionType: typeof PostType.MODIFY_PLANT_COUNT_STATUS; status: PlantStatusKey}
  | {actionType: typeof PostType.MODIFY_PLANT_ATTENTION}
  | {type: typeof PostType.MODIFY_REGION; usage?: string; regions: Regions};

/**
 * The parameters are undefined when the tab is opened without a request. `MyAttentionPage`, for
 * example, passes its request as `payload`.
 */
type MonitorParams = {payload?: IncomingPost; post?: IncomingPost} | undefined;

/**
 * A single value holds the open panel, so two panels cannot be open at the same time. Undefined
 * means that none is.
 */
type Panel = 'status' | 'columns' | 'filter';

/**
 * The "Monitor" tab, with the plants of the account. Organisation accounts can also filter and sort them, and select
 * the columns.
 */
export function MonitorListPage({navigation, route}: ScreenProps<MonitorParams>) {
  const dispatch = useAppDispatch();
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);
  const monitorList = useAppSelector(state => state.monitorList);
  const {plantFilterResult, plantStatusCountList} = monitorList;
  const filters = getActiveFilters(plantFilterResult, monitorList.plantTagList);
  // Decides whether the search button, the header, the list and the filters sent by other screens
  // take effect. The header also requires an organisation account.
  const isAllowed = checkIsCanViewPlantList(accountType, codeList);
  const isBusiness = checkAccountIsBusiness(accountType);

  const [panel, setPanel] = useState<Panel>();
  // The lower edge of the pressed header button, which places the status and column panels below
  // it.
  const [panelTop, setPanelTop] = useState(0);
  // The regions selected in the filter but not yet confirmed. They are kept here and not in
  // `PlantFilter`, because that component is unmounted while the region picker is open.
  const [regions, setRegions] = useSyncedState<Regions>(plantFilterResult.regionList);

  usePostBack<IncomingPost>(route, post => {
    // The region picker answers with `type`, while requests to filter the list carry `actionType`.
    // The `usage` that the picker returns unchanged shows that the answer is meant for this list.
    if ('type' in post) {
      if (post.type === PostType.MODIFY_REGION && post.usage === 'plantList') setRegions([...post.regions]);
      return;
    }
    // Starts from the initial filter, so a request from another screen replaces the conditions in
    // use instead of adding to them.
    const filter = initialPlantFilterResult();
    if (!isAllowed) return;
    if (post.actionType === PostType.MODIFY_PLANT_COUNT_STATUS) {
      dispatch(filterPlantList({...filter, status: {key: post.status}}));
    }
    if (post.actionType === PostType.MODIFY_PLANT_ATTENTION) {
      dispatch(filterPlantList({...filter, isFollowed: true}));
    }
  });
  // Hooks have to run on every render, so this one and the next receive their condition as an
  // argument instead of being called conditionally.
  useKeepPlantListUpToDate(isAllowed);
  useWifiLogUpload(!isBusiness);
  const reopenFilterOnFocus = useRunOnNextFocus(navigation, () => setPanel('filter'));

  // Takes the panel first and returns the handler for its button, which is later called with the
  // lower edge of that button. `openPanel('status')` in the markup therefore opens nothing yet.
  const openPanel = (opened: Panel) => (bottom: number) => {
    setPanelTop(bottom);
    setPanel(opened);
  };
  const closePanel = () => setPanel(undefined);
  // Puts back the regions of the filter in use. Otherwise the abandoned selection would appear
  // when the filter is opened again.
  const cancelFilter = () => {
    closePanel();
    setRegions(plantFilterResult.regionList);
  };
  const confirmFilter = (conditions: PlantConditions) => {
    closePanel();
    dispatch(filterPlantList(conditions));
  };

  return (
    <View style={CommonStyles.container}>
      <HeaderBar
        hasBackButton={false}
        title={i18nt('reducer_monitorList_360_1_0')}
        right={
          <>
            {isAllowed && (
              <HeaderIconButton
                icon="seek"
                label={i18nt('plantsearchpage_2')}
                onPress={() => navigateByMerge(navigation, 'PlantSearchPage')}
              />
            )}
            <CreatePlantIcon navigation={navigation} />
          </>
        }
      />
      {isAllowed && isBusiness && (
        <>
          <MonitorHeaderView
            {...monitorList}
            isStatusHightlight={panel === 'status'}
            isParamsHighlight={panel === 'columns'}
            isFilterBarHighlight={panel === 'filter'}
            handlePlantStatusButtonPress={openPanel('status')}
            handleParamsSelectButtonPress={openPanel('columns')}
            onPlantFilterButtonPress={openPanel('filter')}
            handleSortOptionPress={key => {
              dispatch(switchPlantOrder(key));
            }}
          />
          <ActiveFilterBar filters={filters} />
        </>
      )}
      {isAllowed && <PlantList navigation={navigation} />}
      {/* `codeList` is empty while the permissions are loading. Then no message is shown. */}
      {!isAllowed && codeList.length > 0 && <EmptyView text={i18nt('no_permission_to_access')} />}
      {panel === 'filter' && (
        <PlantFilter
          filter={plantFilterResult}
          tags={monitorList.plantTagList}
          regions={regions}
          onCancel={cancelFilter}
          onConfirm={confirmFilter}
          onTemporaryHide={() => {
            // Closes the panel without `cancelFilter`, which would discard the selected regions.
            // The panel opens again on the next focus, whether the user has saved a region or
            // simply gone back.
            closePanel();
            reopenFilterOnFocus();
          }}
        />
      )}
      {panel === 'columns' && (
        <MainOptionPicker
          label={i18nt('reducer_monitorList_360_1_3')}
          pickerTop={panelTop}
          pickerContent={<ListParameterPicker onCancel={closePanel} />}
          onClose={closePanel}
        />
      )}
      {panel === 'status' && (
        <MainOptionPicker
          label={i18nt('PlantDevicePage_313_1_0')}
          pickerTop={panelTop}
          pickerContent={
            <PlantStatusPicker
              options={plantStatusCountList}
              pickedOption={plantFilterResult.status}
              onCancel={closePanel}
              onStatusPress={status => {
                closePanel();
                dispatch(pickPlantListStatus(status));
              }}
            />
          }
          onClose={closePanel}
        />
      )}
    </View>
  );
}

/** Returns a function that lets `onFocus` run once, when the user returns to the screen. */
function useRunOnNextFocus(navigation: ScreenProps['navigation'], onFocus: () => void) {
  // A ref, because changing it must not render the page again.
  const isWaiting = useRef(false);
  // The effect event calls the `onFocus` of the latest render, although the listener is added just
  // once for each `navigation`.
  const handleFocus = useEffectEvent(() => {
    if (isWaiting.current) onFocus();
    // Cleared after each focus, so one request opens the filter once. A focus without a request
    // does nothing.
    isWaiting.current = false;
  });
  // `addListener` returns the function that removes the listener, which the effect uses as its
  // cleanup.
  useEffect(() => navigation.addListener('focus', () => handleFocus()), [navigation]);
  return () => {
    isWaiting.current = true;
  };
}
