/** What a device is connected to: the one that it reports through, or else all that report through it. */
import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {Navigation} from '@/common/navigation/rootStack';
import {jumpToDeviceHomeOrDetailPage, type DevicePageParams} from '@/device/openDevice';
import {EmptyDeviceList} from '@/device/screens/list/EmptyDeviceList';
import {useLastKnown} from '@/device/screens/useLastKnown';
import {RefreshState} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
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

  const load = useCallback(() => {
    dispatch({type: REQUEST_DEVICE_COMM_INFO, payload: {deviceId}});
  }, [dispatch, deviceId]);
  useFocusEffect(load);

  const devices = parent ? [parent] : (children?.list ?? []);
  const refreshState = () => {
    if (!isKnown) return RefreshState.HeaderRefreshing;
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
      onHeaderRefresh={load}
      emptyDataComponent={<EmptyDeviceList text={i18nt('android_3_88')} />}
      ListHeaderComponent={
        <>
          <DeviceConnectionIntro />
          {devices.length > 0 && (
            <SubText t15 bold accessibilityRole="header" style={styles.heading}>
              {i18nt(parent ? 'android_3_84_2' : 'android_3_84_4')}
            </SubText>
          )}
        </>
      }
      style={styles.list}
      contentContainerStyle={styles.rows}
    />
  );
}

const DeviceConnectionIntro = () => (
  <View style={styles.intro}>
    <SubText t12 color={ColorPalette.f707487}>
      {`${i18nt('android_3_84')} `}
      <SubText t12 theme>
        {i18nt('android_3_84_2')}
      </SubText>
      {` ${i18nt('android_3_84_3')} `}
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
