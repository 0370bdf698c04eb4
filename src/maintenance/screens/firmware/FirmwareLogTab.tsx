import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {REQUEST_UPGRADE_LOG} from '@/maintenance/firmwareActions';
import {FirmwareUpdateFilterStatus} from '@/maintenance/firmwareStatus';
import type {FirmwareOrder} from '@/maintenance/services/firmwareService';
import {useRequest} from '@/store/useRequest';
import {spacing} from '@/theme/spacing';
import {EmptyView} from '@/ui/lists/EmptyView';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import {usePagedList} from '@/ui/lists/usePagedList';
import type {DeviceToUpgrade} from './FirmwareHomePage';
import {FirmwareLogRow} from './FirmwareLogRow';
import {UpgradeLogFilter} from './UpgradeLogFilter';

const PAGE_SIZE = 50;

/** The upgrade log of a device, the latest upgrade first. It can be filtered by status. */
export function FirmwareLogTab({deviceId, deviceSn}: Pick<DeviceToUpgrade, 'deviceId' | 'deviceSn'>) {
  const request = useRequest();
  const [filter, setFilter] = useState(FirmwareUpdateFilterStatus.ALL);
  const {value: status} = filter;

  const list = usePagedList<FirmwareOrder>({
    pageSize: PAGE_SIZE,
    queryKey: status,
    keepsPreviousRows: true,
    load: (page, onResult) =>
      request(REQUEST_UPGRADE_LOG, {deviceId, deviceSn, page, size: PAGE_SIZE, status}, (ok, log) =>
        onResult(ok && log ? {...log, rows: log.data} : undefined),
      ),
  });

  return (
    <>
      <UpgradeLogFilter chosen={filter} onChange={setFilter} />
      <RefreshListView
        {...list}
        renderItem={({item}) => <FirmwareLogRow item={item} />}
        keyExtractor={({createTime}, index) => `${createTime} ${index}`}
        refreshable
        footerIdleText={i18nt('RefreshFooter_334_1_3')}
        emptyDataComponent={<EmptyView />}
        style={styles.list}
        contentContainerStyle={styles.rows}
      />
    </>
  );
}

const styles = StyleSheet.create({
  list: {flex: 1},
  rows: {paddingTop: spacing.s8},
});
