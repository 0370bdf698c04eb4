/*
 * Queries the connections of one device and lists them below a short introduction. The answer
 * holds either a parent or children, and this choice decides both the rows and the heading above
 * them. The state of the query and of the pull gesture are merged into the one refresh state that
 * the list understands. Pressing a row opens the page of that device on top of the current one.
 */
import {StyleSheet, View} from 'react-native';
import type {Navigation} from '@/common/navigation/rootStack';
import {type DevicePageParams, jumpToDeviceHomeOrDetailPage} from '@/domain/devices/openDevice';
import {EmptyDeviceList} from '@/domain/devices/rows/EmptyDeviceList';
import {RefreshState} from '@/foundation/enums';
import {getCurrentLanguage, i18nt} from '@/foundation/i18n/i18n';
import {getSpaceBefore} from '@/foundation/i18n/separators';
import {REQUEST_DEVICE_COMM_INFO} from '@/store/actionTypes';
import type {DeviceId} from '@/store/records/deviceRecord';
import {useQuery} from '@/store/useQuery';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import {usePullToRefresh} from '@/ui/lists/usePullToRefresh';
import {SubText} from '@/ui/text/SubText';
import {useOnReturn} from '@/ui/useOnReturn';
import {ConnectionDeviceRow, getCustomDeviceName} from './ConnectionDeviceRow';

/**
 * `plantIds` is spread into the parameters of each page opened from a row, so the connected
 * devices are taken to belong to the same plant and system as this device.
 */
type DeviceConnectionViewProps = {
  navigation: Navigation;
  deviceId: DeviceId;
  /** The IDs of the plant and the power system that contain this device and the connected ones. */
  plantIds: Pick<DevicePageParams, 'plantId' | 'siteId' | 'systemId'>;
  /**
   * Despite its name, this also disables the row of a parent device.
   */
  subDevicePressDisable?: boolean;
};

/**
 * Shows the devices that a device is connected to: either the one through which it sends its data, or those that send
 * their data through it.
 */
export function DeviceConnectionView({
  navigation,
  deviceId,
  plantIds,
  subDevicePressDisable = false,
}: DeviceConnectionViewProps) {
  // The query depends on `deviceId` alone. The plant IDs are used only for opening a row.
  const connections = useQuery(REQUEST_DEVICE_COMM_INFO, {deviceId});
  const pull = usePullToRefresh(connections);
  // A row opens its page with `push`, so this view stays mounted underneath, and its data can be
  // out of date when the user comes back.
  useOnReturn(connections.reload);

  // There is no data before the first answer. The empty object then gives no parent and no
  // children, so the code below needs no check of its own.
  const {parentDevices: parent, childDevices = []} = connections.data ?? {};
  // A parent takes precedence: if the answer has one, the children are not shown. The heading
  // follows the same condition, so both have to change together.
  const devices = parent ? [parent] : childDevices;
  // The order of the checks matters. A failure comes first, because a first load that failed has
  // no data either and would otherwise look as if it were still loading.
  const refreshState = () => {
    if (connections.hasFailed) return RefreshState.Failure;
    // Missing data counts as loading, so the text for an empty list appears only after an answer
    // without devices. A failed reload is passed to the list separately, as `hasReloadFailed`.
    if (!connections.data || pull.refreshing) return RefreshState.HeaderRefreshing;
    return devices.length > 0 ? RefreshState.Idle : RefreshState.EmptyData;
  };
  return (
    <RefreshListView
      data={devices}
      renderItem={({item}) => (
        <ConnectionDeviceRow
          {...item}
          clickable={!subDevicePressDisable}
          onItemClicked={() =>
            jumpToDeviceHomeOrDetailPage({
              ...plantIds,
              navigation,
              push: true,
              deviceId: item.deviceId,
              deviceName: getCustomDeviceName(item),
              deviceType: item.deviceType,
            })
          }
        />
      )}
      keyExtractor={({deviceId: id}) => String(id)}
      refreshable
      refreshState={refreshState()}
      hasReloadFailed={connections.hasReloadFailed}
      reload={pull.onRefresh}
      onHeaderRefresh={pull.onRefresh}
      emptyDataComponent={<EmptyDeviceList text={i18nt('android_3_88')} />}
      ListHeaderComponent={
        <>
          <DeviceConnectionIntro />
          {devices.length > 0 && (
            <SubText t15 bold accessibilityRole="header" style={styles.heading}>
              {capitalize(i18nt(parent ? 'android_3_84_2' : 'android_3_84_4'))}
            </SubText>
          )}
        </>
      }
      style={styles.list}
      contentContainerStyle={styles.rows}
    />
  );
}

/** Some languages write these texts in lower case, because they are also used within a sentence. */
const capitalize = (text: string) => text.charAt(0).toLocaleUpperCase(getCurrentLanguage()) + text.slice(1);

/**
 * The first sentence is joined from four translations, so that two of them can have the theme
 * colour. Each separator is worked out from the text that follows it. The two coloured texts are
 * the same ones that serve as headings above the rows.
 */
const DeviceConnectionIntro = () => (
  <View style={styles.intro}>
    <SubText t12 color={ColorPalette.f707487}>
      {i18nt('android_3_84')}
      {getSpaceBefore(i18nt('android_3_84_2'))}
      <SubText t12 theme>
        {i18nt('android_3_84_2')}
      </SubText>
      {getSpaceBefore(i18nt('android_3_84_3'))}
      {i18nt('android_3_84_3')}
      {getSpaceBefore(i18nt('android_3_84_4'))}
      <SubText t12 theme>
        {i18nt('android_3_84_4')}
      </SubText>
    </SubText>
    <SubText t12 color={ColorPalette.f707487}>
      {i18nt('android_3_84_1')}
    </SubText>
  </View>
);

/**
 * The introduction and the heading bring their own padding, and the rows have their own side
 * margins. The content container therefore adds space only at the bottom.
 */
const styles = StyleSheet.create({
  list: {flex: 1},
  rows: {paddingBottom: spacing.s16},
  intro: {rowGap: spacing.s4, padding: spacing.s16, backgroundColor: ColorPalette.white},
  heading: {paddingHorizontal: spacing.s16, paddingTop: spacing.s16, paddingBottom: spacing.s8},
});
