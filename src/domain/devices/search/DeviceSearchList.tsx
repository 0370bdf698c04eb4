import {useEffect, useEffectEvent} from 'react';
import {StyleSheet} from 'react-native';
import {type ListedDevice, toListedDevice} from '@/domain/devices/listedDevice';
import {DeviceRow} from '@/domain/devices/rows/DeviceRow';
import {EmptyDeviceList} from '@/domain/devices/rows/EmptyDeviceList';
import {useOnDeviceChange} from '@/domain/devices/useOnDeviceChange';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {RefreshState} from '@/foundation/enums';
import type {Page} from '@/foundation/http/expectations';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_MONITOR_DEV_LIST, REQUEST_SEARCH_PLANT_DEVICE_LIST} from '@/store/actionTypes';
import type {DeviceRecord, PlantDeviceRecord} from '@/store/records/deviceRecord';
import type {PlantId} from '@/store/records/plantListRecord';
import {useRequest} from '@/store/useRequest';
import {spacing} from '@/theme/spacing';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import {usePagedList} from '@/ui/lists/usePagedList';

export type DeviceSearchListProps = {
  /** The key of the device type. */
  kind: string;
  /** Part of the serial number. */
  keyword?: string;
  plantId?: PlantId;
  pageSize?: number;
  /** The rows show the type of the device instead of its name. */
  showsDeviceType?: boolean;
  onPress: (device: ListedDevice) => void;
  /** Called if the list is empty. Without it, the list shows a message. */
  onEmpty?: () => void;
};

/**
 * A list of the devices of one type, in one plant or in all plants of the account. With a keyword, it only contains
 * the matching devices.
 */
export function DeviceSearchList({
  kind,
  keyword = '',
  plantId,
  pageSize = ApiConfig.DEFAULT_LIST_PAGE_SIZE,
  showsDeviceType = false,
  onPress,
  onEmpty,
}: DeviceSearchListProps) {
  const request = useRequest();
  const list = usePagedList<ListedDevice>({
    pageSize,
    queryKey: kind,
    identify: ({deviceId}) => deviceId,
    load: (page, onResult) => {
      const handleResult = (ok: boolean, found?: Page<DeviceRecord | PlantDeviceRecord>) =>
        onResult(ok && found ? {...found, rows: found.data.map(toListedDevice)} : undefined);
      const query = {deviceType: kind, keyWord: keyword, page, size: pageSize};
      if (plantId === undefined) request(REQUEST_MONITOR_DEV_LIST, query, handleResult);
      else request(REQUEST_SEARCH_PLANT_DEVICE_LIST, {...query, plantId}, handleResult);
    },
  });

  useOnDeviceChange(list.reload);

  const isEmpty = list.refreshState === RefreshState.EmptyData;
  const reportEmpty = useEffectEvent(() => onEmpty?.());
  useEffect(() => {
    if (isEmpty) reportEmpty();
  }, [isEmpty]);

  return (
    <RefreshListView
      {...list}
      renderItem={({item}) => (
        <DeviceRow
          deviceName={showsDeviceType ? undefined : item.name}
          deviceSn={item.deviceSn}
          deviceType={item.kind}
          deviceStatus={item.state}
          plantName={item.stationName}
          keyword={keyword}
          onItemClicked={() => onPress(item)}
        />
      )}
      keyExtractor={({deviceId}) => String(deviceId)}
      refreshable
      footerIdleText={i18nt('RefreshFooter_334_1_3')}
      keyboardShouldPersistTaps="handled"
      emptyDataComponent={
        !onEmpty && <EmptyDeviceList text={keyword ? i18nt('devicesearchpage_3') : undefined} />
      }
      style={styles.list}
      contentContainerStyle={styles.rows}
    />
  );
}

const styles = StyleSheet.create({
  list: {flex: 1},
  rows: {paddingTop: spacing.s8},
});
