import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {HeaderBar} from '@/common/navigation/HeaderBar';
import {usePostBack} from '@/common/navigation/postBack';
import type {ScreenProps} from '@/common/navigation/rootStack';
import {parseDeviceStatusDesc, parseDeviceStatusDotColor} from '@/domain/devices/deviceStatuses';
import {parseDeviceTypeDesc} from '@/domain/devices/deviceTypes';
import {i18nt} from '@/foundation/i18n/i18n';
import {withColonAndSpace} from '@/foundation/i18n/separators';
import type {FirmwarePackage} from '@/maintenance/services/firmwareService';
import type {DeviceId, RawDeviceState, RawDeviceType} from '@/store/records/deviceRecord';
import {CommonStyles} from '@/theme/commonStyles';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing, touchTarget} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {ScrollTabBar} from '@/ui/widgets/ScrollTabBar';
import {FirmwareLogTab} from './FirmwareLogTab';
import {FirmwareUpgradeTab} from './FirmwareUpgradeTab';

export type DeviceToUpgrade = {
  deviceId: DeviceId;
  deviceSn: string;
  deviceType?: RawDeviceType;
  deviceState?: RawDeviceState;
  productId: number | string;
  /** The data logger to which the device is connected. */
  parDeviceId?: DeviceId | null;
  parDeviceSn?: string | null;
};

/**
 * The firmware page of a device. On the first tab the user starts an upgrade and follows its progress, the second one
 * lists all upgrades.
 */
export function FirmwareHomePage({
  navigation,
  route,
}: ScreenProps<DeviceToUpgrade & {post?: FirmwarePackage}>) {
  const device = route.params;
  const [tab, setTab] = useState(0);
  const [pack, setPack] = useState<FirmwarePackage>();
  usePostBack(route, setPack);

  const openTab = (index: number) => {
    // The form on the first tab loses its values when the tab changes, so clear the selected package as well.
    if (index !== tab) setPack(undefined);
    setTab(index);
  };
  return (
    <View style={CommonStyles.container}>
      <HeaderBar isWhite right={<View style={styles.side} />}>
        <Heading {...device} />
      </HeaderBar>
      <ScrollTabBar
        data={[i18nt('firmware_update_device'), i18nt('firmware_update_history')]}
        activeIndex={tab}
        onChange={openTab}
        showBoxDivider
      />
      {tab === 0 ? (
        <FirmwareUpgradeTab navigation={navigation} device={device} pack={pack} />
      ) : (
        <FirmwareLogTab {...device} />
      )}
    </View>
  );
}

const Heading = ({deviceSn, deviceType, deviceState}: DeviceToUpgrade) => (
  <View style={styles.heading}>
    <SubText t16 bold accessibilityRole="header" numberOfLines={2} style={styles.title}>
      {`${withColonAndSpace(parseDeviceTypeDesc(deviceType))}${deviceSn}`}
    </SubText>
    <View style={styles.state}>
      <View style={[styles.dot, {backgroundColor: parseDeviceStatusDotColor(deviceState)}]} />
      <SubText t12 color={ColorPalette.f707487}>
        {parseDeviceStatusDesc(deviceState)}
      </SubText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  // As wide as the back button, so that the title is centred.
  side: {width: touchTarget},
  heading: {alignItems: 'center', rowGap: spacing.s4, paddingVertical: spacing.s4},
  title: {textAlign: 'center'},
  state: {flexDirection: 'row', alignItems: 'center', columnGap: spacing.s4},
  dot: {width: scaleSize(6), height: scaleSize(6), borderRadius: scaleSize(3)},
});
