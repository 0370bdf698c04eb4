/*
 * Turns the details of a device into sections and draws each one as a card in a list. The sections
 * are computed again on each render from the device and the temperature unit in the store, so a
 * change of the unit shows without a new request. The caller owns the query and passes in its
 * state. The footer tells how old the data is.
 */
import {StyleSheet} from 'react-native';
import {createDeviceRtViewConfig} from '@/device/realTimeSections';
import {RefreshState} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {fromNow, getLastUpdateDateTime} from '@/foundation/units/dateTime';
import type {DeviceDetail} from '@/store/records/deviceRecord';
import {useAppSelector} from '@/store/hooks';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {EmptyView} from '@/ui/lists/EmptyView';
import {ListFooterBox} from '@/ui/lists/ListFooterBox';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import {DeviceElectricGridView} from './DeviceElectricGridView';
import {DeviceParamListView} from './DeviceParamListView';

/**
 * `hasFailed` replaces the list state, while `hasReloadFailed` goes straight to the list together
 * with `reload`.
 */
type DeviceRealTimeViewProps = {
  data?: DeviceDetail;
  isLoading: boolean;
  hasFailed: boolean;
  hasReloadFailed: boolean;
  reload: () => void;
};

/** A tab with the current values of a device. */
export function DeviceRealTimeView({data: device, isLoading, hasFailed, ...query}: DeviceRealTimeViewProps) {
  const tempUnit = useAppSelector(state => state.mine.tempUnit);
  // Until there is a device, the list of sections is empty. `refreshState` tells whether this
  // means loading, a failure or no data.
  const sections = device ? createDeviceRtViewConfig(device, tempUnit, device.type) : [];

  const refreshState = () => {
    // Loading is checked before the failure, so a retry shows as loading even if the failure flag
    // is still set.
    if (isLoading) return RefreshState.HeaderRefreshing;
    if (hasFailed) return RefreshState.Failure;
    // `NoMoreData` instead of `Idle` goes with the footer passed below, which holds the time of
    // the latest data. The list is never loaded in pages.
    return sections.length > 0 ? RefreshState.NoMoreData : RefreshState.EmptyData;
  };
  return (
    <RefreshListView
      {...query}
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
      onHeaderRefresh={query.reload}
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

/**
 * `upper` is for the "electric" card and `lower` for an "electric_other" card, which also has no
 * title. The seam is hidden only if the two sections directly follow each other.
 */
const styles = StyleSheet.create({
  list: {flex: 1},
  sections: {padding: spacing.s16, paddingBottom: 0},
  // The tables and the list below them look like one card, without a gap and round corners between them.
  upper: {marginBottom: 0, paddingBottom: 0, borderBottomLeftRadius: 0, borderBottomRightRadius: 0},
  lower: {borderTopLeftRadius: 0, borderTopRightRadius: 0},
});
