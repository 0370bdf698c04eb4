import {useIsFocused} from '@react-navigation/native';
import {useEffect, useLayoutEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {getDevicePageTitle} from '@/domain/devices/listedDevice';
import type {DevicePageParams} from '@/domain/devices/openDevice';
import {DeviceStatus} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {checkDeviceIsCanViewAlert, checkDeviceIsCanViewConnect} from '@/rights/deviceRights';
import {REQUEST_DEVICE_DETAIL} from '@/store/actionTypes';
import type {DeviceDetail} from '@/store/records/deviceRecord';
import {useAppSelector} from '@/store/hooks';
import {useQuery} from '@/store/useQuery';
import {CommonStyles} from '@/theme/commonStyles';
import {setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Dialog} from '@/ui/dialogs/Dialog';
import {useOnReturn} from '@/ui/useOnReturn';
import {ScrollTabBar} from '@/ui/widgets/ScrollTabBar';
import {DeviceAlarmTab} from './alarm/DeviceAlarmTab';
import {DeviceConnectionView} from './connection/DeviceConnectionView';
import {DeviceRealTimeView} from './detail/DeviceRealTimeView';

/** The states of a device that has never sent data. */
const noDataStates: unknown[] = ['', String(DeviceStatus.INACTIVATED.key), DeviceStatus.INACTIVATED.value];

const hasNeverSentData = ({deviceState}: DeviceDetail) => noDataStates.includes(String(deviceState ?? ''));

/** Shows the current values of a device, its alerts and the devices connected to it, each in a tab. */
export function DeviceDetailPage({navigation, route: {params}}: ScreenProps<DevicePageParams>) {
  const {
    deviceId,
    siteId,
    systemId,
    plantId,
    showSubDevice,
    subDevicePressDisable,
    initTab = 'realTime',
  } = params;
  const query = useQuery(REQUEST_DEVICE_DETAIL, {siteId, deviceId});
  const device = query.data;
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);

  const title = getDevicePageTitle(device, params);
  useLayoutEffect(() => navigation.setOptions({title}), [navigation, title]);

  const isFocused = useIsFocused();
  const mustShowNoDataDialog = isFocused && device !== undefined && hasNeverSentData(device);
  useEffect(() => {
    if (!mustShowNoDataDialog) return;
    Dialog.showPlantTip({
      title: i18nt('device_no_data_tips_1'),
      content: i18nt('device_no_data_tips_2'),
      close: i18nt('device_no_data_tips_3'),
      onProClose: () => navigation.canGoBack() && navigation.goBack(),
    });
  }, [mustShowNoDataDialog, navigation]);

  const plantIds = {plantId, systemId, siteId: siteId ?? systemId ?? plantId};
  const tabs = [
    {
      key: 'realTime',
      name: i18nt('devicedetailpage_6'),
      view: <DeviceRealTimeView {...query} />,
    },
    checkDeviceIsCanViewAlert(accountType, codeList) && {
      key: 'alarm',
      name: i18nt('devicedetailpage_11'),
      view: <DeviceAlarmTab navigation={navigation} deviceId={deviceId} zone={device?.timeZone} />,
    },
    checkDeviceIsCanViewConnect(accountType, codeList) && {
      key: 'linkInfo',
      name: i18nt('android_3_83'),
      view: <DeviceConnectionView {...{navigation, deviceId, plantIds, subDevicePressDisable}} />,
    },
  ].filter(tab => tab !== false);

  const [selectedKey, setSelectedKey] = useState<string>();
  // New route parameters can select another tab. After a reload of the device, the current tab stays open.
  const [previousParams, setPreviousParams] = useState(params);
  if (params !== previousParams) {
    setPreviousParams(params);
    setSelectedKey(undefined);
  }
  const findTabIndex = (key: string) => tabs.findIndex(tab => tab.key === key);
  const firstTab = showSubDevice && findTabIndex('linkInfo') > 0 ? 'linkInfo' : initTab;
  const activeIndex = Math.max(0, findTabIndex(selectedKey ?? firstTab));

  // The user left the tab with the connected devices to open one of them. After the return, start again with the
  // first tab and current data.
  useOnReturn(() => {
    if (tabs[activeIndex]?.key !== 'linkInfo') return;
    setSelectedKey(undefined);
    query.reload();
  });

  return (
    <View style={CommonStyles.container}>
      <ScrollTabBar
        data={tabs.map(({name}) => name)}
        activeIndex={activeIndex}
        onChange={index => setSelectedKey(tabs[index]?.key)}
        itemHorizontalSpace={spacing.s12}
        textStyle={styles.tab}
        style={styles.tabs}
      />
      {tabs[activeIndex]?.view}
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: {paddingHorizontal: spacing.s16},
  // With this font size, all three tabs are visible without scrolling in most languages.
  tab: {fontSize: setFontSize(13)},
});
