/** What a device is connected to: the one that it reports through, or else all that report through it. */
import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {Navigation} from '@/common/navigation/rootStack';
import {useLastKnown} from '@/device/screens/useLastKnown';
import {jumpToDeviceHomeOrDetailPage, type DevicePageParams} from '@/domain/devices/openDevice';
import {EmptyDeviceList} from '@/domain/devices/rows/EmptyDeviceList';
import {RefreshState} from '@/foundation/enums';
import {getCurrentLanguage, i18nt} from '@/foundation/i18n/i18n';
import {blankBefore} from '@/foundation/i18n/joints';
import {REQUEST_DEVICE_COMM_INFO} from '@/store/actionTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {ColorPalette} from '@/theme/palette';
import {spacing} from '@/theme/spacing';
import {RefreshListView} from '@/ui/lists/RefreshListView';
import {SubText} from '@/ui/text/SubText';
import {ConnectionDeviceRow} from './ConnectionDeviceRow';

type DeviceConnectionViewProps = Pick<
  DevicePageParams,
  'deviceId' | 'plantId' | 'siteId' | 'systemId' | 'roleCode' | 'entityRel' | 'subDevicePressDisable'
> & {navigation: Navigation};

export function DeviceConnectionView({
  navigation,
  deviceId,
  subDevicePressDisable = false,
  ...place
}: DeviceConnectionViewProps) {
  const dispatch = useAppDispatch();
  const own = useAppSelector(({deviceModule}) =>
    String(deviceModule.connectedDeviceId) === String(deviceId) ? deviceModule : undefined,
  );
  const parent = useLastKnown(own?.parentDevices);
  const children = useLastKnown(own?.childDevices);
  const isKnown = parent !== undefined && children !== undefined;

  const [isRefreshing, setRefreshing] = useState(false);
  const load = useCallback(() => {
    const goNextCallback = () => setRefreshing(false);
    dispatch({type: REQUEST_DEVICE_COMM_INFO, payload: {deviceId, goNextCallback}});
  }, [dispatch, deviceId]);
  useFocusEffect(load);

  const refresh = () => {
    setRefreshing(true);
    load();
  };

  const devices = parent ? [parent] : (children?.list ?? []);
  const refreshState = () => {
    if (!isKnown || isRefreshing) return RefreshState.HeaderRefreshing;
    if (!parent && !children) return RefreshState.Failure;
    return devices.length > 0 ? RefreshState.Idle : RefreshState.EmptyData;
  };
  return (
    <RefreshListView
      data={devices}
      renderItem={({item}) => (
        <ConnectionDeviceRow
          {...item}
          clickable={!subDevicePressDisable}
          // The devices around this one are in the same plant.
          onItemClicked={() =>
            jumpToDeviceHomeOrDetailPage({
              ...place,
              navigation,
              push: true,
              deviceId: item.deviceId,
              deviceName: item.deviceName ?? undefined,
              deviceType: item.deviceType,
            })
          }
        />
      )}
      keyExtractor={({deviceId: id}) => String(id)}
      refreshable
      refreshState={refreshState()}
      onHeaderRefresh={refresh}
      emptyDataComponent={<EmptyDeviceList text={i18nt('android_3_88')} />}
      ListHeaderComponent={
        <>
          <DeviceConnectionIntro />
          {devices.length > 0 && (
            <SubText t15 bold accessibilityRole="header" style={styles.heading}>
              {asHeading(i18nt(parent ? 'android_3_84_2' : 'android_3_84_4'))}
            </SubText>
          )}
        </>
      }
      style={styles.list}
      contentContainerStyle={styles.rows}
    />
  );
}

/** The text is part of a sentence as well, where some languages write it small. */
const asHeading = (text: string) => text.charAt(0).toLocaleUpperCase(getCurrentLanguage()) + text.slice(1);

const DeviceConnectionIntro = () => (
  <View style={styles.intro}>
    <SubText t12 color={ColorPalette.f707487}>
      {i18nt('android_3_84')}
      {blankBefore(i18nt('android_3_84_2'))}
      <SubText t12 theme>
        {i18nt('android_3_84_2')}
      </SubText>
      {blankBefore(i18nt('android_3_84_3'))}
      {i18nt('android_3_84_3')}
      {blankBefore(i18nt('android_3_84_4'))}
      <SubText t12 theme>
        {i18nt('android_3_84_4')}
      </SubText>
    </SubText>
    <SubText t12 color={ColorPalette.f707487}>
      {i18nt('android_3_84_1')}
    </SubText>
  </View>
);

const styles = StyleSheet.create({
  list: {flex: 1},
  rows: {paddingBottom: spacing.s16},
  intro: {rowGap: spacing.s4, padding: spacing.s16, backgroundColor: ColorPalette.white},
  heading: {paddingHorizontal: spacing.s16, paddingTop: spacing.s16, paddingBottom: spacing.s8},
});
