/** One device closely: what it measures, its alerts, and what it is connected to. */
import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useEffect, useEffectEvent, useLayoutEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {useLeaving} from '@/common/navigation/useLeaving';
import {headingOf} from '@/domain/devices/listedDevice';
import type {DevicePageParams} from '@/domain/devices/openDevice';
import {DeviceStatus} from '@/foundation/enums';
import {i18nt} from '@/foundation/i18n/i18n';
import {checkDeviceIsCanViewAlert, checkDeviceIsCanViewConnect} from '@/rights/deviceRights';
import {INIT_DEVICE_DETAIL, RESET_DEVICE_DATA_NOT_HOME} from '@/store/actionTypes';
import type {DeviceDetail} from '@/store/deviceRecord';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {CommonStyles} from '@/theme/commonStyles';
import {setFontSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {Dialog} from '@/ui/dialogs/Dialog';
import {ScrollTabBar} from '@/ui/widgets/ScrollTabBar';
import {DeviceAlarmTab} from './alarm/DeviceAlarmTab';
import {DeviceConnectionView} from './connection/DeviceConnectionView';
import {DeviceRealTimeView} from './detail/DeviceRealTimeView';
import {useLastKnown} from './useLastKnown';

/** States in which a device has never sent anything. */
const neverHeard: unknown[] = ['', String(DeviceStatus.INACTIVATED.key), DeviceStatus.INACTIVATED.value];

const isNeverHeard = ({deviceState}: DeviceDetail) => neverHeard.includes(String(deviceState ?? ''));

export function DeviceDetailPage({navigation, route: {params}}: ScreenProps<DevicePageParams>) {
  const {deviceId, siteId, systemId, plantId, showSubDevice, initTab = 'realTime'} = params;
  const dispatch = useAppDispatch();
  const device = useDetail(params);
  const {accountType, codeList} = useAppSelector(state => state.permissionInfo);

  useLeaving(navigation, () => dispatch({type: RESET_DEVICE_DATA_NOT_HOME}));

  const title = headingOf(device, params);
  useLayoutEffect(() => navigation.setOptions({title}), [navigation, title]);

  const warn = useEffectEvent(() => {
    if (!device || !isNeverHeard(device) || !navigation.isFocused()) return;
    Dialog.showPlantTip({
      title: i18nt('device_no_data_tips_1'),
      content: i18nt('device_no_data_tips_2'),
      close: i18nt('device_no_data_tips_3'),
      onProClose: () => navigation.canGoBack() && navigation.goBack(),
    });
  });
  useEffect(() => warn(), [device]);

  const place = {deviceId, siteId: siteId ?? systemId ?? plantId};
  const tabs = [
    {
      key: 'realTime',
      name: i18nt('devicedetailpage_6'),
      view: <DeviceRealTimeView {...place} device={device} />,
    },
    checkDeviceIsCanViewAlert(accountType, codeList) && {
      key: 'alarm',
      name: i18nt('devicedetailpage_11'),
      view: <DeviceAlarmTab navigation={navigation} deviceId={deviceId} zone={device?.timeZone} />,
    },
    checkDeviceIsCanViewConnect(accountType, codeList) && {
      key: 'linkInfo',
      name: i18nt('android_3_83'),
      view: <DeviceConnectionView navigation={navigation} {...params} {...place} />,
    },
  ].filter(tab => tab !== false);

  const [chosen, setChosen] = useState<string>();
  // Another record of the device begins with the first tab again, its first one leaves the user where he is.
  const [shown, setShown] = useState(device);
  if (device !== shown) {
    setShown(device);
    if (shown) setChosen(undefined);
  }
  const indexOf = (key: string) => tabs.findIndex(tab => tab.key === key);
  const first = showSubDevice && indexOf('linkInfo') > 0 ? 'linkInfo' : initTab;
  const active = Math.max(0, indexOf(chosen ?? first));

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

/** The record of this page's device; null when it could not be had. */
function useDetail({deviceId, siteId}: DevicePageParams) {
  const dispatch = useAppDispatch();
  const device = useLastKnown(
    useAppSelector(({deviceModule}) =>
      String(deviceModule.detailDeviceId) === String(deviceId) ? deviceModule.deviceDetail : undefined,
    ),
  );
  useFocusEffect(
    useCallback(() => {
      dispatch((send, getState) => {
        // A page of another device may have been above this one.
        const {detailDeviceId, deviceDetail} = getState().deviceModule;
        if (deviceDetail && String(detailDeviceId) === String(deviceId)) return;
        send({type: INIT_DEVICE_DETAIL, payload: {siteId, deviceId, isShowLoading: false}});
      });
    }, [dispatch, siteId, deviceId]),
  );
  return device;
}

const styles = StyleSheet.create({
  tabs: {paddingHorizontal: spacing.s16},
  // All three fit beside one another, in most languages.
  tab: {fontSize: setFontSize(13)},
});
