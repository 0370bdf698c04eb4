import {StyleSheet} from 'react-native';
import type {Navigation} from '@/common/navigation/rootStack';
import type {ListedDevice} from '@/domain/devices/listedDevice';
import {useDelayedRemoteControlSupport} from '@/domain/devices/remoteControlSupport';
import {useOnDeviceChange} from '@/domain/devices/useOnDeviceChange';
import {useOpenDevice} from '@/domain/devices/useOpenDevice';
import {useRunDeviceAction} from '@/domain/devices/useRunDeviceAction';
import {RefreshState} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import type {PermissionCheck} from '@/rights/permissions';
import {useAppSelector} from '@/store/hooks';
import {spacing} from '@/theme/spacing';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import type {usePagedList} from '@/ui/lists/usePagedList';
import {getDeviceActions} from './deviceActions';
import {DeviceRowSkeleton} from './DeviceRowSkeleton';
import {EmptyDeviceList} from './EmptyDeviceList';
import {ListedDeviceRow} from './ListedDeviceRow';

type DeviceListWithActionsProps = {
  list: ReturnType<typeof usePagedList<ListedDevice>>;
  /**
   * The key of the device type in this list, such as "INVERTER". The placeholders are as high as the rows of this type.
   */
  kind: string | undefined;
  navigation: Navigation;
  /** Called when the user taps the configuration button of a meter. Without this handler, there is no such button. */
  onSetUpMeter?: (device: ListedDevice) => void;
  /** Checks a permission for the plant. Only set if all devices of the list are in the same plant. */
  may?: (check: PermissionCheck) => boolean;
};

const placeholders: undefined[] = Array.from({length: 10});

/** A list of devices with their menus. While the first page is loading, it shows placeholders. */
export function DeviceListWithActions({
  list,
  kind,
  navigation,
  onSetUpMeter,
  may,
}: DeviceListWithActionsProps) {
  const account = useAppSelector(state => state.permissionInfo);
  const open = useOpenDevice(navigation);
  const act = useRunDeviceAction(navigation);
  const mark = useDelayedRemoteControlSupport();
  useOnDeviceChange(list.reload);

  const renderRow = ({item}: {item: ListedDevice | undefined}) => {
    if (!item) return <DeviceRowSkeleton deviceType={kind} />;
    const device = mark(item);
    return (
      <ListedDeviceRow
        device={device}
        actions={getDeviceActions(device, account, may)}
        onAction={act}
        onOpen={open}
        onSetUpMeter={onSetUpMeter}
      />
    );
  };

  const isLoadingFirstPage = list.refreshState === RefreshState.HeaderRefreshing && list.data.length === 0;
  return (
    <RefreshListView
      {...list}
      data={isLoadingFirstPage ? placeholders : list.data}
      renderItem={renderRow}
      keyExtractor={(device, index) => String(device?.deviceId ?? `slot ${index}`)}
      refreshable
      footerIdleText={i18nt('RefreshFooter_334_1_3')}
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
