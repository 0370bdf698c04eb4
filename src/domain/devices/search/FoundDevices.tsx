/** The devices of one kind in all plants of the account, or in one: all of them, or those that fit a keyword. */
import {useEffect, useEffectEvent} from 'react';
import {StyleSheet} from 'react-native';
import {listedDeviceOf, type ListedDevice} from '@/domain/devices/listedDevice';
import {DeviceRow} from '@/domain/devices/rows/DeviceRow';
import {EmptyDeviceList} from '@/domain/devices/rows/EmptyDeviceList';
import {useDeviceChanges} from '@/domain/devices/useDeviceChanges';
import {ApiConfig} from '@/foundation/config/apiConfig';
import {RefreshState} from '@/foundation/enums';
import type {Page} from '@/foundation/http/expectations';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_MONITOR_DEV_LIST, REQUEST_SEARCH_PLANT_DEVICE_LIST} from '@/store/actionTypes';
import type {DeviceRecord, PlantDeviceRecord} from '@/store/records/deviceRecord';
import type {PlantId} from '@/store/records/plantListRecord';
import {useAsk} from '@/store/useAsk';
import {spacing} from '@/theme/spacing';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import {usePagedList} from '@/ui/lists/usePagedList';

export type FoundDevicesProps = {
  /** The key of the kind. */
  kind: string;
  /** A part of the serial number. */
  keyword?: string;
  plantId?: PlantId;
  pageSize?: number;
  /** Rows go by the kind of their device, also where it has a name. */
  goesByKind?: boolean;
  onPress: (device: ListedDevice) => void;
  /** Looks elsewhere, in place of a notice that there is nothing. */
  onNothing?: () => void;
};

export function FoundDevices({
  kind,
  keyword = '',
  plantId,
  pageSize = ApiConfig.DEFAULT_LIST_PAGE_SIZE,
  goesByKind = false,
  onPress,
  onNothing,
}: FoundDevicesProps) {
  const ask = useAsk();
  const list = usePagedList<ListedDevice>({
    pageSize,
    question: kind,
    identify: ({deviceId}) => deviceId,
    load: (page, answer) => {
      const take = (ok: boolean, found?: Page<DeviceRecord | PlantDeviceRecord>) =>
        answer(ok && found ? {...found, rows: found.data.map(listedDeviceOf)} : undefined);
      const question = {deviceType: kind, keyWord: keyword, page, size: pageSize};
      if (plantId === undefined) ask(REQUEST_MONITOR_DEV_LIST, question, take);
      else ask(REQUEST_SEARCH_PLANT_DEVICE_LIST, {...question, plantId}, take);
    },
  });

  useDeviceChanges(list.reload);

  const isEmpty = list.refreshState === RefreshState.EmptyData;
  const goOn = useEffectEvent(() => onNothing?.());
  useEffect(() => {
    if (isEmpty) goOn();
  }, [isEmpty]);

  return (
    <RefreshListView
      {...list}
      renderItem={({item}) => (
        <DeviceRow
          deviceName={goesByKind ? undefined : item.name}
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
        !onNothing && <EmptyDeviceList text={keyword ? i18nt('devicesearchpage_3') : undefined} />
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
