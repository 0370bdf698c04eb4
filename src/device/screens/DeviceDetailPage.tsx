/** One device closely: what it measures, its alerts, and what it is connected to. */
import {useIsFocused} from '@react-navigation/native';
import {useEffect, useLayoutEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {headingOf} from '@/domain/devices/listedDevice';
import type {DevicePageParams} from '@/domain/devices/openDevice';
import {DeviceStatus} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {checkDeviceIsCanViewAlert, checkDeviceIsCanViewConnect} from '@/rights/deviceRights';
import {REQUEST_DEVICE_DETAIL} from '@/store/actionTypes';
import type {DeviceDetail} from '@/store/records/deviceRecord';
import {useAppSelector} from '@/store/hooks';
import {useAnswer} from '@/store/useAnswer';
import {CommonStyles} from '@/theme/commonStyles';
import {setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Dialog} from '@/ui/dialogs/Dialog';
import {useReturn} from '@/ui/useReturn';
import {ScrollTabBar} from '@/ui/widgets/ScrollTabBar';
import {DeviceAlarmTab} from './alarm/DeviceAlarmTab';
import {DeviceConnectionView} from './connection/DeviceConnectionView';
import {DeviceRealTimeView} from './detail/DeviceRealTimeView';

/** States in which a device has never sent anything. */
const neverHeard: unknown[] = ['', String(DeviceStatus.INACTIVATED.key), DeviceStatus.INACTIVATED.value];

const isNeverHeard = ({deviceState}: DeviceDetail) => neverHeard.includes(String(deviceState ?? ''));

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
  const record = useAnswer(REQUEST_DEVICE_DETAIL, {siteId, deviceId});
  const device = record.data;
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);

  const title = headingOf(device, params);
  useLayoutEffect(() => navigation.setOptions({title}), [navigation, title]);

  const isInFront = useIsFocused();
  const hasNothing = isInFront && device !== undefined && isNeverHeard(device);
  useEffect(() => {
    if (!hasNothing) return;
    Dialog.showPlantTip({
      title: i18nt('device_no_data_tips_1'),
      content: i18nt('device_no_data_tips_2'),
      close: i18nt('device_no_data_tips_3'),
      onProClose: () => navigation.canGoBack() && navigation.goBack(),
    });
  }, [hasNothing, navigation]);

  const place = {plantId, systemId, siteId: siteId ?? systemId ?? plantId};
  const tabs = [
    {
      key: 'realTime',
      name: i18nt('devicedetailpage_6'),
      view: <DeviceRealTimeView {...record} />,
    },
    checkDeviceIsCanViewAlert(accountType, codeList) && {
      key: 'alarm',
      name: i18nt('devicedetailpage_11'),
      view: <DeviceAlarmTab navigation={navigation} deviceId={deviceId} zone={device?.timeZone} />,
    },
    checkDeviceIsCanViewConnect(accountType, codeList) && {
      key: 'linkInfo',
      name: i18nt('android_3_83'),
      view: <DeviceConnectionView {...{navigation, deviceId, place, subDevicePressDisable}} />,
    },
  ].filter(tab => tab !== false);

  const [chosen, setChosen] = useState<string>();
  // Who opens the page anew may want another tab. A new record of the device leaves the user where he is.
  const [openedWith, setOpenedWith] = useState(params);
  if (params !== openedWith) {
    setOpenedWith(params);
    setChosen(undefined);
  }
  const indexOf = (key: string) => tabs.findIndex(tab => tab.key === key);
  const first = showSubDevice && indexOf('linkInfo') > 0 ? 'linkInfo' : initTab;
  const active = Math.max(0, indexOf(chosen ?? first));

  // From the connections one has been at another device, and this one begins anew.
  useReturn(() => {
    if (tabs[active]?.key !== 'linkInfo') return;
    setChosen(undefined);
    record.reload();
  });

  return (
    <View style={CommonStyles.container}>
      <ScrollTabBar
        data={tabs.map(({name}) => name)}
        activeIndex={active}
        onChange={index => setChosen(tabs[index]?.key)}
        itemHorizontalSpace={spacing.s12}
        textStyle={styles.tab}
        style={styles.tabs}
      />
      {tabs[active]?.view}
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: {paddingHorizontal: spacing.s16},
  // All three fit beside one another, in most languages.
  tab: {fontSize: setFontSize(13)},
});
