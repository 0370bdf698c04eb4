/** Devices in a list, each with what can be done to it. Grey rows stand for the first while they are on their way. */
import {StyleSheet} from 'react-native';
import type {Navigation} from '@/common/navigation/rootStack';
import type {ListedDevice} from '@/domain/devices/listedDevice';
import {useLateRemoteControl} from '@/domain/devices/remoteControl';
import {useDeviceActions} from '@/domain/devices/useDeviceActions';
import {useDeviceChanges} from '@/domain/devices/useDeviceChanges';
import {useOpenDevice} from '@/domain/devices/useOpenDevice';
import {RefreshState} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import type {RightCheck} from '@/rights/permissions';
import {useAppSelector} from '@/store/hooks';
import {spacing} from '@/theme/spacing';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import type {usePagedList} from '@/ui/lists/usePagedList';
import {deviceActionsOf} from './deviceActions';
import {DeviceRowSkeleton} from './DeviceRowSkeleton';
import {EmptyDeviceList} from './EmptyDeviceList';
import {ListedDeviceRow} from './ListedDeviceRow';

type DeviceRowsProps = {
  list: ReturnType<typeof usePagedList<ListedDevice>>;
  /** The key of what is listed. */
  kind: string | undefined;
  navigation: Navigation;
  /** For those who may set up meters. */
  onSetUpMeter?: (device: ListedDevice) => void;
  /** What the account may do in the plant, where all of them are in one. */
  may?: (check: RightCheck) => boolean;
};

const slots: undefined[] = Array.from({length: 10});

export function DeviceRows({list, kind, navigation, onSetUpMeter, may}: DeviceRowsProps) {
  const account = useAppSelector(state => state.permissionInfo);
  const open = useOpenDevice(navigation);
  const act = useDeviceActions(navigation);
  const mark = useLateRemoteControl();
  useDeviceChanges(list.reload);

  const drawRow = ({item}: {item: ListedDevice | undefined}) => {
    if (!item) return <DeviceRowSkeleton deviceType={kind} />;
    const device = mark(item);
    return (
      <ListedDeviceRow
        device={device}
        actions={deviceActionsOf(device, account, may)}
        onAction={act}
        onOpen={open}
        onSetUpMeter={onSetUpMeter}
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
