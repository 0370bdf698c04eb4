/** What a device measures now, in groups. */
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {createDeviceRtViewConfig} from '@/device/realTimeSections';
import {RefreshState} from '@/foundation/enums';
import {silently} from '@/foundation/http/silently';
import {i18nt} from '@/foundation/i18n/i18n';
import {fromNow, getLastUpdateDateTime} from '@/foundation/units/dateTime';
import {REQUEST_DEVICE_DETAIL, REQUEST_GATEWAY_CONFIG_INFO_C} from '@/store/actionTypes';
import type {DeviceDetail, DeviceId} from '@/store/deviceRecord';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {PlantId} from '@/store/plantListRecord';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {EmptyView} from '@/ui/lists/EmptyView';
import {ListFooterBox} from '@/ui/lists/ListFooterBox';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import {DeviceElectricGridView} from './DeviceElectricGridView';
import {DeviceParamListView} from './DeviceParamListView';

type DeviceRealTimeViewProps = {
  deviceId: DeviceId;
  siteId?: PlantId;
  /** Absent while it is on its way, null when it could not be had. */
  device: DeviceDetail | null | undefined;
};

export function DeviceRealTimeView({deviceId, siteId, device}: DeviceRealTimeViewProps) {
  const dispatch = useAppDispatch();
  const tempUnit = useAppSelector(state => state.mine.tempUnit);
  const [isRefreshing, setRefreshing] = useState(false);
  const sections = device ? createDeviceRtViewConfig(device, tempUnit, device.type) : [];

  const refresh = () => {
    setRefreshing(true);
    const goNextCallback = () => setRefreshing(false);
    dispatch({type: REQUEST_DEVICE_DETAIL, payload: {deviceId, siteId, goNextCallback}});
    if (!device?.deviceSn) return;
    const {deviceSn} = device;
    dispatch({
      type: REQUEST_GATEWAY_CONFIG_INFO_C,
      payload: {deviceSn, isShowLoading: false, ...silently},
    });
  };

  const refreshState = () => {
    if (isRefreshing || device === undefined) return RefreshState.HeaderRefreshing;
    if (!device) return RefreshState.Failure;
    return sections.length > 0 ? RefreshState.NoMoreData : RefreshState.EmptyData;
  };
  return (
    <RefreshListView
      data={sections}
      renderItem={({item}) =>
        item.viewType === 'electric' ? (
          <DeviceElectricGridView {...item} customStyle={styles.upper} />
        ) : (
          <DeviceParamListView
            {...item}
            isHeadComponent={item.viewType === 'common'}
            customStyle={item.viewType === 'electric_other' && styles.lower}
          />
        )
      }
      keyExtractor={(_, index) => String(index)}
      refreshable
      refreshState={refreshState()}
      onHeaderRefresh={refresh}
      emptyDataComponent={
        <EmptyView bgColor={ColorPalette.transparent} text={i18nt('DeviceRtDefaultView_421_1_0')} />
      }
      footerNoMoreDataComponent={
        <ListFooterBox
          text={
            device?.collectionTime
              ? getLastUpdateDateTime(fromNow(device.collectionTime))
              : i18nt('plantbriefview_1')
          }
        />
      }
      style={styles.list}
      contentContainerStyle={styles.sections}
    />
  );
}

const styles = StyleSheet.create({
  list: {flex: 1},
  sections: {padding: spacing.s16, paddingBottom: 0},
  // The tables and what follows them read as one card.
  upper: {marginBottom: 0, paddingBottom: 0, borderBottomLeftRadius: 0, borderBottomRightRadius: 0},
  lower: {borderTopLeftRadius: 0, borderTopRightRadius: 0},
});
