/** The devices of one kind whose serial numbers hold a keyword. */
import {useEffect, useEffectEvent} from 'react';
import {StyleSheet} from 'react-native';
import type {Navigation} from '@/common/navigation/rootStack';
import {listedDeviceOf, type ListedDevice} from '@/domain/devices/listedDevice';
import {DeviceRow} from '@/domain/devices/rows/DeviceRow';
import {EmptyDeviceList} from '@/domain/devices/rows/EmptyDeviceList';
import {useOpenDevice} from '@/domain/devices/useOpenDevice';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {RefreshState} from '@/foundation/enums';
import type {Page} from '@/foundation/http/expectations';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_MONITOR_DEV_LIST, REQUEST_SEARCH_PLANT_DEVICE_LIST} from '@/store/actionTypes';
import type {DeviceRecord, PlantDeviceRecord} from '@/store/deviceRecord';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/plantListRecord';
import {spacing} from '@/theme/spacing';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import {usePagedList} from '@/ui/lists/usePagedList';

/**
 * With a `plantId` only that plant is searched; without it the general device list is.
 */
export type FoundDevicesProps = {
  keyword: string;
  kind: string;
  plantId?: PlantId;
  navigation: Navigation;
  /** Whether nothing else is left to be searched when nothing is found here. */
  isLast: boolean;
  /**
   * Called when the search ends without results, so that the parent can go on to something else.
   */
  onNothing: () => void;
};

export function FoundDevices({keyword, kind, plantId, navigation, isLast, onNothing}: FoundDevicesProps) {
  const dispatch = useAppDispatch();
  // Only used when a `plantId` is given. It has to be the plant with that ID, because its roles
  // are attached to the devices found.
  const plant = useAppSelector(state => state.plantDetail.plantInfo);
  const open = useOpenDevice(navigation);

  // Both kinds of search feed this one list, since their records are turned into the same row
  // type.
  const list = usePagedList<ListedDevice>({
    pageSize: ApiConfig.DEFAULT_LIST_PAGE_SIZE,
    question: kind,
    identify: ({deviceId}) => deviceId,
    load: (page, answer) => {
      // Shared by both requests. Missing data counts as an empty page, while a failure is passed
      // on as undefined, so a failed search is not taken for one without results.
      const take = (ok: boolean, {total, data = []}: Partial<Page<DeviceRecord | PlantDeviceRecord>>) =>
        answer(ok ? {rows: data.map(listedDeviceOf), total} : undefined);
      const question = {deviceType: kind, keyWord: keyword, page};
      // Compared with undefined instead of tested for truth, so an ID of 0 would still search
      // within a plant.
      if (plantId === undefined) {
        dispatch({type: REQUEST_MONITOR_DEV_LIST, payload: {...question, callback: take}});
      } else {
        // The same callback goes under another name here: this request takes it as
        // `goNextCallback`, the other one as `callback`.
        dispatch({
          type: REQUEST_SEARCH_PLANT_DEVICE_LIST,
          payload: {...question, plantId, goNextCallback: take},
        });
      }
    },
  });

  const isEmpty = list.refreshState === RefreshState.EmptyData;
  // Lets the effect call the latest `onNothing` without depending on it. Otherwise a parent that
  // passes a new function on each render would be told again each time.
  const goOn = useEffectEvent(onNothing);
  // Runs when the list becomes empty, not on each render while it stays empty. If a refresh finds
  // devices and a later one does not, the parent is told again.
  useEffect(() => {
    if (isEmpty) goOn();
  }, [isEmpty]);

  /** Devices of a plant do not know what the account may do there. */
  const withRights = (device: ListedDevice) =>
    plantId === undefined
      ? device
      : {...device, plantId, roleCode: plant.roleCode, entityRel: plant.entityRel};

  return (
    <RefreshListView
      {...list}
      renderItem={({item}) => (
        <DeviceRow
          deviceName={item.name}
          deviceSn={item.deviceSn}
          deviceType={item.kind}
          deviceStatus={item.state}
          plantName={item.stationName}
          keyword={keyword}
          onItemClicked={() => open(withRights(item))}
        />
      )}
      keyExtractor={({deviceId}) => String(deviceId)}
      refreshable
      keyboardShouldPersistTaps="handled"
      emptyDataComponent={isLast && <EmptyDeviceList text={i18nt('devicesearchpage_3')} />}
      style={styles.list}
      contentContainerStyle={styles.rows}
    />
  );
}

/**
 * The list fills the space that its parent leaves, and the gap above the first row scrolls away
 * with the content.
 */
const styles = StyleSheet.create({
  list: {flex: 1},
  rows: {paddingTop: spacing.s8},
});
