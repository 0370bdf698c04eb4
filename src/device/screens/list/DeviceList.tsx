/** The devices of one kind, page by page, in all plants of the account. */
import {useEffect, useEffectEvent} from 'react';
import {StyleSheet} from 'react-native';
import {
  EVENT_UPDATE_PLANT_DEVICE,
  REQUEST_MONITOR_DEV_LIST,
  REQUEST_PLANT_SIMPLE_INFO,
} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {Navigation} from '@/common/navigation/rootStack';
import {listedDeviceOf, type ListedDevice} from '@/device/listedDevice';
import {deviceActionsOf} from '@/device/screens/rows/deviceActions';
import {DeviceRowSkeleton} from '@/device/screens/rows/DeviceRowSkeleton';
import {ListedDeviceRow} from '@/device/screens/rows/ListedDeviceRow';
import {useDeviceActions} from '@/device/screens/useDeviceActions';
import {useOpenDevice} from '@/device/screens/useOpenDevice';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {RefreshState, type DeviceTypeItem} from '@/foundation/enums';
import {showToast} from '@/foundation/feedback/toast';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {i18nt} from '@/foundation/i18n/i18n';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {checkPlantIsCanConfigDevice} from '@/plant/permissions';
import {spacing} from '@/theme/spacing';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import {usePagedList} from '@/ui/lists/usePagedList';
import {EmptyDeviceList} from './EmptyDeviceList';

const slots: undefined[] = Array.from({length: 10});

export function DeviceList({kind, navigation}: {kind: DeviceTypeItem; navigation: Navigation}) {
  const dispatch = useAppDispatch();
  const rights = useAppSelector(state => state.permissionInfo);
  const open = useOpenDevice(navigation);
  const act = useDeviceActions(navigation);

  const list = usePagedList<ListedDevice>({
    pageSize: ApiConfig.DEFAULT_LIST_PAGE_SIZE,
    question: kind.key,
    identify: ({deviceId}) => deviceId,
    load: (page, answer) =>
      dispatch({
        type: REQUEST_MONITOR_DEV_LIST,
        payload: {
          deviceType: kind.key,
          page,
          callback: (ok, {total, data = []}) =>
            answer(ok ? {rows: data.map(listedDeviceOf), total} : undefined),
        },
      }),
  });

  const reload = useEffectEvent(list.onHeaderRefresh);
  useEffect(() => appEventEmitter.addListener(EVENT_UPDATE_PLANT_DEVICE, () => reload()), []);

  const setUpMeter = ({plantId, deviceId, deviceSn}: ListedDevice) => {
    if (plantId === undefined) return;
    dispatch({
      type: REQUEST_PLANT_SIMPLE_INFO,
      payload: {
        plantId,
        goNextCallback: (ok, plant) => {
          if (!ok || !navigation.isFocused()) return;
          const {accountType, codeList} = rights;
          if (!checkPlantIsCanConfigDevice(accountType, codeList, plant?.roleCode, plant?.entityRel)) {
            showToast(i18nt('no_permission_to_access'));
            return;
          }
          navigateByMerge(navigation, 'MeterConfigPage', {plantId, deviceId, deviceSn});
        },
      },
    });
  };

  const drawRow = ({item}: {item: ListedDevice | undefined}) => {
    if (!item) return <DeviceRowSkeleton deviceType={kind.key} />;
    return (
      <ListedDeviceRow
        device={item}
        actions={deviceActionsOf(item, rights)}
        onAction={act}
        onOpen={open}
        onSetUpMeter={setUpMeter}
      />
    );
  };

  const isWaiting = list.refreshState === RefreshState.HeaderRefreshing && list.data.length === 0;
  return (
    <RefreshListView
      {...list}
      data={isWaiting ? slots : list.data}
      renderItem={drawRow}
      keyExtractor={(device, index) => String(device?.deviceId ?? `slot ${index}`)}
      refreshable
      emptyDataComponent={<EmptyDeviceList />}
      style={styles.list}
      contentContainerStyle={styles.rows}
    />
  );
}

const styles = StyleSheet.create({
  list: {flex: 1},
  rows: {paddingTop: spacing.s8},
});
