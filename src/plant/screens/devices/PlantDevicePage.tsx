/** The devices of the open plant, one kind at a time, and what can be done with them. */
import {useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {listedDeviceOf, type ListedDevice} from '@/device/listedDevice';
import {EmptyDeviceList} from '@/device/screens/list/EmptyDeviceList';
import {deviceActionsOf} from '@/device/screens/rows/deviceActions';
import {DeviceRowSkeleton} from '@/device/screens/rows/DeviceRowSkeleton';
import {ListedDeviceRow} from '@/device/screens/rows/ListedDeviceRow';
import {useDeviceActions} from '@/device/screens/useDeviceActions';
import {useOpenDevice} from '@/device/screens/useOpenDevice';
import {
  DeviceStatus,
  getDeviceStatusList,
  getPlantAllSupportedDeviceTypeList,
  RefreshState,
  type DeviceTypeItem,
} from '@/foundation/enums';
import {checkAccountIsBusiness} from '@/foundation/enums/accountType';
import {appEventEmitter} from '@/foundation/holders/appEventEmitter';
import {navigateByMerge} from '@/foundation/platform/navigation';
import {checkPlantIsCanConfigDevice} from '@/plant/permissions';
import {
  EVENT_UPDATE_PLANT_DEVICE,
  REQUEST_PLANT_DEVICE_LIST,
  REQUEST_PLANT_DEVICE_TYPE_LIST,
} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import {usePagedList, type PageOfRows} from '@/ui/lists/usePagedList';
import {PlantHeader} from '../PlantHeader';
import {FilterButton} from './FilterButton';

const slots: undefined[] = Array.from({length: 10});

export function PlantDevicePage({navigation}: ScreenProps) {
  const dispatch = useAppDispatch();
  const rights = useAppSelector(state => state.permissionInfo);
  const {accountType, codeList} = rights;
  const plantId = useAppSelector(state => state.plantDetail.plantId) ?? undefined;
  const {roleCode, entityRel} = useAppSelector(state => state.plantDetail.plantInfo);
  const open = useOpenDevice(navigation);
  const act = useDeviceActions(navigation);

  const [kinds, setKinds] = useState<DeviceTypeItem[]>([]);
  const [wanted, setWanted] = useState<DeviceTypeItem>();
  const [status, setStatus] = useState(DeviceStatus.ALL);
  const shownOf = (offered: DeviceTypeItem[]) => offered.find(kind => kind === wanted) ?? offered[0];
  const kind = shownOf(kinds);

  const loadDevices = (deviceType: string, answer: (result?: PageOfRows<ListedDevice>) => void) =>
    dispatch({
      type: REQUEST_PLANT_DEVICE_LIST,
      payload: {
        plantId,
        deviceType,
        deviceStatus: status === DeviceStatus.ALL ? undefined : status.key,
        goNextCallback: (ok, devices) => answer(ok ? {rows: devices.map(listedDeviceOf)} : undefined),
      },
    });

  const list = usePagedList<ListedDevice>({
    // All at once.
    pageSize: Infinity,
    question: `${plantId} ${wanted?.key} ${status.key}`,
    // A device can be the last of its kind, or the first.
    load: (_, answer) =>
      dispatch({
        type: REQUEST_PLANT_DEVICE_TYPE_LIST,
        payload: {
          plantId,
          goNextCallback: (ok, keys) => {
            if (!ok) return answer(undefined);
            const offered = getPlantAllSupportedDeviceTypeList().filter(({key}) => keys.includes(key));
            setKinds(offered);
            const shown = shownOf(offered);
            return shown ? loadDevices(shown.key, answer) : answer({rows: []});
          },
        },
      }),
  });

  const reload = useEffectEvent(list.onHeaderRefresh);
  useEffect(() => appEventEmitter.addListener(EVENT_UPDATE_PLANT_DEVICE, () => reload()), []);

  const mayConfigure = checkPlantIsCanConfigDevice(accountType, codeList, roleCode, entityRel);
  const setUpMeter = ({deviceId, deviceSn, plantId: ownPlantId = plantId}: ListedDevice) => {
    if (ownPlantId !== undefined) {
      navigateByMerge(navigation, 'MeterConfigPage', {plantId: ownPlantId, deviceId, deviceSn});
    }
  };

  const drawRow = ({item}: {item: ListedDevice | undefined}) => {
    if (!item) return <DeviceRowSkeleton deviceType={kind?.key} />;
    // A device of a plant does not know what the account may do there.
    const device = {...item, plantId: item.plantId ?? plantId, roleCode, entityRel};
    return (
      <ListedDeviceRow
        device={device}
        actions={deviceActionsOf(device, rights)}
        onAction={act}
        onOpen={open}
        onSetUpMeter={mayConfigure ? setUpMeter : undefined}
      />
    );
  };

  const isWaiting = list.refreshState === RefreshState.HeaderRefreshing && list.data.length === 0;
  return (
    <View style={CommonStyles.container}>
      <PlantHeader />
      {kind && (
        <View style={styles.filters}>
          <FilterButton choices={kinds} chosen={kind} onChange={setWanted} />
          {checkAccountIsBusiness(accountType) && (
            <FilterButton choices={getDeviceStatusList(true)} chosen={status} onChange={setStatus} />
          )}
        </View>
      )}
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
    </View>
  );
}

const styles = StyleSheet.create({
  filters: {
    flexDirection: 'row',
    columnGap: spacing.s8,
    padding: spacing.s8,
    paddingVertical: spacing.s12,
    backgroundColor: ColorPalette.white,
  },
  list: {flex: 1},
  rows: {paddingTop: spacing.s8},
});
