import {Image, StyleSheet, View} from 'react-native';
import {i18nt} from '@/foundation/i18n/i18n';
import {FirmwareUpdateStatus, parseeFirmwareUpdateStatus} from '@/maintenance/firmwareStatus';
import {formatOrderTime, getPackageName} from '@/maintenance/firmwareTexts';
import type {FirmwareOrder} from '@/maintenance/services/firmwareService';
import failed from '@/resources/assets/icon_check_failed.png';
import passed from '@/resources/assets/icon_check_passed.png';
import {ColorPalette} from '@/theme/palette';
import {scaleSize} from '@/theme/screen';
import {spacing} from '@/theme/spacing';
import {SubText} from '@/ui/text/SubText';
import {ActiveButton} from '@/ui/widgets/ActiveButton';
import {SectionCard} from '@/ui/widgets/SectionCard';
import {useSinglePress} from '@/ui/widgets/useSinglePress';
import {getFailureDetail, UpgradeDetails} from './UpgradeDetails';

type FirmwareResultCardProps = {order: FirmwareOrder; onSurePress: () => void};

/** The result of an upgrade. It stays visible until the user confirms it. */
export function FirmwareResultCard({order, onSurePress}: FirmwareResultCardProps) {
  const isSuccess = parseeFirmwareUpdateStatus(order.status) === FirmwareUpdateStatus.SUCCESS;
  const {deviceTimezone: zone, createTime, updateTime} = order;
  const details = [
    {name: i18nt('firmware_update_package_name'), value: getPackageName(order)},
    {name: i18nt('firmware_update_time'), value: formatOrderTime(zone, createTime)},
    {name: i18nt('firmware_feedback_time'), value: formatOrderTime(zone, updateTime)},
  ];
  return (
    <>
      <SectionCard title={i18nt('firmware_update_operation')} style={styles.card}>
        <View style={styles.result}>
          <Image source={isSuccess ? passed : failed} style={styles.picture} />
          <SubText t16 bold style={styles.centred}>
            {i18nt(isSuccess ? 'firmware_update_status_success' : 'firmware_update_status_fail')}
          </SubText>
        </View>
        <UpgradeDetails details={isSuccess ? details : [...details, getFailureDetail(order)]} />
        <ActiveButton title={i18nt('device220')} onPress={useSinglePress(onSurePress)} />
      </SectionCard>
      <SubText t12 color={ColorPalette.f707487} style={[styles.centred, styles.note]}>
        <SubText t12 color={ColorPalette.red}>
          *
        </SubText>
        {i18nt('firmware_records_info')}
      </SubText>
    </>
  );
}

const styles = StyleSheet.create({
  card: {rowGap: spacing.s16},
  result: {alignItems: 'center', rowGap: spacing.s12},
  picture: {width: scaleSize(108), height: scaleSize(108)},
  centred: {textAlign: 'center'},
  note: {marginBottom: spacing.s16},
});
